/*
 * Adds the commands that read or change a single account. Those that set a number share Set, which
 * reads the player and the number, applies the change and then sends the player his new state. Ban
 * and suspend share Ban, which marks the account, takes it from its table and ends its session.
 * "who" and "unban" go beyond the one player: they cover everyone online and every account that is
 * not active.
 */
namespace Vell.Server;

/// <summary>The commands that do something to one player.</summary>
static class PlayerCommands
{
    const int MaxLevel = 999, ChatBanGold = 10;

    public static void AddTo(Commands commands, World world)
    {
        commands.Begin("The player");
        commands.Add("who", "", "the players who are online",
            line => line.Answer = string.Join('\n', world.Sessions.All.Select(session => Describe(session.Account)).DefaultIfEmpty("Nobody is online.")));
        commands.Add("books", "", "chips, gold and tickets as the server has them",
            line => line.Answer = $"{line.Account.Info.Chip} {line.Account.Info.Gold} {line.Account.Ticket}");
        commands.Add("mail", "", "the last mail, with its code", line => line.Answer = world.SignIns.LastMail);

        // Info.Chip includes the chips on a seat, so these are added on top: with 2m at a table,
        // "chips 5m" stores 7m and leaves 5m free.
        Set("chips", "sets the chips beside those on a seat", (account, amount) => account.Info.Chip = amount + world.Tables.ReservedChips(account));
        Set("gold", "sets the gold", (account, amount) => account.Info.Gold = amount);
        // The limit is applied before the cast, since a typed number may be larger than an int can
        // hold.
        Set("tickets", "sets the tickets", (account, amount) => account.Ticket = (int)Math.Min(amount, 1_000_000));
        Set("level", "sets the level", (account, number) =>
        {
            var level = (int)Math.Clamp(number, 1, MaxLevel);
            // A fresh LevelInfo takes over no earned experience, so the player starts at the
            // beginning of the level.
            account.Info.LevelInfo = new() { Level = level, Current = level, EndXp = Progress.XpToLeave(level) };
        });
        Set("vip", "sets the VIP level", (account, level) =>
        {
            // Takes the last entry not above the number, which relies on the list rising by Id: if
            // the highest is 5, "vip 9" gives 5. The points are set to that level's target so that
            // the two agree.
            var vip = world.Settings.Vip.Last(vip => vip.Id <= level);
            account.Info.VipInfo = new() { VipLevel = vip.Id, CurrentPoint = vip.Target };
        });
        Set("league", "sets the league", (account, id) => account.Info.League.Id = world.Settings.League.Leagues.Last(league => league.Id <= id).Id);

        commands.Add("verify", "on|off", "gives the player the mark of the verified, or takes it", line =>
        {
            // Any word but "off" counts as "on"; leaving it out ends the command.
            line.Account.Info.IsBlueTick = line.Word(0) != "off";
            world.Sessions.Refresh(line.Account);
        });

        commands.Add("levelup", "", "gives the experience that the next level needs", line =>
        {
            var (account, level) = (line.Account, line.Account.Info.LevelInfo);
            // Just the missing part is given: if the level takes 500 and 120 are earned, 380. That
            // always completes the level, which is why news is expected here.
            var news = world.Progress.EarnXp(account, (int)(Progress.XpToLeave(level.Level) - level.Xp))!;
            news.SitNo = world.Tables.SeatOf(account);
            if (!world.Tables.PushToTable(account, "LevelUp", news)) world.Sessions.Refresh(account);
        });

        commands.Add("ban", "[REASON]", "bans the account", line => Ban(line, UserStatus.Banned, 0, 0));
        // The seconds come first, so the reason is the second word here and the first one in
        // "ban".
        commands.Add("suspend", "SECONDS [REASON]", "suspends the account", line => Ban(line, UserStatus.Suspended, line.Number(0), 1));
        commands.Add("unban", "", "lifts every ban and suspension", _ =>
        {
            // This goes through all accounts, whoever the line names, and saves each one that it
            // changes. Bans from chat stay.
            foreach (var account in world.Accounts.All.Where(account => account.Status != UserStatus.Active))
            {
                account.Status = UserStatus.Active;
                world.Accounts.Save(account);
            }
        });
        commands.Add("chatban", "SECONDS", "bans the player from chat, to be lifted for gold afterwards; 0 pardons", line =>
        {
            var (account, seconds) = (line.Account, line.Number(0));
            // With 0 seconds the ban ends at this moment and costs no gold, which is how a pardon
            // works.
            var ban = new ChatBannedInfo { UserId = account.Id, ExpireTime = seconds, Gold = seconds > 0 ? ChatBanGold : 0 };
            (account.ChatBanEnds, account.Info.ChatBanendReActiveGold) = (world.Now + ban.ExpireTime, ban.Gold);
            if (!world.Tables.PushToTable(account, "ChatBanned", ban)) account.Push("ChatBanned", ban);
        });

        void Set(string name, string help, Action<Account, long> set) => commands.Add(name, "NUMBER", help, line =>
        {
            // The player and the number are both read before anything is set, so a line that
            // cannot be read changes nothing.
            var account = line.Account;
            set(account, line.Number(0));

            // No hand will tell a spectator his balance, and he needs it to sit down.
            if (account.Session is { } session && world.Tables.SeatOf(account) < 0) world.Sessions.SendPlayer(session, 0);
            else world.Sessions.Refresh(account);
        });

        void Ban(CommandLine line, UserStatus status, long seconds, int reasonAt)
        {
            // An unknown reason throws here, before the account is touched.
            var (account, reason) = (line.Account, line.Words.Length > reasonAt ? line.Choice<BannedReason>(reasonAt) : BannedReason.Unknown);
            (account.Status, account.BanReason, account.SuspensionEnds) = (status, reason, world.Now + seconds);
            world.Tables.Leave(account);
            // The news must go out before the session ends, and after the status is set, since
            // BanOf gets only the account to go by.
            account.Push("Banned", world.SignIns.BanOf(account));
            if (account.Session is { } session) world.Sessions.End(session);
        }
    }

    static string Describe(Account account)
    {
        var (info, played) = (account.Info, account.Played.TimePlayedProfitBigPotBigJackRefBonus);
        return $"{info.UserId}  {info.Username}, level {info.LevelInfo.Level}, {info.Chip.ToChipKMB("0.##")} chips, {info.Gold} gold, "
            + $"{played[1]} hands played, profit {played[2].ToChipKMB("0.##")}";
    }
}
