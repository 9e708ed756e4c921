/*
 * Asks for a name and closes once one is confirmed by button or Enter, leaving it in Answer for
 * the Closed handler.
 */
using Avalonia.Input;

namespace Vell.Client;

/// <summary>Where a <see cref="StandInProvider"/> asks who signs in.</summary>
sealed partial class ProviderPanel : PopupView
{
    public ProviderPanel(SN network)
    {
        InitializeComponent();
        (Header, Sign.Of) = (Localization.Text(network.Look().Key), network.Look().Picture);
        Who.TextChanged += (_, _) => Go.IsEnabled = Typed != "";
        Who.KeyDown += (_, press) =>
        {
            if (press.Key == Key.Enter) Confirm();
        };
        Go.Click += (_, _) => Confirm();
        Loaded += (_, _) => Who.Focus();
    }

    /// <summary>None unless the player has confirmed a name.</summary>
    public string? Answer { get; private set; }

    string Typed => Use.ClearChar8203(Who.Text)?.Trim() ?? "";

    internal void Confirm()
    {
        // Enter gets here even while the button is disabled.
        if (Typed == "") return;
        // Set before closing, because the Closed handler reads it.
        Answer = Typed;
        Close();
    }
}
