namespace Vell.Client;

// Nothing in the game itself uses this: it is there for callers from outside.

/// <summary>A bundle of sprites outside the catalogue. Requests that come before it is loaded wait for <see cref="DoDictionary"/>.</summary>
public sealed class ABObject
{
    const double PollSeconds = 0.02;

    public ABType Type { get; set; }
    public Sprite? DefaultSprite { get; set; }
    public Atlas? AssetBundle { get; set; }
    public List<string> Urls { get; } = [];
    public string bundleName { get; set; } = "";
    public string bundleHash { get; set; } = "";
    public bool isDownloaded { get; set; }
    public bool UnDownloaded => !isDownloaded && Urls.Count > 0;

    /// <summary>The name or number that each target waits for.</summary>
    public Dictionary<Control, object> Dict { get; } = [];

    /// <param name="get">A sprite's name or its number in the bundle.</param>
    public void RequestSprite(object get, Control obj)
    {
        if (AssetBundle is null) Dict[obj] = get;
        else Use.PutObject(obj, Find(AssetBundle, get) ?? DefaultSprite);
    }

    public void DoDictionary()
    {
        var waiting = Dict.ToArray();
        Dict.Clear();
        foreach (var (target, request) in waiting) RequestSprite(request, target);
    }

    public async Task LoadPrefab(string objName, Control? loader, Control checkDestroy, Action<Sprite?> callback)
    {
        while (!isDownloaded)
        {
            loader?.IsVisible = true;
            await Clock.WaitReal(PollSeconds);
        }
        loader?.IsVisible = false;
        if (!checkDestroy.IsGone) callback(AssetBundle?[objName]);
    }

    Sprite? Find(Atlas bundle, object get)
    {
        var sprite = get switch { string name => bundle[name], int index => bundle.Sprites.ElementAtOrDefault(index), _ => null };
        if (sprite is null && get is string missing && !missing.Equals(DefaultSprite?.Name, StringComparison.OrdinalIgnoreCase))
            Logger.Log("couldn't find asset by assetName", Environment.StackTrace, $"{missing} in {bundleName}");
        if (sprite is null && get is int)
            Logger.Log("couldn't find asset by assetIndex", Environment.StackTrace, $"bundle: {bundleName} index: {get} length: {bundle.Sprites.Count}");
        return sprite;
    }
}
