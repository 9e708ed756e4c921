/*
 * Turns game actions into calls on the server's hub, by method name and positional arguments, so a
 * changed name, order or count here must match the server. One-way calls go through Send and calls
 * with a result through Invoke; both read Socket at the moment they run, so after a Connect they
 * use the new connection. Nothing is queued for later: without an open connection a call fails at
 * once. Joins can first pass through BehindLoader, and ToLobby gives way to a pending server move.
 */
namespace Vell.Client;

// The methods of the game server's hub. Those with a reply take `failed`, which runs whenever the reply will not come.
public static partial class Connection
{
    /// <summary>False while a quick join is under way.</summary>
    public static bool canHyperJoin { get; set; } = true;

    public static void JoinRoom(int roomId, string? password, bool withLoader) =>
        BehindLoader(withLoader, () => Send("JoinRoom", roomId, Use.ClearChar8203(password)));

    public static void HyperJoin(PokerMode mode, long[] stakes, bool atTable, int maxPlayers, double jackpotRatio)
    {
        // These two steps come before the guard, so even a call that is then ignored withdraws the
        // prompt and hides the text box.
        YouTurnBackToGame.Withdraw();
        if (!Viewers.IsNull(ViewerType.GenericText)) Viewers.GenericText.Hide();
        if (!canHyperJoin) return;

        // Set before the loader starts, so a second tap during the wait sends nothing. ToLobby
        // opens the way again.
        canHyperJoin = false;
        BehindLoader(!atTable, () => Send("HyperJoin", new HyperRoom { Stake = stakes, Mode = mode, MaxPlayer = maxPlayers, JackpotRatio = jackpotRatio }));
    }

    public static void ToLobby()
    {
        canHyperJoin = true;
        // A pending move wins: the check itself starts the switch to the other server, and the old
        // one is then not asked for the lobby.
        if (!CheckServerRestartConnect()) Values.Scripts.Loader.Toggle(true, () => Send("ToLobby"));
    }

    /// <summary>
    /// Calls the socket directly because the Send helper takes no failure action, and here the
    /// player must be told why no table was made.
    /// </summary>
    public static void CreateTable(HyperRoom room) => Socket.Send("CreateTable", [room], fault => Refusals.ShowCreateError(Markup.Literal(fault.Message)));
    public static void GetRoomInfo(int roomId) => Send("RoomInfo", roomId);
    public static void Sit(SitBuyInSettings settings) => Send("Sit", settings);
    public static void Standup() => Send("StandUp");
    public static void PlayerAction(ActionType action, long chip) => Send("PlayerAction", action, chip);
    public static void SendFoldJump() => Send("FoldJump");
    public static void ShowCards() => Send("ShowCards");
    public static void StartVoteKick(string userId) => Send("VoteKick", userId);
    public static void KickChoice(KickChoice choice) => Send("KickChoice", choice);
    public static void SendChips(int sitNo) => Send("SendChips", sitNo);
    public static void DealerTip() => Send("DealerTip");
    public static void SetAccessType(RoomAccessType type, string? password) => Send("SetAccessType", type, Use.ClearChar8203(password));
    public static void PublicMessage(string text) => Send("PublicMessage", text);
    /// <summary>
    /// A long[] is no object[], so params wraps it: stakes of 5, 0 and 10 travel as one array
    /// argument, not three. An array of a reference type would be spread out.
    /// </summary>
    public static void Bet(long[] amountPerSpot) => Send("Bet", amountPerSpot);
    public static void Choice(int choice) => Send("Choice", choice);
    public static void Ready() => Send("Ready");
    public static void BlackJackInsurance(bool take) => Send("BlackJackInsurance", take);
    public static void ToggleScreen(ClientActiveScreen screen, bool active) => Send("ToggleScreen", screen, active);
    public static void Ps(SubPlayer subscription) => Send("Ps", subscription);
    /// <summary>Asks for the player's record anew.</summary>
    public static void Refresh() => Send("Refresh");

    public static void FpsUpdate(int framesPerSecond) => Send("FpsUpdate", framesPerSecond);

    /// <summary>
    /// The null holds the place of the hub method's second argument; leaving it out would shift
    /// isPlaying into that place. A null result reaches the caller as an empty list.
    /// </summary>
    public static void GetRoomList(PokerMode mode, bool? isPlaying, Action<List<RoomItemInfo>> reply, Action? failed = null) =>
        Invoke<List<RoomItemInfo>?>("GetRoomList", rooms => reply(rooms ?? []), failed, mode, null, isPlaying);
    public static void RoomGift(RoomGiftType type, int giftId, int target, Action<bool>? reply = null, Action? failed = null) =>
        Invoke("RoomGift", reply, failed, type, giftId, target);
    public static void SetTopOff(bool on, Action<bool>? reply = null, Action? failed = null) => Invoke("SetTopOff", reply, failed, on);
    public static void SetSpectorOff(bool on, Action<bool>? reply = null, Action? failed = null) => Invoke("SetSpectorOff", reply, failed, on);
    public static void SetAutoClose(bool on, Action<bool>? reply = null, Action? failed = null) => Invoke("SetAutoClose", reply, failed, on);
    public static void PrivateMessage(SendMessageRequestFrom message, Action<int> reply, Action? failed = null) =>
        Invoke("PrivateMessage", reply, failed, message);
    public static void GameInvite(string userId, Action<bool>? reply = null, Action? failed = null) => Invoke("GameInvite", reply, failed, userId);
    public static void SetSeed(string seed, Action<string?> reply, Action? failed = null) => Invoke("SetSeed", reply, failed, seed);
    public static void BingoCardCollect(Action<long> reply, Action? failed = null) => Invoke("BingoCardCollect", reply, failed);
    public static void PruchaseBingoCard(int index, string? hash, Action<BingoCard?> reply, Action? failed = null) =>
        Invoke("PruchaseBingoCard", reply, failed, index, hash);

    internal static void ReToken(Action<string?> reply, Action? failed) => Invoke("ReToken", reply, failed);

    /// <summary>
    /// Only the arrival of the answer counts, so its value is dropped; object merely gives Invoke a
    /// type.
    /// </summary>
    static void SwitchServer(Action reply, Action? failed) => Invoke<object?>("SwitchServer", _ => reply(), failed);

    static void Send(string method, params object?[] arguments) => Socket.Send(method, arguments);

    /// <summary>
    /// The reason for a failure is not passed on, though the socket logs it. With a null reply,
    /// success passes silently.
    /// </summary>
    static void Invoke<T>(string method, Action<T>? reply, Action? failed, params object?[] arguments) =>
        Socket.Invoke(method, arguments, reply, _ => failed?.Invoke());

    /// <summary>
    /// With the loader, the action is handed over and runs when the loader calls it; without, it
    /// runs before this method returns.
    /// </summary>
    static void BehindLoader(bool withLoader, Action action)
    {
        if (withLoader) Values.Scripts.Loader.Toggle(true, action);
        else action();
    }
}
