/*
 * Feeds the mini game pages with scripted replies to check that wins are booked once and that
 * pages go on after odd answers. Open and Do hand their replies to Answer, run the step and wait
 * until the page no longer expects a response. Answer puts a new queue behind Server.Answer each
 * time, so replies are used in the order of the requests and leftovers are dropped. Once a main
 * address is set, requests that don't go to the spare one are lost.
 */
using Avalonia.Controls.Primitives;
using Avalonia.VisualTree;

namespace Vell.Client.Tests;

/// <summary>Answers that the local server never gives. Each win is booked once, and no game gets stuck.</summary>
public class MiniGameReplyTests : ScriptedTest
{
    /// <summary>
    /// Round balances make the sums easy to read: 1070 is one win of 70 with nothing staked.
    /// </summary>
    public MiniGameReplyTests() => (Values.MyInfo.Chip, Values.MyInfo.Gold) = (1000, 1000);

    /// <summary>
    /// The step numbers of a full board and of a paid one change places between the rows, so the
    /// page has to go by the other data.
    /// </summary>
    [AvaloniaTheory, InlineData(0, 3), InlineData(3, 0), InlineData(4, 4)]
    public void A_full_board_of_mines_can_be_cashed_out_whatever_the_steps_are_called(int full, int paid)
    {
        var game = Open(Viewers.Mine, """{"s":0}""");
        Do(game, game.StartGame, """{"s":1,"t":{"a":5,"m":20}}""");
        Do(game, () => game.OpenRequest([0]), $$$"""{"s":{{{full}}},"t":{"m":20,"o":[1,1,1,1,1],"w":70},"g":{"c":[{"i":0}]}}""");
        Do(game, () => game.CashOut(isBigWin: true), $$$"""{"s":{{{paid}}},"t":{"m":20,"o":[1,1,1,1,1],"w":70,"s":"seed"}}""");
        // 1000 less the stake of 5 plus the win of 70.
        Assert.Equal(1065, Values.MyInfo.Chip);

        game.Destroy();
        game = Open(Viewers.Mine, $$$"""{"s":{{{paid}}},"t":{"m":20,"o":[1,1,1,1,1],"w":70,"s":"seed"}}""");
        // No reply is given, and the board is already paid, so the balance must stay at 1065.
        Do(game, () => game.CashOut(isBigWin: true));
        Assert.Equal(1065, Values.MyInfo.Chip);
    }

    [AvaloniaTheory, InlineData(false), InlineData(true)]
    public void A_packet_without_deals_left_is_paid_also_when_its_page_is_closed(bool isClosed)
    {
        var game = Open(Viewers.VideoPoker, """{"s":0}""");
        Do(game, game.ButtonClick, """{"s":1,"t":{"d":1}}""");
        Clock.Step(1);
        Do(game, game.ButtonClick, """{"s":2,"t":{"c":["2s","3s","4s","5s","7h"]}}""");
        Clock.Step(3);
        // The reply is set apart from Do, so the page can be destroyed between the press and the
        // answer.
        Answer("""{"s":1,"t":{"w":[0,70]},"g":{"c":{"0":["As","Ah","4s","5s","7h"]},"i":[1],"w":[70]}}""");
        game.ButtonClick();
        if (isClosed) game.Destroy();
        Until(() => Values.MyInfo.Chip == 1070);
        Clock.Step(6);
        // The win is booked either way, but results pop up only over a page that is still open.
        Assert.Equal(!isClosed, PopupView.Top is VideoPokerResults);
    }

    [AvaloniaTheory]
    [InlineData("""{"s":5,"t":{"l":20,"w":70},"g":{"c":"As"}}""", """{"s":0,"t":{"w":70}}""")]
    [InlineData("""{"s":5,"t":{"l":3,"w":70},"g":{"c":"As"}}""", """{"s":0,"t":{"w":70}}""")]
    [InlineData("""{"s":2,"t":{"l":3,"w":70},"g":{"c":"As"}}""", """{"s":5,"t":{"l":3,"w":70}}""")]
    public void A_run_on_three_slots_is_paid_once(string end, string collected)
    {
        var game = Open(Viewers.Hilo, """{"s":1}""");
        Do(game, () => game.Choice(1), end);
        Do(game, game.Collect, collected);
        Assert.Equal(1070, Values.MyInfo.Chip);
        Assert.True(game.BuyButton.IsVisible);
    }

    [AvaloniaFact]
    public void A_guess_that_ends_the_run_by_any_other_step_was_wrong()
    {
        var game = Open(Viewers.Hilo2, """{"s":1,"g":{"a":5,"l":1,"p":70,"c":[{"c":"As","s":-1}]}}""");
        // Red was guessed and the king of spades came. The reply still names 70, but the page must
        // show a loss and hide the payout.
        Do(game, () => game.Choice(Hilo2Choice.Red), """{"s":0,"g":{"a":5,"l":1,"p":70,"c":[{"c":"As","s":2},{"c":"Ks","s":-1}]}}""");
        Clock.Step(2);
        Assert.Contains("loss", game.Advice.Classes);
        Assert.False(game.Txt_Payout.IsVisible);
    }

    [AvaloniaFact]
    public void A_lucky_hand_is_filled_by_several_packets_after_a_new_start_too_and_a_claim_of_nothing_goes_on()
    {
        const string offers = """{"Success":true,"Result":{"m":{"m":[{"m":0},{"m":1,"p":10},{"m":2,"p":20}],"d":{"a":true}}}}""";
        // Entries for slots 0 to 18, enough to fill the whole table in a single packet.
        var cards = string.Join(',', Deck.Holdem.Take(19).Select((card, slot) => $$"""{"i":{{slot}},"v":"{{card}}"}"""));

        var game = Open(new LuckyGame(), offers);
        // The first packet brings a card for slot 3 and an empty slot 4, so the page must cope
        // with a hand that is partly dealt.
        Do(game, () => game.GameStart(new() { PayType = PayType.DailyFree }), """{"Success":true,"Result":{"d":[{"i":3,"v":"As"},{"i":4}]}}""");
        game.Destroy();
        game = Open(new LuckyGame(), """{"Success":true,"Result":{"g":{"d":[{"i":3,"v":"As"}]}}}""");
        Assert.Equal(["NextBronze", "NextSilver"], game.packets.Children.Select(key => key.Name));
        Answer($$$"""{"Success":true,"Result":{"d":[{{{cards}}}]}}""");
        game.packets.Children[1].RaiseEvent(new Avalonia.Interactivity.RoutedEventArgs(Button.ClickEvent));
        // The second key is NextSilver, whose offer costs 20: 1000 less 20 leaves 980.
        Until(() => Values.MyInfo.Gold == 980);
        Clock.Step(5);
        Do(game, game.Shuffle, """{"Success":true,"Result":true}""");
        Clock.Step(5);
        // An empty result gives no card, and the same slot must be open to another choice
        // afterwards.
        Do(game, () => game.SelectCard(0), """{"Success":true,"Result":""}""");
        // The replies count up from the slot: slot 0 gets 2s and slot 5 gets 7s.
        foreach (var slot in (int[])[0, 1, 2, 3, 5]) Do(game, () => game.SelectCard(slot), $$"""{"Success":true,"Result":"{{slot + 2}}s"}""");
        Clock.Step(3);
        // Two requests are expected: the claim, which yields nothing, and then the offers that
        // bring the choice of modes back.
        Answer("""{"Success":true,"Result":0}""", offers);
        game.ClaimReward();
        Until(() => game.Mods.IsVisible);
    }

    [AvaloniaFact]
    public void A_coin_flip_without_a_named_prize_tells_who_won()
    {
        // Both sides have the same name, so the text is the same whichever of them has won.
        var details = new CoinFlipDetails(new() { IsComplete = true, Amount = 5, Left = new() { Username = "Bob" }, Right = new() { Username = "Bob" } });
        Assert.Equal($"{Markup.Isolated("Bob")} wins", details.Outcome.Text);
    }

    [AvaloniaFact]
    public void What_a_lost_first_sending_has_done_is_booked_and_never_called_refused()
    {
        // The four pages are opened before the addresses change, so that their first replies are
        // not lost.
        var hilo = Open(Viewers.Hilo2, """{"s":1,"g":{"a":5,"l":1,"p":70,"c":[{"c":"As","s":-1}]}}""");
        var poker = Open(Viewers.VideoPoker, """{"s":2,"t":{"c":["2s","3s","4s","5s","7h"]}}""");
        var mines = Open(Viewers.Mine, """{"s":1,"t":{"a":5,"m":20}}""");
        var slot = Open(Viewers.SlotMachine, "");
        // The hash noted here is of another secret than the one in the spin's reply, so the check
        // can say neither yes nor no and IsKept must be null.
        Values.BonusState.LastSpinPoker.Server = ["", Use.Sha256("first")];
        Master.Settings = Master.Settings with { MainApiPrefix = Server.Url, FallbackApiPrefix = Server.Url + "/spare" };

        Do(hilo, hilo.CashOut, """{"s":0,"g":{"a":5,"l":1,"p":70}}""");
        Assert.Equal(1070, Values.MyInfo.Chip);
        Do(poker, poker.ButtonClick, """{"s":0,"t":{"w":[0,70]},"g":{"c":{"0":["As","Ah","4s","5s","7h"]},"i":[1],"w":[70]}}""");
        // 70 from the cash-out and 70 from the packet, each booked although the first sending was
        // lost.
        Assert.Equal(1140, Values.MyInfo.Chip);

        Do(mines, () => mines.OpenRequest([0]), """{"s":0}""");
        // The bare step tells nothing of what became of the move, so the player must read that the
        // answer was lost. Single also makes sure that no second toast appears.
        var toast = Window.Root.GetVisualDescendants().OfType<HeaderedContentControl>().Single(part => part.Classes.Contains("toast"));
        Assert.Equal(Localization.Text("Minigames/AnswerLost"), ((RichText)toast.Content!).Text);

        // Just enough for one spin. The new balance has to come from the 1135 in the reply.
        Values.MyInfo.Chip = SpinPoker.Choice.PayAmount;
        Answer("""{"s":1,"c":1135,"r":{"s":["second",""],"p":["",""]}}""");
        slot.Spin();
        RunUntil(() => Values.MyInfo.Chip == 1135);
        Assert.Null(slot.FairPanel().IsKept);
    }

    T Open<T>(T game, string state) where T : MiniGamePage
    {
        Do(game, game.Show, state);
        Clock.Step(1);
        return game;
    }

    void Do(MiniGamePage game, Action step, params string[] replies)
    {
        Answer(replies);
        step();
        Until(() => !game.IsWaitResponse);
    }

    /// <summary>To the requests of the game, in turn.</summary>
    void Answer(params string[] replies)
    {
        var next = new Queue<string>(replies);
        // Read when the replies are set and not at each request, so a test must change the
        // addresses before it calls this.
        var isFirstLost = Master.Settings.MainApiPrefix != "";
        Server.Answer = request =>
        {
            // The jackpot is asked for apart from the game's own requests and must not use up a
            // reply meant for them.
            if (request.Target.Contains("GlobalJackpot")) return (200, "[]");
            // A lost request takes nothing from the queue, so the repeat to the spare address gets
            // the reply. One request too many finds the queue empty and throws.
            return isFirstLost && !request.Target.StartsWith("/spare") ? (-1, "") : (200, next.Dequeue());
        };
    }
}
