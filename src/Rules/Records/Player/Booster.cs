namespace Vell.Rules;

/// <summary>A booster as a reward.</summary>
public sealed class Booster
{
    public long Second { get; set; }
    public BoostType Type { get; set; }
}
