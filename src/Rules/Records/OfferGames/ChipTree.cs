namespace Vell.Rules;

/// <summary>The state of the chip tree offer, which has none yet.</summary>
public sealed class ChipTree;
