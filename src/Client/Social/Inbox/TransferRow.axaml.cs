/*
 * Fills a row of the transfer history from one of two records, a transfer between players or a
 * payment collected from a table. Each Show overload hides the other's part and does not bring its
 * own back, so one row has to keep to one kind of record. Both end in ShowAmount, which writes the
 * signed sum and the time.
 */
namespace Vell.Client;

/// <summary>Chips that came or went: from or to another player, or from the player's own table.</summary>
public sealed partial class TransferRow : Border
{
    public TransferRow() => InitializeComponent();

    protected override Type StyleKeyOverride => typeof(Border);

    public void Show(ChipTransfer transfer)
    {
        var isSent = transfer.isSent;
        Table.IsVisible = false;
        Other.UserId = isSent ? transfer.UserId : transfer.FromUserId;
        Other.PlayerName = isSent ? transfer.UserName : transfer.FromUserName;
        Other.Reference = isSent ? transfer.PictureUrl : transfer.FromPictureUrl;
        Other.Country = isSent ? transfer.Flag : transfer.FromFlag;
        Other.Caption = $"{Gold(isSent ? transfer.Level : transfer.FromLevel)}  {(isSent ? transfer.ToChip : transfer.FromChip).ToDollars()}";
        // The sign carries the direction: 500 chips sent arrive in ShowAmount as -500 and are
        // written with "-$" in the loss colour.
        ShowAmount(isSent ? -transfer.Chip : transfer.Chip, transfer.CreatedDate);
    }

    public void Show(TaxPay payment)
    {
        Other.IsVisible = false;
        // The big blind is taken as twice the small one, so 50 gives the pair 50 and 100.
        var stakes = $"{payment.SmallBlind.ToChipKMB()}/{(2 * payment.SmallBlind).ToChipKMB()}";
        RoomInfo.With(("taxPayRoomNo", payment.RoomId), ("taxPayRoomStakes", Gold(stakes)), ("taxPayRoomType", ModeLook.Name(payment.Mode)));
        goldPaid.Text = Localization.Text("Reward/Gold", ("count", Gold(payment.DecrementGold)));
        goldPaid.IsVisible = payment.DecrementGold > 0;
        ShowAmount(payment.Collected, payment.CreatedTime);
    }

    static string Gold(object figure) => $"<{Palette.Hex("InkGold")}>{figure}</color>";

    void ShowAmount(long chips, long time)
    {
        transferredChips.Prefix = chips < 0 ? "-$" : "$"; // paid, not lost
        transferredChips.Amount = Math.Abs(chips);
        transferredChips.Foreground = Palette.Brush(chips < 0 ? "InkLoss" : "InkGain");
        var moment = Use.TimeToDateTime(time);
        date.Text = $"{Use.ToDateText(moment)} {Use.ToClockText(moment)}";
    }
}
