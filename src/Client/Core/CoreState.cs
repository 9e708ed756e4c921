using System.Globalization;

namespace Vell.Client;

public static class CoreState
{
    /// <summary>As at the start of a run, with nothing stored. For tests and the gallery, which share one process.</summary>
    public static void Reset()
    {
        LocalSettings.Reset();
        CredentialStore.Reset();
        AccountState.End();
        CoroutineDictionary.CancelAllCoroutines("");
        MuteList.Reset();
        CircleNotifications.Reset();
        RemotePictures.Reset();
        Localization.Init(CultureInfo.InvariantCulture);
        Audio.Reset();
        AManager.Reset();
        Values.Reset();
    }
}
