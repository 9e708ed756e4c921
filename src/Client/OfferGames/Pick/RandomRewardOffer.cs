/*
 * Shows the packets of an offer as cards in a strip with dots and arrows, beside the boxes that a
 * purchased round opens. Arrange rebuilds cards and dots together, one of each per product in the
 * same order, so one index names both. The strip then drives the rest: its IndexChanged event
 * refreshes dots and arrows through SelectDot, and its Moved event resizes the cards through
 * ScaleCards.
 */
using Avalonia.Controls.Shapes;
using Avalonia.Layout;

namespace Vell.Client;

/// <summary>Six gift boxes beside a strip of packets.</summary>
public sealed class RandomRewardOffer : PickGameOffer
{
    const double Left = -480;

    readonly SnapStrip _packets = new() { Width = 430, Height = 610, Pitch = 430, SnapSeconds = 0.3, ClipToBounds = true };
    readonly StackPanel _dots = new() { Orientation = Orientation.Horizontal, Spacing = 12 };
    readonly Button _previous = Arrow("Previous", "caret-left-bold"), _next = Arrow("Next", "caret-right-bold");

    public RandomRewardOffer() : base(() => new Picture { Of = "🎁", Width = 220, Height = 220 })
    {
        // Fills rows of three, left to right: box 4 is in column 1 of row 1, so it lands at (270,
        // -80). The hint shares the x of that middle column.
        foreach (var (index, box) in Boxes.Index()) box.Position = new(-20 + index % 3 * 290, 190 - index / 3 * 270);
        Hint.Position = new(270, -280);
        Stage.Add(_packets, new(Left, 20));
        Stage.Add(_dots, new(Left, -306));
        Stage.Add(_previous, new(Left - 236, 60)).Click += (_, _) => _packets.Previous();
        Stage.Add(_next, new(Left + 236, 60)).Click += (_, _) => _packets.Next();
        _packets.IndexChanged += _ => SelectDot();
        _packets.Moved += ScaleCards;
    }

    protected override void Arrange(DynamicOfferResponse response)
    {
        _packets.DestroyChildren();
        _dots.DestroyChildren();
        for (var index = 0; index < response.Products.Count; index++)
        {
            _packets.Add(new RandomRewardOfferPacket { Width = 400, Height = 580 }).SetPacket(response, index, offerSchedule, Bought);
            _dots.Add(new Ellipse { Width = 16, Height = 16, Fill = Palette.Brush("Ink") });
        }
        // While nothing is bought, the first packet whose fivefold price exceeds the player's
        // spending is suggested: with a spending of 40 and prices of 5, 10 and 20 that is the
        // second. After a purchase it is the bought packet. If none matches, the strip goes to the
        // last one.
        var suggested = response.Products.FindIndex(packet => Bought is null ? packet.Price * 5 > Values.MyInfo.Spending : packet.Id == Bought);
        _packets.IsScrollable = state == GameState.Purchase;
        _packets.GoTo(suggested < 0 ? response.Products.Count - 1 : suggested, instant: true);
        // Called directly because the arrows also depend on IsScrollable, which can change while
        // the index stays the same.
        SelectDot();
    }

    protected override void ShowCover(PickBox box, bool isOpen)
    {
        box.Cover.Scale = 1;
        box.Key.IsVisible = !isOpen;
    }

    static Button Arrow(string name, string icon) => new() { Name = name, Classes = { "round", "small" }, Content = new Icon { Of = icon } };

    /// <summary>A card shrinks on its way out of the middle.</summary>
    void ScaleCards()
    {
        // Place is fractional while the strip moves: a card half a step away has scale 0.9, and
        // from one full step on it stays at 0.8.
        foreach (var (index, card) in _packets.Children.Index()) card.Scale = 1 - 0.2 * Math.Min(1, Math.Abs(index - _packets.Place));
    }

    void SelectDot()
    {
        foreach (var (index, dot) in _dots.Children.Index())
        {
            var isChosen = index == _packets.Index;
            // Stops tweens still running from the previous choice, so that they don't pull the dot
            // back.
            dot.KillTweens();
            dot.ScaleTo(isChosen ? 1.3 : 0.5, 0.3);
            dot.FadeTo(isChosen ? 1 : 0.5, 0.3);
        }
        _previous.IsEnabled = _packets.IsScrollable && _packets.Index > 0;
        _next.IsEnabled = _packets.IsScrollable && _packets.Index < _packets.Children.Count - 1;
    }
}
