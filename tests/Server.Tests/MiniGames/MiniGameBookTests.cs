/*
 * Plays the mini games over their HTTP endpoints and checks that chips and gold move by exactly
 * the stake and the prize. Each test begins with Enter, which signs in a rich player, then sends
 * its steps through the helpers of the base class and compares Books before and after. ComeBack
 * puts a restart in the middle of a game, so what follows it reads state that has been saved and
 * loaded. Client is shared by the helpers, Me and Books: a test that assigns it changes who plays
 * and whose balance is read.
 */
namespace Vell.Server.Tests;

public sealed class MiniGameBookTests : MiniGameTest
{
    /// <summary>
    /// ComeBack relies on this, since the games and balances of a test have to be found again after
    /// its restart.
    /// </summary>
    protected override bool IsSaved => true;

    [Fact]
    public async Task Stakes_that_are_not_on_offer_or_not_covered_start_nothing()
    {
        await Enter();
        // These commands set the balances rather than add to them, as the final check shows. From
        // here on 25,000,000 chips are more than the player owns, and so are 2 gold.
        Server.Command("chips 20m");
        Server.Command("gold 1");
        (int Type, long Amount)[] stakes =
        [
            (0, -Stake), (0, 0), (0, Stake + 1), (0, long.MaxValue), (0, 25_000_000), (1, 2), (1, Stake), (2, 1),
        ];
        foreach (var (type, amount) in stakes)
        {
            var payType = (MiniGamePayType)type;
            Assert.Equal(MineStep.Start, (await Mines(new() { PayType = payType, PayAmount = amount, Mine = 3 })).Step);
            Assert.Equal(Hilo2Step.Start, (await Ladder(new() { PayType = payType, PayAmount = amount })).Step);
            Assert.Equal(0, (await Spin(new() { PayType = payType, PayAmount = amount })).Status);
        }
        // The stake itself is valid and covered here, so only the number of mines, lines or the
        // coin's side can be the reason for a refusal.
        foreach (var odd in (int[])[-1, 21])
        {
            Assert.Equal(MineStep.Start, (await Mines(new() { PayAmount = Stake, Mine = odd })).Step);
            Assert.Equal(0, (await Spin(new() { PayAmount = Stake, Line = odd })).Status);
            Assert.Null(await Flip($"Create/{Stake}/seed/{odd}"));
        }
        foreach (var packet in (int[])[-1, 0, 4])
        {
            Assert.Equal(VideoPokerStep.Buy, (await Video(new() { Packet = (VideoPokerPacket)packet })).Step);
            Assert.Equal(HiloStep.Buy, (await Slots(new() { Packet = (HiloPacket)packet })).Step);
            // The number stands where the stake belongs in this path, so the coin flip is offered
            // stakes of -1, 0 and 4 chips.
            Assert.Null(await Flip($"Create/{packet}/seed/0"));
        }
        foreach (var step in (string[])["Start/Bronze", "Start/7", "Shuffle", "Choice/0", "ReSelect", "Claim"])
            Assert.False((await Lucky<object>(step)).Success);
        // The scratch card test buys this same card when rich, so here it is the balance that
        // stops the purchase.
        Assert.Null((await Client.Ask<ScratchResult>("/minigame/Scratch/Start/Bronze")).Values);
        await Video(new() { Step = VideoPokerStep.LevelUp, Level = 1 });
        // One comparison covers all the tries above: a stake taken by any of them would be missing
        // here.
        Assert.Equal((20_000_000, 1), Books);
    }

    [Fact]
    public async Task A_field_goes_on_after_a_restart_counts_each_cell_once_and_is_paid_once()
    {
        await Enter();
        var before = Books.Chips;
        // Of the 25 cells 20 hold mines, which leaves 5 safe ones and so a highest level of 5.
        await Mines(new() { PayAmount = Stake, Mine = 20 });
        // Cashing out before any cell is opened is ignored, and the game stays open.
        Assert.Equal(MineStep.Choice, (await Mines(new() { Step = MineStep.CashOut })).Step);
        // True on the board means a mine, so the indexes of the false cells are the safe ones.
        int[] safe = [.. World.Run(() => Me.State<MineField>().Board()).Index().Where(cell => !cell.Item).Select(cell => cell.Index)];
        // Only one of these four choices counts: -1 and 25 lie outside cells 0 to 24, and the
        // second safe[0] is already open.
        var game = await Mines(new() { Step = MineStep.Choice, Choice = [-1, safe[0], safe[0], 25] });
        Assert.Equal(1, game.State.Level);

        await ComeBack();
        // A new start during a running game answers with that game as it was. Its 3 mines are
        // ignored, and the last check shows that no second stake is taken.
        Assert.Equivalent(game.State, (await Mines(new() { PayAmount = Stake, Mine = 3 })).State);
        // Union keeps the order and drops repeats, so the safe cells come first and the mines
        // after them. Level 5 is reached before a mine could be hit, and the choices after it no
        // longer do harm.
        game = await Mines(new() { Step = MineStep.Choice, Choice = [.. safe.Union(Enumerable.Range(0, 25))] });
        Assert.Equal((MineStep.Choice, 5, 0), (game.Step, game.State.Level, game.State.NextPayout));
        Assert.Equal(MineStep.End, (await Mines(new() { Step = MineStep.CashOut })).Step);
        Assert.Equal(MineStep.Start, (await Mines(new() { Step = MineStep.CashOut })).Step);
        // One stake and one payout, although CashOut was sent twice after the last cell. The
        // payout is the one shown at level 5.
        Assert.Equal(before - Stake + game.State.Payout, Books.Chips);
    }

    [Fact]
    public async Task The_top_of_the_ladder_is_paid_through_the_inbox_and_no_vip_level_raises_it()
    {
        await Enter();
        // Set before the game starts, so that a payout depending on the level would miss the exact
        // sum checked at the end.
        World.Run(() => Me.Info.VipInfo.VipLevel = 5);
        var game = await Ladder(new() { PayAmount = Stake });
        await ComeBack();
        // The command names the coming cards with the suit as second letter, so hearts and
        // diamonds are answered with red and each guess is right up to the top.
        foreach (var card in Server.Command("hilo").Split(' '))
            game = await Ladder(new()
            {
                Step = Hilo2Step.Choice, Choice = card[1] is 'h' or 'd' ? Hilo2Choice.Red : Hilo2Choice.Black,
            });
        Assert.Equal(Hilo2Step.Complete, game.Step);
        // The finished ladder leaves no game to cash out, so the prize can't be taken a second
        // time beside the inbox.
        Assert.Equal(Hilo2Step.Start, (await Ladder(new() { Step = Hilo2Step.CashOut })).Step);
        Assert.Equal(250 * Stake, await Collect(PlayerRequestType.VellGift));
    }

    [Fact]
    public async Task A_packet_goes_on_after_a_restart_keeps_the_held_cards_in_every_hand_and_is_paid_once_at_its_end()
    {
        await Enter();
        var (before, config) = (Books, World.Settings.Mini.VideoPoker);
        // Raises the four of a kind row before the packet is bought. Its price, LevelUpGold, comes
        // back in the last check.
        await Video(new() { Step = VideoPokerStep.LevelUp, Level = HandIds.FourOfAKind });
        await Video(new() { Packet = VideoPokerPacket.Silver });
        // Fixes the next deal, so it has to come before the Deal step: four nines to hold and a
        // deuce to throw away.
        Server.Command("videopoker 9s 9h 9d 9c 2s");
        await Video(new() { Step = VideoPokerStep.Deal });
        await ComeBack();

        var game = await Video(new() { Step = VideoPokerStep.Draw, Draw = [true, true, true, true, false] });
        // Multiplied before it is divided, because 41 / 40 on its own would be 1 in whole numbers:
        // a row of 40 gives 5 * 40 * 41 / 40 = 205.
        var quads = 5 * config.PayOuts[HandIds.FourOfAKind] * 41 / 40;
        // The four nines are held in each of the three hands that pay, so the fifth card drawn
        // can't change their win.
        Assert.Equal([quads, quads, quads, 0, 0], game.Game.Winning);
        // The card thrown away must not be drawn again in any hand.
        Assert.All(game.Game.Cards.Values, hand => Assert.DoesNotContain("2s", hand));
        while (game.Step == VideoPokerStep.Deal)
        {
            // Wins are only gathered in the game's state while the packet runs; the chips arrive
            // together at its end.
            Assert.Equal(before.Chips, Books.Chips);
            game = await Video(new() { Step = VideoPokerStep.Deal });
            Assert.Equal(game.PlayerTotalDeals < config.Hand4 ? [1, 2, 3] : [1, 2, 3, 4], game.State.ExtraHands);
            // Plays on with the hold that the server itself suggests, which is a valid draw for
            // whatever was dealt.
            game = await Video(new() { Step = VideoPokerStep.Draw, Draw = game.State.AutoHold });
        }
        Assert.Equal(VideoPokerStep.Complete, game.Step);
        // A draw after the end finds no packet and answers Buy, so the sum below is paid only
        // once.
        Assert.Equal(VideoPokerStep.Buy, (await Video(new() { Step = VideoPokerStep.Draw })).Step);
        Assert.Equal((before.Chips + game.State.Payout.Sum(), before.Gold - 10 - config.LevelUpGold), Books);
    }

    [Fact]
    public async Task A_lucky_board_hides_its_slots_goes_on_after_a_restart_and_is_free_once_a_day()
    {
        await Enter();
        var before = Books;
        var dealt = (await Lucky<LuckyHandGame>("Start/DailyFree")).Result!;
        await Lucky<bool>("Shuffle");
        // Three rounds, with lives counting those left: ReSelect succeeds at 2 and 1 and is
        // refused at 0, which keeps the third hand for the claim.
        for (var lives = 2; lives >= 0; lives--)
        {
            // Leaves four cards picked, from slots 3, 4, 5 and 6: the second 3 is a repeat and 20
            // is not accepted. The restart in the second round thus meets a half-picked hand.
            foreach (var slot in (int[])[3, 3, 20, 4, 5, 6]) await Lucky<string>($"Choice/{slot}");
            if (lives == 1) await ComeBack();
            var game = (await Lucky<LuckyHandGameResult>("State")).Result!.Game!;
            Assert.Equal((4, 0), (game.Deck.Count, game.SecretDeck.Length));
            Assert.Subset(dealt.Deck.Select(card => card.Value).ToHashSet(), game.Deck.Select(card => card.Value).ToHashSet());
            // Four cards are no hand yet, so nothing can be claimed until slot 7 adds the fifth.
            Assert.False((await Lucky<long>("Claim")).Success);
            await Lucky<string>("Choice/7");
            Assert.Equal(lives > 0, (await Lucky<LuckyHandGame>("ReSelect")).Success);
        }
        var hand = HandEvaluate.Evaluate((await Lucky<LuckyHandGameResult>("State")).Result!.Game!.Deck.Select(card => new Card(card.Value)));
        Assert.Equal(dealt.Prizes[hand.Id], (await Lucky<long>("Claim")).Result);
        Assert.False((await Lucky<long>("Claim")).Success);
        // The start was free, and the two successful ReSelects cost 1 gold each.
        Assert.Equal((before.Chips + dealt.Prizes[hand.Id], before.Gold - 2), Books);

        Assert.False((await Lucky<LuckyHandGame>("Start/DailyFree")).Success);
        Server.Command("days 1");
        // Signs in again after the day has changed; the free start is then open once more.
        Client = await Player();
        Assert.True((await Lucky<LuckyHandGame>("Start/DailyFree")).Success);
    }

    [Fact]
    public async Task A_scratch_card_shows_three_of_its_reward_and_of_nothing_else_and_its_win_outlasts_a_restart()
    {
        await Enter();
        var (won, last) = (0L, 0L);
        for (var round = 0; round < 60; round++)
        {
            if (round == 59) Server.Command("scratch 100");
            var card = await Client.Ask<ScratchResult>("/minigame/Scratch/Start/Bronze");
            // A winning card has exactly one amount that occurs three times, its reward, for
            // example 3 times 500. On a losing card no amount may occur more than twice.
            Assert.Equal(
                card.Reward > 0 ? [new(card.Reward, 3)] : [],
                card.Values!.CountBy(value => value).Where(amount => amount.Value > 2));
            won += card.Reward;
            last = card.Reward;
        }
        // The inbox holds the wins of the first 59 cards but not yet that of the last one. The
        // restart below brings it, and Collect then counts it alone.
        Assert.Equal(won - last, await Collect(PlayerRequestType.VellGift));
        await ComeBack();
        Assert.Equal(last, await Collect(PlayerRequestType.VellGift));
    }

    [Fact]
    public async Task Two_people_flip_a_coin_that_only_one_can_join_and_a_restart_still_pays_the_winner()
    {
        await Enter();
        var other = await Player("other");
        // The second player has to be on the coin flip screen before the game is created, since
        // the push checked below goes there.
        await other.Call("ToggleScreen", ClientActiveScreen.CoinFlip, true);
        // Fixes the first player as the winner, so the result and the prize can be stated exactly.
        Server.Command($"@{Client.Me.UserId} coinflip win");
        var id = (await Flip($"Create/{Stake}/mine/1"))!.Id;
        Assert.Equal(id, (await other.Expect<CoinFlipInfo>("CoinFlipInfo")).Data.Id);
        // The creator can't join their own game.
        Assert.Null(await Flip($"Join/{id}/again"));

        var game = await other.Ask<CoinFlipDto>($"/coinflip/Join/{id}/theirs");
        Assert.Equal((60, Client.Me.UserId, other.Me.UserId), (game.TimeLeft, game.WinUserId, game.LossUserId));
        // Client is now the third player, who comes too late for a game that already has two.
        // ComeBack makes it the first player again, whose inbox gets the prize.
        Client = await Player("third");
        Assert.Null(await Flip($"Join/{id}/late"));

        await ComeBack();
        Time.Advance(TimeSpan.FromSeconds(15));
        // Both stakes make 20,000,000 chips, and the winner gets 98 percent of them.
        Assert.Equal(19_600_000, await Collect(PlayerRequestType.CoinFlip));
    }

    /// <summary>
    /// Restarts the server and signs in again. Client must be replaced, and Me and Books follow it
    /// because they look the account up anew at each use.
    /// </summary>
    async Task ComeBack()
    {
        await Restart();
        Client = await Player();
    }
}
