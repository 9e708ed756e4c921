using System.Globalization;

namespace Vell.Client;

public static class CoreState
{
    /// <summary>As at the start of a run, with nothing stored. For tests and the gallery, which share one process.</summary>
    public static void Reset()
    {
        LocalSettings.Reset();
        CredentialStore.Reset();
        Timer.StopAll();
        CoroutineDictionary.CancelAllCoroutines("");
        MuteList.Reset();
        DealerChat.Logs.Clear();
        BingoBuyInScreen.SelectedIndex = 0;
        CircleNotifications.Reset();
        RemotePictures.Reset();
        Localization.Init(CultureInfo.InvariantCulture);
        Array.Clear(AlbumUser.GainItems);
        Audio.Reset();
        AManager.Reset();
        Values.Reset();
    }
}
