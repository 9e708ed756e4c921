/*
 * Works out which profile items an account may wear and stores the choice. Items that were handed
 * out lie on the account's TrophyShelf, while those for achievements, VIP level and rings are
 * derived from current state whenever ItemsOf runs and need no granting. Configure lists the items
 * in the catalogue, which Grant searches to turn a reward's name or id into an item. Wear checks a
 * choice against ItemsOf, then lets Profiles.Publish save and announce it.
 */
namespace Vell.Server;

/// <summary>The items that a player owns, and the one that he wears: trophies, the badges of his VIP levels and his sit-and-go rings.</summary>
sealed class Trophies(World world) : Feature
{
    const int MostKept = 500, VipItems = 500;

    /// <summary>For the three cases of the achievements.</summary>
    static readonly Trophy[] ForCases = [Trophy.Clover, Trophy.Shark, Trophy.Dragon];

    public override IEnumerable<Operation> Operations =>
        [Operation.Refusable("GET /user/SetProfileItem/*", call => Wear(call.Account, call.Value<int>(0)), _ => false)];

    /// <summary>The townsfolk's are those of the ring boards.</summary>
    public List<RingPoint> RingsOf(Account account) => account.IsBot ? Rivals.Rings(account, world.Now, world.Get<Races>().BuyIn) : account.Info.Rings;

    /// <summary>
    /// Ids and names must agree with the rest of the class: Give asks for a trophy by its enum
    /// name, and ItemsOf computes ring and VIP ids by the same sums.
    /// </summary>
    public override void Configure(GameSettings settings, Catalogues catalogues) => catalogues.Items.AddRange(
    [
        .. Enum.GetValues<Trophy>().Select(trophy => Item((int)trophy, $"{trophy}")),
        .. Enumerable.Range(0, ProfileRules.RingSeries).Select(group => Item(ProfileRules.FirstRingItem + group, $"Ring{(RingPointType)group}")),
        .. Enumerable.Range(1, HouseRules.TopVipLevel).Select(level => Item(VipItems + level, $"Vip{level}")),
    ]);

    public override void AddCommands(Commands commands)
    {
        commands.Add("trophy", "NAME", "gives a trophy, such as GoldCup or Crown", line => Give(line.Account, line.Choice<Trophy>(0)));
        commands.Add("ring", "GROUP", "gives a ring: Emerald, Ruby, Sapphire, Onyx or Amethyst", line =>
        {
            line.Account.Info.GetRing(line.Choice<RingPointType>(0)).Ring++;
            world.Accounts.Save(line.Account);
        });
    }

    /// <summary>A reward names an item by its id or by its name.</summary>
    public override void Grant(Account account, Reward reward)
    {
        if (reward.ProfileItemId is not { Length: > 0 } named) return;
        if (world.Catalogues.Items.Find(item => item.Name == named || $"{item.Id}" == named) is not { } item) return;
        var items = account.State<TrophyShelf>().Items;
        // Repeats are kept until the shelf holds 500. From then on a second Star is dropped, but a
        // first Crown still goes in as number 501.
        if (items.Count < MostKept || !items.Contains(item.Id)) items.Add(item.Id);
    }

    public void Give(Account account, Trophy trophy) => world.Cashier.Grant(account, new() { ProfileItemId = $"{trophy}" });

    public List<int> ItemsOf(Account account)
    {
        // The first three case states pair by position with ForCases, so the first case stands for
        // the Clover.
        var cases = world.Get<Achievements>().Of(account).Cases();
        // VIP level 3 yields 501, 502 and 503; level 0 yields none.
        return
        [
            .. account.Peek<TrophyShelf>()?.Items ?? [],
            .. account.IsBot ? OfOldSeasons(account) : [],
            .. ForCases.Where((_, group) => cases[group] == AchievementState.Collected).Select(trophy => (int)trophy),
            .. Enumerable.Range(VipItems + 1, account.Info.VipInfo.VipLevel),
            .. RingsOf(account).Where(ring => ring.Ring > 0).Select(ring => ProfileRules.FirstRingItem + (int)ring.GroupId).Where(ProfileRules.IsRingItem),
        ];
    }

    static ItemModel Item(int id, string name) => new() { Id = id, Name = name, File = name, IsEnable = true };

    /// <summary>The cups and medals that a bot's level speaks of.</summary>
    static IEnumerable<int> OfOldSeasons(Account bot)
    {
        // The level is the seed, so a bot shows the same items until its level changes. Level 95
        // gives three draws, which may repeat.
        var random = new Random(bot.Info.LevelInfo.Level);
        return Enumerable.Range(0, bot.Info.LevelInfo.Level / 30).Select(_ => random.Next((int)Trophy.GoldCup, (int)Trophy.Star + 1));
    }

    bool Wear(Account account, int item)
    {
        // Item 0 means wearing nothing and needs no ownership.
        if (item != 0 && !ItemsOf(account).Contains(item)) return false;
        account.Info.Item = item;
        world.Get<Profiles>().Publish(account);
        return true;
    }
}
