/*
 * Serves a player's public profile and the changes to name, gender and flag, and takes reports
 * about others. Rename and SetFlag check their input, alter the account and finish with Publish,
 * which saves it and pushes the new values to all sessions; other features call Publish too after
 * changing a picture or item. Describe builds a profile for one particular viewer and lets the
 * other features complete it. MaySendChips is the one rule for chip gifts, used both for what the
 * profile shows and for refusing a purchase.
 */
using System.Globalization;
using System.Text;
using Microsoft.AspNetCore.Http;
using static Vell.Server.Operation;

namespace Vell.Server;

/// <summary>What anybody may know of a player, what the player can change of it, and what others complain of.</summary>
sealed class Profiles(World world) : Feature
{
    /// <summary>
    /// An unknown id gets an empty profile here, not the 404 of Find. Any gender other than 1 is
    /// stored as 0.
    /// </summary>
    public override IEnumerable<Operation> Operations =>
    [
        Query("GET /user/Profile/*", call => world.Accounts.Find(call[0]) is { } account ? Describe(account, call.Account) : new PlayerProfile()),
        Refusable("GET /user/NameUpdate/*", call => Rename(call.Account, call[0]), _ => false),
        Noting("GET /user/SetGender/*", call => call.Account.State<Looks>().Gender = call.Value<int>(0) == 1 ? 1 : 0),
        Refusable("GET /user/FlagUpdate/*", call => new PlainText(SetFlag(call.Account, call[0])), _ => throw NoFlag()),
        Noting("POST /user/Report", call => Report(call.Account, call.Body<ReportForm>())),
    ];

    public override void Configure(GameSettings settings, Catalogues catalogues) => settings.Config.ProfileChipTransfer = true;

    /// <summary>
    /// A purchase without a receiver is no gift and passes.
    /// </summary>
    public override bool Refuses(Purchase purchase) => purchase.Receiver is { } receiver && !MaySendChips(purchase.Buyer, receiver);

    public Account Find(string? userId) => world.Accounts.Find(userId) ?? throw new WebRefusal(StatusCodes.Status404NotFound, "There is no such player.");

    /// <summary>Tells everybody how the player looks now: anyone may sit with him, or have his profile open.</summary>
    public void Publish(Account account)
    {
        // Callers must have set the new values on Info already, for they are read here and sent to
        // everyone.
        var info = account.Info;
        var values = new PlayerUpdatePublicValues
        {
            UserId = account.Id,
            Username = info.Username,
            Flag = info.Flag,
            Picture = info.PictureUrl,
            Item = info.Item,
        };
        world.Accounts.Save(account);
        world.Sessions.PushToAll("UpdatePublicValues", values);
    }

    /// <summary>Nothing that is unseen, or that could pass for markup or turn the text round it.</summary>
    static bool IsName(string name) =>
        name.Length is >= ProfileRules.ShortestName and <= ProfileRules.LongestName
        && name == string.Join(' ', name.Split(' ', StringSplitOptions.RemoveEmptyEntries))
        && name.EnumerateRunes().Any(Rune.IsLetter)
        && name.EnumerateRunes().All(rune => Rune.IsLetterOrDigit(rune) || rune.Value is ' ' or '.' or '-' or '_' or '\''
            || Rune.GetUnicodeCategory(rune) is UnicodeCategory.NonSpacingMark or UnicodeCategory.SpacingCombiningMark);

    PlayerProfile Describe(Account account, Account viewer)
    {
        var info = account.Info;
        var friends = world.Friends;
        var league = world.Get<Leagues>().Of(account);
        // Without a stored choice, the gender is guessed from the picture's address. The five
        // flags at the end go by position, in the order that the property's name gives: friend,
        // invited, liked, chips may be sent, can be invited.
        var profile = new PlayerProfile
        {
            UserId = account.Id,
            Status = account.Status,
            Username = info.Username,
            Picture = info.PictureUrl,
            Flag = info.Flag,
            Gender = account.Peek<Looks>()?.Gender ?? (info.PictureUrl.Contains("/women/") ? 0 : 1),
            Chip = info.Chip,
            Since = account.Since,
            Friends = info.FriendsCount,
            Level = info.LevelInfo.Level,
            LeagueId = league.Id,
            LeagueChip = league.CurrentChip,
            VipInfo = info.VipInfo,
            IsBlueTick = info.IsBlueTick,
            Item = info.Item,
            OnlineState = world.Presence.Of(account),
            IsChatBanned = account.ChatBanEnds > world.Now,
            Likes = friends.LikesOf(account) + (account.IsBot ? new TownsfolkPast(account).Likes : 0),
            Blocks = [.. world.Blocks.Of(viewer, account).Select(kind => (int)kind)],
            IsFriendInviteLikedChipSendInvitable =
            [
                friends.AreFriends(viewer, account),
                friends.HasAsked(viewer, account),
                friends.Likes(viewer, account),
                MaySendChips(viewer, account),
                friends.CanAsk(viewer, account),
            ],
        };
        // Comes last, so that features find a filled profile; Statistics, for one, sets Played
        // here.
        world.Features.Tell(feature => feature.AddToProfile(account, viewer, profile));
        return profile;
    }

    /// <summary>
    /// The receiver must be active, accept chips, and not have a block that stops the sender.
    /// </summary>
    bool MaySendChips(Account sender, Account receiver) =>
        sender != receiver && receiver is { Status: UserStatus.Active, Settings.AllowChipReceive: true }
        && !world.Blocks.Stops(receiver, sender, BlockType.ChipSend);

    bool Rename(Account account, string name)
    {
        // The comparison ignores case but leaves out the player himself, so "bob" may become
        // "Bob", while nobody else can take "BOB".
        var isTaken = world.Accounts.All.Any(other => other != account && name.Equals(other.Info.Username, StringComparison.OrdinalIgnoreCase));
        // All checks come before the charge, so a refused name costs nothing. IsName also turns
        // down outer or doubled spaces, and an unchanged name is refused so that it isn't paid
        // for.
        if (!IsName(name) || isTaken || name == account.Info.Username) return false;
        // Charge returns null on success; anything else leaves the old name in place.
        if (world.Cashier.Charge(account, gold: world.Settings.Config.Limits.NameUpdateGoldAmount) is not null) return false;
        account.Info.Username = name;
        account.Session?.IsStale = true; // the client books the price by the reply
        Publish(account);
        return true;
    }

    // The client reads no reply, only the status.
    static WebRefusal NoFlag() => new(StatusCodes.Status400BadRequest, "There is no such flag.");

    string SetFlag(Account account, string code)
    {
        // The length is tested first, which makes code[0] valid for an empty code. "GB-ENG" passes
        // and is stored as "gb-eng"; "-gb" and "g1" are refused.
        if (code.Length is < 2 or > 6 || !char.IsAsciiLetter(code[0]) || !code.All(letter => char.IsAsciiLetter(letter) || letter == '-')) throw NoFlag();
        account.Info.Flag = code.ToLowerInvariant();
        Publish(account);
        return account.Info.Flag;
    }

    void Report(Account reporter, ReportForm form)
    {
        var accused = Find(form.UserId);
        // A missing message or list of reasons fails its pattern, as null matches neither, so both
        // are present when the complaint is stored. Reasons are numbers from 1 to ReportReasons.
        var isSound = accused != reporter
            && form.Message?.Length is >= ProfileRules.ShortestReport and <= ProfileRules.LongestReport
            && form.Reasons is { Length: > 0 and <= ProfileRules.ReportReasons }
            && form.Reasons.All(reason => reason is > 0 and <= ProfileRules.ReportReasons);
        if (!isSound) throw new WebRefusal(StatusCodes.Status400BadRequest, "The report is not complete.");
        var complaints = reporter.State<Opinions>().Complaints;
        complaints.Add(new() { UserId = accused.Id, Reasons = form.Reasons!, Message = form.Message! });
        // Complaints are kept with the reporter, and the oldest makes room once there are more
        // than Opinions.Kept.
        if (complaints.Count > Opinions.Kept) complaints.RemoveAt(0);
    }
}
