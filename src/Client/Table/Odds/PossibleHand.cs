using Avalonia.Layout;

namespace Vell.Client;

/// <summary>Lies where the next board card will: the best hand that it could make for the viewer, and the cards that would.</summary>
public sealed class PossibleHand : Border
{
    const int MostCards = 9;

    readonly RichText _name = new() { Classes = { "number", "centred" }, FontSize = 20, MinFontSize = 13, Height = 40, Margin = new(0, -6) };
    readonly WrapPanel _cards = new()
    {
        ItemsAlignment = WrapPanelItemsAlignment.Center, ItemSpacing = 3, LineSpacing = 2, VerticalAlignment = VerticalAlignment.Center,
    };

    public PossibleHand()
    {
        Classes.Add("slot");
        (Width, Height, Padding, IsVisible) = (118, 165, new Thickness(4, 0, 4, 4), false);
        DockPanel.SetDock(_name, Dock.Top);
        Child = new DockPanel { Children = { _name, _cards } };
    }

    public void Show(PossibleHandItem item, Point position, double scale)
    {
        var cards = item.Cards.Split(',');
        var width = cards.Length switch { 1 => 72, <= 4 => 44, <= 6 => 33, _ => 30 };
        _name.Text = HandEvaluate.HandNameLocalization(item.HandId, PokerMode.Holdem);
        _cards.DestroyChildren();
        _cards.Children.AddRange(cards.Take(MostCards).Select(card => new PlayingCard { Of = card, Width = width, Height = Math.Round(width * 1.4) }));
        (this.Position, this.Scale) = (position, scale);
        this.FadeIn(0.3);
    }

    public void Stop()
    {
        if (IsVisible) this.FadeOut(0.3);
    }
}
