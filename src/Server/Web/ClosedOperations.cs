namespace Vell.Server;

/// <summary>What the protocol has and this house does not run. Each is answered with its own way of saying no, and changes nothing.</summary>
sealed class ClosedOperations(World world) : Feature
{
    public override IEnumerable<Operation> Operations =>
    [
        // Chips for another player are bought in the store; none are sent from a balance.
        Operation.Query("GET /user/SendChipInfo", _ => new SendChipInfo { SendChipAmountMin = world.Settings.Config.Limits.SendChipAmountMin }),
        Operation.Query("GET /user/SendChip/*/*", _ => false),

        // A sit-and-go has a single round.
        Operation.Query("GET /user/SelectArenaRound/*/*", _ => false),

        // The wheel pays through "LuckySpin" and the videos through "Video".
        Operation.Query("GET /bonus/WheelSpin", _ => BonusReplies.Refused()),
        Operation.Query("GET /bonus/VideoStreak", _ => BonusReplies.Refused()),
        Operation.Query("GET /bonus/VideoChallengeBonus", _ => BonusReplies.Refused()),
    ];
}
