/*
 * Runs the album screen, which switches between two views: the main page with the list of sets,
 * and the open book in an AlbumSetPage. IsSetOpen says which of them is in front, and decides what
 * the header shows and what dismissing does. Set redraws the figures from Values.Album and
 * Values.AlbumUser; it runs shortly after opening and on AlbumPacks.Changed while the screen is
 * shown. Claims go through OpenCollectionCollect, which rows of the list and the book call too.
 */
namespace Vell.Client;

/// <summary>The album: its sets in a list, each of them as a page of the book, and the ways to packs, duplicates and the heat wave.</summary>
public sealed partial class AlbumScreen : PageView
{
    const double Fade = 0.3;
    const int LeavesInList = 10;

    AlbumSetPage? _page;
    int _previousSlide;

    public AlbumScreen()
    {
        Painting.Prepare<AlbumBook>(824, 400);
        InitializeComponent();
        Audio.AlbumMusic.Clip = Audio.Read("music_album");
        ScreenMusic.Play(this, Audio.AlbumMusic, seconds: 0.5);
        SetList.Row<AlbumSet, AlbumSetHolderItem>(() => new(this), (row, set) => row.Set(set));
        SetList.Scrolled += () => BookAnim(Use.ToShare(SetList.Offset, SetList.MostOffset));
        InfoKey.Click += (_, _) => AlbumTutorial.Show();
        DuplicateKey.Click += (_, _) => new DuplicateCenter().Show();
        OpenPackKey.Click += (_, _) => AlbumPacks.Open(Values.AlbumUser?.Packs.FirstOrDefault(), isNext: true);
        CollectAlbumKey.Click += (_, _) => OpenCollectionCollect(AlbumRules.Whole);
        this.WhileShown(() => AlbumPacks.Changed += Set, () => AlbumPacks.Changed -= Set);
    }

    /// <summary>The open book, once a set has been opened.</summary>
    public AlbumSetPage? Page => _page;

    public bool IsSetOpen { get; private set; }

    /// <summary>The sets come a frame after the page, and the video once they stand, so that no frame takes long.</summary>
    public void Show()
    {
        Open();
        this.After(0.01, Set);
        this.After(0.2, ShowFirstVideo);
    }

    public void OpenSet(int set)
    {
        // The page is built when a set is first opened and then kept, so whenever IsSetOpen is
        // true there is a page.
        _page ??= Pages.Add(new AlbumSetPage(this) { IsVisible = false });
        IsSetOpen = true;
        MainPage.FadeOut(Fade);
        _page.FadeIn(Fade);
        _page.OpenSet(set);
    }

    /// <param name="choice">A set, or <see cref="AlbumRules.Whole"/>.</param>
    public void OpenCollectionCollect(int choice) => new Claim<BonusResponse>(Pages)
    {
        Ask = (reply, failed) => Api.Bonus.AlbumReward(choice, reply, failed),
        Ring = ClaimRing,
        Take = AlbumPacks.Take,
        Reveal = (reply, fly) =>
        {
            // Sets count from 0 in code but from 1 in the event names, so set 0 is sent as
            // a_c1_collect.
            AnalyticsEvents.EventSend(choice == AlbumRules.Whole ? "a_collect" : $"a_c{choice + 1}_collect");
            new AlbumPrizePanel().ShowSet(choice, reply, fly);
        },
    }.Send();

    /// <summary>Shows the figures and the list as the player's album now stands.</summary>
    public void Set()
    {
        if (Values.Album is not { } album || Values.AlbumUser is not { } mine) return;
        // Counts different cards, not copies: a card held three times adds one to owned.
        var (owned, state) = (mine.Items.Count(count => count > 0), mine.StateOf(AlbumRules.Whole));
        if (!IsSetOpen) Header = Localization.Text("Lobby/Album");
        TotalText.Text = $"{owned} / {AlbumRules.Cards}";
        // Stops the fill of an earlier refresh, which would otherwise pull the same value towards
        // an old share.
        AlbumFiller.KillTweens();
        AlbumFiller.To(ProgressBar.ValueProperty, Use.ToShare(owned, AlbumRules.Cards), Fade);
        CollectAlbumKey.IsVisible = state == AlbumState.Completed;
        AlbumFiller.IsVisible = TotalText.IsVisible = !CollectAlbumKey.IsVisible;
        RewardCaption.TranslationName = state == AlbumState.Collected ? "General/Completed" : "Album/CompleteAlbum";
        RewardText.Amount = AlbumRules.SetReward(album.Reward, Values.MyInfo.Benefit());

        // Compares each price with the full sum of spare stars, not with what is left after
        // another exchange. With 50 spare and prices of 20, 40 and 100, the badge shows 2.
        var affordable = album.ExchangePrice.Count(price => price <= mine.SpareStars(album));
        DuplicateBadge.Content = $"{affordable}";
        DuplicateBadge.IsVisible = affordable > 0;
        SetList.AddItems(album, mine);
        ShowPacks(mine.Packs);
        // Comes after the list, since ShowSet takes the cards it shows out of News, which the list
        // has just counted. A page that is not open must not be refreshed, or its new cards would
        // count as seen.
        if (IsSetOpen) _page?.ShowSet();
    }

    /// <summary>The little book leafs along with the list.</summary>
    public void BookAnim(double share)
    {
        // The whole part of the product is the leaf, the remainder its turn: a share of 0.37 gives
        // 3.7, so the fourth leaf is 0.7 of the way over. A remainder of 0 hides the leaf.
        Leaf.TurnTo(share * LeavesInList % 1);
        // The 0.05 is half a leaf, so the sound comes when a leaf passes upright: 0.34 still gives
        // 3, 0.36 gives 4. A jump over several leaves plays one sound.
        var slide = (int)((share + 0.05) * LeavesInList);
        if (slide != _previousSlide) Audio.PlayOneShot(Audio.Clip(slide > _previousSlide ? "page_turn" : "page_back"));
        _previousSlide = slide;
    }

    protected override void OnDismissed()
    {
        // Runs on both ways out, from the book to the list and from the list out of the album.
        _page?.ReportSeen();
        if (!IsSetOpen)
        {
            AnalyticsEvents.EventSend("a_close");
            Close();
            return;
        }
        // Cleared before the announcement below, because Set puts the album's own header back only
        // while no set is open.
        IsSetOpen = false;
        _page!.FadeOut(Fade);
        MainPage.FadeIn(Fade);
        AlbumPacks.Announce();
    }

    protected override void OnGone()
    {
        // The fade out takes half a second and pauses the music at its end. Waiting a second lets
        // it finish, and an album opened again by then is playing, so it keeps its clip.
        Clock.After(1, LetGoOfMusic, realTime: true);
        Painting.Forget<AlbumCard>();
        Painting.Forget<AlbumBook>();
        Painting.Forget<AlbumLeaf>();
    }

    /// <summary>Once it has faded, unless the album is open again.</summary>
    static void LetGoOfMusic()
    {
        if (!Audio.AlbumMusic.IsPlaying) Audio.AlbumMusic.Clip = null;
    }

    [Opens(ViewerType.Album)]
    static void OpenAlbum() => Viewers.AlbumScreen.Show();

    static void ShowFirstVideo()
    {
        // Needs a player who has not had the video yet and an address that is not empty. The flag
        // is set locally as well as reported, so opening the album again does not repeat it.
        if (Values.AlbumUser is not { IsShowTutorial: false } mine || Values.EndPoints?.AlbumTutorialVideo is not { Length: > 0 } video) return;
        Viewers.TutorialVideo.Show(video);
        mine.IsShowTutorial = true;
        Api.Bonus.AlbumShowed();
    }

    void ShowPacks(List<AlbumPackItem> packs)
    {
        PackIcon.IsVisible = packs.Count > 0;
        NoPacks.IsVisible = packs.Count == 0;
        PackPile.DestroyChildren();
        // One pile for each foil, in order of its key. Packs without a model drop out, and three
        // packs of one foil become one pile marked ×3.
        foreach (var equals in packs.Select(Use.ReturnPackModel).OfType<PackModel>().GroupBy(AlbumPacks.FoilOf).OrderBy(pile => pile.Key))
        {
            var pile = PackPile.Add(new Panel { Angle = equals.Key % 2 == 0 ? 5 : -4 });
            pile.Add(new CardPack { Width = 104, Height = 146 }).Show(equals.First());
            if (equals.Count() > 1)
                pile.Add(new ContentControl { Classes = { "badge", "count" }, Content = $"×{equals.Count()}", Margin = new(0, -8, -12, 0) });
        }
    }
}
