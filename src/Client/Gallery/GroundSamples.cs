/*
 * Shows a page around a LoadingPanel that is waiting, has failed or is left alone under a reward
 * show. Page builds the view and runs the given fill only once the panel is shown.
 */
namespace Vell.Client;

static class GroundSamples
{
    [Sample("page-empty")]
    static Control Empty() => Page(loading => loading.Show(() => { }));

    /// <summary>
    /// The loader reports failure at once, so the success callback does nothing.
    /// </summary>
    [Sample("page-failed")]
    static Control Failed() => Page(loading => loading.Load<int>((_, failed) => failed(), _ => { }));

    [Sample("page-reward")]
    static Control Rewarded()
    {
        var reward = new Reward { Chips = 250_000_000, Gold = 5, Tickets = 12, ChipBoxTurns = 50, Boosters = [new() { Second = 7200 }] };
        var page = Page(_ => { });
        page.After(0.5, () =>
        {
            // The reward is booked before its show plays.
            Books.Grant(reward);
            RewardShow.Play(reward);
        });
        return page;
    }

    static PageView Page(Action<LoadingPanel> fill)
    {
        var loading = new LoadingPanel { Margin = new(40, 120, 40, 40), Children = { new RecycledList() } };
        loading.WhenShown(() => fill(loading));
        return new() { Header = Localization.Text("Lobby/Inbox"), Content = loading };
    }
}
