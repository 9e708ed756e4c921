/*
 * Guards recording behind a stored consent. Ask runs its action at once if the consent is stored;
 * otherwise it opens the popup and decides when that closes.
 */
namespace Vell.Client;

/// <summary>Asks whether the game may record, until the player has once said yes.</summary>
public sealed partial class MicrophonePermission : PopupView
{
    const string GrantedKey = "MicrophonePermission";

    public MicrophonePermission()
    {
        InitializeComponent();
        Allow.Click += (_, _) =>
        {
            // Stored before closing, because the Closed handler reads this key to tell a yes from
            // a no or a plain dismissal.
            LocalSettings.Set(GrantedKey, 1);
            Close();
        };
        Deny.Click += (_, _) => Close();
    }

    public static void Ask(Action granted)
    {
        if (LocalSettings.Has(GrantedKey))
        {
            granted();
            return;
        }
        Logger.CrashlyticsSendLog("Mic permission: Denied. Requesting...");
        var question = new MicrophonePermission();
        question.Closed += () =>
        {
            if (LocalSettings.Has(GrantedKey)) granted();
            else Logger.CrashlyticsSendLog("Request denied. Return.");
        };
        question.Open();
    }
}
