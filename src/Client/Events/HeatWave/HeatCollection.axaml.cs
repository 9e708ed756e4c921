/*
 * Shows which heat cards the player owns and offers the big reward once the set is full. Show
 * takes cards that are already in the player's counts, puts them in _flying and starts a flight
 * for each. CountOf holds flying cards back, so a place fills when its card lands.
 * SetCollectionCards redraws places, total, progress and claim button from these counts; it runs
 * on opening, at each landing and when AlbumPacks.Changed fires.
 */
namespace Vell.Client;

/// <summary>The twenty heat cards and their big reward. Cards that a run has just won fly into their places one after the other.</summary>
public sealed partial class HeatCollection : PageView
{
    const int InARow = 10;
    const double CardWidth = 168, FlyingWidth = 400, FlightPace = 3;

    readonly List<AlbumCollectionItem> _cards = [];
    readonly List<int> _flying = [];

    public HeatCollection()
    {
        InitializeComponent();
        Backdrop = new EventBackdrop(EventTheme.Of(PokerEventType.AlbumEvent));
        // Ten in a row, 180 apart: card 0 stands at -810 and card 9 at 810, both at height 216;
        // card 10 begins the next row at -56.
        for (var card = 0; card < AlbumRules.HeatCardStars.Length; card++)
            _cards.Add(Stage.Add(new AlbumCollectionItem(CardWidth), new Point((card % InARow - 4.5) * 180, 216 - card / InARow * 272)));
        CollectAlbumButton.Click += (_, _) => BigCollect();
        this.WhileShown(() => AlbumPacks.Changed += SetCollectionCards, () => AlbumPacks.Changed -= SetCollectionCards);
    }

    public static long Prize => AlbumRules.HeatReward(Values.Album?.AlbumEvent?.RewardChip ?? 0, Values.MyInfo.Benefit());

    /// <param name="fresh">Cards that are booked, and have yet to be seen arriving.</param>
    public void Show(List<int> fresh)
    {
        // Must come before SetCollectionCards, or the new cards would be seen in their places
        // before they fly.
        _flying.AddRange(fresh);
        PrizeChipText.Amount = Prize;
        BigPack.Set(Values.Album?.AlbumEvent?.RewardAlbumPack);
        SetCollectionCards();
        Open();
        // Flights start three seconds apart: at 0.4, 3.4 and 6.4 for three cards.
        foreach (var (place, card) in fresh.Index()) this.After(0.4 + FlightPace * place, () => CollectionCardAnim(card));
    }

    public void BigCollect() => new Claim<BonusResponse>(CollectAlbumButton)
    {
        Ask = (reply, failed) => Api.Bonus.AlbumEventReward(reply, failed),
        Take = AlbumPacks.Take,
        From = PrizeChipText,
        Reveal = (reply, fly) => new AlbumPrizePanel().Show("🌞", Localization.Text("HeatWave/Cards/Done"), Reward.Of(reply)!, fly),
    }.Send();

    protected override void OnGone() => Painting.Forget<AlbumCard>();

    [Opens("HeatCollection")]
    static void OpenCollection() => new HeatCollection().Show([]);

    /// <summary>
    /// A card owned twice with both copies flying counts 0, then 1 after the first landing and 2
    /// after the second. A missing user or an index past the list counts as 0.
    /// </summary>
    int CountOf(int card) => (Values.AlbumUser?.EventItems.ElementAtOrDefault(card) ?? 0) - _flying.Count(flying => flying == card);

    void SetCollectionCards()
    {
        foreach (var (card, view) in _cards.Index()) view.Show(CardFacts.OfHeatWave(card), CountOf(card)).Number.Text = "";
        var owned = Enumerable.Range(0, _cards.Count).Count(card => CountOf(card) > 0);
        CollectedTotal.Text = $"{owned} / {_cards.Count}";
        InfoText.With(("CollectionCardCollected", _cards.Count - owned));
        AlbumFiller.To(ProgressBar.ValueProperty, Use.ToShare(owned, _cards.Count), 0.3);
        // A full set isn't enough: a spare copy may still be in the air, and the button waits
        // until it has landed.
        CollectAlbumButton.IsVisible = owned == _cards.Count && _flying is [];
        MainProgressBar.IsVisible = !CollectAlbumButton.IsVisible;
    }

    void CollectionCardAnim(int index)
    {
        var (place, fire) = (_cards[index], Stage.Add(ParticlePresets.Fountain("🔥"), new Point(0, -300)));
        var card = Stage.Add(new AlbumCollectionItem(FlyingWidth).ShowBack(CardFacts.OfHeatWave(index)));
        fire.PlayOnce();
        Audio.PlayOneShot(Audio.Clip("legendary"));
        var show = card.Sequence().Append(card.ScaleTo(1, 0.5).From(0).Ease(Ease.OutBack));
        // Asked when the flight starts, while this card is itself held back, so a first copy gives
        // 0 and is marked as new.
        card.TurnOver(show, 0.25, isNew: CountOf(index) == 0)
            .Append(card.PunchScale(0.2, 0.5, vibrato: 2)).Wait(0.25)
            .Append(card.MoveTo(place.Position, 1).Ease(Ease.InOutQuint)).Join(card.ScaleTo(CardWidth / FlyingWidth, 1).Ease(Ease.InOutQuint))
            .Call(() =>
            {
                // Remove takes out one entry, so a second copy of the same card stays held back
                // until its own landing. The redraw has to follow it to count this one.
                _flying.Remove(index);
                SetCollectionCards();
                Stage.Add(ParticlePresets.Flash(), place.Position).PlayOnce();
                Audio.PlayOneShot(Audio.Clip("sparkle"));
            })
            .Append(card.FadeTo(0, 0.5)).Call(card.Destroy);
    }
}
