/*
 * Shows the start-up download as a bar with percentage and megabytes, or as a failure with its
 * reason. The panel polls nothing: its owner pushes ShowProgress, ShowFailure and finally Leave,
 * while Retry starts AManager.LoadAddressables again.
 */
namespace Vell.Client;

/// <summary>Shows how far the download before sign-in has come, or why it failed.</summary>
public sealed partial class DownloaderPanel : View
{
    const double FadeSeconds = 0.3;

    public DownloaderPanel()
    {
        InitializeComponent();
        Retry.Click += (_, _) => AManager.LoadAddressables();
        Quit.Click += (_, _) => Master.ApplicationQuit();
        Hand.WhileShown(() => Hand.MoveTo(0, 18, 1.2).From(default(Point)).Ease(Ease.InOutSine).Forever(Loop.Yoyo), () => Hand.KillTweens());
    }

    public void ShowProgress(long downloaded, long total)
    {
        (DownloaderState.IsVisible, DownloaderError.IsVisible) = (true, false);
        ProgressFiller.Value = Use.ToShare(downloaded, total);
        Percent.Text = Use.ToPercentText(ProgressFiller.Value, "0");
        // An unknown total leaves the amount empty; 2,500,000 of 10,000,000 bytes reads "2.5 /
        // 10.0 MB".
        Amount.Text = total > 0 ? FormattableString.Invariant($"{downloaded / 1e6:f1} / {total / 1e6:f1} MB") : "";
    }

    /// <summary>
    /// A host's answer of 400 or more, such as 404, counts as refused, and any other
    /// ContentHostException as unreachable. Disk faults come next, and whatever remains is told as
    /// damaged content.
    /// </summary>
    public void ShowFailure(Exception fault)
    {
        (Sign.Of, Reason.TranslationName) = fault switch
        {
            ContentHostException { Result.ResponseCode: >= 400 } => ("🚧", "Downloader/Reason/Refused"),
            ContentHostException => ("📡", "Downloader/Reason/Unreachable"),
            IOException or UnauthorizedAccessException => ("💾", "Downloader/Reason/Disk"),
            _ => ("📦", "Downloader/Reason/Damaged"),
        };
        (DownloaderState.IsVisible, DownloaderErrorTxt.Text) = (false, fault is ContentHostException refused ? refused.Result.Error : fault.Message);
        DownloaderError.FadeIn(FadeSeconds);
    }

    public void Leave()
    {
        this.FadeOut(FadeSeconds);
        // Waits as long as the fade takes, or the panel would vanish at once.
        this.Destroy(FadeSeconds);
    }

    protected override void OnCreated() => this.FadeIn(FadeSeconds);
}
