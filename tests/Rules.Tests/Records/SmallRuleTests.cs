/*
 * Gathers small rules that need no setup of their own: tutorial bits, chat filters, presence,
 * bingo, table kinds and hand texts. Most of them map a few inputs to one answer, so the rows or
 * the scanned range state the rule nearly whole.
 */
namespace Vell.Rules.Tests;

public class SmallRuleTests
{
    /// <summary>
    /// Steps are done in order from bit 0: in 0b1011 bit 2 is open, so two pages are done and three
    /// are not. With all bits set there is no open step, and any page count passes.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 0)]
    [InlineData(0b1011, 2, 2)]
    [InlineData(127, 7, 7)]
    [InlineData(long.MaxValue, 63, 63)]
    [InlineData(-1, -1, 99)]
    public void A_tutorial_goes_on_at_its_first_open_step(long bits, int next, int pagesDone)
    {
        var tutorial = new UserTutorial { StateBits = bits };

        Assert.Equal(next, tutorial.GetFirstZeroBitIndex());
        Assert.True(tutorial.CheckAllCompleted(pagesDone));
        Assert.Equal(next == -1, tutorial.CheckAllCompleted(pagesDone + 1));
    }

    [Fact]
    public void Tutorial_steps_use_all_64_bits()
    {
        var tutorial = new UserTutorial();
        tutorial.SetBit(63);
        // A long is shifted by the count's low six bits, so 64 lands on bit 0.
        tutorial.SetBit(64);
        Assert.Equal([0, 63], Enumerable.Range(0, 64).Where(tutorial.IsCompleted));
    }

    [Theory]
    [InlineData(0, MessageType.Room_In_Out)]
    [InlineData(1, MessageType.Sit_In_Out)]
    [InlineData(2, MessageType.ShowCards)]
    [InlineData(3, MessageType.Gifts_Emoji)]
    public void Each_chat_filter_hides_one_kind_of_line(int flag, MessageType hidden)
    {
        var filter = new bool[4];
        filter[flag] = true;
        // Goes through all message types, so a flag that hid a second kind would fail too.
        Assert.Equal([hidden], Enum.GetValues<MessageType>().Where(type => !new PublicMessage { Type = type }.IsEnable(filter)));
    }

    [Theory]
    [InlineData(false, 7, 7, PlayerOnline.OnlineStatus.Offline)]
    [InlineData(true, null, null, PlayerOnline.OnlineStatus.InLobby)]
    [InlineData(true, 7, 7, PlayerOnline.OnlineStatus.InSameRoom)]
    [InlineData(true, 7, 8, PlayerOnline.OnlineStatus.InAnotherRoom)]
    [InlineData(true, 7, null, PlayerOnline.OnlineStatus.InAnotherRoom)]
    public void Presence_is_told_from_the_viewers_table(bool isOnline, int? theirs, int? mine, PlayerOnline.OnlineStatus status) =>
        Assert.Equal(status, new PlayerOnline { IsOnline = isOnline, Room = theirs is { } id ? new() { RoomId = id } : null }.StatusFrom(mine));

    /// <summary>
    /// Once the time is up, only a card already in play or finished keeps bingo open; one waiting
    /// for purchase does not.
    /// </summary>
    [Theory]
    [InlineData(1, null, true)]
    [InlineData(0, null, false)]
    [InlineData(0, BingoCardState.WaitPurchase, false)]
    [InlineData(0, BingoCardState.Complete, true)]
    public void A_bingo_card_outlasts_the_bingo_period(long secondsLeft, BingoCardState? card, bool active) =>
        Assert.Equal(active, new BonusStateResponse { Bingo = secondsLeft }.IsBingoActive(card is { } state ? new() { State = state } : null));

    [Fact]
    public void The_dealer_games_are_the_known_ones() =>
        Assert.Equal([2, 3, 4, .. Enumerable.Range(23, 11)], Enumerable.Range(-5, 50).Where(mode => ((PokerMode)mode).IsDealerTable()));

    [Fact]
    public void A_hand_text_skips_blank_cards() => Assert.Equal("As Td", Use.ParseHand([new("As"), new(), null, new("Td")]));
}
