/*
 * Holds one row of the winners that the slot screen lists.
 */
namespace Vell.Client.Studies;

public record Winner(string Name, string Face, long Amount);
