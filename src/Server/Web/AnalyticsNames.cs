/*
 * Puts together the list of event names in a single call of Of, which keeps no state. Some names
 * are written out in Fixed; the rest are generated from the poker modes, the VIP levels, the
 * album's prices and the product ids, so they follow changes there by themselves. Names in the
 * first group are marked as unique, the others are not.
 */
namespace Vell.Server;

/// <summary>Every analytics event that the client knows. For one that is missing here it posts an alert.</summary>
static class AnalyticsNames
{
    /// <summary>
    /// Split at white space, so the lines may be wrapped anywhere between names, but a name can't
    /// contain a space.
    /// </summary>
    const string Fixed = """
        a_button_click a_card_animation_close a_card_animation_collect a_card_animation_open a_card_animation_skip a_cardgift_send a_close a_collect
        a_dc_click a_dc_collect a_r_card_collect a_r_deckopen ad_impression ApplicationQuitInErrorBox AutoChipShopView AutoGoldShopView BackLobbyClick
        BingoBallClick BingoCardButtonClick BingoFreeButtonClick BingoGoldButtonClick buybuttonclick ChallangeButtonClick ChallangeRushPageView
        ChallengeCompleted ChallengePageView ChooseNewRoomClick ComeBackBonusPageClosed ComeBackBonusPageView ConnectionErrorPageView DinamicOfferAutoView
        DinamicOfferLobbyClick DinamicOfferPurchaseSuccess DinamicOfferShopClick EasterButtonClick FacebookLoginPageView FreeSpinReward20
        GameCenterLoginPageView GoldenSpinPurchaseSuccess GoogleLoginPageView Guest HandCount HandHistoryClick HandLost HandRankTableClick HandWin
        high_table_close high_table_icon_click high_table_join high_table_view HyperSelectorPageView HyperSelectorPlayNowClick JackpotWin
        JoinSmilarRoomClick LobbyInboxPageClosed LobbyInboxPageView LobbyPageView LobbyPlayNowClick LoginPageView LoginSuccess LotteryButtonClick
        LotteryPageClosed low_table_icon_click low_table_join low_table_view LuckyWheelBonusPageClosed LuckyWheelBonusPageView MailLoginPageView
        MGCoinflipView MGHiloView MGMine MGSpinPokerView MGVideopokerView MultiButtonClick MultiPageClosed OnApplicationFocus OnApplicationPause
        OnApplicationQuit Onboarding_joinbutton Onboarding_lobby_bar Onboarding_modes Onboarding_stakebar Onboarding_tablelist Play_MGCoinflip Play_MGHilo
        Play_MGSpinPoker Play_MGVideopoker PlayServiceLoginPageView PokerEventLobbyClick purchasesuccess ReconnectClick RushPassPurchaseSuccess
        ShopChipClick ShopClickLobby ShopClickTable ShopGoldClick ShowAllRoomsClick SlotButtonClick SlotPageClosed SpecialOfferAutoView
        SpecialOfferButtonClick SpecialOfferEasterPageAutoView SpecialOfferLotteryPageAutoView SpecialOfferMultiPageAutoView SpecialOfferPageClosed
        SpecialOfferSeasonalClosed SpecialOfferSlotPageAutoView SpecialOfferTrioWheelAutoView SpecialOfferTrioWheelPageClosed StandUpClick
        Tablelist_close_click TrioWheelSpinButtonClick VAdClicked VAdWatched VideoSeriesPageClosed VideoSeriesPageView VideoSeriesReward20
        ChipPurchaseSuccess GoldPurchaseSuccess OfferPurchaseSuccess
        """;

    /// <summary>
    /// Reads the catalogues at the time of the call and returns new objects; a list fetched earlier
    /// does not follow later changes. Duplicates are not removed, so a product id that equals
    /// another name would appear twice.
    /// </summary>
    public static List<EventModel> Of(Catalogues catalogues)
    {
        // Takes in every declared name, even Any and Elite, which the table list uses as filters.
        // Renaming a mode renames its events: Holdem yields FirstPlay_Holdem, Sit_Holdem and
        // Room_Holdem.
        var modes = Enum.GetNames<PokerMode>();
        // Player levels are a chosen selection, so there is a Level5 but no Level6. The second
        // argument of Range is a count; because it starts at 1, the VIP names end exactly at
        // TopVipLevel.
        string[] once = [
            "FirstOpenApp",
            "UniquePayingUser",
            .. new[] { 1, 5, 10, 15, 20, 30, 40, 50, 75, 100, 150, 200, 250 }.Select(level => $"Level{level}"),
            .. Enumerable.Range(1, HouseRules.TopVipLevel).Select(level => $"VIP{level}"),
            .. modes.Select(mode => $"FirstPlay_{mode}"),
        ];
        // The six tips are crossed with three acts, giving 18 names such as Onboarding_chat_view.
        // Range(0, 21) covers the sets 0 to 20, each with two names. A price of 500 would give
        // a_dc500_click, while product ids go in unchanged.
        string[] always = [
            .. Fixed.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries),
            .. modes.SelectMany(mode => new[] { $"Sit_{mode}", $"Room_{mode}" }),
            .. "chat chipbox emoji friends jackpot task".Split(' ').SelectMany(_ => "view click close".Split(' '), (tip, act) => $"Onboarding_{tip}_{act}"),
            .. Enumerable.Range(0, 21).SelectMany(set => new[] { $"a_c{set}_enter", $"a_c{set}_collect" }),
            .. catalogues.Album.ExchangePrice.Select(price => $"a_dc{price}_click"),
            .. catalogues.Products.Select(product => product.Id),
        ];
        return [.. once.Select(name => new EventModel { Name = name, IsUnique = true }), .. always.Select(name => new EventModel { Name = name })];
    }
}
