/*
 * Checks the rush track, whose levels are reached with points and pay on a free and a premium
 * side. Tests give points with the "rush" command, collect through the Claim address and compare
 * the account with the reported entries. The pass comes once by direct delivery and once through a
 * paid purchase, and a restart, a league change and a new season each follow to show what is kept.
 * The last test covers the swapping of daily tasks.
 */
namespace Vell.Server.Tests;

public sealed class RushTrackTests : StoreTest
{
    const string Claim = "/challenge/RushClaim/";

    /// <summary>Level 10 takes 30 + 60 + ... + 300 points.</summary>
    const string ToLevelTen = "rush 1650";

    protected override bool IsSaved => true;

    [Fact]
    public async Task The_free_track_pays_once_and_the_premium_one_waits_for_the_pass()
    {
        var client = await Player();
        var account = World.Accounts.Find(client.Me.UserId)!;
        var (chips, gold) = (account.Info.Chip, account.Info.Gold);
        Server.Command(ToLevelTen);

        var first = await client.Ask<RushClaim>(Claim);
        // On the free side only the even levels pay, while all ten premium entries are listed as
        // unpaid until the pass is there.
        Assert.Equal([2, 4, 6, 8, 10], first.Claimed.Where(entry => entry.IsPayed).Select(entry => entry.Level));
        Assert.Equal(10, first.Claimed.Count(entry => entry is { IsPremium: true, IsPayed: false }));
        Assert.Equal((chips + 20 * World.Settings.Config.Rush.Free_Chip, gold + 1), (account.Info.Chip, account.Info.Gold));

        await Restart();
        client = await Player();
        // The account is looked up again, because the restart has loaded a new object from the
        // disk.
        account = World.Accounts.Find(client.Me.UserId)!;
        Assert.Equal(gold + 1, account.Info.Gold);
        Assert.Empty((await client.Ask<RushClaim>(Claim)).Claimed);

        var purchase = new Purchase(account, World.Catalogues.Products.Single(product => product.Id == first.Rush!.ProductId));
        World.Run(() => World.Get<RushTrack>().Deliver(purchase));
        // A second pass would bring nothing, so the purchase is refused once the first is
        // delivered.
        Assert.True(World.Run(() => World.Get<RushTrack>().Refuses(purchase)));
        Assert.DoesNotContain((await client.Expect<ChallengeInfo>("ChallengeInfo")).Unpack(), task => task.Status == ChallengeStatus.Locked);

        Server.Command("rush 1m");
        chips = account.Info.Chip;
        var rest = await client.Ask<RushClaim>(Claim);
        var pass = rest.Rush!;
        Assert.Equal((51, 51, 51), (pass.Level, pass.Free, pass.Premium));
        // Of the free side's 500 portions 20 were collected before the restart, so 480 remain. The
        // premium side adds 1125 times StartChip and the jackpot.
        Assert.Equal(chips + 1125 * pass.StartChip + pass.Jackpot + 480 * World.Settings.Config.Rush.Free_Chip, account.Info.Chip);
        Assert.Empty((await client.Ask<RushClaim>(Claim)).Claimed);
    }

    [Fact]
    public async Task The_pass_pays_what_it_shows_though_its_purchase_raises_the_vip_level_and_a_league_changes()
    {
        var client = await Player();
        var shown = Use.Cast<RushInfo>((await Send(client, Paid("rushpass_10"))).Result!.O)!;
        Assert.True(shown is { IsActive: true, VipRatio: > 0 });
        await AssertPaid(1);

        // The large sum of league chips must raise StartChip, and three days later it must not be
        // higher than last shown.
        foreach (var (change, rises) in new[] { ("leaguechips 5b", true), ("days 3", false) })
        {
            Server.Command(change);
            Server.Command("leaguechips 1");
            // What the client was last shown stands against what the server reckons now; the loop
            // below reads messages until the client has been told the new amount, and only then is
            // a claim compared.
            var (before, now) = (shown.StartChip, World.Run(() => World.Get<RushTrack>().InfoOf(World.Accounts.Find(client.Me.UserId)!).StartChip));
            Assert.Equal(rises, now > before);
            while (shown.StartChip != now) shown = (await client.Expect<ChallengeInfo>("ChallengeInfo")).Rush;
            await AssertPaid(shown.Level + 1);
        }

        async Task AssertPaid(int level)
        {
            // Level n takes 30 * n points, so this is just enough for one more level, and Single
            // finds one paid premium entry of n * StartChip.
            Server.Command($"rush {30 * level}");
            var claimed = (await client.Ask<RushClaim>(Claim)).Claimed;
            Assert.Equal(level * shown.StartChip, claimed.Single(entry => entry is { IsPremium: true, IsPayed: true }).Chip);
        }
    }

    [Fact]
    public async Task A_new_season_begins_at_nothing_and_sends_what_was_left_unclaimed()
    {
        var client = await Player();
        var gold = client.Me.Gold;
        Server.Command(ToLevelTen);
        client = await DaysLater(30);

        var claim = await client.Ask<RushClaim>(Claim);
        // The new season has nothing to claim and starts at level 0 without points.
        Assert.Equal((0, 0, 0), (claim.Claimed.Count, claim.Rush!.Level, claim.Rush.Current));
        Assert.Equal(gold + 1, World.Accounts.Find(client.Me.UserId)!.Info.Gold);
        // The unclaimed gold is already in the account, while the chips arrive as a request in the
        // friends' list: the same 20 portions that a claim at level 10 pays.
        Assert.Single(await client.Ask<List<PlayerRequest>>("/friend/Requests"), row => row.Chip == 20 * World.Settings.Config.Rush.Free_Chip);
    }

    [Fact]
    public async Task A_daily_task_can_be_swapped_once_and_nothing_else_can()
    {
        var client = await Player();
        var before = World.Run(() => World.Get<Challenges>().TasksOf(World.Accounts.Find(client.Me.UserId)!));

        var swapped = new Challenge(await client.Ask<long[]>("/challenge/Skip/Daily/Omaha/1"));
        // IsSame finds the task in the same place, though its type has changed.
        Assert.NotEqual(before.Single(swapped.IsSame).Type, swapped.Type);
        Assert.Contains(swapped.ToArry(), (await client.Expect<ChallengeInfo>("ChallengeInfo")).Challenges);
        // In turn: the task just swapped, two numbers that are not open, a special task, one of
        // the pass, and a game that does not exist. Each gets an empty answer and no error.
        foreach (var task in new[] { "Daily/Omaha/1", "Daily/Omaha/4", "Daily/Omaha/-1", "ModeSpecial/Omaha/1", "RushPass/Any/1", "Daily/Chess/1" })
            Assert.Empty(await client.Ask<long[]>($"/challenge/Skip/{task}"));
    }
}
