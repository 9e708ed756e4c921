namespace Vell.Rules;

/// <summary>The chips of a product and the extras on top, each share cut to whole chips on its own.</summary>
public sealed record ProductValues(long BaseValue, double LeagueRatio, double VipRatio, double MultiplierRatio)
{
    public long LeagueValue => (long)(LeagueRatio * BaseValue);
    public long VipValue => (long)(VipRatio * BaseValue);
    public long MultiplierValue => (long)(MultiplierRatio * BaseValue);
    public long FinalValue => BaseValue + LeagueValue + VipValue + MultiplierValue;
    public double FinalRatio => LeagueRatio + VipRatio + MultiplierRatio;
}
