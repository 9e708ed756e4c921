namespace Vell.Client;

/// <summary>The hashes that the server had announced for the rounds played last, as far as this run has seen them.</summary>
sealed class Commitments
{
    public string? TrioWheel { get; set; }
    public string? MiniSlot { get; set; }
}
