/*
 * Checks three password boxes locally, then sends the old and new password to the server. Only a
 * Success code updates the remembered password, empties the boxes and shows the success label;
 * other codes become an error text. The click on SubmitButton and the Enter key both lead to
 * ChangePassword.
 */
using Avalonia.Input;

namespace Vell.Client;

/// <summary>Changes the password of a mail account, and the digest by which this computer signs in by itself.</summary>
public sealed partial class UpdatePasswordPanel : View
{
    public UpdatePasswordPanel()
    {
        InitializeComponent();
        SubmitButton.Click += (_, _) => ChangePassword();
        this.WhileShown(() => OldPassword.Focus(), Clear);
    }

    TextBox[] Fields => [OldPassword, NewPassword, VerifyPassword];

    public void ChangePassword()
    {
        Success.IsVisible = ErrorText.IsVisible = false;
        // The first empty box is at fault; only when all are filled is the repetition compared, so
        // "a", "b", "c" marks VerifyPassword.
        var wrong = Fields.FirstOrDefault(box => Typed(box) == "") ?? (Typed(VerifyPassword) == Typed(NewPassword) ? null : VerifyPassword);
        foreach (var box in Fields) box.Classes.Set("wrong", box == wrong);
        if (wrong is not null)
        {
            wrong.Focus();
            // An empty box gets just the mark and the focus; a filled one can only be a repetition
            // that differs.
            if (Typed(wrong) != "") ShowErrorText(LoginResultCode.PasswordNoMatch);
            return;
        }
        var request = new ChangePasswordRequest { Password = Typed(OldPassword), NewPassword = Typed(NewPassword) };
        SubmitButton.Send<LoginResultCode>((reply, failed) => Api.User.ChangePassword(request, reply, failed), code =>
        {
            if (code != LoginResultCode.Success)
            {
                ShowErrorText(code);
                return;
            }
            Master.RememberPassword(request.NewPassword);
            Audio.PlayOneShot(Audio._audio.Inbox_Accept);
            Clear();
            // Must follow Clear, which hides this label too.
            Success.IsVisible = true;
        });
    }

    protected override void OnKeyDown(KeyEventArgs e)
    {
        if (e is { Key: Key.Enter, Source: TextBox }) ChangePassword();
    }

    static string Typed(TextBox box) => Use.ClearChar8203(box.Text) ?? "";

    void Clear()
    {
        foreach (var box in Fields) box.Text = "";
        Success.IsVisible = ErrorText.IsVisible = false;
    }

    void ShowErrorText(LoginResultCode code)
    {
        Audio.PlayOneShot(Audio._audio.Error);
        // A code without a text of its own falls back to the general failure text.
        ErrorText.Text = Localization.Text($"LoginResultCode/{(int)code}", Localization.Text("Request/Failed"));
        ErrorText.IsVisible = true;
    }
}
