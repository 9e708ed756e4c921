namespace Vell.Client;

/// <summary>What a bet may be raised to, in steps of the big blind.</summary>
public readonly record struct RaiseRange(long Min, long Max, long Blind)
{
    /// <summary>0 when going all in is the only raise.</summary>
    public long Steps => Blind < 1 || Min >= Max || Blind >= Max ? 0 : (Max - Min) / Blind + (Max % Blind > 0 ? 1 : 0);

    public long AmountAt(long step) => Math.Min(Min + Blind * step, Max);

    /// <summary>Where the amount lies between the first step and the last, from 0 to 1.</summary>
    public double ShareOf(long amount) => (amount - Min) / (double)Blind / Steps;

    /// <summary>What the server makes of a raise to this amount.</summary>
    public long Nearest(long amount) => Math.Min(Math.Max(amount, Min), Max);
}
