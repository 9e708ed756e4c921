/*
 * Checks what the player, level, chip box, achievement and settings records compute from their own
 * fields, with no server running. The records are built with initializers or read from short JSON
 * texts, and several results are compared as one tuple, so a failure shows the numbers side by
 * side. The tests share no state and need no order.
 */
namespace Vell.Rules.Tests;

public class PlayerRecordTests
{
    [Fact]
    public void Balances_stay_above_zero_and_tell_of_changes()
    {
        var (player, changes) = (new CurrentUserInfo(), 0);
        player.AmountChanged += () => changes++;
        player.Chip = 0;
        Assert.Equal(0, changes);
        // The -5 reads back as 0, yet this and the gold assignment together raise the event twice.
        player.Chip = -5;
        player.Gold = 3;
        Assert.Equal((0L, 3L, 2), (player.Chip, player.Gold, changes));
    }

    [Fact]
    public void Rings_benefits_and_spending_follow_the_player()
    {
        var player = new CurrentUserInfo { VipInfo = { VipLevel = 9, CurrentPoint = 250 } };
        Assert.Same(player.GetRing(RingPointType.Onyx), player.GetRing(RingPointType.Onyx));
        Assert.Equal(2, player.Spending);
        // Level 9 lies beyond the two entries offered, and the one with Id 1 is expected instead
        // of a failure.
        Assert.Equal(1, player.Benefit(new() { Vip = [new(), new() { Id = 1 }] }).Vip.Id);
    }

    [Theory]
    [InlineData(3, 0, 5, 0)]
    [InlineData(5, 1, 5, 5)]
    [InlineData(10, 1, 10, 0)]
    [InlineData(176, 0, 10, 0)]
    [InlineData(250, 1, 10, 250)]
    [InlineData(251, 0, 10, 0)]
    [InlineData(300, 1, 10, 255)]
    public void A_level_has_its_reward(int level, int gold, int tickets, int pack)
    {
        var bonus = LevelInfo.LevelBonus(level, new() { Config = { Rewards = { LevelStart = 1000 } } });
        Assert.Equal((level * 1000L, gold, tickets, pack), (bonus.Chip, bonus.Gold, bonus.Ticket, bonus.Pack));
    }

    [Theory]
    [InlineData(1, 5, 0, "CenterText")]
    [InlineData(0, 5, 0, "BuySuperbox")]
    [InlineData(0, 4, 0, "ZeroHands")]
    [InlineData(0, 4, 1, "CenterText")]
    public void The_chip_box_names_its_text(long collectable, long current, int hands, string text) =>
        Assert.Equal(text, new ChipBox { Collectable = collectable, Current = current, Target = 5, Hands = hands }.PanelText());

    [Fact]
    public void Achievements_count_by_groups_of_ten()
    {
        var owner = Json.Read<AchievementOwner>("""{"achievement":{"st":[1,1,1,1,1,1,1,1,1,1,2,1,0]}}""")!;
        // Group 1 starts at index 10 and holds 2, 1, 0: two are complete, and only the 1 is still
        // collectable. Group 2 lies past the end of the list and counts as 0.
        Assert.Equal((2, 1, 0, 0), (owner.Complete(1), owner.Collectable(1), owner.CollectableForNotification(1), owner.Complete(2)));
    }

    [Fact]
    public void The_settings_compute_vip_levels_and_rewards()
    {
        var settings = Json.Read<GameSettings>("""
            {"v":[{"i":0,"t":0},{"i":1,"t":100},{"i":2,"t":500}],"c":{"r":{"ds":100,"dn":1,"dm":5,"dg":2,"dml":[1,2,3],"dt":[7,8,9]}}}
            """)!;
        Assert.Equal((100, 500, 0, 1), (settings.NextVipTarget(0), settings.NextVipTarget(2), settings.VipLevel(99), settings.VipLevel(100)));
        // The figures fit days counted from zero: day 8 gives 100 * 2 + 9 = 209, day 9 gives 100 *
        // 3 + 10 = 310. Both fall in the second week, hence ticket 8, and day 9, being the tenth,
        // brings the gold.
        Assert.Equal([(209, 0, 8), (310, 2, 8)], [settings.Config.Rewards.Daily(8), settings.Config.Rewards.Daily(9)]);
        Assert.Equal([1_000_000_000, 600_000_000, 400_000_000], Enumerable.Range(0, 3).Select(place => settings.Mini.SitNGo.Jackpot(2_000_000, place)));
        Assert.Equal(2_000_000, settings.Mini.Bingo.CardReward(2));
    }
}
