namespace Vell.Server;

/// <summary>The ladder: chips won at the tables lead up, a period below the safe zone leads down. The client follows both by the same rules.</summary>
sealed class Leagues(World world) : Feature
{
    public const int Count = 30, TiersPerMetal = 5;

    List<LeagueInfo> All => world.Settings.League.Leagues;

    public override void Configure(GameSettings settings, Catalogues catalogues)
    {
        for (var id = 1; id < Count; id++) catalogues.SideProducts.AddRange(Pack(id).ToSideProducts($"leagueup_{id}"));
    }

    // Not with the promotion itself: the prize must not reach the client before the hand's new balance.
    public override void HandFinished(FinishedHand hand)
    {
        if (!hand.HasLeft) SendPrizes(hand.Account, isTold: true);
    }

    public override void AddCommands(Commands commands)
    {
        commands.Begin("Competitions");
        commands.Add("leaguechips", "AMOUNT", "counts chips as won for league, play-off and season", line =>
        {
            Earn(line.Account, line.Number(0));
            SendPrizes(line.Account, isTold: false);
            world.Sessions.Refresh(line.Account);
        });
    }

    /// <summary>What a hand's profit counts for: twice as much with the league booster.</summary>
    public long Worth(Account account, long profit) => Math.Max(0, profit) * world.Get<Boosters>().Factor(account, BoostType.League);

    public void Earn(Account account, long chips)
    {
        if (chips <= 0) return;
        world.Get<Seasons>().Add(account, chips);

        var league = Of(account);
        var former = league.Id;
        if (league.Climb(chips, All)) account.LeagueEnds = world.Gifts.Now + League.Period;
        TellOfChange(account, former);
        world.Accounts.Save(account);
    }

    /// <summary>The standing now: every period that ran out below the safe zone has cost a league. The townsfolk keep theirs.</summary>
    public League Of(Account account)
    {
        var league = account.Info.League;
        var former = league.Id;
        if (account.LeagueEnds == 0 || account.IsBot) account.LeagueEnds = world.Gifts.Now + League.Period;
        for (; account.LeagueEnds <= world.Gifts.Now; account.LeagueEnds += League.Period)
        {
            if (league.CurrentChip < All[league.Id].SafeZone) league.Id = Math.Max(0, league.Id - 1);
            league.CurrentChip = 0;
        }
        TellOfChange(account, former);

        var season = Period.Season(world.Now);
        league.SeasonId = season.Id;
        league.SeasonTime = world.SecondsUntil(season.End);
        league.SeasonTotalChip = league.MonthlyTotalChip = world.Get<Seasons>().ScoreOf(account, season);
        league.TimeLeft = account.LeagueEnds - world.Gifts.Now;
        return league;
    }

    /// <summary>Puts the player into a league, with a new period.</summary>
    public void Move(Account account, int id)
    {
        var league = Of(account);
        var former = league.Id;
        league.Id = id;
        league.MaxLeagueId = Math.Max(league.MaxLeagueId, id);
        league.CurrentChip = 0;
        account.LeagueEnds = world.Gifts.Now + League.Period;
        TellOfChange(account, former);
        SendPrizes(account, isTold: false);
    }

    /// <summary>A league's shares are part of what the rush pass pays.</summary>
    void TellOfChange(Account account, int former)
    {
        if (account.Info.League.Id > former) world.Features.Tell(feature => feature.LeagueRose(account, former));
        if (account.Info.League.Id != former) world.Get<Challenges>().Tell(account);
    }

    static Reward Pack(int id) =>
        new() { AlbumPacks = [id % TiersPerMetal == 0 ? CardPacks.Large(AlbumPackWinType.LeagueUp) : CardPacks.Small(AlbumPackWinType.LeagueUp)] };

    /// <summary>A league pays only when it is first reached.</summary>
    void SendPrizes(Account account, bool isTold)
    {
        var (member, inbox) = (account.State<LeagueMember>(), world.Inbox);
        while (member.Rewarded < account.Info.League.MaxLeagueId)
        {
            var league = All[++member.Rewarded];
            var pack = world.Cashier.Grant(account, Pack(league.Id)).AlbumPacks[0];
            inbox.Put(account, PlayerRequestType.LeagueUp, league.Reward, index: league.Id);
            if (!isTold) continue;
            account.Push("WinAlbumPack", pack);
            world.Sessions.Refresh(account);
        }
    }
}
