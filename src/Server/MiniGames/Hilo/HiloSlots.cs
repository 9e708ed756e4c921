/*
 * Plays hi-lo for a packet bought with gold, as a state machine kept in the account's HiloRun. Buy
 * deals a card to each slot and opens the Choice step, in which Guess judges one slot at a time. A
 * wrong guess that no free life covers leads to CollectOrLife, where the player buys a life with
 * gold or collects; the last level leads to Complete. Pay grants the chips and enters the race,
 * either on completion or on collecting, but not on both.
 */
using System.Security.Cryptography;
using static Vell.Server.MiniStakes;

namespace Vell.Server;

/// <summary>Hi-lo on three slots, bought by the packet. A wrong guess keeps what was won, and a life lets the run go on.</summary>
sealed class HiloSlots(World world) : Feature
{
    public override IEnumerable<Operation> Operations =>
    [
        Operation.Refusable("POST /hilo/Game", call => Play(call.Account, call.Body<HiloRequest>()),
            refusal: call => Play(call.Account, new() { Step = HiloStep.State })),
    ];

    HiloConfig Config => world.Settings.Mini.Hilo;

    // MiniGameReturnTests measures what these return, lives included.
    public override void Configure(GameSettings settings, Catalogues catalogues) => settings.Mini.Hilo = new()
    {
        Golds = [2, 10, 50, 200],
        Life = [1, 5, 25, 100],
        Ratio = [1, 5, 25, 100],
        PayOuts = [16 * M, 35 * M, 55 * M, 80 * M, 100 * M, 130 * M, 160 * M, 190 * M, 240 * M, 300 * M],
        Jackpot = [250 * M, 1250 * M, 6 * B, 25 * B],
        JackpotTarget = [3000, 3000, 3000, 3000],
        NextTime = [3600, 3600, 3600, 3600],
        // With 3000 a packet would return more than its price to whoever buys it at a race's end and knows the leader.
        MinRiskPoint = 3200,
    };

    public override void AddCommands(Commands commands)
    {
        commands.Begin("Mini games");
        // Capped before the cast, so that a large number cannot overflow an int.
        commands.Add("hilosure", "GUESSES", "makes the next guesses of the three-slot hi-lo right",
            line => line.Account.State<HiloRun>().SureGuesses = (int)Math.Min(line.Number(0), 999));
    }

    public HiloGame Play(Account account, HiloRequest request)
    {
        var run = account.State<HiloRun>();
        var dealt = new HiloResult();
        // Matches the wanted step against the current one. A pair that is not listed changes
        // nothing and is answered with the state as it stands.
        switch (request.Step, run.Step)
        {
            case (HiloStep.Buy, HiloStep.Buy):
                Buy(account, run, request.Packet);
                break;
            case (HiloStep.Choice, HiloStep.Choice):
                dealt = Guess(account, run, request.Choice);
                break;
            case (HiloStep.Life, HiloStep.CollectOrLife) when run.State.Life > 0:
                // Charge gives null when it succeeds. If it fails, the run stays in CollectOrLife
                // and the winnings can still be collected.
                if (world.Cashier.Charge(account, gold: Config.Life[(int)run.State.Packet]) is not null) break;
                run.State.Life--;
                run.Step = HiloStep.Choice;
                break;
            case (HiloStep.Collect, HiloStep.CollectOrLife or HiloStep.Complete):
                // Guess has already paid a completed run, so collecting it only clears the board
                // for the next packet.
                var paid = run.Step == HiloStep.Complete ? 0 : Pay(account, run.State);
                run.Step = HiloStep.Buy;
                run.State = new();
                return new() { State = { Payout = paid } };
        }
        return new() { Step = run.Step, State = run.State, Game = dealt };
    }

    /// <summary>
    /// Draws from the full deck each time, so a card may come up again and the dead cards do not
    /// change the odds.
    /// </summary>
    static Card Draw() => Deck.Holdem[RandomNumberGenerator.GetInt32(Deck.Holdem.Count)];

    void Buy(Account account, HiloRun run, HiloPacket packet)
    {
        // The packet is checked first because it indexes the price table, and nothing is dealt
        // unless the gold was taken.
        if (!Enum.IsDefined(packet) || world.Cashier.Charge(account, gold: Config.Golds[(int)packet]) is not null) return;
        int[] slots = [.. Enumerable.Range(0, HiloRules.Slots)];
        run.Step = HiloStep.Choice;
        run.State = new()
        {
            Packet = packet, ExtraSlots = slots,
            DeadCard = slots.ToDictionary(slot => slot, _ => new List<string> { Draw().Value }),
        };
    }

    HiloResult Guess(Account account, HiloRun run, int[] choice)
    {
        // Just one slot may be guessed, by sign: [0, -1, 0] says lower on the middle slot.
        if (choice.Length != HiloRules.Slots || choice.Count(guess => guess != 0) != 1) return new();
        var state = run.State;
        var slot = Array.FindIndex(choice, guess => guess != 0);
        // The last card in a slot's list is its open one.
        var rank = new Card(state.DeadCard[slot][^1]).Rank1;
        var points = HiloRules.Points(rank, isHigher: choice[slot] > 0);
        // A guess that earns no points is turned away before a card is drawn or a sure guess is
        // used up.
        if (points == 0) return new();

        var card = Draw();
        while (run.SureGuesses > 0 && !IsRight()) card = Draw();
        run.SureGuesses = Math.Max(0, run.SureGuesses - 1);
        state.DeadCard[slot].Add(card.Value);
        if (!IsRight())
        {
            // A free life counts only below FreeLifeLevels. The step then stays Choice, and the
            // losing card is the slot's open card for the next guess.
            if (state.FreeLife > 0 && state.Level < HiloRules.FreeLifeLevels) state.FreeLife--;
            else run.Step = HiloStep.CollectOrLife;
            return new() { Slot = slot, Card = card.Value };
        }

        var before = state.Payout;
        // The payout is the total for the level reached and replaces the earlier one; the reply's
        // Winning is the difference.
        state.Payout = HiloRules.Payout(Config, state.Packet, ++state.Level);
        state.TotalPoint += points;
        if (state.Level == HiloRules.Levels)
        {
            run.Step = HiloStep.Complete;
            Pay(account, state);
        }
        return new() { Slot = slot, Card = card.Value, Point = points, Winning = state.Payout - before };

        // Reads the current value of card, so it also serves the redraw loop. An equal rank has
        // sign 0, which matches neither direction, so a tie is wrong.
        bool IsRight() => Math.Sign(card.Rank1 - rank) == Math.Sign(choice[slot]);
    }

    long Pay(Account account, HiloState state)
    {
        world.Cashier.Grant(account, new() { Chips = state.Payout });
        // Below MinRiskPoint the race is still entered, but without a score.
        var score = state.TotalPoint >= Config.MinRiskPoint ? RaceScore.OfRisk((int)state.TotalPoint) : null;
        world.Get<Races>().Enter(account, JackpotType.Hilo, (int)state.Packet, state.Level, score);
        return state.Payout;
    }
}
