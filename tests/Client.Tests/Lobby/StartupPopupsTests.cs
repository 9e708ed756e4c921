/*
 * Tests the order, number and timing of the popups that greet a player in the lobby. The screens
 * are replaced by callbacks that write to _opened, while CloseAll reports the names under which
 * the queue ran them. DealBonuses fills the queue from the static Values.BonusState, and the clock
 * moves it on. A visit is one StartupPopups object: NextVisit makes a new one over the same
 * screens and the same state, so what carries over between visits must live outside the object.
 */
namespace Vell.Client.Tests;

public class StartupPopupsTests : WindowTest
{
    /// <summary>
    /// Holds what the callbacks really did, in order. Its words differ from the queue's own names,
    /// for example "Review" here and "InAppReview" there.
    /// </summary>
    readonly List<string> _opened = [];
    readonly LobbyScreens _screens;
    StartupPopups _popups;
    /// <summary>
    /// The callbacks read these when they are called, so a test can set them after the constructor.
    /// When _dailyThrows is set, the exception comes before the entry is added, and a failed screen
    /// leaves no trace in _opened.
    /// </summary>
    bool _isPermitted, _dailyThrows;

    public StartupPopupsTests() : base(new Size(320, 180))
    {
        // The last sign-in is static and decides about the link prompt, so a value left by another
        // test must not reach this one.
        Master.LastOauth = null;
        Values.MyInfo.LevelInfo.Xp = 1;
        Values.BonusState = new() { IsReady = true, Daily = 60, LeagueResult = null };
        _popups = new(_screens = new()
        {
            WelcomeBonus = chips => _opened.Add($"Welcome {chips}"),
            LinkAccount = () => _opened.Add("Link"),
            GameplayTutorial = () => _opened.Add("Tutorial"),
            ComeBack = _ => _opened.Add("ComeBack"),
            Daily = () => _opened.Add(_dailyThrows ? throw new InvalidOperationException("No art.") : "Daily"),
            LeagueResult = _ => _opened.Add("LeagueResult"),
            InAppReview = () => _opened.Add("Review"),
            ShowNotificationPopup = _ => _opened.Add("Notifications"),
            HasNotificationPermission = () => _isPermitted,
            Offer = (offer, _) =>
            {
                offer.Rest(); // as OfferDoors does
                _opened.Add(offer.OfferId);
            },
        });
    }

    /// <summary>
    /// Follows Values.BonusState when it is replaced. A test that needs the old state has to keep
    /// it in a variable first.
    /// </summary>
    static BonusStateResponse State => Values.BonusState;

    [AvaloniaFact]
    public void All_that_is_due_comes_once_and_in_order_but_only_three_on_a_visit()
    {
        MakeAllDue();
        Schedule(Offer("slot", ProductType.Slot), Offer("chest", ProductType.Offer2, collectable: true, autoShow: false));

        _popups.DealBonuses();
        // A second deal while the first is running must not queue anything twice.
        _popups.DealBonuses();
        // The welcome adds both first rewards: 10 for the login and 20 for the social account.
        Assert.Equal(["Welcome 30"], _opened);
        Assert.Equal(["WelcomeBonus", "ComeBack", "LeagueResult"], CloseAll());
        // The three of this visit are used up, so dealing again on the same object brings nothing,
        // although more is due.
        _popups.DealBonuses();
        Assert.Empty(CloseAll());

        Assert.Equal(["Daily", "InAppReview", "ShowNotificationPopup"], NextVisit());
        // The chest is not set to show itself, but it comes because its prize can be collected.
        Assert.Equal(["Slot", "chest"], NextVisit());
        Assert.Empty(NextVisit());
        Assert.Equal(["Welcome 30", "ComeBack", "LeagueResult", "Daily", "Review", "Notifications", "slot", "chest"], _opened);
    }

    [AvaloniaFact]
    public void What_is_told_only_once_outlasts_an_early_leave_and_a_new_state()
    {
        MakeAllDue();
        // With this bit set the tutorial neither comes up nor holds the others back, unlike the
        // blank entry in the tutorial test.
        State.UserTutorials = [new() { StateBits = 1 }];
        _popups.DealBonuses();
        // The welcome is already open at this point, so it counts as told and only what is behind
        // it is held back.
        _popups.HoldBackTheRest();
        // Two renewals, because what was carried into the first new state must also survive the
        // next one. The new states themselves have nothing due, so what comes afterwards can come
        // only from the carry-over.
        for (var renewal = 0; renewal < 2; renewal++)
        {
            var former = State;
            Values.BonusState = new() { IsReady = true, Daily = 60, LeagueResult = null };
            AccountState.Of<HeldPopups>().CarryOver(former, State);
        }
        Assert.Equal(["ComeBack", "LeagueResult"], NextVisit());
    }

    /// <summary>
    /// The season decides: the same SeasonId in a fresh state is not told again, while a new one
    /// is.
    /// </summary>
    [AvaloniaFact]
    public void A_league_result_comes_once_although_each_state_tells_it()
    {
        Assert.Equal(["LeagueResult"], Told("autumn"));
        Assert.Empty(Told("autumn"));
        Assert.Equal(["LeagueResult"], Told("winter"));

        List<string> Told(string season)
        {
            var former = State;
            Values.BonusState = new() { IsReady = true, Daily = 60, LeagueResult = new() { SeasonId = season } };
            AccountState.Of<HeldPopups>().CarryOver(former, State);
            var shown = NextVisit();
            State.LeagueResult = null; // as its screen does
            return shown;
        }
    }

    [AvaloniaFact]
    public void An_unfinished_tutorial_holds_the_rest_back_unless_there_is_no_tutorial_to_show()
    {
        MakeAllDue();
        State.UserTutorials = [new()];
        _popups.DealBonuses();
        Assert.Equal(["WelcomeBonus", "GameplayTutorial"], CloseAll());
        // The deal is not marked as done, since ComeBack, LeagueResult and the others still wait
        // behind the tutorial.
        Assert.False(State.BonusesDealt);
        // Whoever quit before it finds it at the next start, though nothing else is due.
        Assert.Equal(["GameplayTutorial"], NextVisit());

        // Without a tutorial screen the unfinished tutorial is skipped, or it would block the
        // queue for good.
        var few = new StartupPopups(new() { GameplayTutorial = null, ComeBack = _ => { } });
        few.DealBonuses();
        Assert.Equal(("ComeBack", true), (few.Queueq.Worker?.Screen, State.BonusesDealt));
    }

    [AvaloniaFact]
    public void A_popup_that_fails_blocks_nothing_and_the_next_waits_until_the_last_has_closed_and_paid()
    {
        _dailyThrows = true;
        State.Daily = 0;
        State.LeagueResult = new();
        State.ShowReview = true;
        _popups.DealBonuses();
        Assert.Equal(["LeagueResult"], _opened);
        // The daily screen has thrown by now: it left one report and no entry, and the queue did
        // not stop there.
        Assert.Single(Reports);

        // An open popup stands for the league result's own screen. While it is open, even five
        // seconds and another look bring nothing.
        var result = new PopupView();
        result.Open();
        _popups.LookAgain();
        Clock.Step(5);
        Assert.Equal(["LeagueResult"], _opened);
        result.Close();
        // Closing is not enough: the chips are still being paid out. Two seconds later the review
        // still waits, and after 3.5 it is there.
        RewardShow.Play(new() { Chips = 5 });
        _popups.LookAgain();
        Clock.Step(2);
        Assert.Equal(["LeagueResult"], _opened);
        Assert.True(_popups.IsBetween);
        Clock.Step(1.5);
        Assert.Equal(["LeagueResult", "Review"], _opened);
        // The review is the last in the row, so nothing is pending behind it any more.
        Assert.False(_popups.IsBetween);
    }

    /// <summary>
    /// Here the failing screen is the last one. No popup follows that could end the state of being
    /// between two, so the failure itself has to end it, or the lobby would stay blocked.
    /// </summary>
    [AvaloniaFact]
    public void The_lobby_is_free_again_though_the_last_of_a_row_fails()
    {
        (_dailyThrows, State.ComeBackBonus.Success, State.Daily) = (true, 1, 0);
        _popups.DealBonuses();
        Assert.True(_popups.IsBetween);
        Assert.Equal(["ComeBack"], CloseAll());
        Assert.False(_popups.IsBetween);
    }

    /// <summary>
    /// The popup is delayed and not lost: it comes within half a second after the linking view has
    /// closed.
    /// </summary>
    [AvaloniaFact]
    public void Nothing_comes_up_while_the_player_links_the_account()
    {
        State.Daily = 0;
        Viewers.LinkAccounts.Show();
        _popups.DealBonuses();
        Clock.Step(5);
        Assert.Empty(_opened);
        Viewers.LinkAccounts.Close();
        Clock.Step(0.5);
        Assert.Equal(["Daily"], _opened);
    }

    /// <summary>
    /// Six hours are 21,600 seconds, so 22,000 is long enough and 21,000 is not. A player who
    /// declined is left alone. A Facebook sign-in needs no link unless Facebook is disabled.
    /// </summary>
    [AvaloniaTheory]
    [InlineData(SN.GuestAndroid, false, 0, 22_000, true)]
    [InlineData(SN.GuestAndroid, false, 0, 21_000, false)]
    [InlineData(SN.GuestAndroid, false, 1, 22_000, false)]
    [InlineData(SN.Facebook, false, 0, 22_000, false)]
    [InlineData(SN.Facebook, true, 0, 22_000, true)]
    public void The_link_prompt_comes_at_most_every_six_hours(SN signIn, bool isFbDisabled, int declined, int secondsSince, bool comes)
    {
        (Master.LastOauth, Values.Config.IsFbDisable) = (new() { Sn = signIn }, isFbDisabled);
        LocalSettings.Set("DontShowLinkSocial", declined);
        LocalSettings.Set("LastShowLinkSocial", (float)(Use.GetTime - secondsSince));
        // The second round proves that the first showing starts the wait anew, since "Link" may
        // appear just once.
        for (var visit = 0; visit < 2; visit++)
        {
            _popups.DealBonuses();
            CloseAll();
        }
        Assert.Equal(comes ? ["Link"] : [], _opened);
    }

    /// <summary>
    /// Show asks even when the permission is there, while Allow asks only if the device does not
    /// grant it.
    /// </summary>
    [AvaloniaTheory]
    [InlineData(NotificationPopupStatus.Show, true, true)]
    [InlineData(NotificationPopupStatus.Allow, false, true)]
    [InlineData(NotificationPopupStatus.Allow, true, false)]
    public void Notifications_are_not_asked_for_again_once_allowed(NotificationPopupStatus status, bool isPermitted, bool comes)
    {
        (State.ShowNotificationPopup, _isPermitted) = (status, isPermitted);
        _popups.DealBonuses();
        Assert.Equal(comes, _popups.Queueq.IsBusy);
    }

    [AvaloniaFact]
    public void Only_the_offers_that_waited_longest_show_themselves_and_then_wait_their_repeat_time()
    {
        Schedule(Offer("late", ProductType.Multi), Offer("wheel", ProductType.TrioWheel), Offer("chest", ProductType.Offer1, collectable: true));
        // Added after Schedule and without a payload, this offer has nothing to show and must be
        // passed over.
        State.Offers.Add(new() { Type = ProductType.Offer3, OfferId = "no payload", TimeLeft = 60 });
        // The first entry belongs to "late". Its later show time puts it behind the other two,
        // which take the places for offers in this visit.
        Values.OfferShowSequence[0].ShowTime = 5;
        var next = Use.GetTime + 600;

        _popups.DealBonuses();

        Assert.Equal(["TrioWhell", "chest"], CloseAll());
        var times = StoredList.Read<OfferShowSequence>("GetOffer").ConvertAll(entry => entry.ShowTime);
        Assert.Equal(5, times[0]);
        // Shown offers wait their repeat time of 600 seconds from now. The 60 seconds of slack
        // cover the time that the test itself takes. The offer left out keeps its 5.
        Assert.All(times[1..], time => Assert.InRange(time, next, next + 60));
    }

    /// <summary>
    /// Being queued must not start the repeat time. Only an offer that was really shown rests, so
    /// the slot is still due on the next visit.
    /// </summary>
    [AvaloniaFact]
    public void An_offer_that_was_queued_and_not_shown_comes_on_the_next_visit()
    {
        State.Daily = 0;
        Schedule(Offer("slot", ProductType.Slot));
        _popups.DealBonuses();
        _popups.HoldBackTheRest();
        Assert.Equal(["Daily"], _opened);
        State.Daily = 60;
        Assert.Equal(["Slot"], NextVisit());
    }

    [AvaloniaFact]
    public void An_offer_that_the_player_has_opened_does_not_come_unasked_until_its_time()
    {
        var (slot, chest) = (Offer("slot", ProductType.Slot), Offer("chest", ProductType.Offer1, collectable: true, autoShow: false));
        chest.TimeLeft = 0; // only its prize still waits
        Schedule(slot, chest);
        // Rest stands for the player having opened the offer, which starts its repeat time just as
        // an unasked showing does.
        slot.Rest();
        chest.Rest();
        Schedule(slot, chest);
        Assert.Empty(NextVisit());

        // One second more than the repeat time of 600.
        Clock.Step(601);
        // Cleared so that the next visit deals again, as the empty visit before had nothing left
        // to hold open.
        State.BonusesDealt = false;
        Schedule(slot, chest);
        Assert.Equal(["Slot", "chest"], NextVisit());
    }

    /// <summary>
    /// The wheel comes last through its OrderIndex of 9, and the others keep their order in the
    /// list. Left out are the offer whose time is over, the one that does not show itself and the
    /// one without a payload.
    /// </summary>
    [AvaloniaFact]
    public void The_offers_button_queues_its_offers_by_their_order()
    {
        State.Offers =
        [
            Offer("wheel", ProductType.TrioWheel), Offer("lottery", ProductType.Lottery), Offer("over", ProductType.Slot),
            Offer("quiet", ProductType.Offer1, autoShow: false), Offer("loud", ProductType.Offer2), new() { Type = ProductType.Multi, TimeLeft = 60 },
        ];
        (State.Offers[0].OrderIndex, State.Offers[2].TimeLeft) = (9, 0);
        _popups.ShowOfferTab();
        Assert.Equal(["Lottery", "loud", "TrioWhell"], CloseAll());
    }

    /// <summary>
    /// The album result counts as two, one for each pack. With ComeBack and Daily that makes four,
    /// over the limit of three, so the album waits for the next visit and then shows both packs in
    /// one popup.
    /// </summary>
    [AvaloniaFact]
    public void Packs_to_be_opened_count_one_by_one_among_the_three_of_a_visit()
    {
        Values.Album = new() { StartTime = Use.GetTime, EndTime = Use.GetTime + 1000 };
        State.Album = new() { Packs = [new() { Id = "first" }, new() { Id = "second" }] };
        (State.ComeBackBonus.Success, State.Daily) = (1, 0);
        LobbyScreens screens = new() { GameplayTutorial = null, ComeBack = _ => { }, Daily = () => { }, AlbumResult = _ => { } };
        _popups = new(screens);
        _popups.DealBonuses();
        Assert.Equal(["ComeBack", "Daily"], CloseAll());

        _popups = new(screens);
        _popups.DealBonuses();
        Assert.Equal(["AlbumResult"], CloseAll());
    }

    static OfferScheduleResult Offer(string id, ProductType type, bool collectable = false, bool autoShow = true) => new()
    {
        OfferId = id, Type = type, TimeLeft = 3600, RepeatTime = 600, AutoShow = autoShow,
        O = Json.ToElement(new DynamicOfferBonusResponse { Id = id, IsCollectable = collectable, ShowArea = [OfferShowArea.OfferTab] }),
    };

    static void Schedule(params OfferScheduleResult[] offers)
    {
        State.Offers = [.. offers];
        // Run after the list is replaced, so that the show times in OfferShowSequence match the
        // offers just set, in the same order.
        VellEventHandler.SetSpecialOffers();
    }

    static void MakeAllDue()
    {
        Values.TokenResponse = new() { FirstLogin = 10, FirstSocial = 20 };
        State.ComeBackBonus.Success = 1;
        // A remaining time of 0 means that the daily reward is due now, where the 60 of the
        // constructor means later.
        State.Daily = 0;
        State.LeagueResult = new();
        State.ShowReview = true;
        State.ShowNotificationPopup = NotificationPopupStatus.Show;
    }

    List<string> NextVisit()
    {
        _popups = new(_screens);
        _popups.DealBonuses();
        return CloseAll();
    }

    /// <summary>Closes popup after popup, and gives their names.</summary>
    List<string> CloseAll()
    {
        List<string> names = [];
        // The limit of 20 ends the loop if a popup keeps coming back, so the test fails on the
        // names instead of hanging.
        while (_popups.Queueq.Worker is { } open && names.Count < 20)
        {
            // Read before the clock moves, because the worker is replaced as soon as the popup is
            // done.
            names.Add(open.Screen);
            // Compares the objects and not the names, since two popups in a row may bear the same
            // name.
            StepUntil(() => !ReferenceEquals(_popups.Queueq.Worker, open));
        }
        return names;
    }
}
