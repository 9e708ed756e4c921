/*
 * Checks what the client books when the test itself writes the server's replies. Most tests set
 * Server.Answer to a status and a JSON text, start a claim through a screen or its class, let time
 * run until the balance has moved or the screen has finished, and then compare the gain with
 * _chips. Answer has to be set before the claim, because the request goes out during it. A few
 * tests skip the network and hand a parsed reply straight to the booking code.
 */
using Avalonia.Interactivity;
using Avalonia.VisualTree;

namespace Vell.Client.Tests;

/// <summary>Bonuses from a server that fills in more than it needs to, or that lacks what the local one has.</summary>
public class BonusReplyTests : ScriptedTest
{
    /// <summary>
    /// The amounts differ so that a mix-up shows: a claim that books "c" gains 7, one that books
    /// "g" gains 100, which is 90 and 10 together. Refused still names amounts, and none of them
    /// may be booked.
    /// </summary>
    const string Paid = """{"s":1,"c":7,"e":{"b":90,"v":10,"g":100},"n":60,"v":3,"i":2,"vc":1}""", Refused = """{"s":0,"c":7,"e":{"g":100},"n":60,"v":3,"vc":1}""";

    /// <summary>
    /// The key is also the piece of the route by which the theory recognises the claim's request,
    /// so it has to match the address and not just name the case.
    /// </summary>
    static readonly Dictionary<string, Action<BonusReplyTests>> Claims = new()
    {
        ["Daily"] = test => test.Open<DailyCenter>().GetDailyBonus(),
        ["HappyYear"] = test => test.Open<HappyYearBonus>().Collect(),
        ["LuckySpin"] = _ => Spin(),
        ["LevelUpReward"] = test => test.Open<LevelRewards>().GetLevelBonus(),
        ["VideoTicket"] = test => VideoDouble.Claim(test.Open<Button>(), PlayerRequestType.TicketVideo, new(), _ => { }),
        ["NotificationBonus"] = _ => new NotificationBonus().Show("code"),
        ["AlbumReward"] = _ => Viewers.AlbumScreen.OpenCollectionCollect(0),
        ["AlbumEventReward"] = _ => new HeatCollection().BigCollect(),
    };

    /// <summary>
    /// xUnit builds a new instance for each test case, so this is the balance right after that
    /// case's own sign-in.
    /// </summary>
    readonly long _chips;

    public BonusReplyTests()
    {
        BonusSamples.SignIn();
        _chips = Values.MyInfo.Chip;
    }

    static BonusStateResponse State => Values.BonusState;

    [AvaloniaTheory]
    [InlineData("Daily", 100)]
    [InlineData("HappyYear", 100)]
    [InlineData("LuckySpin", 100)]
    [InlineData("LevelUpReward", 7)]
    [InlineData("VideoTicket", 7)]
    [InlineData("NotificationBonus", 7)]
    [InlineData("AlbumReward", 7)]
    [InlineData("AlbumEventReward", 7)]
    public void Each_kind_pays_the_chips_that_are_meant_for_it(string operation, long chips)
    {
        // Other requests that a screen sends along the way get an empty object, so only the claim
        // itself can pay.
        Server.Answer = request => (200, request.Target.Contains(operation) ? Paid : "{}");
        Claims[operation](this);
        // Waits for any rise; the exact gain is compared afterwards, so a wrong amount is reported
        // with its numbers and not as a wait that ran out.
        Until(() => Values.MyInfo.Chip > _chips);
        Assert.Equal(chips, Values.MyInfo.Chip - _chips);
    }

    [AvaloniaFact]
    public void A_refused_spin_or_video_changes_nothing_and_a_paid_video_is_one_less()
    {
        Server.Answer = _ => (200, Refused);
        Spin();
        Until(() => ShownError == ErrorMessageCode.ServerNotReady);
        Assert.Null(VideoSeries.Book(Json.Read<BonusResponse>(Refused)!));
        // Refused carries "v":3 and "vc":1, yet 4 videos remain and the streak stays 13. Only the
        // paid reply below brings them to 3 and 1.
        Assert.Equal((_chips, 0, 1, 4, 13), (Values.MyInfo.Chip, State.LuckyTime, State.LuckyVideoCount, State.VideoRemaining, State.VideoStreak));

        VideoSeries.Book(Json.Read<BonusResponse>(Paid)!);
        Assert.Equal((_chips + 7, 3, 1, 3), (Values.MyInfo.Chip, State.VideoRemaining, State.VideoStreak, State.NextVideoTime));
        // Four seconds on a wait of three: the countdown has to stop at 0 and not run on to -1.
        Clock.Step(4);
        Assert.Equal((3, 0), (State.VideoRemaining, State.NextVideoTime));
    }

    [AvaloniaTheory]
    [InlineData("""{"g":115}""", 1)]
    [InlineData("""{"b":100,"s":5,"g":105}""", 1)]
    [InlineData("""{"b":100,"s":10,"g":110,"t":{"s":0.1}}""", 2)]
    [InlineData("""{"b":100,"s":0,"g":100}""", 0)]
    [InlineData("""{"b":100,"g":100}""", 1)]
    public void A_spin_tells_the_day_of_its_streak_by_what_it_paid(string earnings, int day)
    {
        // The expected day is a position in this table: 5 on 100 is 0.05, position 1; 10 on 100 is
        // 0.1, position 2; 0 on 100 is position 0. Where the earnings lack "s", the streak of 1
        // set below has to stay.
        Values.SettingsOrDefaults.Config.Ratios.Lucky = [0, 0.05, 0.1];
        State.Streak = 1;
        // With two dollar signs only doubled braces are filled in, so the first case reads
        // {"s":1,"e":{"g":115}}.
        Server.Answer = _ => (200, $$"""{"s":1,"e":{{earnings}}}""");
        Spin();
        Until(() => Values.MyInfo.Chip > _chips);
        Assert.Equal(day, State.Streak);
    }

    [AvaloniaFact]
    public void Spins_from_an_exchange_are_one_entry_and_are_spun_one_by_one()
    {
        Bonuses.Book(Json.Read<BonusResponse>("""{"s":1,"f":3}""")!);
        // Three spins arrive as one entry with the value 3, not as three entries. After one spin
        // the sum has to be 2.
        Assert.Equal([3], State.FreeSpin);
        Server.Answer = _ => (200, Paid);
        Spin();
        Until(() => Values.MyInfo.Chip > _chips);
        Assert.Equal(("/Bonus/LuckySpin/2", 2), (Server.Requests.Last().Target, State.FreeSpin.Sum()));
    }

    [AvaloniaTheory]
    [InlineData(404, RewardRules.TutorialChips, false)]
    [InlineData(500, 0, true)]
    public void A_lesson_pays_although_the_server_knows_no_reward_for_it_and_is_given_again_after_a_fault(int status, long chips, bool again)
    {
        // On 404 the client pays TutorialChips by itself and Unpaid stays silent. On 500 it pays
        // nothing and raises Unpaid, by which the lesson can be given again.
        Server.Answer = _ => (status, "");
        var (lesson, isUnpaid) = (new PageTutorial(), false);
        // Subscribed before Show, so that the event cannot be missed.
        lesson.Unpaid += () => isUnpaid = true;
        lesson.Show();
        lesson.Dismiss();
        RunUntil(() => lesson.Parent is null);
        Assert.Equal((chips, again), (Values.MyInfo.Chip - _chips, isUnpaid));
    }

    [AvaloniaFact]
    public void A_pop_level_that_ends_without_a_reward_makes_way_for_the_boxes_of_the_next()
    {
        // The reply opens the last box and moves the event on to level 1 in one go. Its 5 chips
        // have to be booked although the level that ended has no reward of its own.
        Server.Answer = _ => (200, """{"s":1,"p":{"v":5,"o":true},"t":[{"v":5,"o":true},{"i":1,"v":6}],"r":{"c":5},"e":{"i":"pop","l":1,"p":9}}""");
        Values.BonusState.Events =
        [
            new()
            {
                Event = new() { Id = "pop", Type = PokerEventType.Pop, Levels = [new() { RewardTotalCount = 2 }, new() { Level = 1, RewardTotalCount = 3 }] },
                UserEvent = new() { EventId = "pop", Point = 9 },
            },
        ];
        var game = new PopEvent();
        game.Show(Values.BonusState.Events[0]);
        game.PopOnClick(0);
        // The first level has 2 boxes and the next 3, so a count of 3 shows that the new boxes are
        // laid out.
        RunUntil(() => game.PopItems.Count == 3 && !game.IsPlaying);
        Assert.Equal(_chips + 5, Values.MyInfo.Chip);
    }

    [AvaloniaFact]
    public void A_day_of_a_weekly_pack_pays_its_part_of_what_was_promised_whatever_else_the_server_names()
    {
        StoreSamples.SignIn();
        Server.Answer = _ => (200, """{"seriesOffers":[{"productId":"offer_5","chipAmount":7,"days":[3]}]}""");
        var content = StoreSamples.Content(Json.Read<DynamicProduct>("""{"i":"offer_5","c":7,"d":[{"Type":2,"Model":2.5}],"w":{"w":[2]} }""")!);
        // StoreSamples signs in again, so the balance is read here and _chips is not used.
        var (goods, before) = (OfferGoods.At(content, 0)!, Values.MyInfo.Chip);
        Press(Window.Root.Add(new WeeklyPacket(goods, content, new(), grade: 3)).collectButton);
        Until(() => Values.MyInfo.Chip > before);
        // One day is the promised total divided by the number of days; the 7 chips that the reply
        // names must not be what is paid.
        Assert.Equal(goods.Chips.FinalValue / content.DayCount, Values.MyInfo.Chip - before);
    }

    [AvaloniaTheory, InlineData(false, 30), InlineData(true, 70)]
    public void A_rush_claim_pays_the_tracks_that_the_player_has_where_the_server_marks_none(bool isActive, long chips)
    {
        // Neither claimed reward is marked as paid out by the server, so the client adds up by
        // itself: 30 without the active pass, 30 + 40 = 70 with it.
        new RushPass().Take(new() { Rush = new() { IsActive = isActive }, Claimed = [new() { Chip = 30 }, new() { Chip = 40, IsPremium = true }] });
        Assert.Equal(chips, Values.MyInfo.Chip - _chips);
    }

    [AvaloniaTheory]
    [InlineData(NotificationPopupStatus.Show, true, 5)]
    [InlineData(NotificationPopupStatus.Show, false, 0)]
    [InlineData(NotificationPopupStatus.Allow, true, 0)]
    public void Only_the_first_allowance_of_notifications_is_paid(NotificationPopupStatus status, bool isAllowed, long chips)
    {
        // The server would grant 5 in all three cases, so a gain of 0 is the client's own
        // decision.
        Server.Answer = _ => (200, "5");
        var panel = new NotificationRequestPanel();
        panel.Show(status);
        Press(panel.openButton);
        var question = (NotificationPermission)PopupView.Top!;
        Press(isAllowed ? question.Allow : question.Deny);
        RunUntil(() => panel.IsGone);
        Assert.Equal(chips, Values.MyInfo.Chip - _chips);
    }

    [AvaloniaFact]
    public void A_roll_that_ends_the_round_brings_its_own_pack_too_and_the_chest_names_what_the_next_round_pays()
    {
        // One reply holds the roll, 5 chips, the pack "rolled" and the step to level 1. The player
        // stands on the last field, so this roll ends the round.
        Server.Answer = _ => (200, """{"s":1,"d":6,"l":{"c":5},"r":{"a":{"Id":"rolled"}},"e":{"i":"step","l":1,"p":9}}""");
        Values.BonusState.Events =
        [
            new()
            {
                Event = new()
                {
                    Id = "step",
                    Type = PokerEventType.Step,
                    Levels = [new() { Rewards = new() { Chip = 5_000 } }, new() { Level = 1, Rewards = new() }],
                },
                UserEvent = new() { EventId = "step", Point = 9, Current = StepBoard.Last },
            },
        ];
        var board = new EventStepDefault();
        board.Show(Values.BonusState.Events[0]);
        Assert.Equal(EventPage.RaisedChips(5_000).ToShortDollars(), board.RoundText.Text);
        board.SpinWheel();
        // The pack's panel has to be on top before the gain is read. It is closed further down,
        // and only then is the board waited for.
        RunUntil(() => PopupView.Top is AlbumPrizePanel);
        Assert.Equal((_chips + 5, 1), (Values.MyInfo.Chip, Values.AlbumUser!.Packs.Count(pack => pack.Id == "rolled")));

        PopupView.Top!.Close();
        RunUntil(() => !board.IsPlaying);
        // Level 1 has an empty reward, so the chest shows no prize, and the win page opened next
        // falls back on StepBoard.RoundChips.
        Assert.False(board.RoundPrize.IsVisible);
        board.OpenWinPage();
        Assert.Equal(EventPage.RaisedChips(StepBoard.RoundChips), PopupView.Top!.GetVisualDescendants().OfType<AmountText>().Single().Amount);
    }

    [AvaloniaFact]
    public void A_collected_chip_box_and_a_collected_gift_say_so_though_the_reply_leaves_out_what_is_empty_or_known()
    {
        Values.MyInfo.ChipBox = new() { Hands = 3, Target = 90, Collectable = 7 };
        // The reply names only the reward. The 3 hands and the target of 90 have to survive it,
        // while the collectable amount drops to 0.
        Server.Answer = _ => (200, """{"Reward":7}""");
        Viewers.ChipBoxPanel.Show();
        Viewers.ChipBoxPanel.Collect();
        Until(() => Values.MyInfo.Chip == _chips + 7);
        Assert.Equal((3, 90, 0), (Values.MyInfo.ChipBox.Hands, Values.MyInfo.ChipBox.Target, Values.MyInfo.ChipBox.Collectable));

        var (inbox, gift) = (Open<InboxVAV>(), new PlayerRequest { Id = "ann's", Chip = 5 });
        Server.Answer = _ => (200, """{"s":1,"a":[{"e":{"b":5,"g":5}}]}""");
        inbox.Accept(gift);
        // The gift's 5 come on top of the 7 from the chip box, hence 12.
        Until(() => Values.MyInfo.Chip == _chips + 12);
        Assert.Equal((true, false), (gift.IsAccept, gift.IsFailed));
    }

    /// <summary>
    /// Raises the click on the control directly, without aiming, so it works wherever the key lies
    /// in the window.
    /// </summary>
    static void Press(Button key) => key.RaiseEvent(new RoutedEventArgs(Button.ClickEvent));

    static void Spin()
    {
        Viewers.LuckyBonus.Show();
        Viewers.LuckyBonus.SpinButton();
    }

    T Open<T>() where T : Control, new() => Window.Root.Add(new T());
}
