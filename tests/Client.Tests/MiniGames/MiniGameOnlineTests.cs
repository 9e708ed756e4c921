/*
 * Plays the mini games on their pages against a running server and compares the player's chips and
 * gold on both sides. A test opens a page with Open, sends steps through Do, which waits for the
 * reply, and lets the show run out with StepWhile. Command and Server.Command prepare the server
 * for what comes next, such as a refusal, a lost reply or a certain hand, so they must come before
 * the step they are meant for. OnServer reads the account's state there, and AssertBooksAgree
 * closes most tests.
 */
using Avalonia.Headless;
using Avalonia.Interactivity;
using Vell.Server;

namespace Vell.Client.Tests;

/// <summary>Each game on the real screen against the real server. All of them end with the same books on both sides.</summary>
public class MiniGameOnlineTests : OnlineTest
{
    /// <summary>
    /// Runs before each test, so each begins with a signed-in player.
    /// </summary>
    public MiniGameOnlineTests() => SignIn();

    /// <summary>
    /// Reads the current record at each use, while a copy kept in a variable stays as it was. Tests
    /// rely on this to compare before and after.
    /// </summary>
    static (long Chips, long Gold) Own => (Values.MyInfo.Chip, Values.MyInfo.Gold);

    [AvaloniaFact]
    public void Mines_survive_a_cut_line_a_refusal_a_failure_and_a_closed_screen_and_a_late_win_is_booked()
    {
        var before = Own.Chips;
        var game = Open(Viewers.Mine);
        // Meant for the next request: the first start leaves the chips alone, and the same call
        // then goes through.
        Command("refuse");
        Do(game, game.StartGame);
        Assert.Equal(before, Own.Chips);
        Do(game, game.StartGame);
        // Board gives true for a mine. The indices of the other cells are kept in ascending order,
        // so a board that begins false, true, false gives 0 and 2.
        int[] safe = [.. OnServer(account => account.State<MineField>().Board()).Index().Where(cell => !cell.Item).Select(cell => cell.Index)];
        Do(game, () => game.OpenRequest(safe[..2]));
        CutTheLine();
        foreach (var trouble in (string[])["refuse", "failweb 1 mine/Game"])
        {
            Command(trouble);
            Do(game, () => game.CashOut(isBigWin: false));
            // After a refusal or a failure the win is still open, so the key must stay usable for
            // another try.
            Assert.True(game.Btn_CashOut is { IsVisible: true, IsEnabled: true });
        }

        game.Destroy();
        game = Open(Viewers.Mine);
        // The new page knows nothing of the old one, so the two open cells must come from the
        // server's state.
        Assert.Equal(safe[..2], game.Board.Btns.Where(cell => cell.IsOpen).Select(cell => cell.Index));
        // Called without Do, so the page is destroyed before the reply is waited for. The win must
        // still reach the balance.
        game.CashOut(isBigWin: false);
        game.Destroy();
        Until(() => Own.Chips > before);
        AssertBooksAgree();
    }

    [AvaloniaFact]
    public void A_drag_gathers_cells_and_drops_one_that_it_enters_again_and_the_check_shows_the_field_that_was_played()
    {
        var game = Open(Viewers.Mine);
        Do(game, game.StartGame);
        List<int[]> asked = [];
        game.Board.Asked += asked.Add;
        Window.UpdateLayout();
        Window.MouseDown(Window.MiddleOf(game.Board.Btns[6]), Avalonia.Input.MouseButton.Left);
        // The press gathers 6, then 7 joins, entering 6 again drops it, and 11 joins. Releasing
        // asks for 7 and 11 in a single request.
        foreach (var cell in (int[])[7, 6, 11]) Window.MouseMove(Window.MiddleOf(game.Board.Btns[cell]));
        Do(game, () => Window.MouseUp(Window.MiddleOf(game.Board.Btns[11]), Avalonia.Input.MouseButton.Left));
        Assert.Equal([[7, 11]], asked);

        var next = game.Ladder.Current!;
        // Asking for cells 0 to 24 takes in the mines wherever they lie, so this run is lost. The
        // cash-out after it must not move the ladder.
        Do(game, () => game.OpenRequest([.. Enumerable.Range(0, 25)]));
        Do(game, () => game.CashOut(isBigWin: true));
        Assert.Same(next, game.Ladder.Current);
        var check = game.FairPanel();
        Assert.True(check.IsKept);
        // The proof has to show the mines of the field just played, cell by cell.
        Assert.Equal(
            game.Board.Btns.Select(cell => cell.IsMine),
            check.Proofs.Children.OfType<MineBoard>().Single().Btns.Select(cell => cell.IsMine));
        AssertBooksAgree();
    }

    [AvaloniaFact]
    public void A_ladder_for_gold_pays_chips_and_a_refused_guess_deals_no_card()
    {
        var before = Own;
        MiniGameChoices.Own.Hilo.PayType = MiniGamePayType.Gold;
        var game = Open(Viewers.Hilo2);
        Do(game, game.StartGame);
        Command("refuse");
        Do(game, () => game.Choice(Hilo2Choice.Red));
        // The server tells the coming cards, and the second letter of each is its suit: "Kd" calls
        // for red, "7s" for black. Both guesses are therefore right.
        foreach (var card in Server.Command("hilo").Split(' ')[..2])
        {
            Do(game, () => game.Choice(card[1] is 'h' or 'd' ? Hilo2Choice.Red : Hilo2Choice.Black));
            // The reply comes before the card is turned, so the slot is read only when the key is
            // free again.
            RunUntil(() => game.Btn_Red.IsEnabled);
            Assert.Equal(card, game.Slot.Current.CardValue.Value);
        }
        // Two right guesses leave two dead cards; a third would mean that the refused guess had
        // dealt one.
        Assert.Equal(2, game.DeadCardParent.Children.Count);
        Do(game, game.CashOut);
        // One gold is staked but the payout for two steps is in chips, reckoned from the chip
        // worth of that gold.
        Assert.Equal(
            (before.Chips + Hilo2Rules.Payout(Values.GameSettings!.Mini.Hilo2, MiniStakes.GoldToChip, 2), before.Gold - 1),
            Own);
        Assert.True(game.FairPanel().IsKept);
        AssertBooksAgree();
    }

    [AvaloniaFact]
    public void A_spin_shows_its_board_and_keeps_its_win_out_of_the_bar_until_the_reels_stand()
    {
        var game = Open(Viewers.SlotMachine);
        Until(() => SpinPoker.JackpotAmount > 0);
        var before = Own.Chips;
        var staked = before - SpinPoker.Choice.PayAmount;
        Command("spinpoker 6");
        game.Spin();
        // A second press during the spin must do nothing: the next line expects a single stake to
        // be gone.
        game.Spin();
        Assert.Equal(staked, Purse.Chips);
        RunUntil(() => Own.Chips > before);
        // The record already holds the win here, while Purse, which feeds the bar, must still show
        // the balance less the stake.
        Assert.Equal(staked, Purse.Chips);
        StepWhile(() => game.IsPlaying);
        Assert.Equal(Own.Chips, Purse.Chips);
        // The first 15 cards that follow from the game's hash must be the ones on the reels.
        Assert.Equal(Deck.GetCards(SpinPoker.LastGameHash().Hash).Take(15).Select(card => card.Value), game.Grid);
        Assert.False(game.FairPanel().IsKept);

        game.Spin();
        RunUntil(() => !game.IsPlaying);
        // The scripted spin does not pass the check, but the ordinary one after it must.
        Assert.True(game.FairPanel().IsKept);
        AssertBooksAgree();
    }

    [AvaloniaFact]
    public void A_spin_that_is_refused_fails_or_is_never_sent_gives_its_stake_back_in_its_own_currency()
    {
        var before = Own;
        var game = Open(Viewers.SlotMachine);
        foreach (var trouble in (string[])["refuse", "failweb 1 spinpoker/Spin"])
        {
            Command(trouble);
            // Started as an automatic run, so that trouble is seen to end the run as well as to
            // return the stake.
            game.AutoToggle();
            Assert.True(Purse.Chips < before.Chips);
            RunUntil(() => !game.IsPlaying);
            Assert.Equal((before, before.Chips, false), (Own, Purse.Chips, game.IsAuto));
        }

        game.Spin();
        // The page closes before the clock has moved, so the stake must be back at once, with no
        // reply to wait for.
        game.Destroy();
        Assert.Equal((before, before.Chips), (Own, Purse.Chips));

        game = Open(Viewers.SlotMachine);
        Command("refuse");
        game.Spin();
        Clock.Step(0.55);
        game.Destroy();
        // The choice changes to gold while a chip spin is still open. The refund must go by what
        // was staked and not by what is chosen now.
        SpinPoker.Choice.PayType = MiniGamePayType.Gold;
        Until(() => Own == before);
        AssertBooksAgree();
    }

    [AvaloniaFact]
    public void A_stake_is_taken_although_a_player_record_comes_between_the_press_and_the_spin()
    {
        var (game, player) = (Open(Viewers.SlotMachine), Values.MyInfo);
        SpinPoker.Choice.PayType = MiniGamePayType.Gold;
        game.Spin();
        // Brings in a new player record in the middle of the spin. A stake noted just on the old
        // record would be lost with it.
        Connection.Refresh();
        Until(() => Values.MyInfo != player);
        RunUntil(() => !game.IsPlaying);
        AssertBooksAgree();
    }

    [AvaloniaFact]
    public void A_double_click_on_an_upgrade_does_not_buy_the_next_dearer_one_too()
    {
        var game = Open(Viewers.VideoPoker);
        var (level, pays) = (game.LevelOf(HandIds.RoyalFlush), new VideoPokerPaytable(game));
        pays.Open();
        Clock.Step(0.5);
        Window.Click(pays.UpgradeButton);
        StepWhile(() => !game.IsIdle);
        // The game is idle again before this press, so waiting for the reply alone would not stop
        // a second purchase.
        Window.Click(pays.UpgradeButton);
        StepWhile(() => !game.IsIdle);
        Assert.Equal(level + 1, game.LevelOf(HandIds.RoyalFlush));
        AssertBooksAgree();
    }

    [AvaloniaFact]
    public void A_packet_is_charged_only_when_sold_and_credited_once_when_it_ends()
    {
        var before = Own;
        var game = Open(Viewers.VideoPoker);
        // Buying a packet and buying an upgrade take the same course: refused without cost, then
        // sold. The balance is taken anew after each, so that later comparisons leave these prices
        // out.
        foreach (var buy in (Action[])[game.ButtonClick, () => game.Upgrade(HandIds.OnePair)])
        {
            Command("refuse");
            Do(game, buy);
            Assert.Equal(before, Own);
            StepWhile(() => !game.IsIdle);
            Do(game, buy);
            StepWhile(() => !game.IsIdle);
            before = Own;
            AssertBooksAgree();
        }

        Command("videopoker 9s 9h 9d 9c 2s");
        Do(game, game.ButtonClick);
        game.SelectCard(3);
        StepWhile(() => !game.IsIdle);
        // The four nines lie in slots 0 to 3 and must be held once the show has ended.
        Assert.Equal([true, true, true, true], game.Held[..4]);
        while (game.Result.Step != VideoPokerStep.Complete)
        {
            Do(game, game.ButtonClick);
            StepWhile(() => !game.IsIdle);
        }
        // The packet is complete, but its win stays out of the bar until the results are
        // dismissed.
        Assert.Equal(before.Chips, Purse.Chips);
        Assert.IsType<VideoPokerResults>(PopupView.Top).Dismiss();
        StepWhile(() => game.Result.Step != VideoPokerStep.Buy);
        game.Destroy();
        // Opening the page again must not credit the packet a second time; the books would then
        // differ.
        Open(Viewers.VideoPoker);
        Assert.True(Own.Chips > before.Chips);
        AssertBooksAgree();
    }

    [AvaloniaFact]
    public void Three_slots_charge_a_life_only_when_it_is_given_and_credit_a_full_run_once()
    {
        var game = Open(Viewers.Hilo);
        // Bold guesses go on until the server's run no longer waits for a choice, which brings up
        // the offer of a life.
        Do(game, game.Buy);
        while (Step() == HiloStep.Choice) Guess(isBold: true);
        Command("refuse");
        // The refused life must cost nothing; the second try is the one that is charged.
        Do(game, game.UseLife);
        AssertBooksAgree();
        Do(game, game.UseLife);

        Command("hilosure 20");
        while (Step() == HiloStep.Choice) Guess(isBold: false);
        Assert.Equal(HiloStep.Complete, Step());
        game.Destroy();
        // The full run was left uncollected, so the new page has to show its result from the
        // server's state.
        game = Open(Viewers.Hilo);
        Assert.True(game.Result.IsVisible);
        Do(game, game.Collect);
        AssertBooksAgree();

        HiloStep Step() => OnServer(account => account.State<HiloRun>().Step);

        void Guess(bool isBold)
        {
            var rank = OnServer(account => new Card(account.State<HiloRun>().State.DeadCard[0][^1]).Rank1);
            // Rank 1 gives 1 and rank 13 gives -1, as nothing lies beyond them. Between them a
            // bold guess takes the side with fewer ranks: at 10 it gives 1, with just 11 to 13
            // above, where a careful one gives -1. At 3 it is the other way round.
            Do(game, () => game.Choice(rank == 1 || (rank < 13 && rank > 7 == isBold) ? 1 : -1));
            Clock.Step(0.7);
        }
    }

    [AvaloniaFact]
    public void A_lucky_hand_counts_a_slot_once_and_books_its_prices_and_its_prize()
    {
        var before = Own;
        var game = Open(new LuckyGame());
        Play(() => game.GameStart(new() { PayType = PayType.Bronze, Price = 2 }));
        Play(game.Shuffle);
        for (var slot = 0; slot < 5; slot++) Play(() => game.SelectCard(slot));
        Play(game.ReselectCards);
        Server.Command("luckyhand 9s 9h 9d 2c 2s");
        // Slots 0 and 2 are chosen twice. The full house comes out only if the repeats are not
        // counted among the five cards.
        foreach (var slot in (int[])[0, 0, 1, 2, 2, 3, 4]) Play(() => game.SelectCard(slot));
        Assert.Equal(HandIds.FullHouse, game.payouts.Selected);
        Do(game, game.ClaimReward);
        RunUntil(() => game.Mods.IsVisible);
        // The steps cost three gold in all, of which two are the price of the bronze start, and
        // the prize is worth 40 gold in chips.
        Assert.Equal((before.Chips + 40 * MiniStakes.GoldToChip, before.Gold - 3), Own);
        AssertBooksAgree();

        void Play(Action step)
        {
            // Do waits for the reply and not for the show, and a step made while the game is busy
            // could be lost.
            Do(game, step);
            StepWhile(() => !game.IsIdle);
        }
    }

    [AvaloniaTheory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_scratch_card_wins_by_three_different_cells_and_is_paid_once_it_is_scratched_or_left(bool isLeft)
    {
        var before = Own.Chips;
        var game = Open(new ScratchGame());
        Command("scratch 4");
        Do(game, () => game.GameStart(new() { PayType = PayType.DailyFree }));
        game.Choose(3);
        StepWhile(() => !game.Reveal.IsVisible);
        ScratchItem[] cells = [.. game.Chosen!.ScratchArea.Children.Cast<ScratchItem>()];
        // The stroke begins 400 to the left of the first cell, so cells are scratched by being
        // entered and not by the press.
        Window.MouseDown(Window.MiddleOf(cells[0]) - new Point(400, 0), Avalonia.Input.MouseButton.Left);
        // Four entries touch just two different cells, one short of the three that win.
        foreach (var cell in (int[])[0, 1, 0, 1]) Window.MouseMove(Window.MiddleOf(cells[cell]), Avalonia.Input.RawInputModifiers.LeftMouseButton);
        Window.MouseUp(Window.MiddleOf(cells[1]), Avalonia.Input.MouseButton.Left);
        Assert.Equal([0, 1], cells.Index().Where(cell => !cell.Item.IsCovered).Select(cell => cell.Index));
        Clock.Step(300);
        CatchUp();
        // Even after 300 s the unfinished card is neither paid nor offered again.
        Assert.Equal((false, before), (game.Again.IsVisible, Own.Chips));

        // Leaving the card and scratching it to the end must both bring the same prize, once.
        if (isLeft) game.Close();
        else game.Chosen.ScratchAll();
        RunUntil(() => Own.Chips > before);
        Assert.Equal(before + 4 * MiniStakes.GoldToChip, Own.Chips);
        AssertBooksAgree();
    }

    [AvaloniaFact]
    public void A_joined_coin_flip_is_thrown_for_the_side_that_is_paid_and_news_go_on_after_a_cut_line()
    {
        Command("chips 10t");
        var screen = Open(Viewers.CoinFlip);
        CutTheLine();
        // After the cut the server must again know that this page is open, or the news of the flip
        // would not reach it.
        RunUntil(() => OnServer(account => account.Session?.OpenScreens.Contains(ClientActiveScreen.CoinFlip) == true) && Own.Chips == ChipsOnServer);
        Until(() => !screen.Loading.IsWaiting);

        var (before, open) = (Own.Chips, screen.CoinFlips.FindLast(game => !game.IsComplete)!);
        // Reckoned while the client still has the right fee. The text shown later must name this
        // prize and not one worked out from the changed fee.
        var prize = CoinFlipScreen.Config.Prize(open.Amount);
        CoinFlipScreen.Config.Fee = 50; // only the server knows what it pays
        Command("coinflip win");
        screen.ShowDetails(open);
        var details = Assert.IsType<CoinFlipDetails>(PopupView.Top);
        details.Join();
        // The flip is decided and the stake gone, but the prize must not show in the balance
        // before the throw has been seen.
        Until(() => details.Game.IsComplete && Own.Chips == before - open.Amount);
        StepWhile(() => !details.Details_Values.IsVisible);
        // The side that was empty is the one the player took, so it has to be the winner.
        Assert.Equal((open.Left is null, open.Right is null), (details.Left.IsWinner, details.Right.IsWinner));
        Assert.Contains(prize.ToDollars(), details.Outcome.Text);
        RunUntil(() => Own.Chips == before - open.Amount + prize);
        StepWhile(() => screen.CoinFlips.Exists(game => game.Id == open.Id));
        AssertBooksAgree();
    }

    [AvaloniaFact]
    public void Open_coin_flips_stand_still_while_the_mouse_is_on_them()
    {
        var screen = Open(Viewers.CoinFlip);
        Until(() => !screen.Loading.IsWaiting && screen.CoinFlips.Count > 0);
        Window.MouseMove(Window.MiddleOf(screen.Rows));
        var before = screen.CoinFlips.ConvertAll(game => game.Id);
        // Copied through JSON, so that the new id and amount do not change the game in the list.
        var dearest = Use.Cast<CoinFlipDto>(Json.ToElement(screen.CoinFlips[^1]))!;
        (dearest.Id, dearest.Amount) = ("dearest", long.MaxValue / 4);
        screen.EventTrigger(new() { Type = CoinFlipPubSubType.Create, Data = dearest });
        // The dearest game belongs at the top but waits at the end while the mouse rests on the
        // rows. Moving the mouse away sorts it in.
        Assert.Equal([.. before, dearest.Id], screen.CoinFlips.Select(game => game.Id));
        Window.MouseMove(new(2, 2));
        Assert.Equal([dearest.Id, .. before], screen.CoinFlips.Select(game => game.Id));
    }

    [AvaloniaTheory]
    [InlineData(1)]
    [InlineData(2)]
    public void A_step_whose_reply_is_lost_is_played_once_and_the_balance_is_right_again(int losses)
    {
        var mines = Open(Viewers.Mine);
        Lose(() => Do(mines, mines.StartGame));
        var field = OnServer(account => account.State<MineField>().Board());
        // The first cell without a mine, so the run goes on and can be cashed out.
        Do(mines, () => mines.OpenRequest([Array.IndexOf([.. field], false)]));
        Lose(() => Do(mines, () => mines.CashOut(isBigWin: false)));
        mines.Destroy();

        var slot = Open(Viewers.SlotMachine);
        var secret = OnServer(account => account.State<SpinPokerPlayer>().Seeds.Secret);
        Lose(() =>
        {
            slot.Spin();
            RunUntil(() => !slot.IsPlaying);
        });
        // The secret from before the spin must be the last one used. Had the repeated request spun
        // again, another secret would stand there.
        Assert.Equal(secret, OnServer(account => account.State<SpinPokerPlayer>().Seeds.LastSecret));
        slot.Destroy();

        var flips = Open(Viewers.CoinFlip);
        var creator = new CoinFlipCreator(_ => { });
        creator.Open();
        Lose(() => creator.Creater_CreateBtn.RaiseEvent(new RoutedEventArgs(Button.ClickEvent)));
        RunUntil(() => !creator.IsOpen && flips.CoinFlips.Exists(CoinFlipDetails.IsOwn));

        void Lose(Action step)
        {
            Command($"losereply {losses}");
            step();
            // Waits for the balances to meet after each loss, so that an error shows at the step
            // that caused it.
            RunUntil(() => Own == OnServer(account => (account.Info.Chip, account.Info.Gold)));
        }
    }

    static void StepWhile(Func<bool> condition)
    {
        // Gives up after 90 s of clock time, so a show that hangs fails the test.
        for (var end = Clock.Now + 90; condition(); Clock.Step(0.25)) Assert.True(Clock.Now < end, "The show does not end.");
    }

    T Open<T>(T game) where T : MiniGamePage
    {
        Do(game, game.Show);
        Clock.Step(0.5);
        return game;
    }

    void Do(MiniGamePage game, Action step)
    {
        step();
        // Covers the reply alone; reels or cards may still be moving when this returns.
        Until(() => !game.IsWaitResponse);
    }

    void CutTheLine()
    {
        var player = Values.MyInfo;
        Command("cut");
        Until(() => IsReconnectPanelUp);
        // With a countdown to the next try running, it is set to zero instead of being waited out.
        if (Timer.Timers.ContainsKey("Reconnect")) Viewers.AutoReconnecting.SetReconnect(0);
        // The line is back when the panel is down and a new player record has come, which shows
        // that data flows again.
        RunUntil(() => Values.MyInfo != player && !IsReconnectPanelUp);
        CatchUp();
    }

    void AssertBooksAgree() => Assert.Equal(OnServer(account => (account.Info.Chip, account.Info.Gold)), Own);
}
