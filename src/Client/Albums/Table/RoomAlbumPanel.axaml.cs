/*
 * Offers a won pack beside the table and opens it within the same panel. Show slides the panel in
 * and starts a timer that hides it unless an opening is under way. OpenButton asks the server,
 * Receive stores the album, and Deal tears the pack and lays out the cards in one sequence. Each
 * way out ends in Leave, which destroys the panel and tells the room that this screen is complete.
 */
namespace Vell.Client;

/// <summary>Slides in beside the table with a pack that was won. It can be opened there and then; left alone, it waits in the album.</summary>
public sealed partial class RoomAlbumPanel : View
{
    const double Outside = -700, SlideSeconds = 0.8, StaySeconds = 10, CardWidth = 200, LaidScale = 0.6, PackFloor = -110, CardLevel = -20;

    readonly SoundSource _sparkle;
    string _packId = "";
    PackModel? _packModel;
    /// <summary>
    /// _isOpening is set from the tap on and stays set after a successful reply, which keeps the
    /// timer from hiding the cards. _isLeaving is not cleared again.
    /// </summary>
    bool _isOpening, _isLeaving;

    public RoomAlbumPanel()
    {
        InitializeComponent();
        _sparkle = Audio.NewSource(owner: this);
        OpenKey.Click += (_, _) => OpenButton();
        CloseKey.Click += (_, _) => Hide();
        SweetButton.Click += (_, _) => Hide();
        this.WhileShown(() => AlbumPacks.Changed += FollowAlbum, () => AlbumPacks.Changed -= FollowAlbum);
    }

    public void Show(AlbumPackItem pack)
    {
        _packId = pack.Id;
        _packModel = Use.ReturnPackModel(pack);
        if (_packModel is null)
        {
            // With no model there is nothing to slide in, but the room must still hear that the
            // screen is complete.
            Leave();
            return;
        }
        IsVisible = true;
        TitleText.Text = AlbumPacks.TitleOf(_packModel);
        Waiting.Show(_packModel, rockSeconds: 0.8);
        Glow.TurnBy(360, 12).Ease(Ease.Linear).Forever();
        this.MoveXTo(0, SlideSeconds).From(Outside).Ease(Ease.OutCubic);
        // Fires 0.8 + 10 = 10.8 seconds after the start and looks at the flag only then.
        this.After(SlideSeconds + StaySeconds, () =>
        {
            if (!_isOpening) Hide();
        }, realTime: true);
        Audio.PlayOneShot(Audio.Clip("bonus_open"));
        AnalyticsEvents.EventSend("a_r_deckopen");
    }

    public void OpenButton()
    {
        if (_isOpening || _isLeaving) return;
        _isOpening = true;
        // A failed request clears the flag, so the key can be used again.
        OpenKey.Send<OpenAlbumResponse>((reply, failed) => Api.Bonus.OpenAlbumPack(_packId, reply, failed), Receive, () => _isOpening = false);
    }

    public void Hide()
    {
        // The timer, the keys and FollowAlbum can all call this; the flag lets the slide, and
        // Leave after it, happen just once.
        if (_isLeaving) return;
        _isLeaving = true;
        Audio.PlayOneShot(Audio._audio.panelSwipeOut);
        this.MoveXTo(Outside, SlideSeconds).Ease(Ease.InCubic).OnComplete(Leave);
    }

    protected override void OnGone() => Painting.Forget<AlbumCard>();

    [Opens(ViewerType.RoomAlbum, AtTable = true)]
    static void OpenWithAPack() => Viewers.RoomAlbumPanel.Show(Values.AlbumUser?.Packs.FirstOrDefault() ?? CardPacks.Small(AlbumPackWinType.HandWin));

    void Leave()
    {
        this.Destroy();
        Values.Scripts.Room?.CompleteScreen(0.2, _packId);
    }

    internal void Receive(OpenAlbumResponse reply)
    {
        // Replace raises Changed and so runs FollowAlbum. With _isOpening still set from the tap,
        // that does not take the opened pack for one whose reply was lost.
        if (reply.Success == 1) AlbumPacks.Replace(reply.Album);
        else Toast.Tell("🤷", "Album/Pack/Failed");
        // The album is stored by now, so a panel that has gone has nothing more to do.
        if (this.IsGone) return;
        _isOpening = reply.Success == 1;
        if (_isOpening) Deal(CardFacts.Of(reply.Items));
        else Hide();
    }

    /// <summary>The server may have opened the pack although its reply was lost.</summary>
    void FollowAlbum()
    {
        // A pack missing from the album has been opened. With no album loaded nothing can be told,
        // so the panel stays.
        if (_isOpening || Values.AlbumUser is not { } mine || mine.Packs.Exists(pack => pack.Id == _packId)) return;
        Toast.Tell("🎴", "Album/Pack/Opened");
        Hide();
    }

    void Deal(List<CardFacts> cards)
    {
        OpenKey.IsVisible = false;
        Opened.IsVisible = true;
        (Width, Height, Margin) = (500, 328, new(24, 0, 0, 16));
        // Worked out from the new size, so it must follow it: 500 by 328 puts the key at 238, 152.
        CloseKey.Position = new(Width / 2 - 12, Height / 2 - 12);
        Pack.Show(_packModel!, rockSeconds: 0.8);
        Audio.PlayOneShot(Audio.Clip("foil_shake"));
        AnalyticsEvents.EventSend("a_r_card_collect");
        // Tear's own sequence is carried on here, so the cards wait until the pack is torn, shrunk
        // and moved to PackFloor.
        var show = Pack.Tear(0.8).Call(() => Audio.PlayOneShot(Audio.Clip("foil_tear")))
            .Append(Pack.ScaleTo(0.4, 0.4)).Join(Pack.MoveYTo(PackFloor, 0.4));
        // Receive has already replaced the album, so News is read from the server's new state.
        var (legends, news) = (0, Values.AlbumUser?.News ?? []);
        foreach (var (place, card) in cards.Index())
        {
            var sparkle = card.Type == AlbumItemType.Legend ? Audio._audio.LegendarySparkles.Ratio(legends++) : null;
            // Slots lie at most 124 apart and span at most 340 between the outer centres. Three
            // cards lie at -124, 0 and 124; six lie 68 apart, from -170 to 170.
            OpenAnimation(show, card, isNew: news.Contains(card.Index), place, Slot(place, cards.Count), sparkle);
        }
        show.Wait(0.2).Append(Pack.ScaleTo(0, 0.4)).Call(() => SweetButton.FadeIn(0.5));
    }

    void OpenAnimation(Sequence show, CardFacts facts, bool isNew, int place, Point slot, SoundClip? sparkle)
    {
        var card = Cards.Add(new AlbumCollectionItem(CardWidth) { IsVisible = false }, new Point(0, PackFloor));
        // A normal card comes face up. The others come face down, and the special ones are turned
        // over below.
        _ = facts.Type == AlbumItemType.Normal ? card.Show(facts, isNew: isNew) : card.ShowBack(facts);
        show.Call(() =>
            {
                card.IsVisible = true;
                _sparkle.Pitch = 1 + 0.04 * place;
                _sparkle.PlayOneShot(Audio.Clip("sparkle"));
                Audio.PlayOneShot(Audio._audio.CardSound);
            })
            .Append(card.MoveYTo(CardLevel, 0.5)).Join(card.ScaleTo(1, 0.75).From(0.2).Ease(Ease.OutSine)).Wait(0.15);
        if (sparkle is not null) show.Call(() => Audio.LegendaryCard(facts.Set)).Call(() => Audio.PlayOneShot(sparkle));
        card.Charge(show);
        if (card.IsSpecial) card.TurnOver(show, 0.9, isNew).Wait(0.9);
        // Cards tilt by their distance from the middle: one at 150 turns to -5 degrees and one at
        // -150 to 5.
        show.Append(card.ScaleTo(LaidScale, 0.3).Ease(Ease.InSine)).Join(card.MoveTo(slot, 0.3).Ease(Ease.InSine)).Join(card.TurnTo(-slot.X / 30, 0.3));
    }

    /// <summary>Side by side, and over each other when there are many.</summary>
    static Point Slot(int place, int count) => new((place - (count - 1) / 2.0) * Math.Min(124, 340.0 / Math.Max(1, count - 1)), 10);
}
