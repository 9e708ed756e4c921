/*
 * Exercises the chat box: quick lines, private conversations, voice messages and the chat at a
 * table. Command makes the other side write or makes a request fail, ChatPushes feeds in messages
 * directly, and OnServer reads or changes the server's state for comparison. Private tests open a
 * conversation through the helpers at the end, which wait for the rows before pressing them. Lines
 * and Recorder read the shared ChatBox, so they reflect whichever conversation is open.
 */
using Avalonia.Headless;
using Avalonia.Input;
using Avalonia.VisualTree;
using Vell.Server;

namespace Vell.Client.Tests;

public class ChatTests : SocialTest
{
    static ChatBox Box => Viewers.ChatBox;
    /// <summary>
    /// Holds banners such as "Today" as well as messages, so tests that compare messages by
    /// position filter on IsBanner first.
    /// </summary>
    static IReadOnlyList<ChatEntry> Lines => Box.PrivateChatVAV.Lines.Entries;
    static SoundRecorder Recorder => Box.Input.SoundRecorder;

    [AvaloniaFact]
    public void The_townsfolk_understand_every_quick_line_in_each_language()
    {
        // English comes last for two reasons: lines[^1] is then the English list, and English
        // stays the active language afterwards.
        var lines = Array.ConvertAll(["ar-SA", "tr-TR", "en-US"], language =>
        {
            Localization.SetLanguage(language);
            return Localization.Text("ChatPresetList").Split(',');
        });
        foreach (var (place, english) in lines[^1].Index())
        {
            // Lines are matched by their place in the list, so every language must keep the
            // English order. A translation counts as understood when it draws the same set of
            // answers.
            Assert.All(lines, own => Assert.Equal(Answers(english), Answers(own[place])));
            // An answer that a bare "?" also gets would mean that the line was not recognised.
            Assert.DoesNotContain(Answers("?").First(), Answers(english));
        }

        // One line can have several answers, so 80 draws gather the variants; the sorted set makes
        // the comparison independent of the order drawn.
        static SortedSet<string> Answers(string line) => [.. Enumerable.Range(0, 80).Select(_ => SmallTalk.AnswerTo(line, "en-US"))];
    }

    [AvaloniaFact]
    public void The_console_types_any_character_into_the_open_chat_and_refuses_what_is_none()
    {
        Assert.NotEqual("Done.", GameConsole.Run("keycap"));
        Box.ToGlobalChat();
        Box.Input.Append("gone");
        // D800 is half of a surrogate pair, 110000 lies beyond the last code point 10FFFF and x is
        // no hexadecimal number, so these three must add nothing. What remains is 1F600 followed
        // by the keycap, which is "#" with two combining characters; the earlier "gone" must have
        // vanished.
        foreach (var line in new[] { "codepoint 1F600", "codepoint D800", "codepoint 110000", "codepoint x", "keycap" }) GameConsole.Run(line);
        Assert.Equal("😀#\uFE0F\u20E3", Box.Input.Chat_Input.Text);
    }

    [AvaloniaFact]
    public void Messages_are_counted_until_they_are_read_and_a_friend_answers()
    {
        Command("conversation 40");
        Command("message are you there?");
        Until(() => Values.ChatPrivateUnread == 1);
        Box.ToGlobalChat();
        // The count is 1 from the pushed message alone and reaches 28 once the global chat is
        // opened.
        Until(() => Values.ChatPrivateUnread == 28);

        OpenFirstConversation();
        Assert.Equal((0, "are you there?"), (Values.ChatPrivateUnread, Lines[^1].Text));
        Assert.Equal("Today", Lines.Last(line => line.IsBanner).Text);
        Assert.NotNull(Box.PrivateChatVAV.Lines.RowOf(Lines.Count - 1));

        var before = Lines.Count;
        Box.Input.AddToChatOutput("hello", preset: false);
        // Two more lines are awaited, the player's own and the friend's answer. The answer must
        // not count as unread, since the conversation is open.
        GoOnUntil(() => Lines.Count == before + 2);
        Assert.Equal([true, false], Lines.TakeLast(2).Select(line => line.IsMine));
        Assert.Equal(0, Values.ChatPrivateUnread);
    }

    [AvaloniaFact]
    public void A_first_message_sent_from_elsewhere_stands_under_the_friends_name()
    {
        Box.ShowFriendsPage();
        Settle();
        Box.ChatFriendsVAV.SetFriends([new() { UserId = "lola", Username = "Lola", PlayerOnline = new() }]);
        // The message carries ids but no name, so "Lola" can come only from the friends list set
        // just before. As the sender is the player himself, the conversation belongs to ToId.
        ChatBox.NewPrivateMessage(new() { FromId = Values.MyInfo.UserId, ToId = "lola", Data = "hi" });
        Assert.Equal("Lola", Box.ChannelVAV.MasterData[0].Username);
    }

    [AvaloniaFact]
    public void A_line_that_does_not_leave_comes_back_and_a_former_friend_is_told_of_once()
    {
        Command("message");
        OpenFirstConversation();
        Command("refuse");
        Box.Input.AddToChatOutput("a long thought", preset: false);
        Until(() => Box.Input.Chat_Input.Text == "a long thought");

        // Ends the friendship through the API and leaves the conversation open, so the two sends
        // that follow meet a partner who is no longer a friend. Both fail, yet the notice may
        // stand there once.
        Ask<int>((reply, failed) => Api.Friends.Remove(Box.Partner!.UserId, (_, left) => reply(left), failed));
        foreach (var text in new[] { "a long thought", "anybody?" })
        {
            Box.Input.AddToChatOutput(text, preset: false);
            CatchUp();
        }
        Assert.Single(Lines, line => line.Text == Localization.Text("Chat/UserRemovedFriend"));
        Assert.Empty(Box.ChannelVAV.MasterData);
    }

    [AvaloniaTheory]
    [InlineData("a b", "b c", "a b c")]
    [InlineData("a", "b c", "a b c")]
    [InlineData("a b c", "b c", "a b c")]
    [InlineData("", "a", "a")]
    public void What_arrives_while_the_history_loads_is_shown_once(string history, string pushed, string shown)
    {
        Box.ShowPrivateChat("other", "Other", null);
        // The pushes come before SetMessages, as they would during loading. With history "a b" and
        // pushes "b c", b is in both and must show once, while c has to survive behind the
        // history.
        foreach (var text in pushed.Split(' ')) ChatPushes.Private(new() { FromId = "other", Data = text });
        // Splitting an empty history would otherwise give one empty word and so an empty message.
        var words = history.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        Box.PrivateChatVAV.SetMessages([.. words.Select(text => new Message { UserId = "other", Data = text, CreatedDate = Use.GetTime })]);
        Assert.Equal(shown, string.Join(' ', Lines.Where(line => !line.IsBanner).Select(line => line.Text)));
    }

    [AvaloniaFact]
    public void A_conversation_tells_the_time_when_the_side_or_the_minute_changes()
    {
        Box.ShowPrivateChat("other", "Other", null);
        // Rounded down to a full minute, so that now - 60 and now - 1 share the minute before. The
        // headers follow from that: the first line has one, the second has the same side and
        // minute and has none, the third starts a new minute, and the fourth changes sides.
        var now = Use.GetTime / 60 * 60;
        Box.PrivateChatVAV.SetMessages(
        [
            new() { UserId = "other", Type = MessageType.Audio, Data = "3:clip", CreatedDate = now - 60 },
            new() { UserId = "other", CreatedDate = now - 1 },
            new() { UserId = "other", CreatedDate = now },
            new() { UserId = Values.MyInfo.UserId, CreatedDate = now },
        ]);
        Assert.Equal([true, false, true, true], Lines.Where(line => !line.IsBanner).Select(line => line.HasHeader));
    }

    [AvaloniaFact]
    public void An_open_conversation_shows_what_was_written_while_the_line_was_cut()
    {
        Command("message");
        OpenFirstConversation();
        var friendId = Box.Partner!.UserId;
        Command("cut");
        Until(() => IsReconnectPanelUp);
        // Sent on the server while the client is disconnected, so the line can reach the screen
        // only through what the client fetches after reconnecting.
        OnServer(player => Server.World.Get<PrivateMessages>().Send(Server.World.Accounts.Find(friendId)!, player, MessageType.Text, "anybody?"));
        // Cuts the wait short, but only if a reconnect is still being counted down.
        if (Timer.Timers.ContainsKey("Reconnect")) Viewers.AutoReconnecting.SetReconnect(0);
        RunUntil(() => Lines is [.., { Text: "anybody?" }] && Values.ChatPrivateUnread == 0);
    }

    [AvaloniaFact]
    public void A_conversation_pushed_aside_can_be_thrown_away_with_its_unread_messages()
    {
        Command("message");
        var row = FirstConversation();
        var middle = Window.MiddleOf(row);
        Window.MouseDown(middle, MouseButton.Left);
        // A drag of 24 to the left must push the row aside without opening it, hence the null
        // Partner and the message still unread.
        Window.MouseMove(middle - new Point(24, 0), RawInputModifiers.LeftMouseButton);
        Window.MouseUp(middle - new Point(24, 0), MouseButton.Left);
        Settle();
        Assert.Equal((1, null), (Values.ChatPrivateUnread, Box.Partner));

        Press(row.Children.OfType<Button>().Single(key => key.IsVisible && key.Content is Icon));
        Settle();
        Assert.Equal((0, 0), (Values.ChatPrivateUnread, Box.ChannelVAV.Rows.Items.Count));
        // The row and the count vanish locally at once; the server's own list is polled because it
        // may follow later.
        RunUntil(() => Ask<PagingModel<List<ChannelListReponse>>>((reply, failed) => Api.Chat.Channels(reply, failed)).Total == 0);
    }

    [AvaloniaFact]
    public void A_voice_message_costs_gold_only_when_it_arrives_and_can_be_played()
    {
        Command("voice expired");
        OpenFirstConversation();
        var gold = Values.MyInfo.Gold;
        // Too short to send: Upload closes the recorder and takes no gold.
        Record(seconds: 0.9);
        Recorder.Upload();
        Assert.Equal((false, gold), (Recorder.IsVisible, Values.MyInfo.Gold));

        Record(seconds: 2.5);
        Command("failweb 1 privateMessage");
        Recorder.Upload();
        Until(() => !Recorder.isUploading);
        // After a failed upload the recorder stays open with the recording, so that the next
        // Upload can send it again without a new Record.
        Assert.Equal((true, gold), (Recorder.IsVisible, Values.MyInfo.Gold));

        Recorder.Upload();
        // Checked without any wait: the price shows at once, and the later check confirms it
        // against the server.
        Assert.Equal(gold - 1, Values.MyInfo.Gold);
        Until(() => !Recorder.IsVisible && Lines[^1].IsMine);
        Assert.Equal((gold - 1, gold - 1, "00:02"), (Values.MyInfo.Gold, OnServer(account => account.Info.Gold), Lines[^1].AudioLength));

        Settle(0.5);
        // The rows run from old to new, so players[0] is the expired message and players[1] the
        // one just sent. The Settle before this lets the new row be built.
        var players = Box.PrivateChatVAV.Lines.Rows.SelectMany(row => row.GetVisualDescendants().OfType<RecordPlayer>()).ToList();
        players.ForEach(player => player.Play());
        Until(() => players[0].Expired.IsVisible && players[1].isPlaying);
        Assert.Equal(2.5, Box.PrivateChatVAV.Lines.Playback.Playing!.AudioClip!.Length, tolerance: 0.15);
        // Play on a message that is already playing stops it.
        players[1].Play();
        Assert.False(players[1].isPlaying);
    }

    [AvaloniaFact]
    public void After_a_lost_reply_the_same_voice_message_is_not_sent_twice_and_the_next_is_not_held_for_it()
    {
        Command("message");
        OpenFirstConversation();
        var gold = Values.MyInfo.Gold;
        // The server accepts the recording but its reply is lost. In the first round the same
        // recording is sent again and must count once; in the second it is dropped and one of 3
        // seconds goes out, which must count as new. That makes lengths of 2, 2 and 3 seconds and
        // three gold in all.
        foreach (var next in (double[])[2, 3])
        {
            Record(seconds: 2);
            Command("losereply 1");
            Recorder.Upload();
            Until(() => !Recorder.isUploading);
            Assert.True(Recorder.IsVisible);
            if (next != 2)
            {
                Recorder.FinishRecording(cancelled: true);
                Record(next);
            }
            Recorder.Upload();
            Until(() => !Recorder.IsVisible);
            Until(() => Values.MyInfo.Gold == OnServer(account => account.Info.Gold));
            CatchUp();
        }
        Assert.Equal(["00:02", "00:02", "00:03"], Lines.Where(line => line.Type == MessageType.Audio).Select(line => line.AudioLength));
        Assert.Equal((gold - 3, gold - 3), (Values.MyInfo.Gold, OnServer(account => account.Info.Gold)));
    }

    [AvaloniaFact]
    public void What_was_said_at_a_table_outlasts_a_cut_line_but_not_the_table()
    {
        Join(PokerMode.Holdem);
        ChatPushes.Public(new() { UserId = "talker", Message = "still there?" });
        Rejoin();
        Assert.True(WasSaid());
        AskForSeat(PokerMode.Omaha);
        // The old lines may go only with the move to another table, so the check waits until the
        // new room's mode has arrived.
        GoOnUntil(() => Room.Info!.Mode == PokerMode.Omaha);
        Assert.False(WasSaid());

        static bool WasSaid() => ChatBox.PublicMessages.Exists(line => line.CopyMessage == "still there?");
    }

    [AvaloniaFact]
    public void The_tables_chat_shows_the_last_hundred_that_pass_the_filter()
    {
        Watch(PokerMode.Holdem);
        ChatBox.PublicMessages.Clear();
        // With "sat down" there are 151 messages, so the last hundred start at "51". Once the
        // filter hides "sat down", they run from "50" to "149": the limit applies to what passes
        // the filter, not to what was stored.
        for (var number = 0; number < 150; number++) ChatPushes.Public(new() { SitNo = -1, UserId = "talker", Message = $"{number}" });
        ChatBox.NewPublicMessage(new() { Type = MessageType.Sit_In_Out, Message = "sat down" });
        LocalSettings.Set(ChatSettings.Key, "[true]");
        Box.ShowPublicChat();
        Assert.Equal(("51", "sat down", 0), (Box.ChatVAV.Entries[0].Text, Box.ChatVAV.Entries[^1].Text, Values.ChatPublicUnread));
        // One talker wrote all the numbered lines, so only the first carries a header; "sat down"
        // is left out of the count.
        Assert.Single(Box.ChatVAV.Entries.SkipLast(1), line => line.HasHeader);

        ((ChatSettings)((Flyout)Box.FilterKey.Flyout!).Content!).Children.OfType<CheckBox>().ElementAt(1).IsChecked = true;
        Assert.Equal(("50", "149"), (Box.ChatVAV.Entries[0].Text, Box.ChatVAV.Entries[^1].Text));
        Assert.Equal("[false,true,false,false]", LocalSettings.GetString(ChatSettings.Key));

        Box.ShowGameLog();
        Settle();
        Window.Press(PhysicalKey.Escape);
        Settle();
        Assert.True(ChatBox.IsShowing);
    }

    /// <summary>
    /// Replaces the microphone by a tone, so a recording has its full length without real time
    /// passing. The permission is stored first, so that StartRecord can begin at once.
    /// </summary>
    static void Record(double seconds)
    {
        LocalSettings.Set("MicrophonePermission", 1);
        Recorder.OpenMicrophone = _ => new Tone(seconds);
        Recorder.StartRecord();
        Assert.True(Recorder.isRecording);
    }

    ChannelHolder FirstConversation()
    {
        Box.ToGlobalChat();
        Until(() => Box.ChannelVAV.MasterData.Count > 0);
        Settle();
        return (ChannelHolder)Box.ChannelVAV.Rows.RowOf(0)!;
    }

    /// <summary>
    /// Needs a conversation that holds at least one line; with an empty one the wait could not end.
    /// </summary>
    void OpenFirstConversation()
    {
        Press(FirstConversation());
        Until(() => Lines.Count > 0);
        Settle();
    }

    sealed class Tone(double seconds) : IMicrophone
    {
        /// <summary>
        /// Hands over the whole tone at once, seconds times Rate samples, swinging between -0.5 and
        /// 0.5.
        /// </summary>
        public float[] Heard() => [.. Enumerable.Range(0, (int)(seconds * IMicrophone.Rate)).Select(sample => MathF.Sin(sample / 20f) / 2)];

        public void Dispose() { }
    }
}
