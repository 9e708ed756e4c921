namespace Vell.Client;

/// <summary>The thanks that the seven-day offer shows after its purchase.</summary>
public sealed class ChipTreePurchaseSuccess : PopupView
{
    public ChipTreePurchaseSuccess()
    {
        Header = Localization.Text("Purchase/Success");
        KeepWhenClosed = true;

        var ok = new Button { Name = "Ok", Classes = { "big", "go" }, Content = Localization.Text("General/Ok") };
        ok.Click += (_, _) => ClosePanel();
        Content = new StackPanel { Spacing = 24, Children = { new Emblem { Of = "🌳" }, new StackPanel { Classes = { "answers" }, Children = { ok } } } };
    }

    /// <summary>At once, while the panel still fades.</summary>
    public event Action? PurchaseSuccessClosed;

    public void StartPanel() => Open();

    public void ClosePanel()
    {
        if (!IsOpen) return;
        Close();
        PurchaseSuccessClosed?.Invoke();
    }

    protected override void OnDismissed() => ClosePanel();
}
