namespace Vell.Rules;

/// <summary>The chips of a product and the extras on top, each share cut to whole chips on its own.</summary>
public sealed record ProductValues(long BaseValue, double LeagueRatio, double VipRatio, double MultiplierRatio)
{
    public long LeagueValue => (long)(LeagueRatio * BaseValue);
    public long VipValue => (long)(VipRatio * BaseValue);
    public long MultiplierValue => (long)(MultiplierRatio * BaseValue);
    public long FinalValue => BaseValue + LeagueValue + VipValue + MultiplierValue;

    /// <summary>What it all comes to in whole per cent of the base, halves to the even one.</summary>
    public long FinalPercent => BaseValue > 0 ? (long)MathF.Round((float)((decimal)FinalValue / BaseValue * 100)) : 0;

    public double FinalRatio => LeagueRatio + VipRatio + MultiplierRatio;
}
