/*
 * Drives competitions through a running test server: weekly play-offs, monthly league seasons,
 * league climbs and drops, and prize races. A test logs a player in, wins chips for him with an
 * admin command, moves the clock on and then reads the outcome through the same requests a client
 * would send, or straight from the account. The state is shared between World and the client, so
 * the order matters: chips have to be won before the clock passes the end of the season they are
 * meant for. DaysLater hands back a client, which replaces the one used before it.
 */
using static Vell.Rules.Leaders;

namespace Vell.Server.Tests;

public sealed class SeasonTests : ServerTest
{
    [Fact]
    public async Task The_townsfolk_play_on_a_newcomer_climbs_among_them_and_the_play_off_pays_once()
    {
        var client = await Player();
        var before = await PlayOff(client);
        // Five and a half days remain in week 11, which is what makes the jumps below of 2, 4 and
        // 1 days end the season in the second of them: 2 + 4 = 6 days is past 5.5.
        Assert.Equal(("2026-W11", "", "2026-W10", (5 * 24 + 12) * 3600), (before.Season, before.NextId, before.PrevId, before.TimeLeftPlayOff));
        Assert.InRange(before.TimeLeft, 60, 3600);
        Assert.DoesNotContain(before.Data!, row => row.UserId == client.Me.UserId);

        Server.Command("leaguechips 500m");
        client = await DaysLater(2);
        var later = await PlayOff(client);
        Assert.True(later.Data![0].ChipAmountPlayOff > before.Data![0].ChipAmountPlayOff);
        Assert.InRange(later.CurrentUser!.Index, 20, 100);

        client = await DaysLater(4);
        // One more day after the season has closed, so that a prize paid again on a later day
        // would show up as a second row and fail Assert.Single.
        client = await DaysLater(1);
        var ended = await PlayOff(client, "2026-W11");
        var prize = Assert.Single(await Inbox(client), row => row.Type == PlayerRequestType.PlayOffPrize);
        // The limits of a band count places from 0 and include both ends, while prize.Index counts
        // from 1. A band from 0 to 2 therefore covers places 1 to 3. Single also fails if bands
        // overlap or leave the place out.
        var band = World.Settings.League.PlayOffReward.Single(band => band[0] < prize.Index && prize.Index <= band[1] + 1);
        Assert.Equal((ended.CurrentUser!.Index, band[2], "2026-W12"), (prize.Index, prize.Chip, ended.NextId));
        Assert.Equal(0, (await PlayOff(client)).CurrentUser!.ChipAmountPlayOff);
    }

    [Theory]
    [InlineData(7, "1k", 7, LeagueTargetType.LeagueDown, 6)]
    [InlineData(5, "1k", 5, LeagueTargetType.LeagueNormal, 5)]
    [InlineData(0, "1050m", 4, LeagueTargetType.LeagueUp, 5)]
    public async Task A_season_moves_its_best_up_and_its_last_down_to_the_floor_and_tells_so_once(
        int league, string won, int former, LeagueTargetType zone, int now)
    {
        var client = await Player();
        // Day 21 still lies in season 2026-03 and day 22 is past its end. Move and the win must
        // come between the two jumps to count for that season.
        client = await DaysLater(21);
        World.Run(() => World.Get<Leagues>().Move(World.Accounts.Find(client.Me.UserId)!, league));
        Server.Command($"leaguechips {won}");
        client = await DaysLater(1);

        var result = (await client.Ask<BonusStateResponse>("/bonus/State")).LeagueResult!;
        Assert.Equal((former, zone, now, "2026-03"), (result.OldId, result.Zone, result.CurrentId, result.SeasonId));
        Assert.Equal(now, World.Accounts.Find(client.Me.UserId)!.Info.League.Id);
        // The first request has used up the result, so a second one finds null.
        Assert.Null((await client.Ask<BonusStateResponse>("/bonus/State")).LeagueResult);
    }

    [Fact]
    public async Task Leagues_are_won_by_profit_lost_by_absence_and_pay_only_when_first_reached()
    {
        var client = await Player();
        var (account, leagues) = (World.Accounts.Find(client.Me.UserId)!, World.Settings.League.Leagues);
        // Climbing out of a league uses up its Target, so the sum of the first seven targets leads
        // exactly to league 7 and what is left over is its SafeZone.
        Server.Command($"leaguechips {leagues.Take(7).Sum(league => league.Target) + leagues[7].SafeZone}");
        Assert.Equal((7, leagues[7].SafeZone), (account.Info.League.Id, account.Info.League.CurrentChip));

        // The first two days away take the chips down to 0 but not the league. The next two cost
        // one league, and ten days in one go also cost just one. TimeLeft is two days (172,800
        // seconds) after every jump.
        foreach (var (days, id) in new[] { (2, 7), (2, 6), (10, 5) })
        {
            client = await DaysLater(days);
            Assert.Equal((id, 0L, 172_800L), (account.Info.League.Id, account.Info.League.CurrentChip, account.Info.League.TimeLeft));
        }
        // Back up into league 6, which was reached before: the inbox must still hold one LeagueUp
        // for each of leagues 1 to 7 and no second one for 6.
        Server.Command($"leaguechips {leagues[5].Target}");
        Assert.Equal(Enumerable.Range(1, 7), (await Inbox(client)).Where(row => row.Type == PlayerRequestType.LeagueUp).Select(row => row.Index).Order());
    }

    [Fact]
    public async Task A_race_is_shared_by_its_best_three_through_the_inbox_and_begins_again()
    {
        var client = await Player();
        var race = await client.Ask<GlobalJackPotCandidateResponse>("/bonus/GlobalJackpot/SitNGo/1");
        Assert.Equal(race.Current, race.Users.Sum(racer => racer.RingPoint));
        Server.Command("race 1 300");
        client = await DaysLater(400);

        var after = await client.Ask<List<GlobalJackPotWinnerResponse>>("/bonus/GlobalJackpotWinner/SitNGo/1");
        // The three shares must add up to the whole jackpot, with nothing lost in rounding.
        Assert.Equal(race.Jackpot, after.Take(3).Sum(winner => winner.WinningJackpot));
        // The newest winner is at most ten days old after 400 days, which shows that races kept
        // starting and ending in between.
        Assert.InRange(World.Now - after[0].Time, 0, 10 * 86_400);
        Assert.Equal(race.Jackpot / 2, Assert.Single(await Inbox(client), row => row.Type == PlayerRequestType.JackPotSitInGo).Chip);
        Assert.DoesNotContain((await client.Ask<GlobalJackPotCandidateResponse>("/bonus/GlobalJackpot/SitNGo/1")).Users,
            racer => racer.UserId == client.Me.UserId);
    }

    [Fact]
    public async Task A_mini_games_race_keeps_a_players_best_and_ends_after_its_overtime()
    {
        var client = await Player();
        var (account, config) = (World.Accounts.Find(client.Me.UserId)!, World.Settings.Mini.Hilo);
        // The lower score comes second, so a race that kept the latest score instead of the best
        // would show 5.
        foreach (var points in new[] { 900_000, 5 })
            World.Run(() => World.Get<Races>().Enter(account, JackpotType.Hilo, 2, 10_000, RaceScore.OfRisk(points)));

        var race = (await client.Ask<List<GlobalJackPotCandidateResponse>>("/bonus/GlobalJackpot/Hilo"))[2];
        Assert.Equal((account.Id, 900_000, config.JackpotTarget[2]), (race.Users[0].UserId, race.Users[0].RiskPoint, race.Current));
        // Current already equals the target here, yet no prize has been paid: the race stays open
        // until EndDate.
        Assert.DoesNotContain(await Inbox(client), row => row.Type == PlayerRequestType.JackPotHilo);

        Time.Advance(TimeSpan.FromSeconds(race.EndDate - World.Now));
        Assert.Equal(account.Id, (await client.Ask<List<GlobalJackPotWinnerResponse>>("/bonus/GlobalJackpotWinner/Hilo/2"))[0].UserId);
        Assert.Equal(config.Jackpot[2], Assert.Single(await Inbox(client), row => row.Type == PlayerRequestType.JackPotHilo).Chip);
    }

    static Task<List<PlayerRequest>> Inbox(TestClient client) => client.Ask<List<PlayerRequest>>("/friend/Requests");

    /// <summary>
    /// Without an id the request carries a null Season, which brings the season now running.
    /// </summary>
    static Task<LeadersData<List<LeaderPlayer>>> PlayOff(TestClient client, string? id = null) =>
        client.Ask<LeadersData<List<LeaderPlayer>>>("/user/Leaders", new LeadersData<object> { Type = LeadersType.PlayOff, Season = id });
}
