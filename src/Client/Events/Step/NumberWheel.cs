namespace Vell.Client;

/// <summary>Does the die's work for a player who would rather spin: its faces, in any order, on a small wheel.</summary>
public sealed class NumberWheel : Anchored
{
    const double Diameter = 216, SpinSeconds = 3, LightSeconds = 0.3;

    readonly int[] _pieceList = [.. Enumerable.Range(1, DiceRoll.Faces).Shuffle()];
    readonly FortuneWheel _wheel = new() { Diameter = Diameter };
    readonly Rays _lightObj = new() { Width = 2 * Diameter, Height = 2 * Diameter, IsVisible = false };

    public NumberWheel()
    {
        Width = Height = Diameter;
        _wheel.Of = string.Join(',', _pieceList);
        Children.AddRange([_lightObj, _wheel]);
    }

    /// <summary>The one under the needle.</summary>
    public int Number => _pieceList[_wheel.Spinner.SliceUnderNeedle];

    /// <summary>Spins, and lights up on that number.</summary>
    public Sequence CreateStep(int number) => this.Sequence()
        .Append(_wheel.Spinner.StopOn(Array.IndexOf(_pieceList, number), SpinSeconds))
        .Call(() => _lightObj.FadeIn(LightSeconds));

    public void Dim() => _lightObj.FadeOut(LightSeconds);
}
