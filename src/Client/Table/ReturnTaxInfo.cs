namespace Vell.Client;

/// <summary>The tax that a private table has collected for its owner.</summary>
public sealed class ReturnTaxInfo
{
    public void SetTaxPay(TaxPayResult result) { }
}
