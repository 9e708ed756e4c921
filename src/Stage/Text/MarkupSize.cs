namespace Vell.Stage;

/// <summary>A length as a multiple of the label's font size plus an amount in units.</summary>
public readonly record struct MarkupSize(double Factor, double Amount)
{
    public double For(double fontSize) => fontSize * Factor + Amount;
}
