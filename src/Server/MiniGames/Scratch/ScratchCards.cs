/*
 * Sells scratch cards whose result is settled at the sale and paid later. Sell takes the stake,
 * draws a multiple, lays out cells that agree with it and notes the prize as Owed in the account's
 * ScratchPlayer. Settle sends what is owed to the inbox; it runs when the modes are asked for, at
 * sign-in and at the next sale.
 */
using System.Security.Cryptography;

namespace Vell.Server;

/// <summary>
/// Sells scratch cards. What a card has won is paid once the player asks for the modes again, by which the client says that the card
/// is scratched or left; whoever could not ask finds it in the inbox at the next sign-in.
/// </summary>
sealed class ScratchCards(World world) : Feature
{
    public const int Cells = 9, Match = 3, OutOf = 10_000;

    /// <summary>Times the stake, and on how many of <see cref="OutOf"/> cards.</summary>
    public static readonly (int Multiple, int Cards)[] Prizes = [(1, 2200), (2, 1300), (4, 600), (10, 140), (25, 20), (100, 4)];

    public override IEnumerable<Operation> Operations =>
    [
        Operation.Query("GET /minigame/Scratch/*", call => State(call.Account)),
        Operation.Refusable("GET /minigame/Scratch/*/*", call => Sell(call.Account, call[0] == "Start" ? MiniStakes.ModeOf(call[1]) : null),
            _ => new ScratchResult()),
    ];

    public override void AddCommands(Commands commands)
    {
        commands.Begin("Mini games");
        commands.Add("scratch", "MULTIPLE", "lets the next scratch card win so many times its stake, or with 0 nothing", line =>
        {
            int[] known = [0, .. Prizes.Select(prize => prize.Multiple)];
            if (!known.Any(multiple => multiple == line.Number(0)))
                throw new CommandException($"Choose from {string.Join(", ", known)}.");
            // Kept until the next sale, where 0 forces a blank and null leaves it to the draw.
            line.Account.State<ScratchPlayer>().ForcedMultiple = (int)line.Number(0);
        });
    }

    public override void AddToSignIn(Account account, TokenResponse reply) => Settle(account);

    public ScratchResult Sell(Account account, PayType? chosen)
    {
        if (chosen is not { } mode || !world.Get<MiniStakes>().Take(account, GameType.Scratch, mode)) return new();
        // Must come before Owed is set below, or an unpaid prize of the last card would be
        // overwritten.
        Settle(account);
        var player = account.State<ScratchPlayer>();
        var won = player.ForcedMultiple ?? Draw();
        player.ForcedMultiple = null;

        // Each other multiple is there at most twice, so only the drawn one can show three times.
        // A winner mixes 3 cells with 6 of 10 others, a blank takes 9 of 12.
        int[] others = [.. Prizes.Where(prize => prize.Multiple != won).SelectMany(prize => Enumerable.Repeat(prize.Multiple, Match - 1))];
        // This shuffle decides which of the others get on the card, the second one where all cells
        // lie.
        RandomNumberGenerator.Shuffle(others.AsSpan());
        int[] cells = [.. Enumerable.Repeat(won, won > 0 ? Match : 0).Concat(others).Take(Cells)];
        RandomNumberGenerator.Shuffle(cells.AsSpan());

        var stake = MiniStakes.Worth(mode) * MiniStakes.GoldToChip;
        player.Owed = won * stake;
        return new() { Reward = player.Owed, Values = [.. cells.Select(multiple => multiple * stake)] };
    }

    static int Draw()
    {
        var card = RandomNumberGenerator.GetInt32(OutOf);
        // Takes each prize's share off the number until it falls below 0: 3000 - 2200 = 800, then
        // 800 - 1300 < 0, so the multiple is 2. The shares add up to 4264; from there on nothing
        // matches, and the default tuple gives 0.
        return Prizes.FirstOrDefault(prize => (card -= prize.Cards) < 0).Multiple;
    }

    MiniGameModeResult State(Account account)
    {
        Settle(account);
        return world.Get<MiniStakes>().Modes(account, GameType.Scratch, Prizes[^1].Multiple);
    }

    void Settle(Account account)
    {
        if (account.Peek<ScratchPlayer>() is not { Owed: > 0 and var owed }) return;
        // Cleared before sending, so that a further call finds nothing to pay.
        account.State<ScratchPlayer>().Owed = 0;
        world.Inbox.SendWinnings(account, HouseDesk.Scratch, owed);
    }
}
