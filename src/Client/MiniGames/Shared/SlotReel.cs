namespace Vell.Client;

/// <summary>
/// One reel of a slot machine. At rest it shows its <see cref="Face"/>; while it turns, a blur of
/// <see cref="Symbols"/>, behind which the face is changed.
/// </summary>
public sealed class SlotReel : Anchored
{
    const double LandingDrop = -100;

    readonly EndlessStrip _strip = new() { IsVertical = true, IsVisible = false };

    public SlotReel()
    {
        ClipToBounds = true;
        SetAnchorMin(_strip, new(0, 0));
        SetAnchorMax(_strip, new(1, 1));
        Children.AddRange([Face, _strip]);
    }

    /// <summary>What it stops on, from top to bottom. It is centred, and may be higher than the reel.</summary>
    public StackPanel Face { get; } = new();

    /// <summary>Cards or emoji, with spaces between them.</summary>
    public string Symbols { get; set; } = "🍒 💎 🔔 ⭐";

    public bool IsSpinning => _strip.IsVisible;

    /// <summary>Lengths of the strip a second.</summary>
    public double Speed
    {
        get;
        set
        {
            field = value;
            if (_strip.Source is { } picture) _strip.Speed = -value * Bounds.Width / picture.Size.AspectRatio;
        }
    } = 3;

    /// <summary>The face gets under way.</summary>
    public Tween Rise(double height, double seconds)
    {
        Face.KillTweens();
        return Face.MoveYTo(height, seconds).Ease(Ease.InBack);
    }

    public void Spin()
    {
        _strip.Source = ReelStrip.Of(Symbols);
        _strip.Offset = Random.Shared.Next(1000);
        Speed = Speed;
        _strip.IsVisible = true;
        Face.IsVisible = false;
    }

    /// <summary>The face slides in from below and settles.</summary>
    public Tween Land(double seconds)
    {
        _strip.IsVisible = false;
        Face.KillTweens();
        Face.IsVisible = true;
        Face.Y = LandingDrop;
        return Face.MoveYTo(0, seconds).Ease(Ease.OutBack);
    }
}
