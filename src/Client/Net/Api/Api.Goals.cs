/*
 * Builds the web calls for achievements, challenges and event games, and sends each through the
 * `ApiFamily` of its nested class. A family holds a way to look up its base address, not the
 * address itself, so a call uses the end points known at that moment. `Ask` marks a call as a
 * question, while `Get` and `Post` make `ApiRequest` tell the `Ledger` when a reply is lost after
 * the server may have acted.
 */
namespace Vell.Client;

public static partial class Api
{
    /// <summary>Achievements and their cases.</summary>
    public static class Achieve
    {
        static readonly ApiFamily At = new(points => points.Achievement);

        public static string Point => At.Point;
        public static ApiRequest Achievements(string userId, Action<AchievementOwner>? c, Action? e = null) => At.Ask($"/Items/{userId}", Reply.Of(c), e);
        /// <summary>
        /// Goes through `Get`, not `Ask`, because a claim grants something: as a question, its lost
        /// reply would pass without `Ledger.ReplyLost`.
        /// </summary>
        public static ApiRequest Claim(int achievementId, Action<int>? c, Action? e = null) => At.Get($"/Claim/{achievementId}", Reply.Of(c), e);
        public static ApiRequest ClaimCase(int caseId, Action<long>? c, Action? e = null) => At.Get($"/ClaimCase/{caseId}", Reply.Of(c), e);
    }

    /// <summary>Challenges and the rush pass.</summary>
    public static class Challenge
    {
        static readonly ApiFamily At = new(points => points.Challenge);

        public static string Point => At.Point;
        /// <summary>
        /// `Rules.` is needed, as plain `Challenge` means this nested class here. The challenge
        /// must not be null: its three values are read while the path is built, before there is a
        /// request that could run `e`.
        /// </summary>
        public static ApiRequest Skip(Rules.Challenge challenge, Action<long[]>? c, Action? e = null) =>
            At.Get($"/Skip/{challenge.ChallengeSort}/{challenge.Mode}/{challenge.Index}", Reply.Of(c), e);
        public static ApiRequest ClaimRush(Action<RushClaim>? c, Action? e = null) => At.Get($"/RushClaim/", Reply.Of(c), e);
    }

    /// <summary>The event games.</summary>
    public static class Events
    {
        static readonly ApiFamily At = new(points => points.Event);

        public static string Point => At.Point;
        public static ApiRequest Spin(EventSpinRequest req, Action<EventSpinResponse>? c, Action? e = null) => At.Post($"/Spin", req, Reply.Of(c), e);
        public static ApiRequest Pop(EventSpinRequest req, Action<EventPopResponse>? c, Action? e = null) => At.Post($"/Pop", req, Reply.Of(c), e);
        public static ApiRequest Step(EventSpinRequest req, Action<EventJumpResponse>? c, Action? e = null) => At.Post($"/Step", req, Reply.Of(c), e);
        public static ApiRequest Box(AlbumEventRequest req, Action<EventBoxResponse>? c, Action? e = null) => At.Post($"/Box/", req, Reply.Of(c), e);
    }

    /// <summary>The slots event.</summary>
    public static class SpecialEvent
    {
        static readonly ApiFamily At = new(points => points.SpecialEvent);

        public static string Point => At.Point;
        public static ApiRequest StartEvent(Action? c, Action? e = null) => At.Get($"/StartEvent/", Reply.Signal(c), e);
    }
}
