using Avalonia.Input;

namespace Vell.Client.Tests;

/// <summary>Rounds against the real server: the history must say what was dealt and paid.</summary>
public class RecordingTests : OnlineTest
{
    int _answered;

    public RecordingTests()
    {
        SignIn();
        Command("chips 50b");
        Until(() => Values.MyInfo.Chip == 50_000_000_000);
    }

    public static TheoryData<PokerMode> PokerModes => [.. Enum.GetValues<PokerMode>().Where(mode => mode >= 0 && !mode.IsDealerTable())];

    static Room Room => Connection.Room!;
    static GameLogDto Log => DealerChat.Last!;
    static LogSitDto Own => Log.Sits.Single(seat => seat.UserId == Values.MyInfo.UserId);

    /// <summary>Of the round that has just ended.</summary>
    List<UpdateChipsInfo> Results => Json.Read<List<UpdateChipsInfo>>(Pushed("UpdateChips").Last())!;

    [AvaloniaTheory, MemberData(nameof(PokerModes))]
    public void A_poker_hand_is_recorded_as_the_server_played_it(PokerMode mode)
    {
        Join(mode);
        do
        {
            PlayRound();
            var hand = OnServer(account => Server.World.Tables.TableOf(account)!.Poker!.Hand!.Rules);
            Assert.Equal((mode, string.Join(',', hand.Board), LogRecorder.Showdown), (Log.Type, Log.Cards, Log.Step));
            Assert.Equal(hand.Seats.Select(part => part.SitNo), Log.Sits.Select(seat => seat.SitNo));
            foreach (var (part, seat) in hand.Seats.Zip(Log.Sits))
            {
                var isSeen = seat == Own || !hand.IsUncontested && !part.IsFolded;
                Assert.Equal((isSeen ? string.Join(',', part.Cards) : "", part.IsFolded), (seat.Cards[0], seat.IsFold));
                Assert.Equal(part.Streets.Select(street => street.Action), Enumerable.Range(0, 4).Select(street => seat.Get(street).Action));
                Assert.Equal(part.Paid, seat.BetTrio().Sum());
                if (isSeen && (!mode.IsOmaha() || seat.Get(LogT.WinChip) > 0)) Assert.Equal(hand.Rank(part).Id, seat.Get(LogT.HandId));
            }
            Assert.All(Results, result => Assert.Equal(result.Profit, Seat(result.SitNo).Get(LogT.WinChip) - Seat(result.SitNo).BetTrio().Sum()));
            Assert.Equal((hand.IsUncontested ? FairVerdict.Closed : FairVerdict.Fair, hand.IsUncontested), (new FairCheck(Log).Verdict, Log.Seed is null));
        }
        while (!Log.IsAllinWar);
    }

    [AvaloniaFact]
    public void A_stacked_deck_fails_the_check()
    {
        Join(PokerMode.Holdem);
        do
        {
            Command("board As Ks Qs Js 2d");
            PlayRound();
        }
        while (Log.Cards != "As,Ks,Qs,Js,2d" || !Log.IsAllinWar);
        Assert.True(new FairCheck(Log) is { Verdict: FairVerdict.Failed, IsSeedAnnounced: true });
    }

    [AvaloniaFact]
    public void A_typed_seed_serves_the_next_deal_only()
    {
        Join(PokerMode.Holdem);
        PlayRound(ActionType.Fold);
        var panel = new FairShuffleController();
        Window.Root.Children.Add(panel);
        Window.UpdateLayout();
        Assert.Equal((OnServer(account => Server.World.Tables.TableOf(account)!.Dealer.Deck.Hashes[1]), SeedsOnServer()[1]), (panel.RoomNextSeed.Text, panel.Seed));

        Type("<b>lucky\u200B");
        Until(() => panel.Seed == "<b>lucky");
        Type("\u200B");
        Until(() => panel.Seed == "<b>lucky");
        PlayRound(ActionType.Fold);
        Assert.Equal(["<b>lucky", panel.Seed], SeedsOnServer());
        Assert.Matches("^[a-z0-9]{10}$", panel.Seed);

        string[] SeedsOnServer() => OnServer(account => account.Info.Seed.ToArray());

        void Type(string seed)
        {
            panel.ClientNextSeed.Focus();
            panel.ClientNextSeed.Text = seed;
            Window.Press(PhysicalKey.Enter);
        }
    }

    static LogSitDto Seat(int sitNo) => Log.Sits.Single(seat => seat.SitNo == sitNo);

    void Join(PokerMode mode)
    {
        Connection.HyperJoin(mode, Values.LoginOk!.LobbyItems.Single(game => game.Mode == mode).Stakes[0].Stake, atTable: false, -1, -1);
        RunUntil(() => Connection.Room is { CurrentUserIsSit: true } && !Connection.RoomMessagesAdder);
    }

    /// <summary>To the end of the next round that the player is in.</summary>
    void PlayRound(ActionType move = ActionType.Call)
    {
        var played = TableProgress.HandsPlayed;
        for (var end = Clock.Now + 600; TableProgress.HandsPlayed == played; CatchUp())
        {
            Assert.True(Clock.Now < end, "The game does not go on.");
            var offers = Pushed("RaiseOption").Count() + Pushed("CallOption").Count();
            if (offers > _answered)
            {
                var actions = Pushed("PA").Count();
                _answered = offers;
                Connection.PlayerAction(Room.Info!.Mode.IsVellRules() && Room.RoundStep > 0 ? ActionType.Raise : move, long.MaxValue);
                Until(() => Pushed("PA").Count() > actions);
            }
            Clock.Step(0.4);
        }
        Assert.DoesNotContain(Reports, report => report.condition == "SocketMessageParserError");
    }

    void CatchUp()
    {
        var mark = Values.OnlineFriendCount + 1;
        Command($"push OnlineFriends {mark}");
        Until(() => Values.OnlineFriendCount == mark);
    }
}
