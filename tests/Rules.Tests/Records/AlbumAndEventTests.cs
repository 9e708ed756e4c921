/*
 * Covers the card album and the timed events: summing up a pack, sending spare cards, growth of
 * targets and rewards, the current level and the right to play. Records are filled by hand and
 * asked directly, with a fixed Now in place of a clock, so the limits can be hit exactly.
 */
namespace Vell.Rules.Tests;

public class AlbumAndEventTests
{
    const long Now = 1000;

    /// <summary>
    /// A group reads as count, lowest star, highest star, type. A star is sure only where lowest
    /// and highest agree. In the last row two groups share the top type 1, and the first group's 2
    /// is given, not the sum 7.
    /// </summary>
    [Theory]
    [InlineData("[[3,1,1,2],[1,2,4,5]]", 4, 5, 1, 1, 3, 4)]
    [InlineData("[[3,1,5,0],[1,4,4,2]]", 4, 2, 1, 4, 1, 5)]
    [InlineData("[[2,1,2,1],[5,1,3,1]]", 7, 1, 2, 0, 0, 3)]
    public void A_pack_is_summed_up(string groups, int total, int type, int ofType, int sureStar, int sureCards, int bestStar)
    {
        var pack = PackModel.Of(new() { Packs = Json.Read<List<int[]>>(groups)! });

        Assert.Equal((total, type, ofType, bestStar), (pack.Total, pack.MaxCardType, pack.MaxCardCount, pack.MaxAvailableStar));
        Assert.Equal((sureStar > 0, sureStar, sureCards), (pack.HasGuaranteedStar, pack.MaxCardStar, pack.MaxStarCount));
    }

    [Theory]
    [InlineData(1, "new", 0, false)]
    [InlineData(2, "new", 2, true)]
    [InlineData(2, "new", 3, false)]
    [InlineData(2, "old", 0, false)]
    public void A_spare_card_goes_to_three_new_players_a_day(int owned, string receiver, int sentToday, bool allowed)
    {
        var album = new AlbumUser { Sended = [new() { UserId = "old", Time = Now }] };
        // Only cards sent after the given time count towards the three; the one to "old" at
        // exactly Now does not, yet it still bars that receiver.
        album.Sended.AddRange(Enumerable.Repeat(new AlbumPackItemSended { Time = Now + 1 }, sentToday));
        album.Items[199] = owned;
        Assert.Equal(allowed, album.IsSendable(receiver, Now));
    }

    /// <summary>
    /// Level and group are both held within their range: level 7 counts as 3 for the target, 1000 ×
    /// 1.5³ = 3375, and as 2 for the reward, 100 × 2² = 400.
    /// </summary>
    [Theory]
    [InlineData(0, -3, 1000, 10)]
    [InlineData(2, 1, 2250, 400)]
    [InlineData(7, 9, 3375, 400)]
    public void Targets_and_rewards_grow_up_to_their_last_level(int level, int group, long target, long reward)
    {
        var config = new EventConfig { TargetStart = 1000, TargetRate = 1.5, MaxTargetLevel = 3, RewardStart = [10, 100], RewardRate = 2, MaxRewardLevel = 2 };
        Assert.Equal((target, reward), (config.Target(level), config.Reward(level, group)));
    }

    [Theory]
    [InlineData(5, 4, 4)]
    [InlineData(5, 12, 2)]
    [InlineData(0, 12, null)]
    public void The_levels_start_over_after_the_last(int levels, long reached, int? current)
    {
        var schedule = new PokerEventScheduleResponse { UserEvent = { Level = reached } };
        // Added in reverse, so that a level must be found by its number and not its place; 12
        // reached of 5 gives 12 mod 5 = 2.
        schedule.Event.Levels.AddRange(Enumerable.Range(0, levels).Reverse().Select(level => new EventLevel { Level = level }));
        Assert.Equal(current, schedule.CurrentLevel?.Level);
    }

    /// <summary>
    /// A free play needs more than RepeatTime since the last: 101 passes, 100 does not.
    /// </summary>
    [Theory]
    [InlineData(PokerEventType.Spin, 0, 5, BoxStatus.Ready, false)]
    [InlineData(PokerEventType.AlbumEvent, 0, 0, BoxStatus.Completed, true)]
    [InlineData(PokerEventType.AlbumEvent, 899, 0, BoxStatus.Completed, true)]
    [InlineData(PokerEventType.AlbumEvent, 900, 0, BoxStatus.Completed, false)]
    [InlineData(PokerEventType.AlbumEvent, 900, 1, BoxStatus.Completed, true)]
    [InlineData(PokerEventType.AlbumEvent, 900, 0, BoxStatus.InProgress, true)]
    public void The_album_event_needs_points_a_free_play_or_an_open_game(PokerEventType type, long lastPlay, long points, BoxStatus state, bool playable)
    {
        var schedule = new PokerEventScheduleResponse { Event = { Type = type, Config = { RepeatTime = 100 } }, UserEvent = { Point = points } };
        Assert.Equal(playable, new BoxUserEvent { LastPlayTime = lastPlay, State = state }.IsCanPlay([schedule], Now));
    }
}
