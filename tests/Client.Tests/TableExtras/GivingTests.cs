/*
 * Plays a seated player who gives gifts, tips the dealer and chats by real clicks, drags and keys,
 * against a local server. The constructor joins a five-seat Holdem table and goes on until
 * somebody else sits there. An action is followed by Until, which waits for the server's push or
 * for the value it changes, and the client's numbers are then compared with those read through
 * OnServer. Settle has to run before a click or a drag, because panels slide and their parts are
 * found by position.
 */
using Avalonia.Headless;
using Avalonia.Input;
using Avalonia.VisualTree;

namespace Vell.Client.Tests;

/// <summary>Gifts, tips and chat, by mouse and keyboard, at a table of the local server.</summary>
public class GivingTests : AtTableTest
{
    public GivingTests()
    {
        Join(PokerMode.Holdem, seats: 5);
        // The own seat counts as one, so more than one occupied seat means there is somebody to
        // receive a gift.
        GoOnUntil(() => Room.Sits.Count(sit => !sit.IsFree) > 1);
        Settle(1.5);
    }

    static RoomGiftSender Tray => Viewers.RoomGiftSender;
    static ChatInputBar Chat => Viewers.ChatBox.Input;
    /// <summary>
    /// Looked up again at each use. In Tap(FirstGift.Image) the argument is read before Tap
    /// settles, so the tray must have been opened and settled beforehand.
    /// </summary>
    static GiftItemDragDrop FirstGift => (GiftItemDragDrop)Tray.Gifts.RowOf(0)!;

    [AvaloniaFact]
    public void Every_animated_gift_plays_its_sheet_and_a_late_sheet_does_not_replace_a_newer_gift()
    {
        var (sit, animated) = (Room.Sits[Room.CurrentUserSitNo], Values.Emojis.Where(gift => gift.IsAnimate).ToList());
        var flight = sit.RoomGiftItemObj;
        Assert.NotEmpty(animated);
        foreach (var gift in animated)
        {
            Send(gift);
            // The sheet arrives some time after SetMove returns, so the test waits for its frames
            // before it sends the next gift.
            Until(() => flight.Frames.Count > 1);
        }

        Send(animated[0]);
        // Sent without a wait, so the sheet of the animated gift may still be loading when the
        // plain one takes its place.
        Send(Values.Emojis[0]);
        // Asks for the same sheet only to learn when it has loaded. After that the flight must
        // still show the plain gift: its sprite, and no source from the sheet.
        var sheet = AManager.LoadAssetAsync<Atlas>(GiftPicture.SheetKey(animated[0].Id));
        Until(() => sheet.Succeeded);
        Assert.Equal((null, Values.Emojis[0].Name), (flight.Source, flight.Sprite));

        void Send(Emoji gift) => flight.SetMove(sit, new() { GiftId = gift.Id, GiftType = gift.Type });
    }

    [AvaloniaFact]
    public void Gifts_go_where_they_are_aimed_and_cost_what_the_server_takes()
    {
        var other = Room.Sits.First(sit => !sit.IsFree && sit.SitNo != Room.CurrentUserSitNo).SitNo;
        var price = Values.Emojis[0].Cost;

        // Without an aim a tap gives to the own seat, and with one to the seat aimed at. A drag
        // goes where it is dropped, even if the tray was opened for another seat.
        Assert.Equal([Room.CurrentUserSitNo], Given(() => Tap(FirstGift.Image)).Sits);
        Assert.Equal([other], Given(() => Tap(FirstGift.Image), aimedAt: other).Sits);
        Assert.Equal([GiftTarget.Dealer], Given(() => DragTo(GiftTarget.Dealer), aimedAt: other).Sits);
        Assert.True(Room.DealerTip.DealerGift.IsShown);
        var round = Given(() => DragTo(GiftTarget.Everyone));
        // The pushed price is the total for the round: with three seats it is three times the cost
        // of one gift.
        Assert.True(round.Sits.Length > 1 && round.Price == round.Sits.Length * price);

        // Opens the tray, gives and returns the server's push. The earlier pushes are counted
        // before the gift is given, since they stay in the list and the last of them could be
        // taken for the answer. The balance is compared after CatchUp, when the client has heard
        // everything.
        RoomGiftSendInfo Given(Action give, int? aimedAt = null)
        {
            Room.OpenEmojies(aimedAt);
            Settle();
            var gifts = Pushed("Gift").Count();
            give();
            Until(() => Pushed("Gift").Count() > gifts);
            CatchUp();
            Assert.Equal(OnServer(account => Server.World.Tables.ShownChips(account)), Values.MyInfo.Chip); // a blind may lie in the pot
            Assert.False(Tray.IsOpen);
            return Use.ToDeSerialize<RoomGiftSendInfo>(Pushed("Gift").Last())!;
        }
    }

    [AvaloniaFact]
    public void A_prize_that_comes_at_the_table_flies_into_the_balance_that_the_table_shows()
    {
        // The table already shows the chips, so a prize of chips alone brings up no row of
        // balances. Gold has no such place, so the second prize brings a row with gold and without
        // chips.
        RewardShow.Play(new() { Chips = 5 });
        Clock.Step(0.5);
        Assert.Empty(Window.VisibleParts.OfType<Balances>());
        RewardShow.Play(new() { Chips = 5, Gold = 5 });
        Clock.Step(0.5);
        var row = Assert.Single(Window.VisibleParts.OfType<Balances>());
        Assert.Equal((false, true), (row.Chips.IsShown, row.Gold.IsShown));
    }

    [AvaloniaFact]
    public void A_favourite_is_kept_by_the_server_and_sends_nothing()
    {
        Tap(Room.Chat.emojiButton);
        DragTo(GiftTarget.Favorites);
        // The favourites change when the server has answered, which is why the test waits here
        // before it asks the server for its own list.
        Until(() => Values.FavoriteEmojis is ["1"]);
        Assert.Equal([1], OnServer(account => account.FavoriteGifts.ToArray()));

        Tap(Room.Chat.emojiButton);
        Tray.Tabs.SelectedIndex = (int)RoomGiftType.Favorites;
        Settle();
        // The same button takes the favourite away again, and the tab empties once the server has
        // confirmed it. No gift may have been pushed in either step.
        Tap(FirstGift.FavoriteButton);
        Until(() => Tray.Gifts.Items.Count == 0);
        Assert.Empty(OnServer(account => account.FavoriteGifts.ToArray()));
        Assert.Empty(Pushed("Gift"));
    }

    [AvaloniaFact]
    public void A_tip_costs_a_small_blind_and_is_thanked_and_standing_up_takes_the_keys_away()
    {
        Settle();
        // Both balances are read before the click, so that the client and the server can each be
        // shown to lose exactly one small blind.
        var (own, booked) = (Values.MyInfo.Chip, ChipsOnServer);
        Window.Click(Room.DealerTip.TipButton);
        Until(() => Pushed("DealerTip").Any());
        Assert.Equal((Room.Info!.SmallBlind, Room.Info.SmallBlind), (own - Values.MyInfo.Chip, booked - ChipsOnServer));
        Clock.Step(1.1);
        Assert.True(Room.DealerTip.DealerChatBubble.IsShown);

        // The tray is opened first, so that standing up has something to close.
        Room.OpenEmojies();
        Connection.Standup();
        GoOnUntil(() => !Room.CurrentUserIsSit);
        Assert.False(Tray.IsOpen || Room.DealerTip.TipButton.IsVisible || Room.Chat.chatButton.IsVisible);
    }

    [AvaloniaFact]
    public void A_typed_line_reaches_the_table_without_bad_words_and_only_once()
    {
        Tap(Room.Chat.chatButton);
        Type("<size=99>you BASTARD");
        Until(() => OwnLines().Any());
        // Typed right after the last line, this one is held back and stays in the input for the
        // player to send later.
        Type("too soon");
        Assert.Equal("too soon", Chat.Chat_Input.Text);

        Chat.Chat_Input.Text = "";
        Clock.Step(1.1);
        // More than a second has passed, but the line differs from the first by one character and
        // is not sent. It must also leave the input empty, since the next line arrives as "😀!"
        // with nothing before it.
        Type("<size=99>you BASTARD!");
        Tap(Chat.EmojiKey);
        Settle();
        Tap(Chat.MiniEmojiesPanel.GetVisualDescendants().OfType<Button>().First(key => key.DataContext is "😀"));
        Type("!");
        Until(() => OwnLines().Count() > 1);
        // The typed tag comes out as plain text, so it was escaped and not taken as markup.
        Assert.Equal(["<size=99>you 🤬", "😀!"], OwnLines().Select(line => Markup.Plain(ChatLine.Words(line))));

        static IEnumerable<PublicMessage> OwnLines() => ChatBox.PublicMessages.Where(line => line.IsSpoken() && line.UserId == Values.MyInfo.UserId);
    }

    [AvaloniaFact]
    public void A_ban_shuts_the_input_until_it_is_over_and_paid_for()
    {
        var gold = Values.MyInfo.Gold;
        Command("chatban 3");
        Until(() => Values.MyInfo.ChatBannedTimeLeft > 0);
        Tap(Room.Chat.chatButton);
        // While the ban runs neither the input nor the button that lifts it is shown, and the
        // server refuses a direct request as well.
        Assert.False(Chat.Chat_Input.IsShown || Chat.ChatBannedReActiveButton.IsShown);
        Assert.False(Ask<bool>((reply, failed) => Api.User.ReActiveChat(reply, failed)));

        // Four seconds outlast the ban of three. The button then appears, and pressing it costs 10
        // gold on both sides.
        Settle(4);
        Tap(Chat.ChatBannedReActiveButton);
        Until(() => Chat.Chat_Input.IsShown);
        Assert.Equal((gold - 10, gold - 10), (Values.MyInfo.Gold, OnServer(account => account.Info.Gold)));
    }

    void Type(string text)
    {
        Window.KeyTextInput(text);
        Window.Press(PhysicalKey.Enter);
    }

    void Tap(Control control)
    {
        Settle();
        Press(control);
    }

    /// <summary>
    /// Presses on the first gift and moves 15 pixels up, which starts the drag. The drop zones are
    /// measured after another Settle, when they have come to rest; a position taken earlier could
    /// miss them.
    /// </summary>
    void DragTo(int target)
    {
        Settle();
        var from = Window.MiddleOf(FirstGift.Image);
        Window.MouseDown(from, MouseButton.Left);
        Window.MouseMove(from - new Point(0, 15), RawInputModifiers.LeftMouseButton);
        Settle();
        var to = Window.MiddleOf(Tray.Zones.Children.OfType<RoomGiftDrop>().Single(drop => drop.TargetId == target));
        Window.MouseMove(to, RawInputModifiers.LeftMouseButton);
        Window.MouseUp(to, MouseButton.Left);
    }

    /// <summary>Lets what slides come to rest, and hears all that the server has said meanwhile.</summary>
    void Settle(double seconds = 0.4)
    {
        // Layout runs before the step, so that animations start from current sizes, and again
        // after it, because the pushes may have changed the parts. The render tick brings hit
        // testing up to date for the next click.
        Window.UpdateLayout();
        Clock.Step(seconds);
        CatchUp();
        Window.UpdateLayout();
        AvaloniaHeadlessPlatform.ForceRenderTimerTick();
    }
}
