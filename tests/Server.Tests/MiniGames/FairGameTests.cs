/*
 * Plays each game for real stakes, then works out the result again with the game's own rules and
 * compares cards, wins and balances. The hash announced beforehand must be that of the seed shown
 * at the end, which ties the server to a seed before the player chooses. Each test begins with
 * Enter, and Books gives the chips and gold on hand.
 */
namespace Vell.Server.Tests;

/// <summary>A thousand rounds of each game: what follows from the revealed seeds is what was played and paid.</summary>
public sealed class FairGameTests : MiniGameTest
{
    const int Rounds = 1000;

    [Fact]
    public async Task No_announced_hash_gives_the_outcome_away()
    {
        await Enter();
        var field = (await Mines(new() { PayAmount = Stake, Mine = 20 })).State.Hash;
        var ladder = (await Ladder(new() { PayAmount = Stake })).Game.Hash;
        // The announced hash is the SHA-512 of the seed, while the board is shuffled from its
        // SHA-256. If the hash led to the board, a player could work out the mines before choosing
        // a cell.
        Assert.NotEqual(World.Run(() => Me.State<MineField>().Board()), MineRules.MineShuffle(field, 20));
        Assert.NotEqual(World.Run(() => Hilo2Rules.DeckOf(Me.State<Hilo2Run>().Seed!)), Deck.GetCards(ladder));

        // Elsewhere the outcome follows from the player's seed as well, so that may never be empty.
        Assert.All([FairSeeds.Clean(""), (await Client.Call<string>("SetSeed", "\u200b"))!], Assert.NotEmpty);
    }

    [Fact]
    public async Task Mines_lie_where_the_seed_puts_them()
    {
        await Enter();
        for (var round = 0; round < Rounds; round++)
        {
            // The rounds go through 1 to 20 mines and 1 to 3 cells, so that the payout is checked
            // for many pairs.
            var (before, mines) = (Books.Chips, 1 + round % 20);
            int[] cells = [.. Enumerable.Range(0, 25).Shuffle().Take(1 + round % 3)];
            var started = await Mines(new() { PayAmount = Stake, Mine = mines });
            Assert.True(started is { Step: MineStep.Choice, State.Seed: null, Game.OpenAll: null });
            // Hitting a mine ends the game and reveals the seed. Otherwise the game stays at
            // Choice, and cashing out is what reveals it.
            var game = await Mines(new() { Step = MineStep.Choice, Choice = cells });
            if (game.Step == MineStep.Choice) game = await Mines(new() { Step = MineStep.CashOut });

            Assert.Equal(started.State.Hash, Use.Sha512(game.State.Seed!));
            var board = MineRules.MineShuffle(Use.Sha256(game.State.Seed!), game.State.Mine);
            Assert.Equal(board, game.Game.OpenAll!.Select(cell => cell > 0));
            var won = cells.Any(cell => board[cell]) ? 0 : MineRules.Payout(World.Settings.Mini.Mine, Stake, mines, cells.Length);
            Assert.Equal((won, before - Stake + won), (game.State.Payout, Books.Chips));
        }
    }

    [Fact]
    public async Task The_ladder_deals_the_deck_of_its_seed()
    {
        await Enter();
        for (var round = 0; round < Rounds; round++)
        {
            var (before, guess) = (Books, Hilo2Choice.Red + round % 2);
            var game = await Ladder(new() { PayType = MiniGamePayType.Gold, PayAmount = 2 });
            var announced = game.Game.Hash;
            // Ends after two right guesses, or when a wrong one closes the game. Going on also
            // requires that neither seed nor deck is shown yet.
            while (game is { Step: Hilo2Step.Choice, Game: { Level: < 2, Seed: null }, Data: { Seed: null, Deck: [] } })
                game = await Ladder(new() { Step = Hilo2Step.Choice, Choice = guess });
            if (game.Step == Hilo2Step.Choice) game = await Ladder(new() { Step = Hilo2Step.CashOut });

            Assert.Equal(announced, Use.Sha512(game.Game.Seed!));
            var deck = Hilo2Rules.DeckOf(game.Game.Seed!);
            Assert.Equal(deck.Take(game.Game.Cards.Count).Select(card => card.Value), game.Game.Cards.Select(card => card.Card));
            // Card 0 lies open from the start, so the two guesses are about cards 1 and 2, and
            // both must have the guessed colour.
            var isWon = deck[1..3].TrueForAll(card => card.Suit is "h" or "d" == (guess == Hilo2Choice.Red));
            // The stake is 2 gold but the win is paid in chips, so the stake is converted first.
            var won = isWon ? Hilo2Rules.Payout(World.Settings.Mini.Hilo2, 2 * MiniStakes.GoldToChip, 2) : 0;
            Assert.Equal((before.Chips + won, before.Gold - 2), Books);
        }
    }

    [Fact]
    public async Task A_spin_pays_the_board_of_both_seeds()
    {
        await Enter();
        var seeds = await Client.Ask<LastSpinPoker>("/spinpoker/SetSeed/mine");
        var goldenHands = 0;
        for (var round = 0; round < Rounds; round++)
        {
            var (before, line) = (Books.Chips, round % 9);
            var spin = await Spin(new() { PayAmount = Stake, Line = line });
            var revealed = spin.LastSpinPoker;
            // Server[1] of one reply is the hash of the seed that the next reply reveals as
            // Server[0], so each round is checked against the one before.
            Assert.Equal((seeds.Server[1], "mine"), (Use.Sha256(revealed.Server[0]!), revealed.Player[0]));
            seeds = revealed;

            var deck = Deck.GetCards(Use.Sha256(revealed.Server[0] + "mine"));
            // The line index counts from 0: with 8, nine lines are played and each carries a ninth
            // of the stake.
            var lines = SpinPokerRules.Eval(World.Settings.Mini.SpinPoker, deck, line, Stake / (line + 1));
            Assert.Equal(lines.Exists(each => each.Hand.Id >= HandIds.FullHouse), spin.Jackpot > 0);
            if (spin.Golden is { } golden) Assert.Contains(golden.Card, deck.Take(15).Select(card => card.Value));
            if (spin.Golden?.Hand.Count == 5) goldenHands++;
            var after = before - Stake + lines.Sum(each => each.Win) + spin.Jackpot + (spin.Golden?.Payout ?? 0);
            Assert.Equal((after, after), (spin.ChipAmount, Books.Chips));
        }
        Assert.InRange(goldenHands, 20, 70);
    }

    [Fact]
    public async Task The_coin_falls_as_the_three_seeds_say()
    {
        await Enter();
        var (before, won) = (Books.Chips, 0L);
        for (var round = 0; round < Rounds; round++)
        {
            var opened = (await Flip($"Create/{Stake}/seed{round}/{round % 2}"))!;
            Assert.Equal("", opened.Seed);
            Time.Advance(TimeSpan.FromSeconds(10));
            var game = World.Run(() => World.State<FlipBook>().Games.Find(each => each.Id == opened.Id)!.Tell(World.Now));

            CoinFlipPlayer[] sides = [game.Left!, game.Right!];
            var winner = CoinFlipProof.Of(game.Seed, sides[0].Seed, sides[1].Seed).WinnerIndex;
            // The player took side round % 2, so the own seed must be found there, and the losing
            // side must have won 0.
            Assert.Equal((opened.Hash, $"seed{round}", 0), (Use.Sha256(game.Seed), sides[round % 2].Seed, sides[1 - winner].Win));
            if (winner == round % 2) won += World.Settings.Mini.CoinFlip.Prize(Stake);
        }
        Time.Advance(TimeSpan.FromSeconds(20));
        // Stakes leave the purse at once, but prizes wait to be collected. The purse is therefore
        // down by all 1000 stakes, and Collect must bring exactly the sum of the wins.
        Assert.Equal(before - Rounds * Stake, Books.Chips);
        Assert.Equal(won, await Collect(PlayerRequestType.CoinFlip));
    }
}
