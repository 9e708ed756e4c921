/*
 * Sends the moves of the small games and hands their typed replies to the caller. Hilo, Hilo2,
 * Mine and VideoPoker post a request object to a single `/Game` path, so the body tells the move;
 * the others have a path for each step. `State`, `GetAll` and `Leaders` go out as questions, and
 * the rest count as changes whose lost replies are noted in the `Ledger`. No game state is kept
 * here.
 */
namespace Vell.Client;

public static partial class Api
{
    public static class Hilo
    {
        static readonly ApiFamily At = new(points => points.Hilo);

        public static string Point => At.Point;
        /// <summary>
        /// An unanswered move may go out once more, to the fallback address if one is configured.
        /// While that second reply is handled, `ApiRequest.IsRepeated` tells whether the first may
        /// already have counted.
        /// </summary>
        public static ApiRequest Game(HiloRequest req, Action<HiloGame>? c, Action? e = null) => At.Post($"/Game", req, Reply.Of(c), e);
    }

    public static class Hilo2
    {
        static readonly ApiFamily At = new(points => points.Hilo2);

        public static string Point => At.Point;
        public static ApiRequest Game(Hilo2Request req, Action<Hilo2Game>? c, Action? e = null) => At.Post($"/Game", req, Reply.Of(c), e);
    }

    public static class Mine
    {
        static readonly ApiFamily At = new(points => points.Mine);

        public static string Point => At.Point;
        public static ApiRequest Game(MineRequest req, Action<MineGame>? c, Action? e = null) => At.Post($"/Game", req, Reply.Of(c), e);
    }

    public static class VideoPoker
    {
        static readonly ApiFamily At = new(points => points.VideoPoker);

        public static string Point => At.Point;
        public static ApiRequest Game(VideoPokerRequest req, Action<VideoPokerResult>? c, Action? e = null) => At.Post($"/Game", req, Reply.Of(c), e);
    }

    public static class LuckHand
    {
        static readonly ApiFamily At = new(points => points.LuckyHand);

        public static string Point => At.Point;
        /// <summary>
        /// `T` is the caller's choice and is not sent, so it must fit what the server returns. With
        /// a literal null for `c` it has to be written out, as nothing is left to infer it from.
        /// </summary>
        public static ApiRequest State<T>(Action<MiniGameResponse<T>>? c, Action? e = null) => At.Ask($"/State", Reply.Of(c), e);
        public static ApiRequest Start<T>(PayType mode, Action<MiniGameResponse<T>>? c, Action? e = null) => At.Get($"/Start/{mode}", Reply.Of(c), e);
        public static ApiRequest Shuffle<T>(Action<MiniGameResponse<T>>? c, Action? e = null) => At.Get($"/Shuffle", Reply.Of(c), e);
        public static ApiRequest SelectCard<T>(int index, Action<MiniGameResponse<T>>? c, Action? e = null) => At.Get($"/Choice/{index}", Reply.Of(c), e);
        public static ApiRequest Claim<T>(Action<MiniGameResponse<T>>? c, Action? e = null) => At.Get($"/Claim", Reply.Of(c), e);
        public static ApiRequest ReSelect<T>(Action<MiniGameResponse<T>>? c, Action? e = null) => At.Get($"/ReSelect", Reply.Of(c), e);
    }

    public static class Scratch
    {
        /// <summary>
        /// The game has its own segment below the `MiniGame` address. If that address is missing,
        /// "/Scratch" remains, which `ApiRequest.Send` turns down because it is not an http
        /// address, and `e` runs.
        /// </summary>
        static readonly ApiFamily At = new(points => points.MiniGame + "/Scratch");

        public static string Point => At.Point;
        public static ApiRequest State(Action<MiniGameModeResult>? c, Action? e = null) => At.Ask($"/State", Reply.Of(c), e);
        public static ApiRequest Start(PayType mode, Action<ScratchResult>? c, Action? e = null) => At.Get($"/Start/{mode}", Reply.Of(c), e);
    }

    public static class CoinFlip
    {
        static readonly ApiFamily At = new(points => points.CoinFlip);

        public static string Point => At.Point;
        public static ApiRequest GetAll(bool isComplete, Action<List<CoinFlipDto>>? c, Action? e = null) => At.Ask($"/GetAll/{isComplete}", Reply.Of(c), e);
        public static ApiRequest Leaders(CoinFlipGetType type, Action<CoinFlipLeaderResponse>? c, Action? e = null) =>
            At.Ask($"/Leaders/{type}", Reply.Of(c), e);
        /// <summary>
        /// The path order differs from the parameter order: seed "ab", amount 500 and position 1
        /// give `/Create/500/ab/1`.
        /// </summary>
        public static ApiRequest Create(string seed, long amount, int position, Action<CoinFlipDto?>? c, Action? e = null) =>
            At.Get($"/Create/{amount}/{seed}/{position}", Reply.OrNone(c), e);
        public static ApiRequest Join(string id, string seed, Action<CoinFlipDto?>? c, Action? e = null) => At.Get($"/Join/{id}/{seed}", Reply.OrNone(c), e);
    }

    public static partial class SpinPoker
    {
        static readonly ApiFamily At = new(points => points.SpinPoker);

        public static string Point => At.Point;
        public static ApiRequest Spin(SpinPokerRequest req, Action<SpinPokerResponse>? c, Action? e = null) => At.Post($"/Spin", req, Reply.Of(c), e);
        /// <summary>
        /// The seed is escaped into one segment, so "a/b" goes out as `a%2Fb`. A seed of "." or
        /// ".." empties the whole URL, and `e` runs without anything being sent.
        /// </summary>
        public static ApiRequest SetSeed(string seed, Action<LastSpinPoker>? c, Action? e = null) => At.Get($"/SetSeed/{seed}", Reply.Of(c), e);
    }
}
