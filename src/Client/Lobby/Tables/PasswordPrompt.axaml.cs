/*
 * Holds what the password popups share: the texts, the field, the error signal and the ways to
 * confirm. The button and the Enter key both lead to OnConfirmed, where the derived class checks
 * the text and calls RefuseEmpty if there is none.
 */
using Avalonia.Input;

namespace Vell.Client;

/// <summary>A padlock over a field for a table's password.</summary>
public abstract partial class PasswordPrompt : PopupView
{
    protected PasswordPrompt(string titleKey, string adviceKey, string confirmKey)
    {
        InitializeComponent();
        (Header, Advice.TranslationName) = (new LocalizedText { TranslationName = titleKey }, adviceKey);
        Confirm.Content = new LocalizedText { TranslationName = confirmKey };
        Confirm.Click += (_, _) => OnConfirmed();
        // The error mark goes with the first change to the text.
        TxtPassword.TextChanged += (_, _) => TxtPassword.Classes.Remove("wrong");
    }

    protected abstract void OnConfirmed();

    protected void RefuseEmpty()
    {
        TxtPassword.Classes.Set("wrong", true);
        TxtPassword.Focus();
        Audio.PlayOneShot(Audio._audio.Error);
        Padlock.CompleteTweens();
        Padlock.ShakePosition(14, 0, 0.4);
    }

    /// <summary>
    /// Clears an old error mark and selects what is left in the field, so that typing replaces it.
    /// </summary>
    protected override void OnShown() => this.After(0, () =>
    {
        TxtPassword.Classes.Remove("wrong");
        TxtPassword.Focus();
        TxtPassword.SelectAll();
    });

    protected override void OnKeyDown(KeyEventArgs e)
    {
        base.OnKeyDown(e);
        if (e.Key != Key.Enter) return;
        // Marked as handled so that Enter does not also act on controls further up.
        e.Handled = true;
        OnConfirmed();
    }
}
