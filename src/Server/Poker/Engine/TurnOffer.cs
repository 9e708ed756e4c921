namespace Vell.Server;

/// <summary>What the seat in turn may do. A raise is "to": its least and its most count the seat's whole bet on the street.</summary>
public readonly record struct TurnOffer(long Call, bool CanRaise, long Min, long Max);
