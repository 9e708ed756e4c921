/*
 * Keeps a list of big wins with each account and answers the queries for them. A finished hand, of
 * a player or a bot, goes through SpecialHands; what comes back is stored by Note and mostly
 * pushed to everybody by Announce. For a query, WinsOf joins a bot's stored wins with those that
 * TownsfolkPast invents, the handler filters by game, and Newest sorts, cuts and adds names and
 * faces. Stored wins carry just the user's id, so names, pictures and levels are those of the
 * moment of listing.
 */
using Microsoft.AspNetCore.Http;
using static Vell.Server.Operation;

namespace Vell.Server;

/// <summary>Takes note of remarkable wins, tells everybody of those at the tables, and lists them by game and by player.</summary>
sealed class SpecialWinners(World world) : Feature
{
    const int KeptPerPlayer = 200, Listed = 50;

    public override IEnumerable<Operation> Operations =>
    [
        Query("GET /bonus/SpecialWinners/*", OfGame),
        Query("GET /spinpoker/SpecialWinners/*", OfGame),
        Query("GET /bonus/ProfileSpecialWinners/*/*", OfPlayer),
    ];

    /// <param name="win">Its game, hand, cards and amounts; the rest is filled in.</param>
    public void Note(Account account, SpecialWinner win)
    {
        // Id, owner and time are overwritten, whatever the caller put there.
        win.Id = Use.NewGuid;
        win.UserId = account.Id;
        win.Time = world.Now;
        var wins = account.State<BigWins>().Wins;
        wins.Add(win);
        // One comes in at a time, so taking out the oldest is enough to hold the limit.
        if (wins.Count > KeptPerPlayer) wins.RemoveAt(0);
    }

    public override void HandFinished(FinishedHand hand)
    {
        if (SpecialHands.Of(hand, world.Settings.Mode) is not { } win) return;
        Note(hand.Account, win);
        // A pair in a duel is the best there is, but comes too often to be news.
        if (WinnerFilter.Of(win.Mode).Length > 1) Announce(hand.Account, win, hand.Table.Level.Stake);
    }

    public override void BotHandFinished(FinishedHand hand) => HandFinished(hand);

    public override void AddCommands(Commands commands)
    {
        // The win is pushed but not noted, so it doesn't show up in the lists.
        commands.Add("bigwin", "[CHIPS]", "tells everybody of a bot's royal flush", line =>
        {
            var win = new SpecialWinner { WinAmount = line.Number(0, 200_000_000), IsJackpot = true, Cards = "As Ks Qs Js Ts" };
            Announce(world.Accounts.Bots.Shuffle().First(), win, world.Tables.LobbyItems[0].Stakes[0].Stake);
        });
    }

    /// <summary>
    /// Parsing also accepts bare numbers, such as 999, so a check that the value is defined has to
    /// follow.
    /// </summary>
    static PokerMode ModeOf(string name) => Enum.TryParse<PokerMode>(name, out var mode) && Enum.IsDefined(mode)
        ? mode
        : throw new WebRefusal(StatusCodes.Status400BadRequest, "There is no such game.");

    /// <summary>
    /// The jackpot filter has three states: true lists jackpots, false lists the others, and
    /// leaving it out sets neither flag. Without a hand id, any hand will do.
    /// </summary>
    static HandSelectorInfo FilterOf(WebCall call) => new(call.Query<int>("handId") ?? HandSelectorInfo.AnyHand)
    {
        isTrioMini = call.Query<bool>("isTrioMini") == true,
        isStraightFlush = call.Query<bool>("isStraightFlush") == true,
        isJackpot = call.Query<bool>("isJackpot") == true,
        isJackpotFalse = call.Query<bool>("isJackpot") == false,
    };

    List<SpecialWinner> OfGame(WebCall call)
    {
        var mode = ModeOf(call[0]);
        var minBuy = call.Query<long>("minBuyIn");
        var wins = world.Accounts.All.SelectMany(account => WinsOf(account, mode));
        // WinsOf may return wins of other games, so the game is checked here. Unlike in a player's
        // list, the kinds of hold'em are kept apart.
        return Newest(wins.Where(win => (mode == PokerMode.Any || win.Mode == mode) && (minBuy is null || win.MinBuy == minBuy)), FilterOf(call));
    }

    /// <summary>As in the statistics, every kind of hold'em is hold'em here.</summary>
    List<SpecialWinner> OfPlayer(WebCall call)
    {
        var mode = ModeOf(call[1]);
        var wins = WinsOf(world.Get<Profiles>().Find(call[0]), mode);
        return Newest(wins.Where(win => mode == PokerMode.Any || win.Mode.Counted() == mode), FilterOf(call));
    }

    IEnumerable<SpecialWinner> WinsOf(Account account, PokerMode mode)
    {
        IEnumerable<SpecialWinner> noted = account.Peek<BigWins>()?.Wins ?? [];
        // Invented wins follow the noted ones regardless of time; Newest puts them in order.
        return account.IsBot ? noted.Concat(new TownsfolkPast(account).Wins(mode.Counted(), world.Now)) : noted;
    }

    /// <summary>
    /// Faces and example cards come last, so they are made for at most 50 wins and not for all that
    /// matched.
    /// </summary>
    List<SpecialWinner> Newest(IEnumerable<SpecialWinner> wins, HandSelectorInfo filter) =>
        [.. wins.Where(filter.Matches).OrderByDescending(win => win.Time).Take(Listed).Select(WithFace)];

    SpecialWinner WithFace(SpecialWinner win)
    {
        var player = world.Accounts.Find(win.UserId)!.Info;
        // Works on a copy, so the stored win keeps its empty name and cards. Empty cards mark an
        // invented win, which gets an example that fits its hand.
        return win with
        {
            Cards = win.Cards == "" ? string.Join(' ', ExampleHands.Of(win)) : win.Cards,
            UserName = player.Username,
            Flag = player.Flag,
            PictureUrl = player.PictureUrl,
            Level = player.LevelInfo.Level,
        };
    }

    void Announce(Account winner, SpecialWinner win, long[] stake) => world.Sessions.PushToAll("SpecialWinnerNotif", new SpecialWinnerPlayer
    {
        Mode = win.Mode,
        Stake = stake,
        Reward = win.WinAmount,
        IsJackpot = win.IsJackpot,
        IsMini = win.IsTrioMini,
        UserId = winner.Id,
        Level = winner.Info.LevelInfo.Level,
        Username = winner.Info.Username,
        Picture = winner.Info.PictureUrl,
        Flag = winner.Info.Flag,
        Cards = win.Cards.Split(' '),
    });
}
