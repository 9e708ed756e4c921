/*
 * Checks the parts of the lobby screen without a server: the player's plate, the balance, the
 * offer and lucky wheel buttons, the chat bubble and the game list. The base class fills the
 * static Values, a test adjusts them, and Open then builds the lobby and lets it come to rest.
 * Later changes to Values need the matching refresh call, such as SetChipText or SetSpecialOffer,
 * before they are asserted. Time passes only through Clock, so countdowns and animations can be
 * checked at exact moments.
 */
using Avalonia.Input;
using Avalonia.LogicalTree;
using Avalonia.VisualTree;

namespace Vell.Client.Tests;

public class LobbyScreenTests : LobbyTest
{
    static LobbyBottom Bar => Lobby.LobbyBottom;

    /// <summary>
    /// Level 0 is measured against level 1's target: 50 of 100 gives 0.5, with no badge yet. Level
    /// 7 is the last, so its own target counts: 400 of 800 gives 0.5, and 900 exceeds it, which
    /// caps the bar at 1 and puts the max mark in place of the item.
    /// </summary>
    [AvaloniaTheory]
    [InlineData(0, 50, false, 0.5, "Profile_Items_Vip1")]
    [InlineData(7, 400, true, 0.5, "Profile_Items_Vip7")]
    [InlineData(7, 900, true, 1, null)]
    public void The_VIP_bar_leads_to_the_next_item_or_the_max_mark(int level, int points, bool hasBadge, double share, string? nextItem)
    {
        Values.GameSettings!.Vip = [new() { Id = 1, Target = 100 }, new() { Id = 7, Target = 800 }];
        Values.Items = [new() { Id = 501, Name = "Vip1" }, new() { Id = 507, Name = "Vip7" }];
        Values.MyInfo.VipInfo = new() { VipLevel = level, CurrentPoint = points };
        Open();
        var plate = Lobby.Player;
        Assert.Equal((hasBadge, share, nextItem is null), (plate.Vip.IsVisible, plate.vipFillerRect.Value, plate.maxLabel.IsVisible));
        Assert.Equal(nextItem, plate.VipProfileItem.IsVisible ? plate.VipProfileItem.Sprite : null);
    }

    [AvaloniaFact]
    public void A_name_stays_as_it_came_and_cannot_forge_the_verified_mark()
    {
        Values.MyInfo.Username = "ليلى <sprite=0>";
        Open();
        // A second pass over the same name would reveal any escaping or marking that is written
        // back into Values and so piles up.
        Lobby.InitLobby();
        Assert.Equal(("ليلى <sprite=0>", "ليلى <sprite=0>"), (Values.MyInfo.Username, Markup.Plain(Lobby.Player.userName.Text!)));
    }

    [AvaloniaFact]
    public void The_balance_pulses_only_when_it_has_changed()
    {
        Open();
        Lobby.SetChipText(true);
        Assert.Equal(1, Lobby.Chip.Scale);
        Values.MyInfo.Chip = 1_234_567;
        Lobby.SetChipText(true);
        // No time has passed since the change, so the pulse is caught at its start, where the
        // scale is 0. Without a change it stays at 1.
        Assert.Equal((0, "$1,234,567"), (Lobby.Chip.Scale, Lobby.Chip.Text));
    }

    /// <summary>
    /// A waiting prize keeps Offer2 lit after its time is over, but not Slot. Easter does not light
    /// the button even with time left.
    /// </summary>
    [AvaloniaTheory]
    [InlineData(ProductType.Slot, 60, false, true)]
    [InlineData(ProductType.Slot, 0, true, false)]
    [InlineData(ProductType.Easter, 60, false, false)]
    [InlineData(ProductType.Offer2, 0, true, true)]
    [InlineData(ProductType.Offer2, 0, false, false)]
    public void The_offers_button_is_lit_by_what_is_on_sale(ProductType type, long timeLeft, bool collectable, bool isLit)
    {
        Values.BonusState.Offers = [Offer(type, OfferShowArea.ChipStore, timeLeft, collectable)];
        Open();
        Assert.Equal((isLit, "General/Offer"), (!Lobby.offersButton.Classes.Contains("off"), Lobby.offersButton.Caption));
    }

    [AvaloniaFact]
    public void The_lucky_wheel_counts_down_to_its_free_spin()
    {
        (Values.BonusState.LuckyTime, Values.BonusState.LuckyVideoCount, Values.GameSettings!.Config.Limits.LuckyVideo) = (90_061, 3, 3);
        // Show is used instead of Open because Open lets 1.5 seconds pass, which would change the
        // note. 90,061 seconds are one day, one hour, one minute and one second. The video count
        // is hidden because 3 of 3 videos are used.
        Show(new Lobby());
        Assert.Equal(("1.01:01:01", false), (Bar.LuckyKey.Note, Bar.luckyBonusVideoCount.IsVisible));

        (Values.BonusState.LuckyTime, Values.BonusState.LuckyVideoCount) = (5, 2);
        // The countdown must take over the new five seconds before the bar is drawn from it.
        LuckyCountdown.Start();
        Bar.SetLuckyBonus();
        Assert.Equal((null, true, false), (Bar.LuckyKey.Note, Bar.luckyBonusVideoCount.IsVisible, Bar.FreeSpinDot.IsVisible));

        // Six seconds outlast the five, and the free spin now replaces the video count although a
        // video is left.
        Clock.Step(6);
        Assert.Equal(("Free spin", false, true), (Bar.LuckyKey.Note, Bar.luckyBonusVideoCount.IsVisible, Bar.FreeSpinDot.IsVisible));
    }

    [AvaloniaFact]
    public void The_bar_shows_the_last_running_special_offer_and_at_last_the_store()
    {
        Values.BonusState.Offers = [Offer(ProductType.Lottery, OfferShowArea.ChipStore, 20), Offer(ProductType.Multi, OfferShowArea.ChipStore, 10)];
        VellEventHandler.SetSpecialOffers();
        Open();
        foreach (var type in (ProductType[])[ProductType.Multi, ProductType.Lottery, ProductType.Chip])
        {
            Assert.Equal(type, Bar.SpecialOffers.Children.Cast<SpecialOfferBtn>().Single(button => button.IsVisible).Type);
            // Open has already used 1.5 seconds, so the checks fall at about 1.5, 11.5 and 21.5
            // seconds, just after Multi (10) and Lottery (20) have run out.
            Clock.Step(10);
        }
    }

    /// <summary>
    /// The wheel's time is 0 from the start. It stays while WinValue is below MinValue (0 of 1) and
    /// gives way to the lottery once WinValue reaches 1. The second part of CheckOffers tells the
    /// same.
    /// </summary>
    [AvaloniaFact]
    public void A_wheel_with_spins_left_outlasts_its_offer()
    {
        Values.BonusState.Offers = [Offer(ProductType.Lottery, OfferShowArea.ChipStore, 20), Offer(ProductType.TrioWheel, OfferShowArea.ChipStore, 0)];
        Values.BonusState.TrioWheel.Data.MinValue = 1;
        Open();
        foreach (var (winValue, type) in ((long, ProductType)[])[(0, ProductType.TrioWheel), (1, ProductType.Lottery)])
        {
            Values.BonusState.TrioWheel.Data.WinValue = winValue;
            Bar.SetSpecialOffer();
            Assert.Equal(type, Bar.SpecialOffers.Children.Cast<SpecialOfferBtn>().Single(button => button.IsVisible).Type);
            Assert.Equal((true, type == ProductType.TrioWheel), Vell.Client.Lobby.CheckOffers());
        }
    }

    /// <summary>
    /// The cases cover a wanted message, bubbles switched off, the player's own message and a muted
    /// sender. The size tag must appear as plain letters and not take effect.
    /// </summary>
    [AvaloniaTheory]
    [InlineData("friend", true, true)]
    [InlineData("friend", false, false)]
    [InlineData("me", true, false)]
    [InlineData("pest", true, false)]
    public void A_private_message_shows_for_a_while_unless_it_is_unwanted(string sender, bool wantsBubbles, bool shows)
    {
        MuteList.MutePlayer("pest");
        Values.PlayerSettings.ChatBubble = wantsBubbles;
        Values.PlayerSettings.LobbyChat = true;
        Open();
        Lobby.PubMsgPrivate(new() { FromId = sender, Data = "<size=900>Hi" });
        Rest();
        Assert.Equal(shows ? "<size=900>Hi" : null, Lobby.ChatBubble.IsVisible ? Markup.Plain(Lobby.ChatBubble.Words.Text!) : null);
        Clock.Step(5);
        Assert.False(Lobby.ChatBubble.IsVisible);
    }

    /// <summary>
    /// The arrow key is pressed while the list is hidden. Since Holdem is still chosen afterwards,
    /// the key moved nothing.
    /// </summary>
    [AvaloniaFact]
    public void Hidden_behind_a_panel_it_takes_no_keys_and_comes_back_whole()
    {
        Open();
        Lobby.activeLobbyPiece!.Hide();
        Press(PhysicalKey.ArrowRight);
        Rest();
        Assert.False(List.IsShown);
        Lobby.Show();
        Rest();
        Assert.Equal(PokerMode.Holdem, List.GetCurrentMod());
        // Checks every movable piece, since one that stopped halfway would keep a wrong opacity or
        // offset.
        Assert.All(Lobby.GetVisualDescendants().OfType<MovablePiece>(),
            piece => Assert.Equal((true, 1, default), (piece.IsShown, piece.Opacity, piece.Position)));
    }

    [AvaloniaFact]
    public void All_keys_beside_the_games_fit_above_the_bar()
    {
        Open();
        LobbyKey[] keys = [.. Lobby.GetLogicalDescendants().OfType<LobbyKey>().Where(key => key.Classes.Contains("side") && !Bar.IsLogicalAncestorOf(key))];
        // A hidden control takes no room in the layout, so the keys and their ancestors are shown
        // first, and the layout is then renewed to get true bounds.
        foreach (var part in keys.SelectMany(key => key.GetSelfAndLogicalAncestors()).OfType<Control>()) part.IsVisible = true;
        Window.UpdateLayout();
        // The key's lower edge is expressed in the bar's coordinates, where 0 is the bar's top, so
        // a positive value would mean an overlap.
        Assert.All(keys, key => Assert.True(key.TranslatePoint(new(0, key.Bounds.Height), Bar)!.Value.Y <= 0, $"{key.Name} lies under the bar."));
    }

    [AvaloniaFact]
    public void The_menu_of_mini_games_closes_at_a_press_elsewhere()
    {
        Open();
        Click(Bar.MiniGames.eventButton);
        Rest();
        Assert.True(Bar.MiniGames.miniGamesMenu.IsShown);
        // LowerButton lies outside the menu, so this press stands for one anywhere else.
        Click(List.LowerButton);
        Rest();
        Assert.False(Bar.MiniGames.miniGamesMenu.IsShown);
    }

    /// <summary>
    /// The boundary lies between 74 and 76. A drag of 0 is no choice of the near side: it gives 5,
    /// not 9. After letting go the handle's offset returns to 0.
    /// </summary>
    [AvaloniaTheory, InlineData(74, 9), InlineData(76, 5), InlineData(0, 5)]
    public void The_seat_handle_chooses_by_the_side_it_is_let_go_on(double distance, int seats)
    {
        var box = Show(new ModInfoBox());
        box.maxPlayerSelector.OnDrag(distance);
        box.maxPlayerSelector.OnEndDrag();
        Rest();
        Assert.Equal((seats, 0), (box.MaxPlayer, box.maxPlayerSelector.X));
    }
}
