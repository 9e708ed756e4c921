namespace Vell.Client;

/// <summary>The best hand that one more card could make for a seat, and the cards that would make it. A long row of them drifts to and fro.</summary>
public sealed class PlayerPossibleHand : Border
{
    const double MostWidth = 110;

    readonly RichText _handType = new() { Classes = { "centred" } };
    readonly Canvas _window = new() { ClipToBounds = true, Height = 36 };
    readonly RichText _cards = new() { FontSize = 28 };

    public PlayerPossibleHand()
    {
        (IsVisible, IsHitTestVisible, Opacity) = (false, false, 0);
        _window.Children.Add(_cards);
        Child = new StackPanel { Classes = { "row" }, Spacing = 8, Children = { _handType, _window } };
    }

    /// <param name="cards">Such as "Ah,Kd".</param>
    public void Show(int handId, string cards)
    {
        Stop();
        IsVisible = true;
        _handType.Text = HandEvaluate.HandNameLocalization(handId, PokerMode.Holdem);
        _cards.Text = string.Concat(cards.Split(',').Select(card => $"<sprite name=\"{card}\">"));
        _cards.Measure(Size.Infinity);
        (_window.Width, _cards.X) = (Math.Min(_cards.DesiredSize.Width, MostWidth), 0);
        if (_cards.DesiredSize.Width > MostWidth) _cards.MoveXTo(MostWidth - _cards.DesiredSize.Width, 2).Ease(Ease.InOutQuad).Forever(Loop.Yoyo);
        this.FadeTo(1, 0.3);
    }

    public void Stop()
    {
        this.KillTweens();
        _cards.KillTweens();
    }

    public void Hide()
    {
        if (!IsVisible) return;
        Stop();
        this.FadeTo(0, 0.3).OnComplete(() => IsVisible = false);
    }
}
