/*
 * Runs the opening of a pack from the first tap to the collected cards, and then of the next pack
 * if that is wanted. A tap starts both the request and the tearing; CheckAnimationData waits until
 * both are done and then builds one long sequence in which each card is shown, turned and laid in
 * a fan. Collecting sends the cards away and leads through GoOn back to LoadPageElements, which
 * clears the state for another pack or closes the window when there is none. A failed request
 * leaves a choice between trying again and leaving.
 */
namespace Vell.Client;

/// <summary>Opens a pack: it rocks, is torn open, and its cards turn over one by one and fan out. Made for one showing.</summary>
public sealed partial class OpenAlbumPackAnimation : PopupView
{
    const double Beat = 0.3, CardWidth = 440, FanScale = 0.56, FanRadius = 1150, FanDegrees = 10;
    const int OneRow = 10;
    static readonly Point RefObj = new(0, -550), PackPlace = new(0, -45);

    readonly SoundSource _sparkleAudio, _packCollectAudio;
    /// <summary>
    /// The upper and the lower row of the fan; the lower stays empty for ten cards or fewer.
    /// </summary>
    readonly List<AlbumCollectionItem>[] _rows = [[], []];
    readonly List<AlbumCollectionItem> _cards = [];
    /// <summary>
    /// Indexes of the cards that the player did not own before this pack.
    /// </summary>
    readonly HashSet<int> _newItems = [];
    string _packId = "";
    OpenAlbumResponse? _openAlbumResponse;
    Sequence? _openCardSequence;
    bool _isShowNextPackOpen, _isUserClick, _isTorn, _isSkip;
    int _legendCount;

    public OpenAlbumPackAnimation()
    {
        InitializeComponent();
        _sparkleAudio = Audio.NewSource(owner: this);
        _packCollectAudio = Audio.NewSource(owner: this);
        BlackBgButton.Click += (_, _) => ClickCardPack();
        RetryButton.Click += (_, _) => LoadPageElements();
        LaterButton.Click += (_, _) => Close();
        SkipButton.Click += (_, _) => SkipOpenCardAnim();
        CollectButton.Click += (_, _) => CollectCards();
        this.WhileShown(() => AlbumPacks.Changed += FollowAlbum, () => AlbumPacks.Changed -= FollowAlbum);
    }

    public void Show(string? packId, bool isNext, bool isPurchase, Action? closed = null)
    {
        _packId = packId ?? "";
        _isShowNextPackOpen = isNext;
        // Attached before the pack is looked up, so that both handlers are in place if Close is
        // called just below.
        Closed += closed;
        Closed += () => AnalyticsEvents.EventSend("a_card_animation_close");
        if (Model() is null)
        {
            Close();
            return;
        }
        Open();
        if (!isPurchase) Audio.PlayOneShot(Audio.Clip("bonus_open"));
        LoadPageElements();
    }

    public void ClickCardPack()
    {
        // One request per pack: the flag stays set, even after a failure, until LoadPageElements
        // clears it.
        if (_isUserClick) return;
        _isUserClick = true;
        Api.Bonus.OpenAlbumPack(_packId, Receive, AlbumPackFail);
        Tear();
    }

    internal void Tear()
    {
        BlackBgButton.IsVisible = LaterButton.IsVisible = false;
        FirstSceneCg.FadeOut(Beat);
        Audio.PlayOneShot(Audio.Clip("foil_shake"));
        PackImg.Tear(0.7).Call(() => Audio.PlayOneShot(Audio.Clip("foil_tear")))
            .Wait(Beat).Append(PackImg.MoveTo(RefObj, Beat))
            .Call(() =>
            {
                // Set only when the pack has moved away, so a quick reply cannot bring the cards
                // out too early.
                _isTorn = true;
                CheckAnimationData();
            });
    }

    public void SkipOpenCardAnim()
    {
        // Completing the sequence runs its remaining callbacks within this call. The flag makes
        // them leave out sounds and flashes, which would otherwise all come at once, while the
        // cards are still laid out.
        _isSkip = true;
        _openCardSequence?.Complete();
        _isSkip = false;
        AnalyticsEvents.EventSend("a_card_animation_skip");
    }

    public void CollectCards()
    {
        CollectButton.IsVisible = false;
        _packCollectAudio.Volume = 1;
        _packCollectAudio.PlayOneShot(Audio.Clip("cards_away"));
        // Fades the sound sooner for fewer cards: after 1.4 seconds for 16 cards, 0.9 for 9 and
        // 0.4 for 2.
        this.After(1.4 - (16 - _cards.Count) / 14.0, () => _packCollectAudio.FadeTo(0, Beat));

        var leaving = this.Sequence();
        foreach (var (k, card) in _cards.Shuffle().Index())
        {
            // Cards start 0.07 seconds apart. The fourth (k = 3) hops at 0.21, flies off at 0.31,
            // shrinks from 0.41 and is destroyed at 0.81.
            var at = 0.07 * k;
            leaving.Insert(at, card.MoveBy(0, 100, 0.1)).Insert(at + 0.1, card.MoveTo(RefObj, Beat))
                .Insert(at + 0.2, card.ScaleTo(0, 0.2)).Call(at + 0.6, card.Destroy);
        }
        AnalyticsEvents.EventSend("a_card_animation_collect");
        leaving.Call(GoOn);
    }

    /// <summary>While cards are turning, Escape only skips to the end of that.</summary>
    protected override void OnDismissed()
    {
        if (SkipButton.IsVisible) SkipOpenCardAnim();
        else Close();
    }

    protected override void OnGone() => Painting.Forget<AlbumCard>();

    /// <summary>
    /// Looked up afresh on each call, because AlbumPacks.Replace swaps the whole album. It gives
    /// null once the pack is no longer in it.
    /// </summary>
    PackModel? Model() => Use.ReturnPackModel(Values.AlbumUser?.Packs.Find(pack => pack.Id == _packId));

    /// <summary>The server may have opened a pack although its reply was lost.</summary>
    void FollowAlbum()
    {
        // A normal opening also raises Changed, from within Receive, and must not be cut short
        // here; only a failure on show lets this go on.
        if (!FailedText.IsVisible || Model() is not null) return;
        Toast.Tell("🎴", "Album/Pack/Opened");
        GoOn();
    }

    /// <summary>To the player's next pack, if it is wanted and there is one.</summary>
    void GoOn()
    {
        // An empty id finds no pack, so LoadPageElements then closes the window.
        _packId = _isShowNextPackOpen ? Values.AlbumUser?.Packs.FirstOrDefault()?.Id ?? "" : "";
        LoadPageElements();
    }

    void LoadPageElements()
    {
        if (Model() is not { } pack)
        {
            Close();
            return;
        }
        // The same window serves one pack after another, so whatever the last one left must be
        // cleared before the next can be tapped.
        _isUserClick = _isTorn = false;
        _openAlbumResponse = null;
        _cards.Clear();
        Array.ForEach(_rows, row => row.Clear());
        FailedText.IsVisible = false;
        PackImg.IsVisible = BlackBgButton.IsVisible = LaterButton.IsVisible = true;
        PurchaseResultText.Text = AlbumPacks.TitleOf(pack);
        AnalyticsEvents.EventSend("a_card_animation_open");
        FirstSceneCg.IsVisible = true;
        // Stops the fade-out that Tear began, which could otherwise work against the fade-in.
        FirstSceneCg.KillTweens();
        FirstSceneCg.FadeTo(1, Beat).From(0);
        PackStartAnimation(pack);
    }

    void PackStartAnimation(PackModel pack)
    {
        PackImg.Show(pack, rockSeconds: 1);
        // The last pack was moved out of view, so the place has to be set again.
        PackImg.Position = PackPlace;
        PackImg.ScaleTo(1, 1).From(0).Ease(Ease.OutBack);
        // These tweens run forever; without stopping them, each further pack would add another
        // loop to the same parts.
        Array.ForEach<Control>([LeftArrow, RightArrow, TapToOpenText], part => part.KillTweens());
        LeftArrow.MoveXTo(-270, 1).From(-300).Forever(Loop.Yoyo);
        RightArrow.MoveXTo(270, 1).From(300).Forever(Loop.Yoyo);
        TapToOpenText.ScaleTo(1.1, 1).From(1).Forever(Loop.Yoyo);
    }

    internal void Receive(OpenAlbumResponse reply)
    {
        if (reply.Success != 1)
        {
            AlbumPackFail();
            return;
        }
        _newItems.Clear();
        foreach (var card in CardFacts.Of(reply.Items))
        {
            // Ownership must be read before Replace below, since the new album already counts
            // these cards. A card the player had adds to the gains of its set, and set numbers
            // past the end share the last counter. Two copies of a card not owned before are both
            // shown as new and add nothing to the gains.
            if (Values.AlbumUser?.CountOf(card.Index) > 0) AlbumUser.GainItems[Math.Min(card.Set, AlbumRules.Sets - 1)]++;
            else _newItems.Add(card.Index);
        }
        // Stored even if the window has gone, because the pack is opened on the server all the
        // same. Only the animation needs the window.
        AlbumPacks.Replace(reply.Album);
        _openAlbumResponse = reply;
        if (!this.IsGone) CheckAnimationData();
    }

    void AlbumPackFail()
    {
        if (this.IsGone) return;
        PackImg.KillTweens();
        PackImg.IsVisible = LoadRing.IsVisible = false;
        FailedText.IsVisible = LaterButton.IsVisible = true;
        Audio.PlayOneShot(Audio._audio.Error);
    }

    /// <summary>The cards come when the pack is open and the server has answered, whichever is later.</summary>
    void CheckAnimationData()
    {
        // Called once by the tearing and once by the reply. If the pack is torn first, the ring
        // turns until the reply comes; if the reply is first, nothing shows yet.
        LoadRing.IsVisible = _isTorn && _openAlbumResponse is null;
        if (!_isTorn || _openAlbumResponse is null) return;
        var cards = CardFacts.Of(_openAlbumResponse.Items);
        // Up to ten cards lie in one row. With 12, half is 6: places 0 to 6 go to the upper row
        // and 7 to 11 to the lower.
        var half = cards.Count > OneRow ? cards.Count / 2 : 0;
        _legendCount = 0;
        SkipButton.IsVisible = true;
        _openCardSequence = this.Sequence();
        foreach (var (i, card) in cards.Index())
            GoCardAnimation(_openCardSequence, card, i, row: half > 0 && i > half ? 1 : 0, hasTwoRows: half > 0);
        _openCardSequence.Call(() =>
        {
            SkipButton.IsVisible = false;
            CollectButton.IsVisible = true;
            PackImg.MoveYTo(-900, Beat);
        });
    }

    void GoCardAnimation(Sequence show, CardFacts facts, int place, int row, bool hasTwoRows)
    {
        // The card is made now but hidden. Its steps go to the end of the shared sequence, so it
        // appears only when the one before has been laid down.
        var card = Fan.Add(new AlbumCollectionItem(CardWidth) { IsVisible = false }.ShowBack(facts), RefObj);
        var seconds = card.IsSpecial ? 3 * Beat : Beat;
        _cards.Add(card);
        show.Call(() =>
            {
                card.IsVisible = true;
                if (!_isSkip) PlayReveal(facts);
            })
            .Append(card.MoveTo(0, 40, Beat)).Join(card.ScaleTo(card.IsSpecial ? 1 : 0.9, seconds).From(0));
        card.Charge(show);
        card.TurnOver(show, seconds, isNew: _newItems.Contains(facts.Index), () =>
        {
            if (_isSkip) return;
            PlaySparkle(facts, place);
            Fan.Add(ParticlePresets.Flash(), card.Position).PlayOnce();
        });
        show.Call(() =>
        {
            card.Glow.IsVisible = false;
            _rows[row].Add(card);
            // The whole row is laid out again for each card that joins, so the earlier ones move
            // aside.
            SetCardsPosition(_rows[row], top: !hasTwoRows ? 130 : row == 0 ? 320 : -110);
        });
    }

    static void PlayReveal(CardFacts card)
    {
        if (card.Type == AlbumItemType.Legend) Audio.LegendaryCard(card.Set);
        else Audio.PlayOneShot(Audio.Clip(card.Type == AlbumItemType.Limited ? "card_limited" : "card_flip"));
    }

    void PlaySparkle(CardFacts card, int place)
    {
        // The pitch climbs with the place, from 1 for the first card to 2 at place 15.
        _sparkleAudio.Pitch = 1 + place / 15.0;
        if (card.Type == AlbumItemType.Legend) Audio.PlayOneShot(Audio._audio.LegendarySparkles.Ratio(_legendCount++));
        else _sparkleAudio.PlayOneShot(Audio.Clip("sparkle"));
    }

    /// <summary>Fans a row out round a point far below it; a long row lies closer.</summary>
    static void SetCardsPosition(List<AlbumCollectionItem> row, double top)
    {
        // Up to eight cards lie 10 degrees apart; 16 would lie 5 apart, so a long row does not
        // grow much wider.
        var apart = FanDegrees * Math.Min(1, 8.0 / row.Count);
        foreach (var (k, card) in row.Index())
        {
            // The angles are centred on zero: three cards get 10, 0 and -10 degrees. The first
            // then lies about 220 to the left and 12 below top, tilted by 7 degrees.
            var degrees = ((row.Count - 1) * 0.5 - k) * apart;
            var (sin, cos) = Math.SinCos(double.DegreesToRadians(degrees));
            // A card may still be on its way to its place in the shorter row, and that move must
            // not fight the new one.
            card.KillTweens();
            card.MoveTo(-sin * FanRadius * 1.1, top - (1 - cos) * FanRadius * 0.7, Beat);
            card.TurnTo(degrees * 0.7, Beat);
            card.ScaleTo(FanScale, Beat);
        }
    }
}
