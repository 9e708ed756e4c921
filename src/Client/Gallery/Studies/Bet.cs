namespace Vell.Client.Studies;

/// <summary>Chips in front of a player; X and Y are the corner of the pile.</summary>
public record Bet(long Amount, string Text, double X, double Y);
