/*
 * Checks values that are worked out from shared static state, such as lobby stakes, the player's
 * level, the clock and stored settings. Each test fills that state first and then reads the
 * computed result. The constructor resets the clock and the core state, because what one test
 * leaves in them would otherwise reach the next.
 */
namespace Vell.Client.Tests;

public class RecordStateTests
{
    public RecordStateTests()
    {
        Clock.Reset();
        CoreState.Reset();
    }

    /// <summary>
    /// Group 2 is found among the Omaha stakes and gives 500 / 1K. Group 0 names no blinds although
    /// one Omaha stake has no GroupId, and group 9 exists for Holdem only, so an Omaha challenge
    /// leaves it out. A Video challenge ignores the group.
    /// </summary>
    [AvaloniaTheory]
    [InlineData(ChallengeTargetType.WinChips, 2, "Win <color=yellow>1.5K</color> chips\n<#FFC764>500 / 1K</color> or higher")]
    [InlineData(ChallengeTargetType.WinChips, 0, "Win <color=yellow>1.5K</color> chips")]
    [InlineData(ChallengeTargetType.WinChips, 9, "Win <color=yellow>1.5K</color> chips")]
    [InlineData(ChallengeTargetType.Video, 2, "Watch <color=yellow>1.5K</color> videos")]
    public void A_challenge_names_the_blinds_it_asks_for(ChallengeTargetType type, int group, string text)
    {
        Values.LoginOk = new()
        {
            LobbyItems =
            [
                new() { Mode = PokerMode.Holdem, Stakes = [new() { GroupId = 9, Stake = [1, 2, 3, 4] }] },
                new() { Mode = PokerMode.Omaha, Stakes = [new() { Stake = [5, 10, 0, 0] }, new() { GroupId = 2, Stake = [500, 1000, 0, 0] }] },
            ],
        };
        Assert.Equal(text, new Challenge { Mode = PokerMode.Omaha, Type = type, GroupId = group, Target = 1500 }.Description());
    }

    [AvaloniaFact]
    public void A_product_is_worth_more_with_the_players_own_level_and_league()
    {
        Values.GameSettings = new()
        {
            Product = new() { BaseValue = 1000, Ratio = 0 },
            Vip = [new(), new() { Purchase = 0.5 }],
            League = new() { Leagues = [new() { Purchase = 0.25 }] },
        };
        Values.MyInfo.VipInfo.VipLevel = 1;
        var product = new Product { Price = 1 };

        // The bonuses are added before they are applied: 1000 × (1 + 0.5 + 0.25) = 1750.
        // Multiplying them one after the other would give 1875.
        Assert.Equal((1750, 1000), (product.GetValues(true).FinalValue, product.GetValues(false).FinalValue));
    }

    [AvaloniaFact]
    public void Packs_come_with_products_only_until_the_album_closes()
    {
        Values.Album = new() { StartTime = Use.GetTime, EndTime = Use.GetTime + 10 };
        Values.SideProducts = [new() { ProductId = "p", Type = SideProductType.AlbumPack, Model = new AlbumPackItem { Packs = [[1, 1, 1, 1]] } }];
        // The pack is still there at the very second of EndTime and gone 1.5 seconds later.
        Clock.Step(10);
        Assert.NotNull(Use.GetSideProducts("p").AlbumPack);

        Clock.Step(1.5);
        Assert.Null(Use.GetSideProducts("p").AlbumPack);
    }

    [AvaloniaFact]
    public void A_notice_without_a_sender_is_nobodys_even_before_sign_in()
    {
        // Here the sender and the player's own id are both unset, so a bare comparison of the two
        // would call the notice the player's own.
        Assert.False(new PublicMessage().IsMine);
        Values.MyInfo.UserId = "me";
        Assert.Equal((true, false), (new SendMessageRequestTo { FromId = "me" }.isMine, new SendMessageRequestTo { FromId = "you", ToId = "me" }.isMine));
    }

    [AvaloniaFact]
    public void Only_offer_purchases_under_way_are_remembered()
    {
        // Begin has to cope with an unreadable stored list. Then End removes both offer_5 entries,
        // chip_5 is no offer, and offer_9 comes with an empty second argument, which leaves
        // "fourth" alone.
        LocalSettings.Set("PurchasesProcess", "{broken");
        PurchaseHistory.Begin("offer_5", "first", null);
        PurchaseHistory.Begin("offer_5", "second", "s2");
        PurchaseHistory.Begin("chip_5", "third", "s3");
        PurchaseHistory.Begin("offer_9", "", null);
        PurchaseHistory.Begin("offer_7", "fourth", null);
        PurchaseHistory.End("offer_5");
        Assert.Equal("fourth", Assert.Single(Master.GetPurchaseHistory()).OfferId);
    }
}
