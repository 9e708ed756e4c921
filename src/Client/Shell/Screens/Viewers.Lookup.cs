namespace Vell.Client;

/// <summary>The screen manager: makes each screen on its first request and hands out the same one until it is gone.</summary>
public static partial class Viewers
{
    static readonly Dictionary<ViewerType, object> Items = [];

    public static bool IsNull(ViewerType type) => Items.GetValueOrDefault(type) is null or Control { IsGone: true };

    internal static void Reset()
    {
        foreach (var screen in Items.Values.OfType<Control>()) screen.Destroy();
        Items.Clear();
    }

    /// <summary>A screen that lies over the current scene and goes with it.</summary>
    static T Get<T>(ViewerType type) where T : new() => Find<T>(type, GameWindow.Current?.Scene ?? GameWindow.Current?.Root);

    /// <summary>Hands the screen over once the content of its key is on this computer. A download that the player closes never answers.</summary>
    internal static void Download<T>(ViewerType type, string key, Action<T> opened, bool isLoadingScreen = true) where T : new()
    {
        if (IsNull(type) && AManager.Content.DownloadSize(key) > 0)
            Get<DownloadAddressablePrefab>(ViewerType.Downloader).StartDownloadPrefab(key, HandOver, isLoadingScreen);
        else
            HandOver();

        void HandOver() => Logger.Guard($"LoadingPrefab type {type}", () => opened(Get<T>(type)));
    }

    /// <summary>A screen that outlasts the scenes, and lies over the loader too.</summary>
    static T Lasting<T>(ViewerType type) where T : new()
    {
        var screen = Find<T>(type, GameWindow.Current?.Root);
        if (screen is Control { ZIndex: 0 } control) control.ZIndex = Depth.Dialogs;
        return screen;
    }

    static T Find<T>(ViewerType type, Panel? layer) where T : new()
    {
        if (IsNull(type) && (Items[type] = new T()) is Control screen)
        {
            if (screen is PopupView) screen.IsVisible = false; // until it is opened
            layer?.Children.Add(screen);
        }
        return (T)Items[type];
    }
}
