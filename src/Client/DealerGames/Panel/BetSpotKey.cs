/*
 * Draws one bet spot, either as a ring or as a shared field, and shows whether it can be pressed,
 * asks for a bet, or has won or lost. The constructor picks the drawing by the spot's Field, and
 * both ways return the lit layer that becomes _glow. Offer and HasWon then change the state from
 * outside, and both end in Light, the one place that decides what the glow does.
 */
namespace Vell.Client;

/// <summary>A named bet spot of the seat in front, or a field that all seats share.</summary>
public sealed class BetSpotKey : Button
{
    public const double RingWidth = 136, RingHeight = 92;

    const double NameScale = 1.15;

    readonly Anchored _face = new() { Background = Brushes.Transparent };
    readonly Icon _plus = new() { Of = "plus-bold", Width = 36, Height = 36, IsVisible = false };
    readonly Border _shade = new() { Background = Palette.Brush("Veil"), CornerRadius = new(BetFieldArt.Corner), IsVisible = false };
    readonly Control _glow;
    bool? _hasWon;

    public BetSpotKey(BetSpot spot)
    {
        Classes.AddRange(["bare", "silent"]);
        var name = new LocalizedText { TranslationName = spot.NameKey ?? "", Classes = { "centred" }, MinFontSize = 14 };
        _glow = spot.Field is { } field ? DrawField(field, name) : DrawRing(name);
        Content = _face;
        // A spot without a name still gets a key, so that keys and bet indexes stay in step, but
        // it is not seen.
        IsVisible = spot.NameKey is not null;
        IsHitTestVisible = Focusable = _glow.IsVisible = false;
    }

    public bool IsPulsing { get; private set; }

    /// <summary>A field that has won is lit and one that has lost turns dark; null while that is open, or for a bet that comes back.</summary>
    public bool? HasWon
    {
        get => _hasWon;
        set
        {
            // Setting the same result again must not restart the fades.
            if (_hasWon == value) return;
            _hasWon = value;
            _shade.KillTweens();
            // Only false darkens the field; null and true both take the shade away.
            _shade.IsVisible = value == false;
            if (_shade.IsVisible) _shade.FadeTo(0.85, 0.3).From(0);
            Light();
        }
    }

    protected override Type StyleKeyOverride => typeof(Button);

    /// <summary>
    /// The plus shows only on an open spot without a bet, while presses are taken on an open spot
    /// even when it has one.
    /// </summary>
    public void Offer(bool isOpen, bool invites, bool isTaken)
    {
        (IsHitTestVisible, _plus.IsVisible) = (isOpen, isOpen && !isTaken);
        // Leaves when the pulse is already as wanted, so repeated calls do not throw it back to
        // its start; past this line the state is known to differ, and a toggle is enough.
        if (IsPulsing == (isOpen && invites)) return;
        IsPulsing = !IsPulsing;
        Light();
    }

    /// <summary>
    /// Stops the running fade first, because the pulse repeats forever. An invitation goes before a
    /// win: it pulses between 0.25 and 1, while a win fades in once and stays.
    /// </summary>
    void Light()
    {
        _glow.KillTweens();
        _glow.IsVisible = IsPulsing || HasWon == true;
        if (IsPulsing) _glow.FadeTo(1, 0.6).From(0.25).Ease(Ease.Linear).Forever(Loop.Yoyo);
        else if (_glow.IsVisible) _glow.FadeTo(1, 0.3).From(0);
    }

    Control DrawRing(LocalizedText name)
    {
        (_face.Width, _face.Height, name.MaxWidth) = (RingWidth, RingHeight + 28, RingWidth - 12);
        _face.Add(new BetRing { Width = RingWidth, Height = RingHeight });
        var glow = _face.Add(new BetRing { Width = RingWidth, Height = RingHeight, IsLit = true, MayLag = true });
        _face.Add(_plus, new Point(0, 4));
        // Upwards is positive here, so the name sits across the lower edge of the ring; the face
        // is 28 higher than the ring to leave room for it.
        _face.Add(new Border { Classes = { "pill", "spotName" }, Child = name, Scale = NameScale }, new Point(0, -RingHeight / 2));
        return glow;
    }

    Control DrawField(BetField field, LocalizedText name)
    {
        var (width, height) = field.Size;
        _face.Width = width;
        _face.Height = height;
        name.MaxWidth = width - 32;
        // An eighth of the width within 26 to 36: a width of 240 gives 30, 200 gives 26 and 400
        // gives 36.
        name.FontSize = Math.Clamp(width / 8, 26, 36);
        name.Classes.Add("title");
        _face.Add(new BetFieldArt { Width = width, Height = height, Tint = Palette.Color(field.Tint) });
        var pays = new TextBlock { Classes = { "number", "centred" }, FontSize = field.IsStrip ? 28 : 22, Text = field.Pays };
        if (field.IsStrip) (name.MaxWidth, name.FontSize) = (BetField.StripEnd - 16, 30);
        // On a strip the name is centred in the left end: with a width of 600 its middle is at
        // -230, and the odds mirror it at 230.
        _face.Add(name, field.IsStrip ? new Point((BetField.StripEnd - width) / 2, 0) : new(0, height / 2 - 30));
        _face.Add(pays, field.IsStrip ? new Point((width - BetField.StripEnd) / 2, 0) : new(0, height / 2 - BetField.Heading + 16));
        if (field.NoteKey is { } note)
        {
            var line = new LocalizedText { TranslationName = note, Classes = { "rule", "centred" }, FontSize = 20, MaxWidth = width - 36, MinFontSize = 15 };
            _face.Add(line, new Point(0, 24 - height / 2));
        }
        // Centres the plus in the room below the heading, and 14 higher when a note takes the
        // foot.
        _face.Add(_plus, new Point(0, field.IsStrip ? 0 : -BetField.Heading / 2 + (field.NoteKey is null ? 0 : 14)));
        (_face.Add(_shade).Width, _shade.Height) = (width, height);
        return _face.Add(new BetFieldArt { Width = width, Height = height, IsLit = true, MayLag = true });
    }
}
