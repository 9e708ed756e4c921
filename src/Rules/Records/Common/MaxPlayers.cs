/*
 * Names table sizes; the numeric value is a position, not a seat count: Max5 is 1.
 */
namespace Vell.Rules;

public enum MaxPlayers { Max3, Max5, Max7, Max9, Any }
