/*
 * Drives the content loader AManager from its first request to sign-in, against a local
 * ContentSite and a temporary cache folder. NewRun resets the loader but keeps the folder, which
 * acts as a restart of the game on the same device. Start then runs the chain until AManager is no
 * longer busy, while Withhold decides which files the host refuses. AManager and its SignIn hook
 * are static, so the constructor swaps the hook for a counter and Dispose puts it back.
 */
using Avalonia.Interactivity;
using Avalonia.LogicalTree;

namespace Vell.Client.Tests;

public sealed class AManagerTests : CoreTest
{
    readonly ContentSite _site = new();
    readonly string _cache = Directory.CreateTempSubdirectory("vell-").FullName;
    readonly GameWindow _window = new();
    /// <summary>
    /// Field initialisers run before the constructor's body, so this still holds the real hook when
    /// the constructor replaces it.
    /// </summary>
    readonly Action _signIn = AManager.SignIn;
    int _signIns;

    public AManagerTests()
    {
        AManager.SignIn = () =>
        {
            _signIns++;
            Values.Scripts.Loader.Toggle(false);
        };
        _window.Show();
        NewRun();
    }

    /// <summary>
    /// Null while no panel is up; two panels at once would make SingleOrDefault throw and fail the
    /// test.
    /// </summary>
    DownloaderPanel? Panel => _window.Root.Children.OfType<DownloaderPanel>().SingleOrDefault();

    public override void Dispose()
    {
        AManager.SignIn = _signIn;
        _window.Root.DestroyChildren();
        _window.Close();
        _site.Dispose();
        base.Dispose();
        // The folder goes last, once the window, the site and the base are closed, because a file
        // still held open can make the delete fail.
        Directory.Delete(_cache, recursive: true);
    }

    [AvaloniaFact]
    public void Requests_go_to_the_configured_host_and_the_catalogue_is_never_taken_from_a_proxy()
    {
        // Host and platform folder are both replaced, and only the file name is kept.
        Assert.Equal($"{_site.Address}/Android/a.bin", AManager.AddRandomParameters("https://old/StreamingAssets/aa/Other/a.bin"));
        // A path without a web scheme is left untouched, even for the catalogue.
        Assert.Equal("disk/StreamingAssets/aa/catalog.json", AManager.AddRandomParameters("disk/StreamingAssets/aa/catalog.json"));
        Assert.Matches(@"^http://host/catalog\.json\?r=[a-z0-9]{10}$", AManager.AddRandomParameters("http://host/catalog.json"));
        // Two calls for one address must differ, or a proxy could answer the second from its
        // store.
        Assert.NotEqual(AManager.AddRandomParameters("http://host/settings.json"), AManager.AddRandomParameters("http://host/settings.json"));
    }

    [AvaloniaFact]
    public void The_first_run_downloads_behind_the_panel_and_the_next_needs_neither_panel_nor_host()
    {
        // The list is static, so it is emptied first; a word found in it afterwards must have come
        // from the downloaded content.
        ChatBox.BlackList.Clear();
        Assert.True(Start());
        Assert.Equal((1, 0), (_signIns, AManager.Content.DownloadSize([.. AManager.preloadKeys, .. AManager.backLoadKeys, "Avatar", "Emo"])));
        Assert.Contains("siktir", ChatBox.BlackList);
        Assert.DoesNotContain("", ChatBox.BlackList);
        // No file may be asked for twice within one run.
        Assert.Equal(_site.Asked.Distinct(), _site.Asked);
        Assert.Null(Panel);

        NewRun();
        // With the catalogue refused, the second run can only succeed from what the first left in
        // the cache.
        _site.Withhold(ContentItem.CatalogueFile);
        Assert.False(Start());
        Assert.Equal((2, 60), (_signIns, AManager.Avatar.Count));
        Assert.Empty(Reports);
    }

    [AvaloniaTheory]
    [InlineData("jackpot", "Emo")]
    [InlineData(ContentItem.CatalogueFile)]
    public void A_failed_download_holds_sign_in_back_until_a_retry_succeeds(params string[] failing)
    {
        _site.Withhold(failing);
        Start();
        Assert.Equal((0, true), (_signIns, Panel!.DownloaderError.IsVisible));
        Assert.Equal("Downloader/Reason/Refused", Panel.Reason.TranslationName);
        // The reports must name the file that failed, so a missing set can be traced from them.
        Assert.All(failing, key => Assert.Contains(_site.FileOf(key), Json.Write(Reports)));
        Assert.Equal(0, AManager.Content.DownloadSize("BlackList"));

        // Without arguments nothing is withheld any more, and the host serves all its files again.
        _site.Withhold();
        Press(Panel, "Retry");
        StepUntil(() => !AManager.IsBusy);
        Clock.Step(1);
        Assert.Equal(1, _signIns);
    }

    [AvaloniaFact]
    public void A_cache_that_cannot_be_written_is_a_failure_too()
    {
        // A folder takes the name of the partial file, digest.part for digest.bin, so the loader
        // cannot create that file and the write fails although the host answers.
        Directory.CreateDirectory(Path.Combine(_cache, _site.FileOf("jackpot").Replace(".bin", ".part")));
        Start();
        Assert.Equal(0, _signIns);
        Assert.Equal("Downloader/Reason/Disk", Panel!.Reason.TranslationName);
        Assert.Contains(".part", Panel.DownloaderErrorTxt.Text);
    }

    [AvaloniaFact]
    public void Those_who_wait_for_a_set_share_one_download_and_get_their_pictures()
    {
        _site.Withhold("Avatar", "ProfileItems");
        Start();
        _site.Withhold();
        // Requests of the start are forgotten, so the count below covers only what the views
        // cause.
        _site.Asked.Clear();

        var faces = Enumerable.Range(1, 20).Select(_ => new SpriteView()).ToArray();
        foreach (var face in faces) Use.Download(face, "avatar_7");
        // The first view asks a second time before anything has arrived; its later wish must win,
        // which is why avatar_9 comes first in the expected names.
        Use.Download(faces[0], "avatar_9");
        // While the set is still missing, useEmpty gets the transparent picture at once instead of
        // null.
        Assert.Same(General.EmptyAlpha, AManager.GetProfilItem("Profile_Items_RingRuby", useEmpty: true));
        var ring = new SpriteView();
        _window.Root.Children.Add(ring);
        Use.ToRing(ring, 1);

        StepUntil(() => ring.Image is not null && AManager.CompletedBundleDictionary["Avatar"] is null);
        Assert.Equal(["avatar_9", "avatar_7"], faces.Select(face => ((Sprite)face.Image!).Name).Distinct());
        // Twenty-one requests for avatars and two for profile items lead to two downloads.
        Assert.Equal(2, _site.Asked.Count);
        Assert.Null(AManager.GetProfilItem("nothing", General.EmptyAlpha, useEmpty: true));
    }

    [AvaloniaFact]
    public void A_label_screen_offers_a_retry_and_hands_the_atlases_over()
    {
        _site.Withhold("Store");
        Start();
        var screen = new AddressableLoadingScreen { Label = "Prefabs" };
        IReadOnlyList<Atlas>? shown = null;
        // Subscribed before the screen joins the window, because from then on it loads without a
        // further call.
        screen.ShowMethod += handle => shown = handle.Result;
        _window.Root.Children.Add(screen);
        StepUntil(() => screen.Asset!.IsCompleted);
        // Completed means failed here: the screen has to stay up and must not hand over a result.
        Assert.True(screen.IsVisible && shown is null);

        _site.Withhold();
        Press(screen, "Retry");
        StepUntil(() => shown is not null);
        Clock.Step(1);
        Assert.False(screen.IsVisible);
        Assert.Contains(shown!, atlas => atlas["Product_Chip_0"] is not null);
    }

    [AvaloniaFact]
    public void A_kept_load_answers_at_once_and_a_passing_one_is_released()
    {
        List<ContentHandle<ContentText>> handles = [];
        // With releaseAfterLoad the handle is good only during the callback, so by the time it is
        // checked below it is no longer valid.
        AManager.LoadAsset<ContentText>("en-US", handles.Add, releaseAfterLoad: true);
        StepUntil(() => handles.Count == 1);
        AManager.LoadAsset<ContentText>("en-US", handles.Add);
        StepUntil(() => handles.Count == 2);
        // No step follows this call, so the third handle is in the list only if a kept load
        // answers synchronously.
        AManager.LoadAsset<ContentText>("en-US", handles.Add);
        Assert.Equal([false, true, true], handles.Select(handle => handle.IsValid));
        Assert.Same(handles[1], handles[2]);
    }

    /// <summary>
    /// Raises the click directly, without pointer or layout; Single fails the test if the name is
    /// missing or used twice.
    /// </summary>
    static void Press(Control screen, string name) =>
        screen.GetLogicalDescendants().OfType<Button>().Single(button => button.Name == name).RaiseEvent(new RoutedEventArgs(Button.ClickEvent));

    void NewRun()
    {
        AManager.Reset();
        (AManager.CacheFolder, Values.EndPoints) = (_cache, new() { Addressables = _site.Address });
    }

    /// <summary>Runs the whole chain; answers whether the panel was seen.</summary>
    bool Start()
    {
        var seen = false;
        AManager.LoadAddressables();
        StepUntil(() =>
        {
            // Looked up at each step, because the panel can come and go before the run is over.
            seen |= Panel is not null;
            return !AManager.IsBusy;
        });
        Clock.Step(1); // sign-in follows once the loading overlay is up
        return seen;
    }
}
