/*
 * Gives each server call of the bonus family a typed method that only builds the path, picks a
 * reader for the reply and hands both to the shared ApiFamily. Calls that look something up go
 * through Ask, those that claim, spend or change something through Get, and those that carry a
 * body through Post. In each method c receives the reply and e, which may be left out, is called
 * on failure. No state of the game is changed here, so booking a reward is up to the caller.
 */
namespace Vell.Client;

public static partial class Api
{
    /// <summary>Rewards, gifts, jackpots and the album.</summary>
    public static partial class Bonus
    {
        /// <summary>
        /// Takes a function instead of a fixed address, so the Bonus entry is picked from the
        /// points when the family runs it, not where it is declared.
        /// </summary>
        static readonly ApiFamily At = new(points => points.Bonus);

        public static string Point => At.Point;
        public static ApiRequest State(Action<BonusStateResponse>? c, Action? e = null) => At.Ask($"/State", Reply.Of(c), e);
        public static ApiRequest Daily(Action<BonusResponse>? c, Action? e = null) => At.Get($"/Daily", Reply.Of(c), e);
        public static ApiRequest LevelUpReward(Action<BonusResponse>? c, Action? e = null) => At.Get($"/LevelUpReward", Reply.Of(c), e);
        /// <summary>
        /// The advert details are optional here, and an empty AdInfo is posted in place of null so
        /// that the request still has a body.
        /// </summary>
        public static ApiRequest LuckySpin(int bonusType, AdInfo? adInfo, Action<BonusResponse>? c, Action? e = null) =>
            At.Post($"/LuckySpin/{bonusType}", adInfo ?? new(), Reply.Of(c), e);
        public static ApiRequest GoldenSpin(Action<GoldenWheel>? c, Action? e = null) => At.Get($"/GoldenSpin", Reply.Of(c), e);
        public static ApiRequest HappyYear(Action<BonusResponse>? c, Action? e = null) => At.Get($"/HappyYear", Reply.Of(c), e);
        public static ApiRequest TutorialReward(Action<BonusResponse>? c, Action? e = null) => At.Get($"/TutorialReward", Reply.Of(c), e);
        public static ApiRequest UsePromoCode(string code, Action<BonusResponse>? c, Action? e = null) => At.Get($"/UsePromoCode/{code}", Reply.Of(c), e);
        /// <summary>
        /// The path has no Use in it, unlike the method, so renaming one does not call for renaming
        /// the other.
        /// </summary>
        public static ApiRequest UseNotificationBonus(string code, Action<BonusResponse>? c, Action? e = null) =>
            At.Get($"/NotificationBonus/{code}", Reply.Of(c), e);
        public static ApiRequest CashPay(int gold, Action<CashPayResponse>? c, Action? e = null) => At.Get($"/CashPay/{gold}", Reply.Of(c), e);
        public static ApiRequest ChipBoxCollect(Action<ChipBoxResponse>? c, Action? e = null) => At.Get($"/ChipBoxCollect", Reply.Of(c), e);
        /// <summary>
        /// Values in the path are told apart by position alone: case 4 taken twice becomes
        /// /RedeemRewardCase/4/2. Both are plain integers, so the compiler does not notice if they
        /// are swapped.
        /// </summary>
        public static ApiRequest RedeemRewardCase(int caseId, int caseCount, Action<RedeemRewardResult>? c, Action? e = null) =>
            At.Get($"/RedeemRewardCase/{caseId}/{caseCount}", Reply.Of(c), e);
        public static ApiRequest ExchangeSpecialCard(int caseId, int count, Action<RedeemRewardResult>? c, Action? e = null) =>
            At.Get($"/ExchangeSpecialCard/{caseId}/{count}", Reply.Of(c), e);

        /// <summary>
        /// This and the other video calls require an AdInfo from the caller, whereas LuckySpin
        /// fills in an empty one.
        /// </summary>
        public static ApiRequest Video(AdInfo body, Action<BonusResponse>? c, Action? e = null) => At.Post($"/Video", body, Reply.Of(c), e);
        public static ApiRequest DailyVideo(AdInfo body, Action<BonusResponse>? c, Action? e = null) => At.Post($"/DailyVideo", body, Reply.Of(c), e);
        public static ApiRequest VideoTicket(AdInfo body, Action<BonusResponse>? c, Action? e = null) => At.Post($"/VideoTicket", body, Reply.Of(c), e);
        public static ApiRequest VideoExchange(AdInfo body, Action<BonusResponse>? c, Action? e = null) => At.Post($"/VideoExchange", body, Reply.Of(c), e);
        public static ApiRequest VideoLevelUp(AdInfo body, Action<BonusResponse>? c, Action? e = null) => At.Post($"/VideoLevelUp", body, Reply.Of(c), e);

        public static ApiRequest AcceptGift(string id, Action<AcceptGiftResponse>? c, Action? e = null) => At.Get($"/AcceptGift/{id}", Reply.Of(c), e);
        public static ApiRequest AcceptVellGift(string id, Action<AcceptGiftResponse>? c, Action? e = null) => At.Get($"/AcceptVellGift/{id}", Reply.Of(c), e);
        /// <summary>
        /// The method and the path are spelled differently; the path is what the server is asked
        /// for, so renaming the method must leave it alone.
        /// </summary>
        public static ApiRequest AcceptPruchasedGift(string id, Action<AcceptGiftResponse>? c, Action? e = null) =>
            At.Get($"/AcceptPurchasedGift/{id}", Reply.Of(c), e);
        public static ApiRequest AcceptGiftAll(Action<AcceptGiftResponse>? c, Action? e = null) => At.Get($"/AcceptGiftAll", Reply.Of(c), e);
        /// <summary>
        /// Takes no callback for success: with Reply.None the caller can hear of a failure through
        /// e, but is not told when the call has worked.
        /// </summary>
        public static ApiRequest SendGiftAll(Action? e = null) => At.Get($"/SendGiftAll", Reply.None, e);

        /// <summary>
        /// The mode is part of the path, while the filter is passed apart as query text, which is
        /// why the path ends in a question mark. SpinPokerJackpot passes a text such as handId=7,
        /// or an empty one for all hands.
        /// </summary>
        public static ApiRequest SpecialWinners(PokerMode mode, string parameters, Action<List<SpecialWinner>>? c, Action? e = null) =>
            At.Ask($"/SpecialWinners/{mode}?", Reply.Of(c), e, parameters);
        /// <summary>
        /// Works like SpecialWinners, narrowed to one player by the id that comes before the mode
        /// in the path.
        /// </summary>
        public static ApiRequest ProfileSpecialWinners(string userId, PokerMode mode, string parameters, Action<List<SpecialWinner>>? c, Action? e = null) =>
            At.Ask($"/ProfileSpecialWinners/{userId}/{mode}?", Reply.Of(c), e, parameters);
        public static ApiRequest GlobalJackpot(JackpotType type, Action<List<GlobalJackPotCandidateResponse>>? c, Action? e = null) =>
            At.Ask($"/GlobalJackpot/{type}", Reply.Of(c), e);
        /// <summary>
        /// With a level the reply is a single candidate, where the overload without one gives a
        /// list, so the two callbacks differ in type.
        /// </summary>
        public static ApiRequest GlobalJackpot(JackpotType type, int level, Action<GlobalJackPotCandidateResponse>? c, Action? e = null) =>
            At.Ask($"/GlobalJackpot/{type}/{level}", Reply.Of(c), e);
        public static ApiRequest GlobalJackpotWinner(JackpotType type, Action<List<GlobalJackPotWinnerResponse>>? c, Action? e = null) =>
            At.Ask($"/GlobalJackpotWinner/{type}", Reply.Of(c), e);
        /// <summary>
        /// Unlike the candidates, winners come as a list even for a single level.
        /// </summary>
        public static ApiRequest GlobalJackpotWinner(JackpotType type, int level, Action<List<GlobalJackPotWinnerResponse>>? c, Action? e = null) =>
            At.Ask($"/GlobalJackpotWinner/{type}/{level}", Reply.Of(c), e);

        public static ApiRequest SetSeedMiniSlot(string seed, Action<LastMiniSpinDto>? c, Action? e = null) =>
            At.Get($"/SetSeedMiniSlot/{seed}", Reply.Of(c), e);
        /// <summary>
        /// The reply is read as plain text, not as an object, so c receives the string itself.
        /// </summary>
        public static ApiRequest SetSeedLottery(string seed, Action<string>? c, Action? e = null) => At.Get($"/SetSeedLottery/{seed}", Reply.Text(c), e);
        public static ApiRequest SetSeedTrioWheel(string seed, Action<TrioWheel>? c, Action? e = null) => At.Get($"/SetSeedTrioWheel/{seed}", Reply.Of(c), e);
        public static ApiRequest GetLottery(Action<SpecialLotteryPacket>? c, Action? e = null) => At.Ask($"/GetLottery", Reply.Of(c), e);
        public static ApiRequest GetLotteryWinners(Action<List<LotteryInfoResponse>>? c, Action? e = null) => At.Ask($"/GetLotteryWinners", Reply.Of(c), e);
        public static ApiRequest TrioWheelSpin(Action<TrioWheel>? c, Action? e = null) => At.Get($"/TrioWheelSpin", Reply.Of(c), e);
        /// <summary>
        /// All three ids are strings, so their order in the call must be kept: offer, schedule,
        /// product.
        /// </summary>
        public static ApiRequest SeriesOfferCollect(
            string offerId, string offerScheduleId, string productId, Action<SeriesCollectResult>? c, Action? e = null) =>
            At.Get($"/SeriesOfferCollect/{offerId}/{offerScheduleId}/{productId}", Reply.Of(c), e);

        public static ApiRequest OpenAlbumPack(string id, Action<OpenAlbumResponse>? c, Action? e = null) => At.Get($"/OpenAlbumPack/{id}", Reply.Of(c), e);
        /// <summary>
        /// The ids go in the body as a list, so their number does not lengthen the path.
        /// Reply.Signal fits a callback without a value: the caller learns that the call has worked
        /// and nothing more.
        /// </summary>
        public static ApiRequest ClearNewAlbumItem(List<int> news, Action? c, Action? e = null) => At.Post($"/ClearNewAlbumItem", news, Reply.Signal(c), e);
        public static ApiRequest ExchangeAlbumItem(int choice, Action<BonusResponse>? c, Action? e = null) =>
            At.Get($"/ExchangeAlbumItem/{choice}", Reply.Of(c), e);
        public static ApiRequest AlbumReward(int choice, Action<BonusResponse>? c, Action? e = null) => At.Get($"/AlbumReward/{choice}", Reply.Of(c), e);
        public static ApiRequest AlbumEventReward(Action<BonusResponse>? c, Action? e = null) => At.Get($"/AlbumEventReward", Reply.Of(c), e);
        public static ApiRequest AlbumShowed(Action? e = null) => At.Get($"/AlbumShowed", Reply.None, e);
        public static ApiRequest SendAlbumItem(string to, Action? e = null) => At.Get($"/SendAlbumItem/{to}", Reply.None, e);
        /// <summary>
        /// The path turns the words of the method name round, and the event comes before the emoji
        /// in it. As with SendGiftAll, success is not reported to the caller.
        /// </summary>
        public static ApiRequest CollectEmoji(string eventId, int emojiId, Action? e = null) => At.Get($"/EmojiCollect/{eventId}/{emojiId}", Reply.None, e);
    }
}
