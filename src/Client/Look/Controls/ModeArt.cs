/*
 * Builds a picture from a ModeLook and can animate it. Show replaces the children and fills the
 * lists of cards and emblems; Spread places the cards for a given share of the full fan, and
 * Flourish runs that share down and up again. Before the first Show the lists are empty, so there
 * is nothing to move.
 */
namespace Vell.Client;

/// <summary>The picture of a game, 460 by 340: a fan of cards with its emblems. In a <see cref="Viewbox"/> it takes any size.</summary>
public sealed class ModeArt : Anchored
{
    readonly List<PlayingCard> _fan = [];
    readonly List<Control> _emblems = [];
    ModeLook? _look;

    public ModeArt() => (Width, Height, IsHitTestVisible) = (460, 340, false);

    public void Show(ModeLook look)
    {
        // Records compare by value, so an equal look in a new object rebuilds nothing.
        if (look == _look) return;
        _look = look;
        this.DestroyChildren();
        _fan.Clear();
        _emblems.Clear();

        var cards = look.Cards.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        // Four cards under a top emblem are 144 * 0.88 = 126.72 wide, rounded to 127 by 177.
        var width = (cards.Length > 3 ? 144 : cards.Length == 3 ? 156 : 172) * (look.Top is null ? 1 : 0.88);
        foreach (var card in cards) _fan.Add(this.Add(new PlayingCard { Of = card, Width = Math.Round(width), Height = Math.Round(width * 1.4) }));
        Spread(1);

        // Without cards the top emblem takes their place, large and upright near the middle.
        if (look.Top is not null) AddEmblem(look.Top, cards.Length == 0 ? 256 : 140, cards.Length == 0 ? new(0, 10) : new(0, 112), cards.Length == 0 ? 0 : 6);
        AddEmblem(look.Left, 136, new(-138, -96), 10, chips: 137_600);
        AddEmblem(look.Right, 136, new(138, -96), -10, chips: 7_100);
    }

    /// <summary>The fan closes and springs open, and the emblems hop.</summary>
    public void Flourish()
    {
        // Running tweens are finished first, so two flourishes do not pull at the same cards.
        this.CompleteTweens();
        var flourish = this.Sequence()
            .Append(Tween.Value(1, 0.45, 0.12, Spread))
            .Append(Tween.Value(0.45, 1, 0.4, Spread).Ease(Ease.OutBack));
        // Emblems start 0.06 s apart; the second loop runs backwards and restores the scale.
        foreach (var (i, emblem) in _emblems.Index()) flourish.Insert(0.1 + 0.06 * i, emblem.ScaleTo(1.16, 0.15).Loops(2, Loop.Yoyo));
    }

    void Spread(double share)
    {
        var (step, turn) = _fan.Count switch { 2 => (136, 19), 3 => (92, 14), 4 => (70, 12), _ => (56, 10) };
        foreach (var (i, card) in _fan.Index())
        {
            // Places are centred on zero: three cards at full share get -1, 0 and 1, so without a
            // top emblem the outer ones lie at x ±92, y 12 - 9.8 = 2.2, turned by 14 degrees
            // either way.
            var place = (i - (_fan.Count - 1) / 2.0) * share;
            card.Position = new(place * step, (_look!.Top is null ? 12 : -26) - place * place * turn * 0.7);
            card.Angle = -place * turn;
        }
    }

    /// <summary>
    /// Only null brings chips; an empty string still adds a Picture, which joins the list and the
    /// hop.
    /// </summary>
    void AddEmblem(string? emoji, double size, Point place, double angle, long chips = 0) => _emblems.Add(this.Add<Control>(
        emoji is null ? new ChipStack { Amount = chips, Width = 132, Height = 132 } : new Picture { Of = emoji, Width = size, Height = size, Angle = angle },
        place));
}
