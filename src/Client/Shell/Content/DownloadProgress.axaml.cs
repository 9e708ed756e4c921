/*
 * Shows a load's progress by polling its handle once a frame, or a failure with buttons that only
 * raise Retried and Cancelled. Follow keeps the handle and turns frames on; OnFrame draws until
 * the load completes. A failed load does not switch the card by itself: the owner calls
 * ShowFailure.
 */
namespace Vell.Client;

/// <summary>The card that a screen waits behind while its art is fetched: a spinning chip and a bar, or a failure with a way on.</summary>
public sealed partial class DownloadProgress : View
{
    ContentHandle? _load;

    public DownloadProgress()
    {
        InitializeComponent();
        Retry.Click += (_, _) => Retried?.Invoke();
        Cancel.Click += (_, _) => Cancelled?.Invoke();
    }

    public event Action? Retried, Cancelled;

    public void Follow(ContentHandle load)
    {
        (_load, WantsFrames) = (load, true);
        ShowProgress(0, load.TotalBytes);
    }

    public void ShowProgress(long downloaded, long total)
    {
        (progressPanel.IsVisible, failPanel.IsVisible) = (true, false);
        loadingBar.Value = Use.ToShare(downloaded, total);
        percentText.Text = Use.ToPercentText(loadingBar.Value, "0");
        loadingText.Text = Localization.Text(
            "Downloader/Progress",
            ("done", FormattableString.Invariant($"{downloaded / 1000.0:f0}kb")),
            ("all", FormattableString.Invariant($"{total / 1000.0:f0}kb")));
    }

    public void ShowFailure() => (WantsFrames, progressPanel.IsVisible, failPanel.IsVisible) = (false, false, true);

    protected override void OnFrame(double seconds)
    {
        // One turn a second, downwards: 0.25 seconds from 0 gives -90. The remainder keeps the
        // angle within one turn.
        chipParticles.Angle = (chipParticles.Angle - 360 * seconds) % 360;
        ShowProgress(_load!.DownloadedBytes, _load.TotalBytes);
        // Checked after the drawing, so a completed load still gets its last count shown.
        WantsFrames = !_load.IsCompleted;
    }
}
