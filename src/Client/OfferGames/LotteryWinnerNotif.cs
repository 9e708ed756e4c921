namespace Vell.Client;

/// <summary>Tells that the lottery was drawn.</summary>
public sealed class LotteryWinnerNotif
{
    public void Show(LotteryInfoResponse draw) => Toast.Tell("🍀", "Notice/LotteryDrawn");
}
