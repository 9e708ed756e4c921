namespace Vell.Client;

/// <summary>Chips that a table has paid to its owner, and wins that everyone hears of.</summary>
static class RewardPushes
{
    public static void TaxPay(TaxPayResult result)
    {
        if (result.Response?.Success == true) Viewers.TaxPayNotification.Show(result);
        if (Values.Scripts.Room is { Info: { } info } room && info.RoomId == result.Request?.RoomId) room.Hosting.SetTaxPay(result);
    }

    /// <summary>The winner sees the cards themselves.</summary>
    public static void SpecialWinner(SpecialWinnerPlayer winner)
    {
        if (Values.PlayerSettings.SpecialWinnerNotif && winner.UserId != Values.MyInfo.UserId) Viewers.SpecialWinnerNotif.Show(winner);
    }
}
