/*
 * Checks what each level of the rush pass pays and which rewards wait to be collected. Row builds
 * one level's view, with a lookup that echoes the pack id it is asked for, and the count of
 * waiting rewards must agree with those views.
 */
namespace Vell.Rules.Tests;

public class RushPassTests
{
    static readonly Rush Rules = new() { Free_Chip = 10 };

    /// <summary>
    /// Level 8 pays 8 × 1000 premium and 8 × 10 free chips, while odd level 7 pays no free ones.
    /// </summary>
    [Theory]
    [InlineData(7, 7000, 0, 0, 0, 1)]
    [InlineData(8, 8000, 0, 80, 0, 0.2f)]
    [InlineData(20, 0, 9, 0, 2, 0)]
    public void A_level_pays_chips_and_every_tenth_gold(int level, long premiumChip, long premiumGold, long freeChip, long freeGold, float fill)
    {
        var row = Row(level, new() { Level = 7, Current = 5, StartChip = 1000, ProductGold = 9, Segment = 2 });

        Assert.Equal((premiumChip, premiumGold, freeChip, freeGold, fill), (row.Premium_Chip, row.Premium_Gold, row.Free_Chip, row.Free_Gold, row.fillAmount));
        Assert.Equal(($"rushpass_2_{level}_Free", $"rushpass_2_{level}_Premium"), (row.FreeAlbumPackItem?.Id, row.PremiumAlbumPackItem?.Id));
    }

    /// <summary>
    /// The free track pays on even levels only. From 4 to 7 on both tracks, premium gives 5, 6 and
    /// 7 and free gives 6: three levels, four rewards.
    /// </summary>
    [Theory]
    [InlineData(1, 0, 0, false, "", 0)]
    [InlineData(10, 3, 0, false, "4 6 8 10", 4)]
    [InlineData(7, 4, 4, true, "5 6 7", 4)]
    [InlineData(7, 7, 7, true, "", 0)]
    [InlineData(3, 6, 0, true, "1 2 3", 3)]
    public void Reached_levels_wait_on_the_tracks_the_player_owns(int reached, int free, int premium, bool isActive, string levels, int rewards)
    {
        var pass = new RushInfo { Level = reached, Free = free, Premium = premium, IsActive = isActive };

        Assert.Equal(levels, string.Join(' ', Enumerable.Range(1, 12).Where(level => Row(level, pass).IsCollectable)));
        Assert.Equal(rewards, pass.CollectableBonus(Rules));
    }

    [Fact]
    public void Nothing_waits_beyond_the_jackpot() =>
        Assert.Equal(0, new RushInfo { Level = 60, Free = 52, Premium = 52, IsActive = true }.CollectableBonus(Rules));

    static RushPassItemModel Row(int level, RushInfo pass) => RushInfo.RushModel(level, pass, Rules, id => new() { AlbumPack = new() { Id = id } });
}
