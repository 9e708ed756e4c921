namespace Vell.Server;

/// <summary>The main pot or a side pot, and the seats that can win it.</summary>
public sealed record SidePot(long Chips, IReadOnlyList<HandSeat> Contenders);
