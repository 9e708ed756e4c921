namespace Vell.Client;

/// <summary>A card on its way to the board. One that spreads lands on the first place and slides to its own from there.</summary>
public readonly record struct BoardStep(int Index, string Card, double? SpreadsAt, double FlipsAt, double LeavesAt = 0);
