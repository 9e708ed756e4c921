/*
 * Covers the player's account: sign-in, profile, settings, blocking, chip transfers and referrals.
 * A method puts its arguments into a path or a body, picks the `Reply` reader for the expected
 * answer and starts the request through the family `At`. Reads go out with `Ask`; changes go out
 * with `Get` or `Post`, whose lost replies are noted in the `Ledger`, so a new method has to
 * choose by effect and not by HTTP verb. `PictureUpload` leaves this route and uses the multipart
 * upload.
 */
using Avalonia.Media.Imaging;

namespace Vell.Client;

public static partial class Api
{
    /// <summary>Accounts, profiles and settings.</summary>
    public static partial class User
    {
        static readonly ApiFamily At = new(points => points.User);

        public static string Point => At.Point;
        /// <summary>
        /// A `TokenResponse` is read by `Reply.SignIn` here and in both migrations. `ApiRequest`
        /// logs the reply text unless the reader is marked `IsSecret`, so check that flag before
        /// choosing another reader for a token.
        /// </summary>
        public static ApiRequest Oauth(OauthInfo oauth, Action<TokenResponse>? c, Action? e = null) => At.Post($"/OAUTH", oauth, Reply.SignIn(c), e);
        public static ApiRequest FacebookMigrate(FacebookMigrateInfo data, Action<TokenResponse>? c, Action? e = null) =>
            At.Post($"/FacebookMigrate", data, Reply.SignIn(c), e);
        public static ApiRequest OauthMigrate(MigrateOauthInfo oauth, Action<TokenResponse>? c, Action? e = null) =>
            At.Post($"/OauthMigrate", oauth, Reply.SignIn(c), e);
        /// <summary>
        /// With a body this question is a POST on the wire, yet a lost answer still leaves the
        /// ledger alone.
        /// </summary>
        public static ApiRequest MyAccounts(DeviceInfo deviceInfo, Action<List<MyAccount>>? c, Action? e = null) =>
            At.Ask($"/MyAccounts", Reply.Of(c), e, body: deviceInfo);
        public static ApiRequest ActiveMyAccount(string userId, Action<bool>? c, Action? e = null) => At.Get($"/ActiveMyAccount/{userId}", Reply.Word(c), e);
        public static ApiRequest ChangePassword(ChangePasswordRequest data, Action<LoginResultCode>? c, Action? e = null) =>
            At.Post($"/ChangePassword", data, Reply.Of(c), e);
        /// <summary>
        /// The mail address becomes one path segment: a plus sign goes out as `%2B`, while `Escape`
        /// leaves the "@" as it is.
        /// </summary>
        public static ApiRequest SendMailVerification(string mailAdress, Action<LoginResultCode>? c, Action? e = null) =>
            At.Get($"/SendMailVerification/{mailAdress}", Reply.Of(c), e);
        public static ApiRequest GetAccountDelete(Action<DeleteAccountDto?>? c, Action? e = null) => At.Ask($"/AccountDelete", Reply.OrNone(c), e);
        /// <summary>
        /// A null request is replaced by an empty one because `ApiRequest` picks the verb from
        /// `Data`: with null it would send a GET without a body. `isDelete` goes into the path as
        /// `True` or `False`.
        /// </summary>
        public static ApiRequest SetAccountDelete(DeleteAccountDto? request, bool isDelete, Action? e = null) =>
            At.Post($"/AccountDelete/{isDelete}", request ?? new(), Reply.None, e);

        public static ApiRequest SaveSettings(PlayerSettings settings, Action? c = null, Action? e = null) =>
            At.Post($"/SaveSettings", settings, Reply.Signal(c), e);
        public static ApiRequest SetNotificationPreference(NotificationPreference pref, Action<string>? c, Action? e = null) =>
            At.Post($"/SetNotificationPreference", pref, Reply.Text(c), e);
        public static ApiRequest Feedback(FeedbackInfo data, Action<string>? c, Action? e = null) => At.Post($"/Feedback", data, Reply.Text(c), e);
        public static ApiRequest SetReview(bool isComplete, Action? e = null) => At.Get($"/SetReview/{isComplete}", Reply.None, e);
        public static ApiRequest PostAttribution(Attribution attribute, Action? e = null) => At.Post($"/Attribution", attribute, Reply.None, e);
        public static ApiRequest UpdateUserTutorialInfo(UserTutorial userTutorial, Action? e = null) => At.Post($"/tutorial", userTutorial, Reply.None, e);

        public static ApiRequest Profile(string userId, Action<PlayerProfile>? c, Action? e = null) => At.Ask($"/Profile/{userId}", Reply.Of(c), e);
        /// <summary>
        /// Enum values go out by name, so `PictureType.Avatar` with id 5 gives
        /// `/SetPicture/Avatar/5`, and renaming a member changes the request.
        /// </summary>
        public static ApiRequest SetPicture(PictureType type, int avatarId, Action<string>? c, Action? e = null) =>
            At.Get($"/SetPicture/{type}/{avatarId}", Reply.Text(c), e);
        public static ApiRequest SetGender(int gender, Action? e = null) => At.Get($"/SetGender/{gender}", Reply.None, e);
        public static ApiRequest NameUpdate(string name, Action<bool>? c, Action? e = null) => At.Get($"/NameUpdate/{name}", Reply.Of(c), e);
        public static ApiRequest FlagUpdate(string flag, Action<string>? c, Action? e = null) => At.Get($"/FlagUpdate/{flag}", Reply.Text(c), e);
        public static ApiRequest SetProfileItem(int item, Action<bool>? c, Action? e = null) => At.Get($"/SetProfileItem/{item}", Reply.Word(c), e);
        public static ApiRequest EmojiFavorite(bool isAdd, int emojiId, Action? c, Action? e = null) =>
            At.Get($"/EmojiFavorite/{isAdd}/{emojiId}", Reply.Signal(c), e);

        public static ApiRequest Report(ReportForm report, Action<string>? c, Action? e = null) => At.Post($"/Report", report, Reply.Text(c), e);
        public static ApiRequest Block(string to, BlockType type, bool isBlock, Action<bool>? c, Action? e = null) =>
            At.Get($"/Block/{to}/{type}/{isBlock}", Reply.Word(c), e);
        public static ApiRequest RemoveBlock(string to, Action<bool>? c, Action? e = null) => At.Get($"/RemoveBlock/{to}", Reply.Word(c), e);
        public static ApiRequest ReActiveChat(Action<bool>? c, Action? e = null) => At.Get($"/ReActiveChat", Reply.Of(c), e);
        public static ApiRequest GetLast100(Action<List<PlayerFriend>>? c, Action? e = null) => At.Ask($"/Last100", Reply.Of(c), e);
        public static ApiRequest GetTaxPay(Action<List<TaxPay>>? c, Action? e = null) => At.Ask($"/TaxPay", Reply.Of(c), e);
        public static ApiRequest SendChipInfo(Action<SendChipInfo>? c, Action? e = null) => At.Ask($"/SendChipInfo", Reply.Of(c), e);
        /// <summary>
        /// The amount is written in the invariant culture without group separators, so 1500000 goes
        /// out as `1500000`. A lost reply leaves open whether the chips were sent, which is why
        /// this is not an `Ask`.
        /// </summary>
        public static ApiRequest SendChip(string to, long chip, Action<bool>? c, Action? e = null) => At.Get($"/SendChip/{to}/{chip}", Reply.Word(c), e);

        public static ApiRequest GetReferrer(Action<ReferencesResult>? c, Action? e = null) => At.Ask($"/Referrer", Reply.Of(c), e);
        public static ApiRequest RemoveReferrer(string to, Action? c = null, Action? e = null) => At.Get($"/RemoveReferrer/{to}", Reply.Signal(c), e);
        public static ApiRequest ReferralsClaimCode(string code, Action<ReferralsClaimResponse>? c, Action? e = null) =>
            At.Get($"/ReferralsClaimCode/{code}", Reply.Of(c), e);
        public static ApiRequest ReferralsClaimChip(Action<long>? c, Action? e = null) => At.Get($"/ReferralsClaimChip", Reply.Of(c), e);

        /// <summary>
        /// One type goes both ways: `data` is posted to say what is wanted, and the reply is read
        /// as the same `LeadersData&lt;T&gt;`.
        /// </summary>
        public static ApiRequest Leaders<T>(Rules.Leaders.LeadersData<T> data, Action<Rules.Leaders.LeadersData<T>>? c, Action? e = null) =>
            At.Ask($"/Leaders", Reply.Of(c), e, body: data);

        /// <summary>
        /// `sendMe` has three states. Null leaves its segment out, so page 2 gives
        /// `/ChipTransfer?p=2`, while true gives `/ChipTransfer/True?p=2`. A single template would
        /// turn null into an empty segment, `/ChipTransfer/?p=2`.
        /// </summary>
        public static ApiRequest ChipTransfer(int page, bool? sendMe, Action<PagingModel<List<ChipTransfer>>>? c, Action? e = null) =>
            sendMe is null ? At.Ask($"/ChipTransfer?p={page}", Reply.Of(c), e) : At.Ask($"/ChipTransfer/{sendMe}?p={page}", Reply.Of(c), e);

        /// <summary>
        /// Returns no `ApiRequest`, so the caller cannot cancel it, and `UploadPatience` of two
        /// minutes applies instead of the usual twenty seconds. `At.Url` is called directly because
        /// the upload builds its own request from a finished address.
        /// </summary>
        public static void PictureUpload(bool isFree, Bitmap img, Action<bool>? onFinished) =>
            UploadData(At.Url($"/PictureUpload/{isFree}"), img, onFinished);
    }
}
