/*
 * Stays hidden until SetupCollectPanel lays out the winnings and fades it in. Timers then run
 * Multiply at 2 seconds and show collectButton at 2.5. Only the views are multiplied here;
 * PickGameOffer books the reward and handles both keys.
 */
namespace Vell.Client;

/// <summary>All that was picked: the factor flies into the amounts and multiplies them, and then the key collects them.</summary>
public sealed class PickCollectPanel : Anchored
{
    readonly Anchored _gainParent = new();

    public PickCollectPanel()
    {
        IsVisible = false;
        this.Add(new Pane { Width = 1480, Height = 660 });
        this.Add(new LocalizedText { Classes = { "display" }, TranslationName = "OfferGames/Pick/Won" }, new(0, 240));
        this.Add(_gainParent, new(0, 10));
        this.Add(collectButton, new(0, -240));
        this.Add(spinButton, new(0, -240));
    }

    public Button collectButton { get; } = Key(nameof(collectButton), "General/Collect");

    /// <summary>Leads on to the event whose points could be won.</summary>
    public Button spinButton { get; } = Key(nameof(spinButton), "OfferGames/Pick/ToEvent");

    public void SetupCollectPanel(IReadOnlyList<SideProduct> won, string? eventId)
    {
        _gainParent.DestroyChildren();
        // Both are hidden again for a further game; spinButton is left to the owner, which shows
        // it after collecting if an event is running.
        collectButton.IsVisible = spinButton.IsVisible = false;
        // Prizes for which there is no view drop out here, so the spacing below counts only what
        // is shown.
        var views = won.Select(prize => RandomPrizeItem.Of(prize.Type, prize.Model, eventId)).OfType<RandomPrizeItem>().ToList();
        foreach (var (index, view) in views.Index())
        {
            // Centres the row: two views stand at -200 and 200, three at -400, 0 and 400.
            _gainParent.Add(view, new((index - (views.Count - 1) / 2.0) * 400, 0)).Scale = 0;
            view.ScaleTo(1.4, 1).Ease(Ease.OutBack).Delay(0.7 + 0.2 * index);
        }
        Audio.PlayOneShot(Audio.Clip("win_big"));
        this.FadeIn(0.5);
        _gainParent.After(2, () => Multiply(views, OfferRules.FactorOf(won)));
        _gainParent.After(2.5, () => collectButton.FadeIn());
    }

    static Button Key(string name, string textKey) => new() { Name = name, Classes = { "big", "gold" }, Width = 420, Content = Localization.Text(textKey) };

    void Multiply(List<RandomPrizeItem> views, int factor)
    {
        // With a factor of 1 or less nothing flies and the amounts stay as they are.
        foreach (var target in views.Where(view => view.value > 0 && factor > 1))
        {
            foreach (var source in views.Where(view => view.prizeType == SideProductType.Factor))
                _gainParent.Add(ParticlePresets.Collect("⭐", target), source.Position).PlayOnce();
            Audio.PlayOneShot(Audio.Clip("sparkle_high"));
            // Waits while the stars fly, so that the amount grows about when they arrive.
            target.After(0.9, () => target.Multiply(factor, 0.5));
        }
    }
}
