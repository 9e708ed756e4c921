namespace Vell.Client;

/// <summary>An area of the hold'em bet board: the bet it belongs to, its centre, and its half width and half height.</summary>
public sealed record BetPosInfo(int Index, TablePoint Pos, TablePoint MinMax);
