namespace Vell.Server;

/// <summary>What the client is not told of a player's chip box.</summary>
sealed class ChipBoxTerm
{
    /// <summary>0 until the box has had its first hand.</summary>
    public long Ends { get; set; }

    /// <summary>The part of its chips that has become collectable so far.</summary>
    public long Released { get; set; }
}
