/*
 * Names the keys by which a list can be ordered, as Sorter offers them.
 */
namespace Vell.Client;

public enum SortSettings { Name, Chips, League, Online, Level }
