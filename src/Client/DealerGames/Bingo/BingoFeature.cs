namespace Vell.Client;

sealed class BingoFeature : Feature
{
    static BonusStateResponse State => Values.BonusState;

    public override IEnumerable<Badge> Badges =>
        [new(CircleType.Bingo, () => State.GoldBingo + (State is { IsReady: true, FreeBingo: 0 } ? 1 : 0))];
}
