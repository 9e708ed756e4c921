/*
 * Binds the web routes for accounts and client logs to their handlers. Most pass the body or path
 * values on to world.SignIns, while the chat ban, favourites and reports are handled by the
 * methods below. Routes marked IsPublic read only the body or the path; the others work on
 * call.Account, and a new route should keep to that division.
 */
using Microsoft.AspNetCore.Http;
using static Vell.Server.Operation;

namespace Vell.Server;

/// <summary>The user family, and the log service.</summary>
sealed class AccountOperations(World world) : Feature
{
    /// <summary>
    /// The stars in a route are read by position: the first is call[0] or call.Value(0).
    /// AcceptedRules combines with |=, so sending false never withdraws an earlier acceptance.
    /// </summary>
    public override IEnumerable<Operation> Operations =>
    [
        new("POST /user/OAUTH", call => world.SignIns.SignIn(call.Body<OauthInfo>())) { IsPublic = true },
        new("POST /user/FacebookMigrate", call => world.SignIns.MoveToMail(call.Body<FacebookMigrateInfo>())) { IsPublic = true },
        new("POST /user/MyAccounts", call => world.SignIns.MovableFrom(call.Body<DeviceInfo>()).Select(Row).ToList()) { IsPublic = true, IsRepeatable = true },
        new("GET /user/ActiveMyAccount/*", call => world.SignIns.Reactivate(call[0])) { IsPublic = true, IsRepeatable = true },
        new("GET /user/SendMailVerification/*", call => world.SignIns.SendCodeAgain(call[0])) { IsPublic = true },
        new("POST /user/OauthMigrate", call => world.SignIns.Link(call.Account, call.Body<MigrateOauthInfo>())),
        new("POST /user/ChangePassword", call => world.SignIns.ChangePassword(call.Account, call.Body<ChangePasswordRequest>(), call.Token)),
        new("GET /user/ReActiveChat", call => ReActiveChat(call.Account)),
        Noting("GET /user/EmojiFavorite/*/*", call => SetFavorite(call.Account, call.Value<bool>(0), call.Value<int>(1))),
        Noting("POST /user/SaveSettings", call => call.Account.Settings = call.Body<PlayerSettings>()),
        Noting("GET /user/AcceptedRules/*", call => call.Account.HasAcceptedRules |= call.Value<bool>(0)),
        Noting("POST /user/Attribution", call => world.Database.Append("attribution", call.Body<Attribution>())) with { IsPublic = true },
        Noting("POST /main/log", call => NoteReport(call.Body<VellException>())) with { IsPublic = true },
    ];

    static MyAccount Row(Account account) => new()
    {
        UserId = account.Id,
        UserName = account.Info.Username,
        Level = account.Info.LevelInfo.Level,
        ChipAmount = account.Info.Chip,
        Picture = account.Info.PictureUrl,
        Flag = account.Info.Flag,
        Vip = account.Info.VipInfo.VipLevel,
    };

    /// <summary>A ban that has run out is lifted for its price in gold.</summary>
    bool ReActiveChat(Account account)
    {
        // The order matters: while the ban still runs, the first test ends the method before any
        // gold is charged. A non-null result from Charge is a refusal.
        if (account.ChatBanEnds > world.Now || world.Cashier.Charge(account, gold: account.Info.ChatBanendReActiveGold) is not null) return false;
        // Cleared only after the charge went through, so a refused payment leaves the price
        // standing.
        account.Info.ChatBanendReActiveGold = 0;
        return true;
    }

    void SetFavorite(Account account, bool isFavorite, int giftId)
    {
        // Applies to removing as well: an unknown id gets 404 whichever way the flag points.
        if (!world.Catalogues.Emojis.Exists(gift => gift.Id == giftId)) throw new WebRefusal(StatusCodes.Status404NotFound, "There is no such gift.");
        // Removing first keeps a gift that is marked twice from being entered twice.
        account.FavoriteGifts.Remove(giftId);
        if (isFavorite) account.FavoriteGifts.Add(giftId);
    }

    void NoteReport(VellException report)
    {
        // The device's identifier is a guest's credential.
        report.deviceInfo?.DeviceUniqueIdentifier = null;
        // Must stay below the erasure, since the whole report is stored.
        world.Database.Append("report", report);
        // The limit of 300 characters includes the 15 of the prefix. Control characters, line
        // breaks among them, become spaces, so that a report of several lines stays on one.
        world.Log(string.Concat($"Client report: {report.condition} {report.customMessage}".Take(300).Select(letter => char.IsControl(letter) ? ' ' : letter)));
    }
}
