/*
 * Runs a hi-lo game in which each right guess raises the payout of one stake. Play picks the
 * action from the requested step and from whether the account's Hilo2Run is running: Start takes
 * the stake and makes a seed, Guess judges a choice, and a cash-out pays. The cards are not
 * stored; DeckOf derives them from the seed, and the number of guesses is the index of the open
 * card. Tell builds the reply with the seed's hash alone, and End closes the run and reveals the
 * seed.
 */
namespace Vell.Server;

/// <summary>
/// Hi-lo for a stake, with a ladder of multipliers. Every reply tells the whole run, and a refused step only that.
/// </summary>
sealed class Hilo2Ladder(World world) : Feature
{
    public override IEnumerable<Operation> Operations =>
    [
        Operation.Refusable("POST /hilo2/Game", call => Play(call.Account, call.Body<Hilo2Request>()),
            refusal: call => Play(call.Account, new() { Step = Hilo2Step.State })),
    ];

    Hilo2Config Config => world.Settings.Mini.Hilo2;

    // MiniGameReturnTests measures what the ladder returns to one who knows when to stop.
    public override void Configure(GameSettings settings, Catalogues catalogues)
    {
        settings.Mini.Hilo2.ChipAmounts = MiniStakes.Chips;
        settings.Mini.Hilo2.PayoutRatio = [1, 1.25, 1.6, 2, 2.5, 3.1, 4, 5, 6.25, 8, 10, 13, 16, 21, 28, 38, 52, 75, 120, 250];
    }

    public override void AddCommands(Commands commands)
    {
        commands.Begin("Mini games");
        commands.Add("hilo", "", "tells the next cards of the running hi-lo ladder", line =>
        {
            if (line.Account.Peek<Hilo2Run>() is not { IsRunning: true } run) throw new CommandException("No game is running.");
            // Starts after the open card: with 3 guesses made and 20 ratios it prints the cards at
            // index 4 to 19.
            line.Answer = string.Join(' ', Hilo2Rules.DeckOf(run.Seed!)[(run.Guesses.Count + 1)..Config.PayoutRatio.Length]);
        });
    }

    public Hilo2Game Play(Account account, Hilo2Request request)
    {
        var run = account.State<Hilo2Run>();
        switch (request.Step)
        {
            case Hilo2Step.Start when !run.IsRunning:
                Start(account, run, request);
                break;
            case Hilo2Step.Choice when run.IsRunning && Hilo2Rules.CanGuess(
                request.Choice, Hilo2Rules.DeckOf(run.Seed!)[run.Guesses.Count]):
                return Guess(account, run, request.Choice);
            // A wrong guess ends the run at once, so the guesses counted here were right ones.
            case Hilo2Step.CashOut when run.IsRunning && run.Guesses.Count > 0:
                var game = Tell(run);
                world.Cashier.Grant(account, new() { Chips = game.Game.Payout });
                return End(run, game, Hilo2Step.End);
        }
        // A step that matched no case changes nothing and ends here, as does a start, whether or
        // not the stake was taken.
        if (run.IsRunning) return Tell(run);
        // The last seed stays readable beside its hash until the next start; before the first run
        // there is neither.
        return new() { Game = { Seed = run.Seed, Hash = run.Seed is null ? "" : Use.Sha512(run.Seed) } };
    }

    void Start(Account account, Hilo2Run run, Hilo2Request request)
    {
        // Take gives 0 when the amount is not in the table or the charge fails. The run is then
        // left as it was.
        if (world.Get<MiniStakes>().Take(account, Config, request.PayType, request.PayAmount) is not (> 0 and var bet)) return;
        run.IsRunning = true;
        run.PayType = request.PayType;
        run.PayAmount = request.PayAmount;
        run.Bet = bet;
        run.Seed = FairSeeds.NewSecret();
        run.Guesses = [];
    }

    Hilo2Game Guess(Account account, Hilo2Run run, Hilo2Choice guess)
    {
        var deck = Hilo2Rules.DeckOf(run.Seed!);
        // Added before Tell, so that the reply shows the new card and counts the new level. The
        // first guess compares the cards at index 0 and 1.
        run.Guesses.Add(guess);
        var game = Tell(run);
        if (!Hilo2Rules.IsRight(guess, deck[run.Guesses.Count - 1], deck[run.Guesses.Count]))
        {
            // Tell has counted the wrong guess as a level. A wrong third guess goes back from 3 to
            // 2, and its payout is dropped.
            game.Game.Level--;
            game.Game.Payout = 0;
            return End(run, game, Hilo2Step.End);
        }
        // No next payout means that the top is reached: the run ends by itself, and the winnings
        // go to the inbox without a cash-out.
        if (game.Game.NextPayout > 0) return game;
        world.Inbox.SendWinnings(account, HouseDesk.Hilo, game.Game.Payout);
        return End(run, game, Hilo2Step.Complete);
    }

    /// <summary>
    /// Zip stops at the shorter list, the guesses plus one Wait, so the reply holds the cards up to
    /// the open one and none that are still to come.
    /// </summary>
    Hilo2Game Tell(Hilo2Run run) => new()
    {
        Step = Hilo2Step.Choice,
        Game = {
            PayType = run.PayType,
            PayAmount = run.PayAmount,
            Bet = run.Bet,
            Hash = Use.Sha512(run.Seed!),
            Level = run.Guesses.Count,
            Cards = [.. Hilo2Rules.DeckOf(run.Seed!)
                .Zip(run.Guesses.Append(Hilo2Choice.Wait), (card, guess) => new Hilo2Selected { Card = card.Value, Choice = guess })],
            Payout = Hilo2Rules.Payout(Config, run.Bet, run.Guesses.Count),
            NextPayout = Hilo2Rules.Payout(Config, run.Bet, run.Guesses.Count + 1),
        },
    };

    static Hilo2Game End(Hilo2Run run, Hilo2Game game, Hilo2Step step)
    {
        run.IsRunning = false;
        game.Step = step;
        game.Game.NextPayout = 0;
        game.Game.Seed = run.Seed;
        return game;
    }
}
