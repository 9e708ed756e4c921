/*
 * Turns a player's table calls into calls on the tables, through three wrappers that differ in
 * what they demand of the caller. Request runs for any account and pushes a refusal, if one comes
 * back, under the name given by the call. Seated runs only for a caller who holds a seat and drops
 * the call otherwise. Owning lets only the owner change a setting, then saves the table and
 * answers with the value as it stands. Calls that fit none of these go directly through Do or Ask
 * and do their own checks.
 */
namespace Vell.Server;

// Calls that need a table, a seat or the table's ownership are ignored from a player who has none.
sealed partial class GameHub
{
    public object? GetRoomList(PokerMode mode, object? unused, bool? isPlaying) => Ask(_ => world.Tables.List(mode, isPlaying));

    /// <summary>
    /// An unknown room id is answered with an empty list, so the push is sent either way.
    /// </summary>
    public void RoomInfo(int roomId) => Do(session => session.Push("RoomInfo", world.Tables.Find(roomId)?.SeatList() ?? []));

    public void JoinRoom(int roomId, string? password) => Request("JoinKo", account => world.Tables.Join(account, roomId, password));

    public void HyperJoin(HyperRoom? room) => Request("HyperJoinError", account => world.Tables.QuickJoin(account, room ?? new()));

    public void CreateTable(HyperRoom? room) => Request("CreateKo", account => world.Tables.Create(account, room ?? new()));

    public void FoldJump() => Request("HyperJoinError", world.Tables.FoldJump);

    /// <summary>
    /// A missing seat number becomes -1, which Sit refuses as taken, and missing chips become 0,
    /// which Sit raises to the least buy-in. Without a table the result is null, so nothing is
    /// pushed.
    /// </summary>
    public void Sit(SitBuyInSettings? wish) => Request("SitKo", account => world.Tables.TableOf(account)?.Sit(account, wish?.SitNo ?? -1, wish?.Chip ?? 0));

    public object? GameInvite(string? userId) => Ask(session => world.Tables.Invite(session.Account, userId));

    public void StandUp() => Seated((table, seat) => table.StandUp(seat));

    public void PlayerAction(ActionType action, long amount) => Seated((table, seat) => table.Poker?.Act(seat, action, amount));

    public void ShowCards() => Seated((table, seat) => table.Poker?.Hand?.ShowCards(seat));

    public void DealerTip() => Seated((table, seat) => table.TipDealer(seat));

    public void SendChips(int sitNo) => Seated((table, seat) => table.SendChips(seat, sitNo));

    public void VoteKick(string? userId) => Seated((table, seat) => table.Kicks.Propose(seat, userId));

    public void KickChoice(KickChoice choice) => Do(session => world.Tables.TableOf(session.Account)?.Kicks.Cast(session.Account, choice));

    /// <summary>
    /// Not through Seated, because the caller needs an answer: false without a table or seat.
    /// SendGift involves the table itself once the gift is accepted.
    /// </summary>
    public object? RoomGift(RoomGiftType type, int giftId, int target) => Ask(session =>
        world.Tables.TableOf(session.Account) is { } table && table.SeatOf(session.Account) is { } seat && table.SendGift(seat, type, giftId, target));

    public void SetAccessType(RoomAccessType access, string? password) => Owning(table => table.Ownership!.SetAccess(access, password), _ => true);

    public object? SetTopOff(bool on) => Owning(table => table.Push("IsAutoTopOff", table.Info.IsAutoTopOff = on), table => table.Info.IsAutoTopOff);

    public object? SetSpectorOff(bool on) => Owning(table => table.Push("IsSpectorOff", table.Info.IsSpectorOff = on), table => table.Info.IsSpectorOff);

    public object? SetAutoClose(bool on) => Owning(table => table.Record.ClosesWhenEmpty = on, table => table.Record.ClosesWhenEmpty);

    void Request(string refusalName, Func<Account, ErrorInfo?> request) => Do(session =>
    {
        // A refusal waiting in NextRefusal takes the place of the request, which then does not
        // run. It is cleared below, so it serves once.
        var refusal = world.Tables.NextRefusal ?? request(session.Account);
        world.Tables.NextRefusal = null;
        if (refusal is not null) session.Push(refusalName, refusal);
    });

    void Seated(Action<GameTable, TableSeat> call) => Do(session =>
    {
        if (world.Tables.TableOf(session.Account) is not { } table || table.SeatOf(session.Account) is not { } seat) return;
        // Comes before the call, so that a call failing halfway has already put the table among
        // those its step changes.
        table.Involve();
        call(table, seat);
    });

    /// <summary>Answers with the switch as it stands afterwards, whoever asked.</summary>
    object? Owning(Action<GameTable> change, Func<GameTable, bool> read) => Ask(session =>
    {
        if (world.Tables.TableOf(session.Account) is not { } table) return false;
        if (table.Ownership?.Owner == session.Account)
        {
            change(table);
            // After the change, because Save writes the record as it is at that moment.
            table.Save();
        }
        return read(table);
    });
}
