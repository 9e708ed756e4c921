/*
 * Drives the inbox against a server that answers. A typical test brings in gifts or prizes by a
 * command or on the server's side, opens the inbox, accepts rows and compares the client's Values
 * with the server's account. Open waits until rows have come and Collect until a row's request has
 * ended, so the assertions after them see counts at rest. The notices that show a prize outside
 * the inbox are judged by the same counts and chips.
 */
using Vell.Server;

namespace Vell.Client.Tests;

public class InboxTests : SocialTest
{
    static InboxVAV List => Viewers.Inbox.GiftsVAV;

    /// <summary>
    /// Evaluated anew at each use, so a wait such as Until(() =&gt; Rows.Any()) sees rows that
    /// arrive later.
    /// </summary>
    static IEnumerable<PlayerRequest> Rows => List.Rows.Items.Cast<PlayerRequest>();

    [AvaloniaFact]
    public void Prizes_leave_the_daily_limit_to_the_gifts()
    {
        Command("friends 11");
        Command("inbox");
        Open();
        Assert.Equal((12, 9), (Values.InboxGiftsCount, Values.InboxBonusCount));

        foreach (var prize in Rows.Where(row => row.Type is not (PlayerRequestType.Gift or PlayerRequestType.ChipGift))) Collect(prize);
        // Eight of the nine prizes are gone (9 to 1), while GiftCollected still stands at 0:
        // prizes use up nothing of the daily limit.
        Assert.Equal((12, 1, 0), (Values.InboxGiftsCount, Values.InboxBonusCount, Values.BonusState.GiftCollected));

        List.AcceptAndSendAll();
        Until(() => !Rows.Any(row => row.IsProcessing));
        // Of 12 gifts 10 are booked, which is the limit, and the other 2 stay in the inbox as
        // failed rows.
        Assert.Equal((2, 10, 2), (Values.InboxGiftsCount, Values.BonusState.GiftCollected, Rows.Count(row => row.IsFailed)));
        Assert.Equal(ChipsOnServer, Values.MyInfo.Chip);
        Settle();
        Assert.True(List.Rows.IsScrollable);
    }

    [AvaloniaFact]
    public void Chips_that_were_sent_have_their_minus_before_the_dollar_sign()
    {
        var row = new TransferRow();
        row.Show(new ChipTransfer { FromUserId = Values.MyInfo.UserId, Chip = 1700 });
        Assert.Equal("-$1,700", row.transferredChips.Text);
        row.Show(new ChipTransfer { FromUserId = "ann", Chip = 1700 });
        Assert.Equal("$1,700", row.transferredChips.Text);
    }

    [AvaloniaFact]
    public void A_failed_request_can_be_repeated_and_a_reply_is_booked_after_the_inbox_has_gone()
    {
        Command("friends 1");
        Open();
        var gift = Rows.Single();
        Command("failweb 1 AcceptGift");
        Collect(gift);
        // After the one forced failure the row is neither accepted nor marked as failed, which is
        // what lets it be accepted again below.
        Assert.Equal((false, false), (gift.IsAccept, gift.IsFailed));

        var chips = Values.MyInfo.Chip;
        List.Accept(gift);
        // A second press while the first request is under way must not pay twice: the chips may
        // rise by one gift.Chip.
        List.Accept(gift);
        // The view goes before the reply has been awaited, so the booking must not depend on it.
        Viewers.Inbox.Destroy();
        Until(() => gift.IsAccept);
        Assert.Equal((chips + gift.Chip, chips + gift.Chip), (Values.MyInfo.Chip, ChipsOnServer));
    }

    [AvaloniaFact]
    public void A_notice_collects_its_prize_or_leaves_it_in_the_inbox()
    {
        var chips = Values.MyInfo.Chip;
        Command("prize JackPotHilo 5m");
        Until(() => Values.MyInfo.Chip == chips + 5_000_000);

        Command("refuse");
        Command("prize Lottery 7m");
        Until(() => Values.InboxBonusCount == 1);
        // The refused 7m stays in the inbox, so the server still has the first 5m and no more.
        Assert.Equal((true, chips + 5_000_000), (Viewers.ChipReceive.IsVisible, ChipsOnServer));
    }

    [AvaloniaFact]
    public void A_prize_stays_in_sight_over_a_page_that_opens()
    {
        Viewers.ChipReceive.Show(new() { Type = PlayerRequestType.VellGift, Chip = 5 });
        Settle();
        new PageView().Open();
        Settle();
        Assert.Equal(1, Viewers.ChipReceive.Opacity);
    }

    [AvaloniaFact]
    public void Winnings_say_where_they_come_from()
    {
        OnServer(account => Server.World.Inbox.PutWinnings(account, HouseDesk.Scratch, 5_000_000));
        Open();
        Settle();
        Assert.NotNull(Sight.Find("InboxViewsHolder/~Scratch card"));
    }

    [AvaloniaFact]
    public void A_second_chip_gift_is_not_closed_by_the_first()
    {
        Command("prize ChipGift 5m");
        Until(() => PopupView.Top is ChipSendGiftReceive);
        // Held over both gifts: the second notice is collected through the same popup object as
        // the first.
        var popup = Viewers.ChipSendGiftReceive;
        Settle();
        Press(popup.CollectKey);
        Until(() => Values.InboxBonusCount == 0);

        Command("prize ChipGift 7m");
        Until(() => Values.InboxBonusCount == 1);
        // Five seconds give a closing begun by the first gift time to do its harm before the key
        // is pressed.
        Settle(5);
        Press(popup.CollectKey);
        Until(() => Values.InboxBonusCount == 0);
        Settle(5);
        // The player starts with 50,000,000,000, and 5m and 7m are added once each.
        Assert.Equal((50_012_000_000, 50_012_000_000, true), (Values.MyInfo.Chip, ChipsOnServer, popup.IsGone));
    }

    [AvaloniaFact]
    public void A_video_row_pays_after_its_video_also_when_that_has_to_be_waited_for()
    {
        Server.World.Run(() => Server.World.Inbox.OfferVideo(OnServer(account => account), PlayerRequestType.LevelUpVideo, 900));
        Values.BonusState = Ask<BonusStateResponse>((reply, failed) => Api.Bonus.State(reply, failed));
        // The offer was made directly on the server, so its new state is fetched and handed over
        // by hand before the count can show it.
        new InboxFeature().StateArrived(Values.BonusState);
        Assert.Equal(1, Values.InboxCounts);
        Lobby.Open_Inbox();
        Until(() => Rows.Any());
        // Makes sure that no video is ready yet, or the test would not cover the waiting.
        Assert.False(AdvertisementWatcher.IsReady("DailyBonusInbox"));
        List.Accept(Rows.Single());
        RunUntil(() => Rows.Single().IsAccept);
        Assert.Equal((50_000_000_900, 50_000_000_900, 0), (Values.MyInfo.Chip, ChipsOnServer, Values.InboxCounts));
    }

    void Open()
    {
        // Something must lie in the inbox beforehand, for the wait below ends with the first row.
        Lobby.Open_Inbox();
        Until(() => Rows.Any());
        Settle();
    }

    void Collect(PlayerRequest row)
    {
        List.Accept(row);
        // Ends on success and on failure alike; the caller has to check which it was.
        Until(() => !row.IsProcessing);
    }
}
