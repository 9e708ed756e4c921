/*
 * Brings up gifts, chat, jackpots and level-ups over a table that is filled at once from a
 * recording. Over cuts the recording short and runs the sample's action half a second after the
 * replay is shown; Talk adds a conversation on top of that. The actions call the room's own
 * handlers with made-up messages, so they need the seats that the recording has filled.
 */
namespace Vell.Client;

/// <summary>What a table has beside its cards, each over a full table of a recorded hand.</summary>
static class ExtrasSamples
{
    const string LongName = "Bartholomew Featherstonehaugh";

    /// <summary>
    /// Picks a seat other than the player's own: 1 if the player sits at 0, otherwise 0.
    /// </summary>
    [Sample("extras-gifts")] static Control Gifts() => Over("all-in", room => room.OpenEmojies(room.CurrentUserSitNo == 0 ? 1 : 0));

    [Sample("extras-giving")]
    static Control Giving() => Over("all-in", room =>
    {
        // The ids 12 and 16 exist in the list of seventeen emojis that Over sets up. The first
        // gift goes to the seats 0 to 8, the second to the dealer.
        room.Gifts.Gift(new() { From = 1, GiftId = 12, Sits = [.. Enumerable.Range(0, 9)], Price = 90_000 });
        room.Gifts.Gift(new() { From = 2, GiftId = 16, Sits = [GiftTarget.Dealer], Price = 500_000 });
        room.Gifts.DealerTipped(new() { SitNo = 3, Tip = 100_000, SitInChip = 5_000_000 });
        room.ShowCards(new() { SitNo = 5, Cards = ["Th", "As"] });
        // Omar has no seat, hence the -1.
        ChatPushes.Public(new() { SitNo = -1, UserId = "guest", Username = "Omar", Message = "Good luck from the rail, everybody!" });
    });

    [Sample("extras-chat")] static Control Chat() => Talk(_ => { });
    [Sample("extras-chat-emoji")] static Control Emoji() => Talk(chat => chat.Input.MiniEmojiesPanel.IsVisible = true);
    [Sample("extras-chat-presets")] static Control Presets() => Talk(chat => chat.Input.TogglePresetMessages(true));
    [Sample("extras-chat-banned")] static Control Banned() => Talk(_ => VellEventHandler.SetStartChatBanned(2, 10));

    [Sample("extras-jackpot-payouts")] static Control Payouts() => Over("all-in", _ => Viewers.JackpotPayoutTable.Show());

    [Sample("extras-jackpot-trio")]
    static Control TrioPayouts() => Over("all-in", room =>
    {
        (room.Info!.Mode, room.RoomJackpot.PayoutMini) = (PokerMode.Trio, [400_000, 2_000_000, 45_123_000_000]);
        // Opened last, as the mode and the three amounts have to be in place before.
        Viewers.JackpotPayoutTable.Show();
    });

    [Sample("extras-jackpot-won")]
    static Control Won() => Over("all-in", room => room.Prizes.JackPotWinner(new() { Reward = 45_123_000_000, Sits = [room.CurrentUserSitNo, 1] }));

    [Sample("extras-king")] static Control King() => Over("king", room => room.Prizes.KingOfTheTable([1, 4_520_000_000, 3, 45_123_000_000, 0]));
    [Sample("extras-king-won")] static Control KingWon() => Over("king", room => room.Prizes.KingOfTheTable([1, 4_520_000, 4, 86_400_000, 1]));

    [Sample("extras-level-up")]
    static Control Level() => Over("all-in", room =>
    {
        room.LevelUp(new() { UserId = Values.MyInfo.UserId, Level = 62, Xp = 3000, EndXp = 5124, Chip = 62_000_000, Gold = 1, Ticket = 2 });
        room.Prizes.EarnedXp(new() { XpEarned = 50, XpEarnedBoost = 100 });
        room.Sits[room.CurrentUserSitNo].ShowProfitOrLoss(45_123_000_000_000, isCurrentPlayer: true);
        // Set before the progress, which it gives a scale: 600 lies above the SafeZone of 300 and
        // below the Target of 1000.
        Values.GameSettings = new() { League = { Leagues = [new() { Target = 1000, SafeZone = 300 }] } };
        room.Sits[room.CurrentUserSitNo].SetLeagueProgress(600);
    });

    /// <summary>
    /// Fills the chat before it opens, with a long name, markup, right-to-left text and emojis. The
    /// given action runs last, on the open chat, and can change its state.
    /// </summary>
    static HandReplay Talk(Action<ChatBox> more) => Over("all-in", room =>
    {
        room.Gifts.Gift(new() { From = 1, GiftId = 12, Sits = [2] });
        Say(1, LongName, "Four aces on the river, and I had folded a <b>full house</b> one card before 😱");
        Say(2, "ليلى", "حظا سعيدا للجميع من يجلس معي الليلة؟");
        Say(room.CurrentUserSitNo, Values.MyInfo.Username, "Nice hand");
        Say(3, "Yuki", "😂🙈");
        room.ShowCards(new() { SitNo = 5, HandTypeId = 1, Cards = ["Ah", "As"] });
        Viewers.ChatBox.ShowPublicChat();
        more(Viewers.ChatBox);

        // Takes the user id from the seat, so it throws for an empty one.
        void Say(int sitNo, string name, string text) =>
            ChatPushes.Public(new() { SitNo = sitNo, UserId = room.Sits[sitNo].Player!.Id, Username = name, Message = text });
    });

    internal static HandReplay Over(string hand, Action<Room> show)
    {
        string[] gifts = "Smile Laugh Wink Love Kiss Cool Party Think Sleep Cry Angry Shock Devil Money Clown Clap Pray".Split();
        // The id is the position in the list, and the cost doubles with each: 10,000 for Smile,
        // 320,000 for Cool at id 5, 655,360,000 for Pray at id 16.
        Values.Emojis = [.. gifts.Select((name, id) => new Emoji { Id = id, Name = name, Cost = 10_000L << id })];
        Values.FavoriteEmojis = ["1", "5"];
        // Keeps the pushes before the first MarkTurn and sets their time to 0, so the table fills
        // at once and no turn begins.
        var replay = new HandReplay([.. HandReplay.Read(hand).TakeWhile(push => push.Name != "MarkTurn").Select(push => push with { At = 0 })]);
        // The room is only used once the replay is shown and has had half a second to work through
        // those pushes.
        replay.WhenShown(() => replay.After(0.5, () => show(replay.Room)));
        return replay;
    }
}
