/*
 * Runs a game of memory and poker hands on the account's LuckyBoard. Start takes the stake and
 * shows twenty cards, Shuffle hides and mixes them, Choose opens five, and then the player claims
 * the prize or buys a ReSelect, which goes back to the picking. Each step is an operation heard
 * only in its own state, where null stands for no game. Slots holds the real cards, while Game
 * holds what the player may see.
 */
using System.Security.Cryptography;

namespace Vell.Server;

/// <summary>Lucky hand: twenty cards are shown and shuffled, and the five that the player picks are paid as a poker hand.</summary>
sealed class LuckyHands(World world) : Feature
{
    public const int SlotCount = 20, HandSize = 5, Lives = 2;

    /// <summary>Times the stake, by hand id.</summary>
    public static readonly double[] Multiples = [0.5, 1, 2, 4, 8, 12, 20, 60, 250, 1000];

    public override IEnumerable<Operation> Operations =>
    [
        Operation.Query("GET /luckyhand/State", call => Envelope(new LuckyHandGameResult
        {
            Game = call.Account.Peek<LuckyBoard>()?.Game,
            Modes = world.Get<MiniStakes>().Modes(call.Account, GameType.LuckyHand, (int)Multiples[^1]),
        })),
        Step("Start/*", null, (call, board) => Start(call.Account, board, MiniStakes.ModeOf(call[0]))),
        Step("Shuffle", LuckyHandState.WaitShuffle, (_, board) => Shuffle(board) is not null),
        Step("Choice/*", LuckyHandState.WaitSelect, (call, board) => Choose(board, call.Value<int>(0))),
        Step("ReSelect", LuckyHandState.WaitClaim, (call, board) => ReSelect(call.Account, board)),
        Step("Claim", LuckyHandState.WaitClaim, (call, board) => Claim(call.Account, board)),
    ];

    public override void AddCommands(Commands commands)
    {
        commands.Begin("Mini games");
        commands.Add("luckyhand", "[CARDS]", "lays these cards on the first slots of the shuffled board, and tells all slots", line =>
        {
            var board = line.Account.State<LuckyBoard>();
            // An empty Deck in this state means shuffled but not yet picked from, so no card
            // already shown can change.
            if (board.Game is not { State: LuckyHandState.WaitSelect, Deck: [] })
                throw new CommandException("No board waits for its first pick.");
            // Words that name no card drop out, as do repeats. Named cards that were on the board
            // move to the front; others push cards off its end, since the count stays at twenty.
            board.Slots = [.. line.Words.Intersect(Deck.Holdem.Select(card => card.Value)).Union(board.Slots).Take(SlotCount)];
            line.Answer = string.Join(' ', board.Slots);
        });
    }

    /// <summary>Half the stake, but gold does not divide.</summary>
    public static long LifePrice(PayType mode) => (MiniStakes.Worth(mode) + 1) / 2;

    /// <summary>An operation that is heard only in one state of the game. Where it gives nothing, it is refused.</summary>
    static Operation Step(string path, LuckyHandState? state, Func<WebCall, LuckyBoard, object?> step) => Operation.Refusable(
        $"GET /luckyhand/{path}",
        call => Envelope(call.Account.State<LuckyBoard>() is var board && board.Game?.State == state ? step(call, board) : null),
        _ => Envelope(null));

    /// <summary>
    /// A step that returns null becomes a refusal, so the steps below need no error of their own.
    /// </summary>
    static object Envelope(object? result) =>
        result is null ? new { Success = false, Reason = "Refused" } : new { Success = true, Result = result };

    LuckyHandGame? Start(Account account, LuckyBoard board, PayType? chosen)
    {
        // The mode is settled before Take, so an unknown name costs nothing.
        if (chosen is not { } mode || !world.Get<MiniStakes>().Take(account, GameType.LuckyHand, mode)) return null;
        string[] deck = [.. Deck.Holdem.Select(card => card.Value)];
        RandomNumberGenerator.Shuffle(deck.AsSpan());
        board.Slots = deck[..SlotCount];
        // Fixed for the whole game and indexed by hand id. For a mode worth 10 gold the lowest
        // prize is 0.5 * 10 = 5 gold in chips.
        long[] prizes = [.. Multiples.Select(multiple => (long)(multiple * MiniStakes.Worth(mode) * MiniStakes.GoldToChip))];
        return board.Game = new()
        {
            State = LuckyHandState.WaitShuffle, Mode = mode, Life = Lives, LifePrice = LifePrice(mode), Prizes = prizes,
            Jackpot = prizes[^1],
            Deck = [.. board.Slots.Select((card, slot) => new LuckyHandCard { Index = slot, Value = card })],
        };
    }

    static LuckyHandGame Shuffle(LuckyBoard board)
    {
        // Mixes the same twenty cards in place. Clearing Deck takes them from the player's view
        // and makes room for the picks, which is why ReSelect can use this too.
        RandomNumberGenerator.Shuffle(board.Slots.AsSpan());
        board.Game!.Deck = [];
        board.Game.State = LuckyHandState.WaitSelect;
        return board.Game;
    }

    static string? Choose(LuckyBoard board, int slot)
    {
        var opened = board.Game!.Deck;
        // A slot outside the board, or one opened already, is refused and does not count as a
        // pick.
        if (slot is < 0 or >= SlotCount || opened.Exists(card => card.Index == slot)) return null;
        opened.Add(new() { Index = slot, Value = board.Slots[slot] });
        // The fifth card closes the picking; from here only Claim and ReSelect are heard.
        if (opened.Count == HandSize) board.Game.State = LuckyHandState.WaitClaim;
        return board.Slots[slot];
    }

    LuckyHandGame? ReSelect(Account account, LuckyBoard board)
    {
        // Lives are checked before the charge, so no gold is taken when none is left.
        if (board.Game!.Life < 1 || world.Cashier.Charge(account, gold: board.Game.LifePrice) is not null) return null;
        board.Game.Life--;
        return Shuffle(board);
    }

    long Claim(Account account, LuckyBoard board)
    {
        var prize = board.Game!.Prizes[HandEvaluate.Evaluate(board.Game.Deck.Select(card => new Card(card.Value))).Id];
        // Without a game the state is null, so a second claim is refused.
        board.Game = null;
        world.Cashier.Grant(account, new() { Chips = prize });
        return prize;
    }
}
