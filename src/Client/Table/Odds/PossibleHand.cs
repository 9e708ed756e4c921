/*
 * Shows one hint as a hand's name above small cards. Show rebuilds the cards and places the slot,
 * Drift centres them or sets them moving, and Stop ends the motion and fades the slot out.
 */
namespace Vell.Client;

/// <summary>
/// Lies where the next board card will: the best hand that it could make for the viewer, and the cards that would. More than it has room for
/// drift to and fro.
/// </summary>
public sealed class PossibleHand : Border
{
    const double RoomWidth = 110, RoomHeight = 130, DriftSeconds = 2;

    readonly RichText _name = new() { Classes = { "number", "centred" }, FontSize = 20, MinFontSize = 13, Height = 40, Margin = new(0, -6) };
    readonly WrapPanel _cards = new() { ItemsAlignment = WrapPanelItemsAlignment.Center, ItemSpacing = 3, LineSpacing = 2, Width = RoomWidth };

    public PossibleHand()
    {
        Classes.Add("slot");
        Width = 118;
        Height = 165;
        Padding = new Thickness(4, 0, 4, 4);
        IsVisible = false;
        DockPanel.SetDock(_name, Dock.Top);
        Child = new DockPanel { Children = { _name, new Canvas { ClipToBounds = true, Children = { _cards } } } };
    }

    public void Show(PossibleHandItem item, Point position, double scale)
    {
        var cards = item.Cards.Split(',');
        // Rows have 110 of room with gaps of 3: two cards of 44 take 91, three of 33 take 105,
        // three of 30 take 96.
        var width = cards.Length switch { 1 => 72, <= 4 => 44, <= 6 => 33, _ => 30 };
        _name.Text = HandEvaluate.HandNameLocalization(item.HandId, PokerMode.Holdem);
        _cards.DestroyChildren();
        _cards.Children.AddRange(cards.Select(card => new PlayingCard { Of = card, Width = width, Height = Math.Round(width * 1.4) }));
        (this.Position, this.Scale) = (position, scale);
        Drift();
        this.FadeIn(0.3);
    }

    public void Stop()
    {
        _cards.KillTweens();
        if (IsVisible) this.FadeOut(0.3);
    }

    void Drift()
    {
        _cards.KillTweens();
        // The cards are new, so their height must be measured before it is read.
        _cards.Measure(new Size(RoomWidth, double.PositiveInfinity));
        // Ten cards of 30 by 42 need four rows, 174 high: spare is -22, and the strip travels 44,
        // its whole overflow, and back.
        var spare = (RoomHeight - _cards.DesiredSize.Height) / 2;
        _cards.Y = -Math.Max(0, spare);
        if (spare < 0) _cards.MoveYTo(-2 * spare, DriftSeconds).Ease(Ease.InOutQuad).Forever(Loop.Yoyo);
    }
}
