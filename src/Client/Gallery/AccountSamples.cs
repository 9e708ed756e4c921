/*
 * Builds the account screens as named samples, each from fixed data written here. Those that need
 * a call to fill them go through Exhibits.Shown, which is given that call; the rest are only
 * constructed, with a size or alignment where wanted.
 */
namespace Vell.Client;

static class AccountSamples
{
    [Sample("account-feedback")] static Control Feedback() => new FeedBack();
    [Sample("account-review")] static Control Review() => new InAppReview();
    [Sample("account-delete")] static Control Delete() => Exhibits.Shown<DeleteAccountPage>(page => page.SelectPage(null));
    /// <summary>
    /// Differs from the sample before it only in the argument: a state with a DeletionTime instead
    /// of null.
    /// </summary>
    [Sample("account-delete-pending")]
    static Control Pending() =>
        Exhibits.Shown<DeleteAccountPage>(page => page.SelectPage(new() { DeletionTime = 1_100_000 }));
    [Sample("account-linked")] static Control Linked() => Exhibits.Shown<LinkAccountSuccess>(popup => popup.Show(SN.Mail, 250_000));
    [Sample("account-password")] static Control Password() => new UpdatePasswordPanel { Width = 616, Height = 420 };
    [Sample("tutorial-hint")] static Control Hint() => new TableHint("chipbox") { VerticalAlignment = Avalonia.Layout.VerticalAlignment.Center };

    [Sample("account-row")]
    static Control Row()
    {
        var row = new MyAccountItem { Width = 960 };
        row.Show(new()
        {
            UserId = "5f3fe59f941830b6dcc57db6", UserName = "Maximiliana", Level = 41, ChipAmount = 12_400_000, Picture = "avatar_4", Flag = "tr", Vip = 2,
        });
        return row;
    }
}
