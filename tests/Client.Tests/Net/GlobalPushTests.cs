/*
 * Checks what the hub's pushes leave in Values, the store shared by the tests here. A push takes
 * one of two ways: Connect and Push send it over the scripted server's link, and Until or RunUntil
 * waits for its effects, while Receive hands it straight to Connection.FakeMessage. Tests that go
 * over the link set Server.Answer before Connect, because the pushes lead to web requests that
 * need a reply. Say is Receive for a chat line and returns the line as the chat box keeps it.
 */
namespace Vell.Client.Tests;

public class GlobalPushTests : ScriptedTest
{
    [AvaloniaFact]
    public void The_greeting_and_the_player_fill_the_store()
    {
        Values.FriendsStateAction = _ => { };
        Server.Answer = _ => (200, Json.WriteWhole(new BonusStateResponse { BonusCount = 2, DailyVideo = 5, LevelUpVideo = 1, InvitesCount = 3, Daily = 60 }));
        // One of the two stakes is disabled, and Assert.Single below holds only if it was dropped
        // and GroupId 2 is left. The language "n/a" has to end up as en-US in the SaveSettings
        // request.
        Connect();
        Push("LoginOk", Json.WriteWhole(new LoginOkInfo
        {
            Token = "",
            Settings = new() { Language = "n/a" },
            LobbyItems = [new() { Stakes = [new() { Enable = false }, new() { Enable = true, GroupId = 2 }] }],
        }));
        Push("CurrentUserInfo", Json.WriteWhole(new CurrentUserInfo { UserId = "me", Chip = 900 }));
        // The two pushes set off work on both lines, so the wait covers the bonus state, two hub
        // calls and two web requests. Checking after just one of them could look at a half-filled
        // store.
        Until(() => Values.BonusState.IsReady && Link.Calls.Count == 2 && Server.Requests.Count == 2);

        Assert.Equal(("first-token", 2), (Values.TokenResponse?.Token, Assert.Single(Values.LoginOk!.LobbyItems[0].Stakes).GroupId));
        Assert.Equal(["""Ps[{"t":1,"e":false}]""", """Ps[{"t":0,"e":true}]"""], Link.Calls);
        Assert.Contains("\"l\":\"en-US\"", Server.Requests.Single(request => request.Target == "/User/SaveSettings").Body);
        Assert.Equal((900, 4, 3), (Values.MyInfo.Chip, Values.InboxBonusCount, Values.InvitesCount));
        Assert.Contains("Daily", Timer.Timers.Keys);
    }

    [AvaloniaFact]
    public void A_failed_bonus_state_is_asked_for_again()
    {
        // The request being answered is already counted, so requests 1 and 2 get 503 and request 3
        // gets ticket 7. That is why the count ends at exactly 3.
        Server.Answer = _ => Server.Requests.Count < 3 ? (503, "") : (200, """{"t":7}""");
        Connect();
        Push("CurrentUserInfo", """{"i":"me"}""");
        RunUntil(() => Values.BonusState.IsReady);
        Assert.Equal((7, 3), (Values.BonusState.Ticket, Server.Requests.Count));
    }

    [AvaloniaFact]
    public void The_next_player_inherits_no_countdown()
    {
        Values.GameSettings = new() { League = { Leagues = [new() { Id = 0 }, new() { Id = 1, SafeZone = 100 }] } };
        // The first player's league has 2 seconds left and the boost and chip box 600. The second
        // push brings none of these, so each must be gone and not merged over.
        Receive("CurrentUserInfo", new CurrentUserInfo { UserId = "a", Boost = { Xp = 600 }, ChipBox = { Expire = 600 }, League = { TimeLeft = 2 } });
        Receive("CurrentUserInfo", new CurrentUserInfo { UserId = "b", League = { Id = 1 } });
        // Three seconds go past the 2 that player a had left, so a league countdown that survived
        // the change of player would have run out by now and could alter b's league 1.
        Clock.Step(3);
        Assert.Equal((0, 0, 1), (Values.MyInfo.Boost.Xp, Values.MyInfo.ChipBox.Expire, Values.MyInfo.League.Id));
    }

    /// <summary>
    /// In the first case no "r" stands at the top level, so level 4 stays. In the second the null
    /// "r" inside "c" is passed over and the outer one sets level 5.
    /// </summary>
    [AvaloniaTheory]
    [InlineData("""{"c":{"t":50}}""", 4)]
    [InlineData("""{"c":{"t":50,"r":null},"r":{"l":5}}""", 5)]
    public void Challenge_progress_replaces_the_rush_pass_only_when_it_brings_one(string update, int level)
    {
        Values.RushInfo.Level = 4;
        Receive("ChallengeUpdate", Json.Read<object>(update));
        Assert.Equal((50, level), (Values.ChallengeInfov2.TimeLeft, Values.RushInfo.Level));
    }

    /// <summary>
    /// Only a text made of emoji, with or without spaces, gets a size tag; letters beside them, as
    /// in "hi😀", leave it plain. Two emoji get 100 in chat and three get 95, while the seat shows
    /// both at 70. Fifteen come down to 45 in both places. CopyMessage keeps the text without tags.
    /// </summary>
    [AvaloniaTheory]
    [InlineData("hello", "hello", "hello")]
    [InlineData("😀😀", "<size=100>😀😀</size>", "<size=70>😀😀</size>")]
    [InlineData("😀 😀😀", "<size=95>😀 😀😀</size>", "<size=70>😀 😀😀</size>")]
    [InlineData("😀😀😀😀😀😀😀😀😀😀😀😀😀😀😀", "<size=45>😀😀😀😀😀😀😀😀😀😀😀😀😀😀😀</size>", "<size=45>😀😀😀😀😀😀😀😀😀😀😀😀😀😀😀</size>")]
    [InlineData("hi😀", "hi😀", "hi😀")]
    [InlineData("مرحبا يا أصدقاء", "مرحبا يا أصدقاء", "مرحبا يا أصدقاء")]
    [InlineData("  ", "  ", "  ")]
    public void Only_emoji_are_enlarged(string text, string inChat, string atSeat)
    {
        var line = Say(new() { Message = text });
        Assert.Equal((inChat, atSeat, text), (line.Message, line.SitMsg, line.CopyMessage));
    }

    [AvaloniaFact]
    public void Chat_and_names_cannot_bring_markup()
    {
        // The text begins by closing a noparse tag, which would end a protecting pair put around
        // it, and then brings tags of its own. Markup.Plain must return it character for
        // character, which shows that no part was taken as markup.
        const string Trick = "</noparse><size=900>boo <sprite=0>";
        var line = Say(new() { Message = Trick });
        Assert.Equal((Trick, Trick, Trick), (Markup.Plain(line.Message), Markup.Plain(line.SitMsg), line.CopyMessage));
        // A SitMsg that comes with the push is not used; the seat text is made from Message.
        Assert.Equal("", Say(new() { Message = "", SitMsg = Trick }).SitMsg);

        // Player names reach the error text too, joined by a comma, so they need the same
        // protection as chat.
        RoomInfoSits[] blockers = [new() { Name = "A" }, new() { Name = Trick }];
        Receive("SitKo", new ErrorInfo { ErrorMessageCode = ErrorMessageCode.SitBlocked, Data = blockers });
        Assert.Equal("\nA, " + Trick, Markup.Plain(Localization.GetToken("sitBlockedData")));
    }

    [AvaloniaFact]
    public void A_voice_line_is_split_into_length_and_clip()
    {
        // The number before the colon is seconds, 65 = 60 + 5, hence 01:05. What follows the colon
        // replaces Message as the clip's key.
        var line = Say(new() { Type = MessageType.Audio, Message = "65:clip-key" });
        Assert.Equal(("01:05", "clip-key"), (line.audioLength, line.Message));
    }

    /// <summary>
    /// The code decides which token is filled and from which part of the data: 101 takes "n" and
    /// shortens 2500000 to 2.5M, 109 takes "a", and 106 turns 90 seconds into 01:30. A refused
    /// CreateKo with 0 seconds still shows 00:01, under error -800. The quick join is freed each
    /// time, but RoomMessagesAdder stays on only for 101 and 109.
    /// </summary>
    [AvaloniaTheory]
    [InlineData("JoinKo", 101, """{"n":2500000,"a":1000}""", 101, "NeedChipAmount", "2.5M", true)]
    [InlineData("HyperJoinError", 109, """{"n":30,"a":5}""", 109, "AvailableGold", "5", true)]
    [InlineData("JoinKo", 106, "90", 106, "KickedTimeLeft", "01:30", false)]
    [InlineData("CreateKo", 106, "0", -800, "KickedTimeLeft", "00:01", false)]
    [InlineData("JoinKo", 203, "null", 203, "none", null, false)]
    public void A_refusal_frees_the_quick_join_and_tells_why(string name, int code, string data, int shown, string token, string? value, bool stillHolds)
    {
        (Connection.canHyperJoin, Connection.RoomMessagesAdder) = (false, true);
        Receive(name, Json.Read<object>($$"""{"c":{{code}},"o":{{data}}}"""));
        Assert.Equal((shown, value, true, stillHolds), ((int?)ShownError, Localization.GetToken(token), Connection.canHyperJoin, Connection.RoomMessagesAdder));
    }

    [AvaloniaFact]
    public void Only_the_players_own_picture_is_kept()
    {
        Receive("UpdatePublicValues", new PlayerUpdatePublicValues { UserId = "me", Picture = "/mine.png" });
        // The neighbour's push comes last, so it would replace the picture if the user id were not
        // compared.
        Receive("UpdatePublicValues", new PlayerUpdatePublicValues { UserId = "neighbour", Picture = "/theirs.png" });
        Assert.Equal("/mine.png", Values.MyInfo.UploadPicture);
    }

    [AvaloniaFact]
    public void Rewards_are_booked_whatever_screen_is_open()
    {
        (Values.MyInfo.Chip, Values.MyInfo.Gold, Values.BonusState.Ticket) = (100, 10, 1);
        // The ticket reward is added, 1 + 4 = 5, and the two achievements count as 2. The gift of
        // 5 chips goes to the inbox count and not into the chips.
        Receive("RewardTicket", 4);
        Receive("Achieved", new[] { 3, 8 });
        Receive("ChipReceive", new ChipSended { Type = PlayerRequestType.ChipGift, Chip = 5 });
        // Collected is added, 100 + 50 = 150, whereas GoldAmount is the new balance and replaces
        // 10 by 7. The refused answer after it must change neither.
        Receive("TaxPay", new TaxPayResult { Response = new() { Success = true, Collected = 50, GoldAmount = 7 } });
        Receive("TaxPay", new TaxPayResult { Response = new() { Success = false, Collected = 50 } });
        Assert.Equal((5, 2, 1), (Values.BonusState.Ticket, Values.CollectableAchievement, Values.InboxBonusCount));
        Assert.Equal((150, 7), (Values.MyInfo.Chip, Values.MyInfo.Gold));
    }

    [AvaloniaFact]
    public void A_friends_state_goes_to_one_listener_only()
    {
        List<string> heard = [];
        Values.FriendsStateAction = _ => heard.Add("friends");
        Receive("FriendState", new PlayerState());
        // The friends' listener is still set here, so the second push shows that the recent
        // players' listener goes first and keeps the push to itself.
        Values.Last100StateAction = _ => heard.Add("recent");
        Receive("FriendState", new PlayerState());
        Assert.Equal(["friends", "recent"], heard);
    }

    PublicMessage Say(PublicMessage line)
    {
        Receive("PublicMessage", line);
        return ChatBox.PublicMessages[^1];
    }

    /// <summary>
    /// Goes past the server and the link, so no Connect is needed. The check of Reports makes an
    /// error that was caught and reported while the push was handled fail the test.
    /// </summary>
    void Receive(string name, object? payload)
    {
        Connection.FakeMessage(name, payload);
        Clock.Step(0);
        Assert.Empty(Reports);
    }
}
