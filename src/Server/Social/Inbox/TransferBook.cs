namespace Vell.Server;

/// <summary>Both lists have the oldest first.</summary>
sealed class TransferBook
{
    public List<ChipTransfer> Transfers { get; set; } = [];
    public List<TaxPay> TaxPays { get; set; } = [];
}
