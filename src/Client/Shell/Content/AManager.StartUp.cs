using Avalonia.Media.Fonts;

namespace Vell.Client;

public static partial class AManager
{
    /// <summary>The labels that are downloaded before sign-in.</summary>
    internal static readonly string[] preloadKeys = ["Audio", "RemoteAtlas", "Localization", "Font", "Emo", "RewardCenter", "BlackList"];

    /// <summary>The labels that are downloaded while the player plays.</summary>
    internal static readonly string[] backLoadKeys = ["Bg", "Mod", "LuckyBonus", "Prefabs", "Events", "DynamicOffers", "EmojiSheet"];

    static Task? _chain;
    static DownloaderPanel? _panel;

    public static event Action? ConceptChanged;

    /// <summary>The season that the start-up screens are dressed for.</summary>
    public static ConceptType Concept { get; private set; }

    public static string CacheFolder { get => field ??= DataFolder.PathOf("content"); set; }

    /// <summary>Whether the start-up chain is still at work, before sign-in or in the background.</summary>
    public static bool IsBusy => _chain is { IsCompleted: false };

    /// <summary>What the loading overlay goes on with.</summary>
    internal static Action SignIn { get; set; } = Master.LoginControl;

    /// <summary>Brings the content up to date, hands over to sign-in and loads the rest meanwhile.</summary>
    public static void LoadAddressables() => _chain = StartAddressables();

    public static void SetConceptItem()
    {
        Concept = Enum.IsDefined(Values.Config.ConceptType) ? Values.Config.ConceptType : ConceptType.Default;
        ConceptChanged?.Invoke();
    }

    public static void ContinueGame()
    {
        _panel?.Leave();
        _panel = null;
        Master.LogoToggle(false);
        Values.Scripts.Loader.Toggle(true, SignIn);
    }

    static async Task StartAddressables()
    {
        try
        {
            _panel?.ShowProgress(0, 0);
            OpenCache();
            var check = await UpdateCatalog();
            await UseAll<ContentText>("Localization", tables => Localization.GetNewTranslationFiles(tables.Select(table => (table.Name, table.Text))));
            await PreLoad(check);
            foreach (var atlas in Content.Find("RemoteAtlas")) SpriteAtlasListener.RequestAtlas(atlas.Key);
            await UseAll<ContentFile>("Font", AddFallbackFonts);
            await UseAll<ContentText>("BlackList", AddBlockedWords);
            await Task.WhenAll(Download_Avatar(), Download_ProfileItems()); // the lobby shows both at once
            await DownloadSet("Emo");
            await Download_EventGiftIIcons();
            await Download_AddressableAtlas();
            await FirstScene();
            Audio.Preload();
            await LoadAssetsAtBackground();
            await DecodeAhead();
        }
        catch (Exception fault)
        {
            LogWrite(fault);
        }
    }

    /// <summary>A second run keeps the delivery, and with it the downloads that are under way.</summary>
    static void OpenCache()
    {
        if (_chain is null) TurnTo(new(CacheFolder, new ContentHost(Http.Client, file => AddRandomParameters(BuiltAddress + file))));
    }

    /// <summary>Answers with the question to the host, which may have failed.</summary>
    static async Task<ContentHandle> UpdateCatalog()
    {
        var check = Content.CheckForUpdate();
        await check;
        if (check.Result is not { } newer)
        {
            Logger.CrashlyticsSendLog(check.Succeeded ? "Catalog No updates." : "Catalog Failed to connect to server.");
            return check;
        }
        Logger.CrashlyticsSendLog("Catalog 1 Updates.");
        await Content.Update(newer);
        Logger.CrashlyticsSendLog("Catalog Update complete.");
        return check;
    }

    static async Task PreLoad(ContentHandle catalogueCheck)
    {
        SetConceptItem();
        var total = Content.DownloadSize(preloadKeys);
        if (total > 0) Panel().ShowProgress(0, total);

        // An old catalogue will do, but with none at all there is nothing to play with.
        List<ContentHandle> failed = Content.Catalogue is null ? [catalogueCheck] : [];
        var downloaded = 0L;
        foreach (var key in preloadKeys.Where(key => Content.DownloadSize(key) > 0))
        {
            var download = Content.Download(key);
            using (Clock.EachFrame(_ => _panel?.ShowProgress(downloaded + download.DownloadedBytes, total))) await download;
            if (download.Error is not null) failed.Add(download);
            else downloaded += download.TotalBytes;
        }

        if (failed is [{ Error: { } fault }, ..])
        {
            Logger.Log("Addressable", Environment.StackTrace, string.Join("\n\n", failed.Select(GetError)), "Error");
            Panel().ShowFailure(fault);
            return;
        }
        _panel?.ShowProgress(total, total);
        ContinueGame();
    }

    static DownloaderPanel Panel()
    {
        if (_panel is { IsGone: false }) return _panel;
        _panel = new DownloaderPanel();
        GameWindow.Current?.Root.Children.Add(_panel);
        return _panel;
    }

    /// <summary>A label that is missing or fails changes nothing.</summary>
    static async Task UseAll<T>(string label, Action<IReadOnlyList<T>> use) where T : class
    {
        if (!IsOffered(label)) return;
        var handle = LoadAssetsAsync<T>(label);
        await handle;
        if (handle.Result is { } assets) Logger.Guard("Addressable", () => use(assets));
        handle.Release();
    }

    static bool IsOffered(string key) => Content.Find(key).Length > 0;

    /// <summary>The system's fonts are where the text engine looks for a letter that the chosen font lacks.</summary>
    static void AddFallbackFonts(IReadOnlyList<ContentFile> fonts)
    {
        foreach (var font in fonts) (FontManager.Current.SystemFonts as FontCollectionBase)?.TryAddGlyphTypeface(new MemoryStream(font.Bytes), out _);
    }

    static void AddBlockedWords(IReadOnlyList<ContentText> lists) =>
        ChatBox.BlackList.UnionWith(lists.SelectMany(list => list.Text.Split('\n')).Select(line => Use.ClearChar8203(line)!).Where(word => word.Length > 0));

    /// <summary>Until the player can use it, it has all cores for itself.</summary>
    static Task FirstScene()
    {
        var loader = Values.Scripts.Loader;
        if (!loader.IsUp) return Task.CompletedTask;
        var lifted = new TaskCompletionSource();
        loader.Lifted += () => lifted.TrySetResult();
        return lifted.Task;
    }

    static async Task LoadAssetsAtBackground()
    {
        foreach (var item in Content.Find(backLoadKeys).Where(item => Content.DownloadSize(item.Key) > 0))
        {
            var download = Content.Download(item.Key);
            await download;
            if (download.Error is { } fault) LogWrite(fault);
        }
    }

    /// <summary>Or the screen that first shows a sprite would stall while its sheet is decoded.</summary>
    static async Task DecodeAhead()
    {
        foreach (var atlas in Content.Find("Prefabs").Where(atlas => Content.DownloadSize(atlas.Key) == 0)) await DownloadSet(atlas.Key);
    }
}
