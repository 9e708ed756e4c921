namespace Vell.Client;

// What a seat shows in the course of a hand: its actions, its cards and its win.
public partial class Sit
{
    const double FoldSeconds = 0.2, FlashSeconds = 0.5;

    Tween? _dimming;

    SeatLabel? SecondLabel => Effects.Children.OfType<SeatLabel>().FirstOrDefault();

    public void SetAction(PlayerActionInfo info)
    {
        if (info.Action == ActionType.Allin) Allin();
        else if (info.Action == ActionType.Fold) ShowFolded();
        else Label.ShowAction(info.Action);
        SetSitChip(info.SitInChip);
        ActionRing.Stroke = ActionLook.Of(info.Action)?.Brush;
        GoActionAnimate();
    }

    public void Allin()
    {
        Label.ShowAction(ActionType.Allin);
        Aura.Burn();
    }

    public void GoActionAnimate()
    {
        ActionRing.KillTweens();
        (ActionRing.IsVisible, ActionRing.Scale, ActionRing.Opacity) = (true, 1, 1);
        ActionRing.ScaleTo(1.2, FlashSeconds);
        ActionRing.FadeTo(0, FlashSeconds).OnComplete(() => ActionRing.IsVisible = false);
    }

    public void UnFold()
    {
        _dimming?.Kill();
        (Shade.Opacity, Lettering.Opacity) = (0, 1);
    }

    /// <param name="sitChip">The seat's chips after the win.</param>
    public void Winner(long sitChip)
    {
        SetSitChip(sitChip, animate: true);
        HideOdds();
        Label.ShowWinner();
        Aura.Shine();
    }

    /// <summary>For a win in the midst of a round.</summary>
    public void EndWinner()
    {
        Label.Hide();
        Aura.Hide();
    }

    /// <summary>Deals cards face down: the first after <paramref name="delay"/>, each further one <paramref name="stagger"/> later.</summary>
    public void DealCards(double delay, double stagger, int count, bool animate = true) => CardsPanel.Deal(() => Take(count), delay, stagger, animate);

    public void Fold() => CardsPanel.Fold(this.X > 0 ? TablePlaces.FoldRight : TablePlaces.FoldLeft);

    public List<CardObj> OpenCard(IReadOnlyList<string> texts, bool animate, string? handName = null)
    {
        var cards = Take(texts.Count);
        CardsPanel.Open(cards, texts, animate);
        if (!string.IsNullOrEmpty(handName)) Label.ShowHand(handName, delay: SeatCards.OpenSeconds);
        return cards;
    }

    public void OpenHandName(string name, double delay = 0) => Label.ShowHand(name, delay);

    /// <summary>The second name of a high card flush hand.</summary>
    public void OpenStraightFlushName(string name) => (SecondLabel ?? Effects.Add(new SeatLabel(), new Point(0, -166))).ShowHand(name, SeatCards.OpenSeconds);

    /// <summary>The player has finished betting.</summary>
    public void ShowReady(bool isReady)
    {
        if (isReady && !Ready.IsVisible) Use.BumpAnim(Ready, 0, 1, 0.5);
        Ready.IsVisible = isReady;
    }

    public void CompleteCardAnimation() => CardsPanel.Settle();

    List<CardObj> Take(int count) => [.. Enumerable.Range(0, count).Select(index => _room.CardPool.GetCard(SitNo, index, CardsPanel))];

    public void ShowFolded()
    {
        Label.ShowAction(ActionType.Fold);
        _dimming?.Kill();
        _dimming = this.Sequence().Append(Shade.FadeTo(1, FoldSeconds)).Join(Lettering.FadeTo(0.5, FoldSeconds));
    }

    public void HideOdds()
    {
        PlayerHandMeter.Hide();
        PlayerPossibleHand.Hide();
    }
}
