namespace Vell.Client;

/// <summary>Stands in for a phone's question whether the game may show notifications. The answer is kept on this computer.</summary>
public sealed partial class NotificationPermission : PopupView
{
    const string AnswerKey = "NotificationPermission";

    public NotificationPermission()
    {
        InitializeComponent();
        ZIndex = Depth.Dialogs;
        Allow.Click += (_, _) => Decide(true);
        Deny.Click += (_, _) => Decide(false);
    }

    /// <summary>None until the player has given one.</summary>
    public static bool? Answer => LocalSettings.Has(AnswerKey) ? LocalSettings.GetInt(AnswerKey) == 1 : null;

    /// <summary>Asks unless it is allowed already.</summary>
    public static void Request(Action<bool>? answered = null)
    {
        if (Answer == true)
        {
            answered?.Invoke(true);
            return;
        }
        var question = new NotificationPermission();
        question.Closed += () => answered?.Invoke(Answer == true);
        question.Open(GameWindow.Current!.Root);
    }

    void Decide(bool isAllowed)
    {
        LocalSettings.Set(AnswerKey, isAllowed ? 1 : 0);
        Close();
    }
}
