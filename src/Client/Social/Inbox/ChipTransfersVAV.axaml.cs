/*
 * Lists chip transfers or table payments under three filter keys. FilterList sets the filter and
 * loads: payments come as one list, transfers through GetPage, whose reply ShowPage draws. The
 * pager's keys step from _page, which is taken from the reply and not from the request.
 */
using Avalonia.Controls.Primitives;

namespace Vell.Client;

/// <summary>The chips that the player sent and received, page by page, or what the player's own tables paid.</summary>
public sealed partial class ChipTransfersVAV : DockPanel
{
    Filter _showType;
    /// <summary>
    /// Counted from 0.
    /// </summary>
    int _page;

    public ChipTransfersVAV()
    {
        InitializeComponent();
        Rows.Row<ChipTransfer, TransferRow>((row, transfer) => row.Show(transfer));
        Rows.Row<TaxPay, TransferRow>((row, payment) => row.Show(payment));
        // A press on the filter in force goes back to All.
        foreach (var (key, filter) in Keys) key.Click += (_, _) => FilterList(filter == _showType ? Filter.All : filter);
        PrevButton.Click += (_, _) => GetPage(_page - 1);
        NextButton.Click += (_, _) => GetPage(_page + 1);
        this.WhenShown(() => FilterList(Filter.All));
    }

    enum Filter { All = -1, Sent = 1, Received, TaxPay }

    (ToggleButton Key, Filter Filter)[] Keys => [(sentButton, Filter.Sent), (receiveButton, Filter.Received), (TaxPayButton, Filter.TaxPay)];

    void FilterList(Filter chosen)
    {
        _showType = chosen;
        // A ToggleButton flips itself when pressed, so all the keys are set to agree with the
        // filter.
        foreach (var (key, filter) in Keys) key.IsChecked = filter == chosen;
        // Hidden until ShowPage finds pages. Payments have none, so it stays hidden for them.
        Pager.IsVisible = false;
        Loading.EmptyTitle = chosen == Filter.TaxPay ? "Transfers/NoTaxPay" : "Transfers/None";
        Loading.EmptyAdvice = chosen == Filter.TaxPay ? "Transfers/NoTaxPayAdvice" : "Transfers/NoneAdvice";
        if (chosen != Filter.TaxPay) GetPage(0);
        else Loading.Load<List<TaxPay>>((reply, failed) => Api.User.GetTaxPay(reply, failed), payments => Rows.Show(payments, keepPlace: false));
    }

    void GetPage(int page)
    {
        // All asks with null, Sent with true and Received with false.
        bool? isSent = _showType == Filter.All ? null : _showType == Filter.Sent;
        // Disabled until ShowPage has updated _page, as a further press would reckon from the old
        // page.
        Pager.IsEnabled = false;
        Loading.Load<PagingModel<List<ChipTransfer>>>((reply, failed) => Api.User.ChipTransfer(page, isSent, reply, failed), ShowPage);
    }

    /// <summary>
    /// With 3 pages, page 0 reads 1/3 and offers just the next; page 2 reads 3/3, and as 2 + 1 &lt;
    /// 3 fails, just the previous. A TotalPage of 0 hides the pager, and missing data shows as an
    /// empty list.
    /// </summary>
    internal void ShowPage(PagingModel<List<ChipTransfer>> page)
    {
        _page = page.Page;
        Pager.IsVisible = page.TotalPage > 0;
        Pager.IsEnabled = true;
        PrevButton.IsVisible = page.Page > 0;
        NextButton.IsVisible = page.Page + 1 < page.TotalPage;
        PagerText.Text = $"{page.Page + 1}/{page.TotalPage}";
        Rows.Show(page.Data ?? [], keepPlace: false);
    }
}
