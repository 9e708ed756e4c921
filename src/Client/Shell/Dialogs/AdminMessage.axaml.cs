namespace Vell.Client;

/// <summary>A word from the house.</summary>
public sealed partial class AdminMessage : PopupView
{
    public AdminMessage()
    {
        InitializeComponent();
        Ok.Click += (_, _) => Close();
    }

    /// <param name="message">The key of a translation, or else the text itself.</param>
    public void Toggle(bool show, string message = "")
    {
        if (!show)
        {
            Close();
            return;
        }
        Message.Text = Localization.Text(message, Markup.Literal(message));
        Open();
        Audio.PlayOneShot(Audio._audio.Notification);
    }
}
