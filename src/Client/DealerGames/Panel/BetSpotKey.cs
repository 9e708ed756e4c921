namespace Vell.Client;

/// <summary>A named bet spot of the seat in front.</summary>
public sealed class BetSpotKey : Button
{
    public const double RingWidth = 136, RingHeight = 92;

    readonly BetRing _glow = new() { Width = RingWidth, Height = RingHeight, IsLit = true, IsVisible = false };
    readonly Icon _plus = new() { Of = "plus-bold", Width = 36, Height = 36, IsVisible = false };

    public BetSpotKey(BetSpot spot)
    {
        Classes.AddRange(["bare", "silent"]);
        var face = new Anchored { Width = RingWidth, Height = RingHeight + 28, Background = Brushes.Transparent };
        face.Add(new BetRing { Width = RingWidth, Height = RingHeight });
        face.Add(_glow);
        face.Add(_plus, new Point(0, 4));
        var name = new LocalizedText { TranslationName = spot.NameKey ?? "", Classes = { "centred" }, MaxWidth = RingWidth - 12, MinFontSize = 14 };
        face.Add(new Border { Classes = { "pill", "spotName" }, Child = name }, new Point(0, -RingHeight / 2));
        (Content, IsVisible, IsHitTestVisible, Focusable) = (face, spot.NameKey is not null, false, false);
    }

    public bool IsPulsing { get; private set; }

    protected override Type StyleKeyOverride => typeof(Button);

    public void Offer(bool isOpen, bool invites, bool isTaken)
    {
        (IsHitTestVisible, _plus.IsVisible) = (isOpen, isOpen && !isTaken);
        if (IsPulsing == (isOpen && invites)) return;
        _glow.KillTweens();
        _glow.IsVisible = IsPulsing = !IsPulsing;
        if (IsPulsing) _glow.FadeTo(1, 0.6).From(0).Ease(Ease.Linear).Forever(Loop.Yoyo);
    }
}
