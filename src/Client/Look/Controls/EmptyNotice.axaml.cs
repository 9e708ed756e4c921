namespace Vell.Client;

/// <summary>Says with a picture why there is nothing to see, and what to do about it. It shrinks to the room it has.</summary>
public sealed partial class EmptyNotice : Viewbox
{
    public EmptyNotice() => InitializeComponent();

    public void Show(string picture, string verdictKey, string? adviceKey, bool canRetry)
    {
        Reason.Of = picture;
        Verdict.TranslationName = verdictKey;
        Advice.TranslationName = adviceKey;
        Retry.IsVisible = canRetry;
        this.FadeIn();
    }
}
