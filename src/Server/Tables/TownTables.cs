/*
 * Supplies the tables whose owners are bots. Records describes the fixed ones, and Tables reads it
 * while opening its list. OpenFor opens a further locked one, started by the delayed callback in
 * Greet or by the console command. Both the message to the player and the choice of word rest on
 * PasswordOf, which works the password out from the host's id each time.
 */
namespace Vell.Server;

/// <summary>
/// Tables that townsfolk own. Some are there from the start, the same in every run, and are not stored. Once a day a friend opens one
/// for a player, locks it and tells the password.
/// </summary>
sealed class TownTables(World world) : Feature
{
    const int FirstRoomId = 901, HandsBeforeInviting = 20, BuyInsToAfford = 5;
    static readonly TimeSpan KeptFree = TimeSpan.FromHours(1);

    /// <summary>Numbered before the house's tables, so that they lead the lists.</summary>
    static readonly (PokerMode Mode, int Group, RoomAccessType Access)[] Standing =
    [
        (PokerMode.Holdem, 1, RoomAccessType.Public), (PokerMode.Holdem, 1, RoomAccessType.Private), (PokerMode.Holdem, 1, RoomAccessType.Vip),
        (PokerMode.Holdem, 0, RoomAccessType.Public), (PokerMode.Holdem, 2, RoomAccessType.Invite), (PokerMode.Omaha, 1, RoomAccessType.Public),
        (PokerMode.Omaha, 1, RoomAccessType.Invite), (PokerMode.Royal, 1, RoomAccessType.Public), (PokerMode.Turbo, 1, RoomAccessType.Private),
    ];

    static readonly string[] Passwords = ["river", "seven", "aces", "lucky", "queen", "tulip", "moon", "tiger"];

    /// <summary>
    /// Adds up the character codes of the id and takes the remainder by the number of words, so a
    /// host keeps his word only while Passwords keeps its order and length. The id "ab" gives 97 +
    /// 98 = 195, and 195 % 8 = 3 picks "lucky".
    /// </summary>
    public static string PasswordOf(Account host) => Passwords[host.Id.Sum(letter => letter) % Passwords.Length];

    /// <summary>
    /// Takes the first bot among the friends and skips the tests that Greet makes of hands,
    /// presence and day.
    /// </summary>
    public override void AddCommands(Commands commands) => commands.Add("lockedtable", "", "a friend opens a locked table and tells the player the password",
        line => OpenFor(
            line.Account,
            world.Friends.Of(line.Account).Find(friend => friend.IsBot) ?? throw new CommandException("The player has no such friend.")));

    /// <summary>
    /// The callback comes 200 to 499 seconds later, so it tests everything afresh; if the player
    /// has another session by then, or none, this one does nothing.
    /// </summary>
    public override void Greet(Session session) => world.After(TimeSpan.FromSeconds(Random.Shared.Next(200, 500)), () =>
    {
        var player = session.Account;
        var hands = player.Played.TimePlayedProfitBigPotBigJackRefBonus[1];
        if (player.Session != session || hands < HandsBeforeInviting || world.Tables.TableOf(player) is not null) return;
        var idle = world.Friends.Of(player).FindAll(friend =>
            friend.IsBot && world.Blocks.MayInvite(friend, player) && world.Presence.Of(friend) is { IsOnline: true, Room: null });
        if (idle.Count == 0 || player.State<Invited>().Day == world.Today) return;
        // Noted only after an idle friend was found, so a greeting that finds none does not use up
        // the day.
        player.State<Invited>().Day = world.Today;
        OpenFor(player, idle.Shuffle().First());
    });

    /// <summary>
    /// Runs inside the lazy creation of the table list, so it may read LobbyItems but not All,
    /// which would ask the Lazy for its own unfinished value and throw. Zip stops at the shorter
    /// side: four bots of sufficient VIP level give rooms 901 to 904 only. Odd places take the
    /// level's second size, which must exist.
    /// </summary>
    public IEnumerable<TableRecord> Records() =>
        from place in world.Accounts.Bots.Where(bot => bot.Info.VipInfo.VipLevel >= HouseRules.VipTableLevel).Zip(Standing).Index()
        let host = place.Item.First
        let table = place.Item.Second
        let level = world.Tables.LobbyItems.Find(game => game.Mode == table.Mode)!.Stakes[table.Group]
        select Owned(TableRecord.Of(FirstRoomId + place.Index, table.Mode, level, level.MaxPlayers[place.Index % 2]), host, table.Access);

    /// <summary>Says whether the host has a locked table that the usual password opens.</summary>
    public bool HasLockedTable(Account host) =>
        world.Tables.All.Any(table => table.Ownership?.Owner == host && table.Info.IsSecure && table.Record.Password is null);

    static TableRecord Owned(TableRecord record, Account host, RoomAccessType access)
    {
        (record.Info.IsPrivate, record.Info.OwnerUserId, record.Info.AccessType) = (true, host.Id, access);
        record.JackpotRatio = 0; // a pool that is not stored would be lost
        return record;
    }

    void OpenFor(Account player, Account host)
    {
        var stakes = world.Tables.LobbyItems.Find(game => game.Mode == PokerMode.Holdem)!.Stakes;
        // Stakes rise, so FindLast gives the dearest level at which the player can pay five
        // buy-ins: 100,000 chips allow a minimum of up to 20,000. A poorer player gets the lowest
        // level.
        var level = stakes.FindLast(level => level.MinBuy * BuyInsToAfford <= player.Info.Chip) ?? stakes[0];
        // Calling OpenOwned directly passes by the refusals in Create, such as the limit of tables
        // per owner. A ratio of 0 counts as a choice there and replaces the level's own.
        var table = world.Tables.OpenOwned(host, new() { Mode = PokerMode.Holdem, AccessType = RoomAccessType.Private, JackpotRatio = 0 }, level);
        table.Bots.Add(3);
        world.After(KeptFree, table.RestIfEmpty);
        world.Presence.Wake(host);
        world.Get<PrivateMessages>().Send(host, player, MessageType.Text, SmallTalk.InvitationTo(PasswordOf(host), player.Settings.Language));
    }

    sealed class Invited
    {
        public int Day { get; set; }
    }
}
