namespace Vell.Client;

/// <summary>What the keys and the boxes of the betting bar have in common.</summary>
static class BettingKeys
{
    /// <summary>Rises into its place, and can be pressed from the first frame on. It leaves at once, so that nothing is pressed twice.</summary>
    public static void Offer(this Control key, bool show)
    {
        if (key.IsVisible == show) return;
        key.KillTweens();
        key.IsVisible = false;
        if (!show) return;
        key.FadeIn(0.12);
        key.MoveYTo(0, 0.24).From(-24).Ease(Ease.OutBack);
    }
}
