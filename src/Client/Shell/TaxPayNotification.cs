namespace Vell.Client;

/// <summary>Tells that a table's tax was paid out to its owner, and books it.</summary>
public sealed class TaxPayNotification
{
    public void Show(TaxPayResult result)
    {
        Values.MyInfo.Chip += result.Response.Collected;
        Values.MyInfo.Gold = result.Response.GoldAmount;
        Values.Scripts.Lobby?.SetChipText(playAnim: true);
        Toast.Tell("💰", "Notice/TaxPaid", chips: result.Response.Collected);
    }
}
