namespace Vell.Client;

/// <summary>Presents the table's jackpot to a player who has not joined it.</summary>
public sealed class JackpotNotification()
    : FeatureNotice("🎰", Localization.Text("Notice/Jackpot"), Localization.Text("Notice/JackpotMessage"), () => Values.PlayerSettings.Jackpot = true)
{
    [Opens(ViewerType.JackpotNotification, AtTable = true)]
    static void OpenNow() => Viewers.JackpotNotification.Show();
}
