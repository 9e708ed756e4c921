namespace Vell.Client;

/// <summary>The social accounts that were played on this computer. Each can be moved to a sign-in by mail.</summary>
public sealed partial class MyAccountsVAV : PopupView
{
    public MyAccountsVAV()
    {
        InitializeComponent();
        Rows.Row<MyAccount, MyAccountItem>(NewRow, (row, account) => row.Show(account));
    }

    [Opens("MyAccounts")]
    static void OpenNow() => new MyAccountsVAV().Show();

    public void Show()
    {
        Open();
        Loading.Load<List<MyAccount>>((reply, failed) => Api.User.MyAccounts(Master.GetDeviceInfo(), reply, failed), accounts => Rows.Show(accounts));
    }

    /// <summary>The form belongs to the sign-in screen, which opens over the lobby if need be.</summary>
    public void LinkAccount(string userId)
    {
        Close();
        if (Login.Instance is null) Viewers.LinkAccounts.Show();
        var form = Login.Instance!.mailLoginRegister;
        form.fbAccountUserId = userId;
        form.Show();
    }

    MyAccountItem NewRow()
    {
        var row = new MyAccountItem();
        row.LinkAccount.Click += (_, _) => LinkAccount(((MyAccount)row.DataContext!).UserId);
        return row;
    }
}
