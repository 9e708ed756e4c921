/*
 * Shows a popup with an Ok button and tells its ThreeSevenMain once it closes. StartPanel opens
 * it. The button and OnDismissed both lead to ClosePanel, so the offer hears of the end whichever
 * way the player leaves.
 */
namespace Vell.Client;

/// <summary>The thanks that the seven-day offer shows after its purchase.</summary>
public sealed class ChipTreePurchaseSuccess : PopupView
{
    readonly ThreeSevenMain _main;

    public ChipTreePurchaseSuccess(ThreeSevenMain main)
    {
        _main = main;
        Header = Localization.Text("Purchase/Success");

        var ok = new Button { Name = "Ok", Classes = { "big", "go" }, Content = Localization.Text("General/Ok") };
        ok.Click += (_, _) => ClosePanel();
        Content = new StackPanel { Spacing = 24, Children = { new Emblem { Of = "🌳" }, new StackPanel { Classes = { "answers" }, Children = { ok } } } };
    }

    public void StartPanel() => Open();

    /// <summary>The packet starts at once, while the panel still fades.</summary>
    public void ClosePanel()
    {
        // Keeps a second press or a dismissal after closing from calling PurchaseSuccessClosed
        // again.
        if (!IsOpen) return;
        Close();
        _main.PurchaseSuccessClosed(totalDays: 7);
    }

    protected override void OnDismissed() => ClosePanel();

    [Opens("ChipTreePurchaseSuccess")]
    static void OpenOverItsOffer()
    {
        // The offer is shown first, so that the panel opens over it.
        Viewers.ThreeSeven.Show();
        new ChipTreePurchaseSuccess(Viewers.ThreeSeven).StartPanel();
    }
}
