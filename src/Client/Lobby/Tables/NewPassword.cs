namespace Vell.Client;

/// <summary>Asks the owner for the password that is to lock the table. It cannot be empty.</summary>
sealed class NewPassword : PasswordPrompt
{
    readonly Action<string> _saved;
    readonly Action _cancelled;

    public NewPassword(string? present, Action<string> saved, Action cancelled) : base("PrivateRoom/SetTitle", "PrivateRoom/SetAdvice", "PrivateRoom/Save")
    {
        TxtPassword.Text = present;
        TxtStakes.IsVisible = false;
        _saved = saved;
        _cancelled = cancelled;
    }

    protected override void OnConfirmed()
    {
        if (Use.ClearChar8203(TxtPassword.Text) is not { Length: > 0 } password)
        {
            RefuseEmpty();
            return;
        }
        Close();
        _saved(password);
    }

    protected override void OnDismissed()
    {
        Close();
        _cancelled();
    }
}
