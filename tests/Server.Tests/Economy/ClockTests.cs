/*
 * Starts the server again and again on dates that jump ahead and back, and checks that gifts,
 * purchases and seasons neither double nor get lost. Each Visit or On opens a new World on the
 * same folder and closes it, so what one leaves for the next has passed through the disk. Days are
 * counted from FirstDay and may be negative or fractions. A test begins with a Visit, which signs
 * the player in; On then looks at or changes that account.
 */
using System.Text.Json;
using Microsoft.Extensions.Time.Testing;

namespace Vell.Server.Tests;

public sealed class ClockTests : IDisposable
{
    static readonly DateTimeOffset FirstDay = new(2026, 3, 10, 12, 0, 0, TimeSpan.Zero);

    const string Weekly = "offer_weekly_5";

    /// <summary>Offers and events have their own calendar.</summary>
    static readonly string[] Daily = ["calendar", "videos", "lucky wheel"];

    /// <summary>
    /// xUnit makes a new object for each test case, so each starts with an empty folder.
    /// </summary>
    readonly DirectoryInfo _folder = Directory.CreateTempSubdirectory("vell-clock-");

    public void Dispose() => _folder.Delete(recursive: true);

    [Fact]
    public void A_date_gives_its_gifts_once_and_going_back_gives_nothing()
    {
        foreach (var day in new[] { 0, 1, 400 }) Assert.True(Visit(day).Values.Sum() > 0);
        // The same dates again, back and forth, and now all sources are held to 0, offers and
        // events included.
        foreach (var day in new[] { 0, 1, 400, 1, 400 }) Assert.All(Visit(day).Values, gift => Assert.Equal(0, gift));
        // These dates are new but lie before day 400. Even -399, a day after -400, must give
        // nothing; offers and events are left out, as they may have gifts of their own there.
        foreach (var gifts in new[] { 399, 12, -1, -400, -399 }.Select(Visit)) Assert.All(Daily.Append("sign-in"), source => Assert.Equal(0, gifts[source]));
    }

    [Fact]
    public void A_clock_that_was_set_forward_keeps_nobody_waiting_and_only_the_first_time_away_is_paid()
    {
        // The clock runs 400 days ahead by mistake and is put right again.
        foreach (var day in new[] { 0, 400, 0 }) Visit(day);
        foreach (var day in new[] { 1, 2, 200, 399, 401 })
        {
            var gifts = Visit(day);
            Assert.All(Daily, source => Assert.True(gifts[source] > 0, $"On day {day} there was no {source}."));
            // Day 200 comes 198 days after day 2, yet the calendar has to stay below ten days'
            // worth, so the gap is not paid again as time away.
            Assert.True(gifts["calendar"] < 10 * Income.DayAway);
        }
    }

    [Fact]
    public void A_world_that_began_without_a_date_has_not_lived_the_years_until_it_had_one()
    {
        // 20,000 days before 10 March 2026 is 7 June 1971.
        const int in1971 = -20_000;
        Visit(in1971);
        var gifts = Visit(0);
        Assert.All(Daily, source => Assert.True(gifts[source] > 0, $"There was no {source}."));
        Assert.True(gifts["calendar"] < 10 * Income.DayAway);
        Assert.Equal(0, gifts["sign-in"]);
    }

    /// <summary>By days or by years, and more than once.</summary>
    [Theory]
    [InlineData(5)]
    [InlineData(400)]
    [InlineData(-1)]
    [InlineData(-5)]
    [InlineData(-400)]
    [InlineData(5, -5, 40, -60, 400)]
    public void What_was_paid_for_lasts_as_long_after_the_clock_was_wrong(params int[] meanwhile)
    {
        const int seconds = 10 * 24 * 3600;
        Visit(0);
        // Buys one of each thing that lasts, on the right date, and notes how many club days are
        // then left.
        var clubDays = On(0, (world, account) =>
        {
            foreach (var id in new[] { Weekly, "offer_club_10" }) world.Get<OfferCounter>().Deliver(Bought(world, account, id));
            world.Get<RushTrack>().Deliver(Bought(world, account, "rushpass_10"));
            world.Cashier.Grant(account, new() { Boosters = [new() { Type = BoostType.Vip, Second = seconds }] });
            return ClubDaysLeft(world, account);
        });
        var parts = On(0, CollectPart);
        foreach (var day in meanwhile)
        {
            Visit(day);
            parts += On(day, CollectPart);
            // A booster of one second makes the server reckon with the VIP time while the date is
            // wrong.
            On(day, (world, account) => world.Cashier.Grant(account, new() { Boosters = [new() { Type = BoostType.Vip, Second = 1 }] }));
        }

        Visit(0);
        // Club days may have been used up meanwhile, but there must not be more of them.
        Assert.InRange(On(0, ClubDaysLeft), 0, clubDays);
        // Each wrong date may have added its one second: five of them allow 864,000 to 864,005.
        Assert.InRange(On(0, (world, account) => world.Get<Boosters>().Of(account).Vip), seconds, seconds + meanwhile.Length);
        Assert.True(On(0, (world, account) => world.Get<RushTrack>().InfoOf(account).IsActive));
        // Parts taken on wrong dates count as well. Together with those of the following days they
        // must make exactly one full series, and the day after gives none.
        for (var day = 0; day < DailySeries.Days; day++) parts += On(day, CollectPart);
        Assert.Equal((DailySeries.Days, 0), (parts, On(DailySeries.Days, CollectPart)));
        Assert.Equal(0, On(DailySeries.Days, ClubDaysLeft));

        static int ClubDaysLeft(World world, Account account)
        {
            // Due days are paid first, so what is left is counted up to the current date. Who is
            // no member has 0.
            HouseOffers.Club.PayDueDays(world, account);
            return account.Peek<ClubMember>() is { } member ? member.LastDay - member.PaidDay : 0;
        }
    }

    /// <param name="minutes">How far the clock was off for a while, on the same day.</param>
    [Theory, InlineData(-6), InlineData(120)]
    public void A_booster_outlasts_short_ones_that_come_while_the_clock_is_off_by_minutes(int minutes)
    {
        Visit(0);
        Grant(0, new Booster { Type = BoostType.Vip, Second = 3600 });
        // The short boosters come 6 minutes before the long one began, or 2 hours later, when its
        // hour would be over.
        Grant(minutes, [new() { Type = BoostType.Vip, Second = 1 }, .. Enumerable.Repeat(new Booster { Type = BoostType.Xp, Second = 1 }, 60)]);
        // One minute after the start, with the clock right again, exactly one minute of the hour
        // is gone.
        Assert.Equal(3600 - 60, On(1 / 1440.0, (world, account) => world.Get<Boosters>().Of(account).Vip));

        void Grant(double minute, params Booster[] boosters) =>
            On(minute / 1440, (world, account) => world.Cashier.Grant(account, new() { Boosters = [.. boosters] }));
    }

    [Fact]
    public void What_a_season_left_unclaimed_is_sent_though_an_earlier_one_came_in_between()
    {
        Visit(0);
        On(0, (world, account) =>
        {
            world.Get<RushTrack>().AddPoints(account, 200);
            return true;
        });
        // InfoOf is called for what it does when the season has changed; its result is not used.
        // The dates are 9 January and 19 April, around the points of 10 March.
        foreach (var day in new[] { -60, 40 }) On(day, (world, account) => world.Get<RushTrack>().InfoOf(account));
        Assert.Single(On(40, (_, account) => account.State<Mailbox>().Letters), letter => letter.SenderId == HouseDesk.RushPass);
    }

    [Theory]
    [InlineData(-400, 0)]
    [InlineData(-5, 2)]
    [InlineData(3, 7)]
    [InlineData(400, 0)]
    public void What_was_bought_on_a_wrong_date_lasts_from_that_date(int bought, int parts)
    {
        Visit(0);
        On(bought, (world, account) =>
        {
            world.Get<OfferCounter>().Deliver(Bought(world, account, Weekly));
            return true;
        });
        // The series has seven parts. Bought on day -5 it runs to day 1, which leaves days 0 and
        // 1; bought on day 3 it ends on day 9, within the two weeks looked at.
        Assert.Equal(parts, Enumerable.Range(0, 2 * DailySeries.Days).Sum(day => On(day, CollectPart)));
    }

    /// <summary>
    /// One version went by the gift clock, and missed the season's end by a second, or by as many days as that was ahead. The next had boosters begin anew
    /// when the clock had been ahead.
    /// </summary>
    [Theory]
    [InlineData(-1)]
    [InlineData(24 * 3600)]
    [InlineData(365 * 24 * 3600)]
    public void A_pass_and_boosters_from_earlier_versions_go_on(int secondsOff)
    {
        Visit(0);
        On(0, (world, account) =>
        {
            // The stored end of the season misses the real one by a second, a day or a year, and
            // the pass has to stay active all the same.
            var ends = Period.Season(world.Now).End + secondsOff;
            account.States["RushPassHolder"] = Json.Read<JsonElement>($$"""{"SeasonEnds":{{ends}},"Level":5,"IsActive":true}""");
            // The VIP booster ends an hour from now by the gift clock. The other has 7200 seconds
            // and two beginnings, one still to come; counted from the one 60 seconds ago, 7140 are
            // left.
            account.States["BoosterEnds"] = Json.Read<JsonElement>($$"""
                {"At":{"Vip":{{world.Gifts.Now + 3600}} },"Runs":[{"Type":0,"Seconds":7200,"Beginnings":[{{world.Now + 9999}},{{world.Now - 60}}]}]}
                """);
            // The states were changed directly, so the account is saved for the next World to read
            // them.
            world.Accounts.Save(account);
            return true;
        });
        On(0, (world, account) =>
        {
            var (pass, boosters) = (world.Get<RushTrack>().InfoOf(account), world.Get<Boosters>().Of(account));
            Assert.Equal((true, 5, 3600, 7140), (pass.IsActive, pass.Level, boosters.Vip, boosters.Xp));
            return true;
        });
    }

    [Fact]
    public void After_the_clock_was_ahead_a_newcomer_is_not_welcomed_back_and_all_goes_on_within_a_day()
    {
        // 57 weeks exactly, so offers that go by the weekday are the same as on day 0.
        const int sameWeekday = 399;
        Visit(0);
        Visit(sameWeekday);
        On(sameWeekday, (world, account) =>
        {
            VisitsOf(world, account)[0].Take("its free part");
            return LastRival(world, account);
        });
        Assert.Equal(0, On(0, (world, account) =>
        {
            // The wait for the lucky wheel is at most a day, not the 399 by which the clock was
            // ahead.
            Assert.InRange(StateOf(account).LuckyTime, 1, 24 * 3600);
            return StateOf(world.Accounts.Create()).ComeBackBonus.Chip;

            BonusStateResponse StateOf(Account account)
            {
                var state = new BonusStateResponse();
                world.Features.Tell(feature => feature.AddToState(account, state));
                return state;
            }
        }));

        // The part taken on day 399 still closes an offer on day 0, but by day 1 none is closed.
        Assert.Equal((true, false), (On(0, IsAnyClosed), On(1, IsAnyClosed)));
        // The race now counts from the right date, within a day of it, and keeps no time from day
        // 399.
        Assert.InRange(On(1, LastRival), FirstDay.AddDays(0.9).ToUnixTimeSeconds(), FirstDay.AddDays(1).ToUnixTimeSeconds());

        static long LastRival(World world, Account account)
        {
            // Level 0 here and the key below belong together: the race is looked up under its type
            // and level.
            world.Get<Races>().Enter(account, JackpotType.SitNGo, level: 0, steps: 0, score: null);
            return world.Peek<Race>("SitNGo/0")!.PlayedUntil;
        }

        static List<OfferVisit> VisitsOf(World world, Account account) =>
            world.Get<OfferCalendar>().Running().ConvertAll(run => new OfferVisit(world, account, run));

        static bool IsAnyClosed(World world, Account account) => VisitsOf(world, account).Exists(visit => visit.IsPast);
    }

    [Fact]
    public void After_the_clock_was_ahead_newcomers_are_let_in_and_a_coin_flip_is_decided_at_once()
    {
        Visit(0);
        On(400, (world, account) =>
        {
            Assert.Equal(LoginResultCode.Success, SignIn(world, "second").Success);
            return world.Get<CoinFlips>().Create(account, world.Settings.Mini.CoinFlip.ChipAmounts[0], "seed", side: 0);
        });
        // Kept at hand so that the test can move it; Open ignores its day when it is given a
        // clock.
        var time = new FakeTimeProvider(FirstDay);
        using var world = Open(0, time);
        Assert.Equal(LoginResultCode.Success, SignIn(world, "third").Success);
        // Moving the clock fires the timers that are due, and a minute has to be enough for a flip
        // made 400 days ahead.
        for (var second = 0; second < 60; second++) time.Advance(TimeSpan.FromSeconds(1));
        Assert.All(world.Peek<FlipBook>()!.Games, game => Assert.Equal((true, 0), (game.IsComplete, game.Due)));
    }

    static int CollectPart(World world, Account account) => HouseOffers.Weekly.Collect(world, account, Weekly) is null ? 0 : 1;

    static Purchase Bought(World world, Account account, string id) => new(account, world.Catalogues.Products.Single(product => product.Id == id));

    T On<T>(double day, Func<World, Account, T> look)
    {
        using var world = Open(day);
        // Takes the first account that is no bot, so it still finds the player after a test has
        // added newcomers.
        return world.Run(() => look(world, world.Accounts.All.First(account => !account.IsBot)));
    }

    /// <summary>
    /// A line in the log fails the test, so faults inside the server can't go unnoticed.
    /// </summary>
    World Open(double day, FakeTimeProvider? time = null) =>
        new(new() { Time = time ?? new FakeTimeProvider(FirstDay.AddDays(day)), DataFolder = _folder.FullName, Log = Assert.Fail });

    static TokenResponse SignIn(World world, string device) =>
        world.Run(() => world.SignIns.SignIn(new() { Sn = SN.GuestAndroid, Key = device, Version = BuildSettings.Current.Version }));

    /// <summary>The server starts on a day, and the player signs in and takes whatever is to be had.</summary>
    Dictionary<string, long> Visit(int day)
    {
        using var world = Open(day);
        var reply = SignIn(world, "device");
        // Single needs exactly one human account, so no Visit may follow once a test has added
        // another.
        var player = new CasualPlayer(world, Temper.All[0], world.Accounts.All.Single(account => !account.IsBot));
        for (var round = 0; round < 3; round++) player.Collect(); // what one gift holds may open the next
        // The gift comes with the reply to signing in, before the player's books are open, and is
        // entered by hand.
        player.Income["sign-in"] = reply.VellGift;
        return player.Income;
    }
}
