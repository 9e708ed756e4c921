namespace Vell.Client;

/// <summary>The screen manager: makes each screen on its first request and hands out the same one until it is gone.</summary>
public static partial class Viewers
{
    static readonly Dictionary<ViewerType, object> Items = [];
    static readonly HashSet<ViewerType> PersonalTypes = [];

    static Dictionary<string, (ScreenAddressAttribute Mark, Type Type)> Addresses =>
        field ??= Marked.Types<ScreenAddressAttribute>().ToDictionary(found => found.Mark.Address);

    /// <summary>The art of some screen is on its way.</summary>
    public static bool IsFetching => !IsNull(ViewerType.Downloader);

    static Panel? SceneLayer => GameWindow.Current?.Scene ?? GameWindow.Current?.Root;

    public static bool IsNull(ViewerType type) => Items.GetValueOrDefault(type) is null or Control { IsGone: true };

    internal static void EndPersonal()
    {
        foreach (var type in PersonalTypes) (Items.GetValueOrDefault(type) as Control)?.Destroy();
    }

    internal static void Reset()
    {
        foreach (var screen in Items.Values.OfType<Control>()) screen.Destroy();
        Items.Clear();
    }

    /// <summary>A screen that lies over the current scene and goes with it.</summary>
    static T Get<T>(ViewerType type) where T : new() => Find<T>(type, SceneLayer);

    /// <summary>Hands the screen over once the content of its key is on this computer. A download that the player closes never answers.</summary>
    internal static void Download<T>(ViewerType type, string key, Action<T> opened, bool isLoadingScreen = true) where T : new() =>
        WithContent(IsNull(type) ? key : null, isLoadingScreen, () => Logger.Guard($"LoadingPrefab type {type}", () => opened(Get<T>(type))));

    /// <summary>A new screen at each call, over the lobby or the table: the one that has this <see cref="ScreenAddressAttribute"/>.</summary>
    internal static void ByAddress<T>(string? address, Action<T> opened) where T : Control
    {
        if (!Addresses.TryGetValue(address ?? "", out var known) || !known.Type.IsAssignableTo(typeof(T)))
        {
            Toast.Tell("🧭", "Request/UnknownScreen");
            return;
        }
        WithContent(known.Mark.Content ?? address, isLoadingScreen: true, () => Logger.Guard($"LoadingPrefab address {address}", () =>
            opened((T)Place(Activator.CreateInstance(known.Type)!, SceneLayer))));
    }

    /// <summary>For a screen that lies inside another; none when the address has none of this sort.</summary>
    internal static Type? KindAt<T>(string address) => Addresses.GetValueOrDefault(address).Type is { } kind && kind.IsAssignableTo(typeof(T)) ? kind : null;

    static void WithContent(string? key, bool isLoadingScreen, Action goOn)
    {
        if (key is null || AManager.Content.DownloadSize(key) == 0) goOn();
        else Get<DownloadAddressablePrefab>(ViewerType.Downloader).StartDownloadPrefab(key, goOn, isLoadingScreen);
    }

    /// <summary>A screen that outlasts the scenes, and lies over the loader too.</summary>
    static T Lasting<T>(ViewerType type) where T : new()
    {
        var screen = Find<T>(type, GameWindow.Current?.Root);
        if (screen is Control { ZIndex: 0 } control) control.ZIndex = Depth.Dialogs;
        return screen;
    }

    /// <summary>News for the player who is signed in: it outlasts a change of scene, but not the sign-in.</summary>
    static T Personal<T>(ViewerType type) where T : Control, new()
    {
        PersonalTypes.Add(type);
        return Lasting<T>(type);
    }

    static T Find<T>(ViewerType type, Panel? layer) where T : new()
    {
        if (!IsNull(type)) return (T)Items[type];
        var screen = new T();
        Place(Items[type] = screen, layer);
        (screen as Control)?.WhenGone(() =>
        {
            if (Items.GetValueOrDefault(type) == (object)screen) Items.Remove(type);
        });
        return screen;
    }

    static object Place(object screen, Panel? layer)
    {
        if (screen is PopupView popup) popup.IsVisible = false; // until it is opened
        if (screen is Control control)
        {
            control.WhenShown(() => SeenScreens.Add(control));
            layer?.Children.Add(control);
        }
        return screen;
    }
}
