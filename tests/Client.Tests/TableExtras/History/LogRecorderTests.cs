/*
 * Feeds single records to a LogRecorder and reads the log that it fills in, for cases that are
 * hard to reach by playing: absent seats, short results, face-down cards. The log is the shared
 * state, and no table or server is needed.
 */
namespace Vell.Client.Tests;

/// <summary>What whole rounds against the server do not reach.</summary>
public class LogRecorderTests
{
    /// <summary>
    /// The seats are out of order on purpose of the lookups: seat 4 stands at index 0, so a seat
    /// number used as an index would fail.
    /// </summary>
    readonly GameLogDto _log = new() { Sits = [new() { SitNo = 4 }, new() { SitNo = 1 }, new() { SitNo = 2 }] };

    LogSitDto Seat => _log.Sits[0];

    [Theory]
    [InlineData(1, 2), InlineData(0, 0)]
    public void Only_a_viewer_on_the_running_street_moves_on_with_it(int selected, int after)
    {
        (_log.Step, _log.SelectedStep) = (1, selected);
        // The running street goes from 1 to 2. A viewer who looked at 1 goes along, one who looked
        // back at 0 stays.
        Record(LogSetType.TableCard, new TableCardInfo { Cards = "2s" }, 2);
        Assert.Equal((2, after), (_log.Step, _log.SelectedStep));
    }

    [Fact]
    public void A_seat_that_does_not_play_changes_nothing_and_a_wrong_record_is_refused()
    {
        Assert.False(Record(LogSetType.DefaultWinner, new DefaultWinnerInfo { SitNo = 7, ChipWon = 50 }));
        Assert.Equal(0, _log.Step);
        Assert.Throws<ArgumentException>(() => Record(LogSetType.Winners, new DefaultWinnerInfo()));
    }

    [Fact]
    public void Jackpots_go_to_the_seats_that_won_them()
    {
        // The reward is split by all three winners, 1000 / 3 = 333 rounded down, although seat 7
        // is not in the log and its share is recorded nowhere.
        Record(LogSetType.JackPotWinner, new JackpotWinnerInfo { Reward = 1000, Sits = [4, 7, 1] });
        Record(LogSetType.KingJackpotWinner, new long[] { 2, 10, 4, 900, 1 });
        Assert.Equal([333, 333, 900], _log.Sits.Select(seat => seat.Get(LogT.WinJackpot)));
    }

    [Theory]
    [InlineData(5, 0), InlineData(7, 50)]
    public void The_total_of_a_short_result_is_no_fifth_win(int entries, long fifth)
    {
        // With five entries the last one is the total, so the fifth win stays 0. With seven, the
        // fifth entry is a win of 50.
        Record(LogSetType.TrioWinners, new List<TrioBetInfo> { new() { SitNo = 4, Bet = new long[] { 10, 0, -1, 40, 50, 100, 0 }[..entries] } });
        Assert.Equal([10, 0, -1, 40, fifth], Seat.WinTrio());
    }

    [Fact]
    public void A_split_makes_two_hands_and_a_face_down_card_waits_until_it_is_turned()
    {
        Record(LogSetType.BlackJackDealHoles,
            new BlackJackDealHoles { Sits = [new() { SitNo = 4, Cards = ["8s", "8d"] }, new() { SitNo = -1, Cards = ["Kh", "?"] }] });
        Record(LogSetType.BlackJackSplit, new BlackJackChoiceInfo { SitNo = 4 });
        // A "?" for the second hand adds nothing until 2h comes, and 7c takes the place of the
        // dealer's "?". Seat -1 is the dealer, whose cards go to the log itself.
        foreach (var (sitNo, hand, card) in new[] { (4, 0, "Ac"), (4, 1, "?"), (-1, 0, "7c"), (4, 1, "2h") })
            Record(LogSetType.BlackJackCard, new BlackJackCard { SitNo = sitNo, Hand = hand, Card = card });
        Assert.Equal(["8s,Ac", "8d,2h", "Kh,7c"], [.. Seat.Cards, _log.Cards]);
    }

    /// <summary>
    /// Each call makes a new recorder, so whatever one record leaves for the next has to be in the
    /// log.
    /// </summary>
    bool Record(LogSetType type, object record, int step = -1) => new LogRecorder(_log).Record(type, record, step);
}
