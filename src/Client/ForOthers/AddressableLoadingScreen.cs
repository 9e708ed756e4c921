namespace Vell.Client;

// Nothing in the game itself uses this: it is there for callers from outside.

/// <summary>Fetches the atlases of a label before the screen that carries it can show. It is only seen when they have to be downloaded.</summary>
public sealed class AddressableLoadingScreen : View
{
    const double FadeSeconds = 0.3;

    readonly DownloadProgress _card = new();

    public AddressableLoadingScreen()
    {
        (Content, IsVisible) = (_card, false);
        _card.Retried += FailRetry;
        _card.Cancelled += FailCancel;
    }

    public event Action<ContentHandle<IReadOnlyList<Atlas>>>? ShowMethod;
    public event Action? FailCancelMethod;

    public string Label { get; set; } = "";
    public ContentHandle<IReadOnlyList<Atlas>>? Asset { get; private set; }

    public void LoadAsset()
    {
        Asset?.Release();
        var load = Asset = AManager.LoadAssetsAsync<Atlas>(Label);
        IsVisible = load.TotalBytes > 0;
        _card.Follow(load);
        if (IsVisible) this.FadeIn(FadeSeconds);
        load.OnCompleted(() => Completed(load));
    }

    public void Fail() => _card.ShowFailure();

    public void FailRetry() => LoadAsset();

    public void FailCancel()
    {
        IsVisible = false;
        FailCancelMethod?.Invoke();
    }

    protected override void OnCreated() => LoadAsset();

    void Completed(ContentHandle<IReadOnlyList<Atlas>> handle)
    {
        if (this.IsGone || handle != Asset) return;
        if (!handle.Succeeded)
        {
            Fail();
            return;
        }
        if (IsVisible) this.FadeOut(FadeSeconds);
        ShowMethod?.Invoke(handle);
    }
}
