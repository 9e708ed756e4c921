namespace Vell.Client;

/// <summary>A whole wheel: disc, rim and ticking needle. Set <see cref="Of"/>, then <c>Spinner.Whirl()</c> and <c>Spinner.StopOn(slice)</c>.</summary>
public sealed class FortuneWheel : Anchored
{
    const double DiscShare = 0.907;

    readonly WheelRim _rim = new();

    public FortuneWheel()
    {
        IsHitTestVisible = false;
        Spinner = new(Disc, 1);
        Spinner.Ticked += Needle.Hit;
        // Unclipped, the corners of the turning square would have twice the area drawn in every frame.
        Children.AddRange([new Border { ClipToBounds = true, Child = Disc }, _rim, Needle]);
        Diameter = 860;
    }

    public WheelDisc Disc { get; } = new();
    public WheelNeedle Needle { get; } = new();
    public WheelSpinner Spinner { get; }

    /// <summary>The slices, as a <see cref="WheelDisc"/> takes them.</summary>
    public string Of
    {
        get => Disc.Of;
        set
        {
            Disc.Of = value;
            Spinner.Slices = value.Split(',').Length;
        }
    }

    public double Diameter
    {
        get => Width;
        set
        {
            Width = Height = _rim.Width = _rim.Height = value;
            Disc.Width = Disc.Height = 2 * Math.Round(value * DiscShare / 2);
            Needle.Scale = Math.Min(1, value / 700);
            Needle.Y = value / 2 + 8 * Needle.Scale;
        }
    }
}
