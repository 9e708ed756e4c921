using System.Globalization;
using Avalonia.Layout;

namespace Vell.Client;

/// <summary>A gold counter that pops up for a burst of gold pieces, counts them as they land, and goes again.</summary>
public class GoldSpawnTarget : Border
{
    readonly SpriteView _icon = new() { Sprite = "gold", Width = 52, Height = 52 };

    public GoldSpawnTarget()
    {
        Child = new StackPanel { Orientation = Orientation.Horizontal, Spacing = 12, Children = { _icon, valueText } };
        (this.Scale, oldGoldValue) = (0, OwnedGold);
    }

    public RichText valueText { get; } = new();

    /// <summary>What the counter shows; fractional while it counts.</summary>
    public double oldGoldValue
    {
        get;
        set
        {
            field = value;
            valueText.Text = ((long)Math.Round(value)).ToString(CultureInfo.InvariantCulture);
        }
    }

    static long OwnedGold => Values.MyInfo.Gold;

    public void IncrementGold(double increment)
    {
        oldGoldValue += increment;
        if (!_icon.IsTweening) _icon.ScaleTo(1.3, 0.1).Loops(2, Loop.Yoyo);
    }

    /// <summary>Pops up with the gold from before a gain that is already booked.</summary>
    internal void Expect(int gain, double duration)
    {
        oldGoldValue = OwnedGold - gain;
        _icon.CompleteTweens();
        this.KillTweens();
        this.ScaleTo(1, 0.35).Delay(0.3);
        this.ScaleTo(0, 0.35).Delay(duration + 2.8);
    }

    /// <summary>Pieces of an earlier burst may still be landing: the count never passes what the player owns.</summary>
    internal void Receive(double share) => IncrementGold(Math.Min(share, OwnedGold - oldGoldValue));
}
