/*
 * Adds server calls for bonuses, faces, friends, products, winners and the player to Api. Apart
 * from Face.Url and SendPurchase, each method builds a path for At.Get, picks the Reply reader
 * that suits its callback c, passes e along and returns the ApiRequest.
 */
namespace Vell.Client;

// Nothing in the game itself uses these: they are there for callers from outside.
public static partial class Api
{
    public static partial class Bonus
    {
        public static ApiRequest WheelSpin(Action<BonusResponse>? c, Action? e = null) => At.Get($"/WheelSpin", Reply.Of(c), e);
        public static ApiRequest VideoStreak(Action<BonusResponse>? c, Action? e = null) => At.Get($"/VideoStreak", Reply.Of(c), e);
        public static ApiRequest VideoChallengeBonus(Action<BonusResponse>? c, Action? e = null) => At.Get($"/VideoChallengeBonus", Reply.Of(c), e);
        /// <summary>
        /// With Reply.None there is no c to receive a result; AcceptedRules works the same way.
        /// </summary>
        public static ApiRequest SendGift(string userId, Action? e = null) => At.Get($"/SendGift/{userId}", Reply.None, e);
    }

    public static class Face
    {
        /// <summary>
        /// Skips At and takes the url whole. The initializer clears IsSigned before Send is called,
        /// so the request is already marked unsigned when it goes out.
        /// </summary>
        public static ApiRequest Url(string url, Action<FaceModel>? c, Action? e = null) => new ApiRequest(url, Reply.Of(c), e) { IsSigned = false }.Send();
    }

    public static partial class Friends
    {
        public static ApiRequest List(bool isOnline, Action<List<PlayerFriend>>? c, Action? e = null) => At.Get($"/Friends/{isOnline}", Reply.Of(c), e);
    }

    public static partial class Products
    {
        public static ApiRequest GetProducts(Action<List<Product>>? c, Action? e = null) => At.Get($"/AllProduct", Reply.Of(c), e);
        public static ApiRequest GetChipPackets(Action<List<Product>>? c, Action? e = null) => At.Get($"/ChipPackets", Reply.Of(c), e);
        /// <summary>
        /// Of reads the previous PurchaseContext.Last before the assignment replaces it, so details
        /// set earlier, such as through Master.LastOfferId, are there for it to use. The new
        /// context is stored before the other overload runs and is also its second argument. A
        /// product without a store id is entered as "".
        /// </summary>
        public static ApiRequest SendPurchase(StoreProduct product, Action<PurchaseResponse>? c, Action? e = null) =>
            SendPurchase(product, PurchaseContext.Last = PurchaseContext.Of(product.Definition.StoreSpecificId ?? "", PurchaseContext.Last), c, e);
    }

    public static partial class SpinPoker
    {
        public static ApiRequest Winners(PokerMode mode, string parameters, Action<List<SpecialWinner>>? c, Action? e = null) =>
            At.Get($"/SpecialWinners/{mode}?", Reply.Of(c), e, parameters);
    }

    public static partial class User
    {
        public static ApiRequest AcceptedRules(Action? e = null) => At.Get($"/AcceptedRules/True", Reply.None, e);
        /// <summary>
        /// The bool answer is read with Reply.Word, whereas answers that are models or lists use
        /// Reply.Of.
        /// </summary>
        public static ApiRequest SelectArenaRound(int groupId, int round, Action<bool>? c, Action? e = null) =>
            At.Get($"/SelectArenaRound/{groupId}/{round}", Reply.Word(c), e);
        public static ApiRequest GroupsWinner(Action<ArenaWinnerDto[]>? c, Action? e = null) => At.Get($"/GroupsWinner", Reply.Of(c), e);
    }
}
