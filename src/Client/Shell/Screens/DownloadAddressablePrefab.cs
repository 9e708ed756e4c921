namespace Vell.Client;

/// <summary>Fetches the art of screens before they open, one request after the other, and removes itself when none is left.</summary>
public sealed class DownloadAddressablePrefab : PopupView
{
    readonly DownloadProgress _card = new();
    readonly Queue<(string Key, Action Arrived)> _requests = [];

    public DownloadAddressablePrefab()
    {
        Classes.Add("bare");
        Content = _card;
        _card.Retried += ReTryDownload;
        _card.Cancelled += this.Destroy;
    }

    /// <param name="isLoadingScreen">Whether the panel is seen while all goes well; a failure always shows it.</param>
    public void StartDownloadPrefab(string key, Action arrived, bool isLoadingScreen)
    {
        _requests.Enqueue((key, arrived));
        if (isLoadingScreen) Open();
        if (_requests.Count == 1) ReTryDownload();
    }

    public void ReTryDownload()
    {
        var download = AManager.Content.Download(_requests.Peek().Key);
        _card.Follow(download);
        download.OnCompleted(() => Completed(download));
    }

    /// <summary>Drops the requests.</summary>
    protected override void OnDismissed() => this.Destroy();

    void Completed(ContentHandle download)
    {
        if (this.IsGone) return;
        if (download.Error is { } fault)
        {
            AManager.LogWrite(fault);
            _card.ShowFailure();
            Open();
            return;
        }
        var arrived = _requests.Dequeue().Arrived;
        if (_requests.Count > 0) ReTryDownload();
        else this.Destroy();
        arrived();
    }
}
