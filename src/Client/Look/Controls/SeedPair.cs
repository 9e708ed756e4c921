/*
 * Reads the upcoming server and player seeds from the state of the chosen game and pairs them with
 * a way to send a new player seed. The strings are picked when Of is called, so a pair does not
 * follow later changes. On a reply, the seed that the server took is written into the game's state
 * first, and then the caller's action runs.
 */
namespace Vell.Client;

/// <summary>The two seeds of a game's next round, wherever that game keeps them.</summary>
/// <param name="Server">What the server has announced of its own.</param>
/// <param name="Send">Sends the player's seed and books the one that the server took. Its action runs either way.</param>
sealed record SeedPair(string? Server, string? Player, Action<string, Action>? Send)
{
    public static SeedPair Of(FairShuffleController.FairArea area)
    {
        // Used for reading only: the replies go through Values.BonusState again, to book the seed
        // in the state that is current by then.
        var bonus = Values.BonusState;
        return area switch
        {
            FairShuffleController.FairArea.Room => new(Next(Values.TableState?.SeedHash), Next(Values.MyInfo.Seed), SendToTable),
            FairShuffleController.FairArea.MiniSlot => new(Next(bonus.LastMiniSpin.ServerSeed), Next(bonus.LastMiniSpin.PlayerSeed), (seed, done) =>
                Api.Bonus.SetSeedMiniSlot(seed, reply => Book(Values.BonusState.LastMiniSpin.PlayerSeed, Next(reply.PlayerSeed), done), done)),
            FairShuffleController.FairArea.SpinPoker => new(Next(bonus.LastSpinPoker.Server), Next(bonus.LastSpinPoker.Player), (seed, done) =>
                Api.SpinPoker.SetSeed(seed, reply => Book(Values.BonusState.LastSpinPoker.Player, Next(reply.Player), done), done)),
            FairShuffleController.FairArea.TrioWheel => new(Next(bonus.TrioWheel.ServerSeed), Next(bonus.TrioWheel.PlayerSeed), (seed, done) =>
                Api.Bonus.SetSeedTrioWheel(seed, reply => Book(Values.BonusState.TrioWheel.PlayerSeed, Next(reply.PlayerSeed), done), done)),
            FairShuffleController.FairArea.Lottery => new(bonus.SpecialLotteryPacket.ServerSeed, bonus.SpecialLotteryPacket.PlayerSeed, (seed, done) =>
                Api.Bonus.SetSeedLottery(seed, taken =>
                {
                    Values.BonusState.SpecialLotteryPacket.PlayerSeed = taken;
                    done();
                }, done)),
            _ => new(null, null, null),
        };
    }

    static void SendToTable(string seed, Action done)
    {
        var sent = Use.ClearChar8203(seed) ?? "";
        // Listed before it is sent, so that the reply can find it.
        Values.MyInfo.SentSeeds = [.. Values.MyInfo.SentSeeds, sent];
        Connection.SetSeed(seed, taken =>
        {
            // The seed taken moves to the front and those listed before it are dropped: with a, b,
            // c listed and b taken, b, c remain.
            if (taken == sent) Values.MyInfo.SentSeeds = [sent, .. Values.MyInfo.SentSeeds.SkipWhile(each => each != sent).Skip(1)];
            Book(Values.MyInfo.Seed, taken, done);
        }, done);
    }

    static string? Next(string?[]? seeds) => seeds?.ElementAtOrDefault(1);

    static void Book(string?[] seeds, string? taken, Action done)
    {
        // A list without a second entry has no place for the next seed; nothing is stored then,
        // but the action still runs.
        if (taken is not null && seeds.Length > 1) seeds[1] = taken;
        done();
    }
}
