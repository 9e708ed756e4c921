namespace Vell.Client;

/// <summary>One wheel of the trio: it turns, dims while another has its turn, and keeps the slice lit on which it stopped.</summary>
public sealed class TrioWheelController : Anchored
{
    const double Dimmed = 0.2, ClearDegrees = 4;

    readonly TrioRing _ring, _selection;
    readonly Ring _outerGlow;

    public TrioWheelController(int wheelNo)
    {
        var diameter = 2 * TrioRing.Radii[wheelNo + 1];
        _ring = new(wheelNo) { Width = diameter, Height = diameter, MayLag = true };
        _selection = new(wheelNo) { Width = diameter, Height = diameter, IsVisible = false };
        _outerGlow = new() { Width = diameter + 8, Height = diameter + 8, Value = 1, Thickness = 12, Stroke = Palette.Brush("InkGold"), Opacity = 0 };
        var rotator = new Anchored { Children = { _ring, _selection } };
        this.Add(new Border { Width = diameter, Height = diameter, ClipToBounds = true, Child = rotator });
        this.Add(_outerGlow);
        Spinner = new(rotator, TrioRules.Sizes[wheelNo]);
        Spinner.Ticked += Arrow.Hit;
        Arrow.Scale = 0.6;
        Arrow.Y = diameter / 2 + 12;
    }

    public WheelSpinner Spinner { get; }

    /// <summary>The screen lays it over all the wheels.</summary>
    public WheelNeedle Arrow { get; } = new() { IsVisible = false };

    public static string Write(long value) => value == TrioRules.Next ? "NEXT" : value.ToChipKMB(value is > 1_000_000_000 and < 10_000_000_000 ? "0.#" : "0");

    public void ShowValues(IEnumerable<long> values) => _ring.Of = _selection.Of = string.Join(',', values.Select(Write));

    /// <summary>Anywhere in the slice but close to its edges.</summary>
    public void StopOn(int slice, double seconds)
    {
        var room = 0.5 - ClearDegrees * Spinner.Slices / 360;
        Spinner.StopOn(slice, seconds, aside: (2 * Random.Shared.NextDouble() - 1) * room);
    }

    public void Light(bool isLit) => _ring.Opacity = isLit ? 1 : Dimmed;

    /// <summary>The wheel whose turn it is has the needle, and glows.</summary>
    public void Point(bool hasTurn)
    {
        Arrow.IsVisible = hasTurn;
        _outerGlow.FadeTo(hasTurn ? 0.7 : 0, 0.5);
    }

    /// <summary>The slice under the needle stays lit, and blinks three times after the delay.</summary>
    public void SelectionEnabled(double delay)
    {
        Light(false);
        _selection.Only = Spinner.SliceUnderNeedle;
        _selection.KillTweens();
        _selection.Opacity = 1;
        _selection.IsVisible = true;
        _selection.FadeTo(0.45, 0.3).Ease(Ease.InOutCirc).Loops(6, Loop.Yoyo).Delay(delay);
    }

    public void SizeBounce(double delay)
    {
        _outerGlow.FadeTo(1, 0.2).From(0).Ease(Ease.OutCirc).Loops(2, Loop.Yoyo).Delay(delay);
        this.ScaleTo(1.1, 0.2).Ease(Ease.InOutCirc).Loops(2, Loop.Yoyo).Delay(delay);
    }

    /// <summary>Back to how it stands between spins.</summary>
    public void Rest(double delay)
    {
        Arrow.IsVisible = false;
        _selection.FadeOut(0.1);
        _outerGlow.KillTweens();
        _outerGlow.Opacity = 0;
        SizeBounce(delay);
        _ring.FadeTo(1, 0.2).Delay(delay);
    }
}
