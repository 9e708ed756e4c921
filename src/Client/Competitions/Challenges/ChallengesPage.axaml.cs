/*
 * Frames the task board in the lobby, wires its buttons to other views and keeps the ticket count
 * and the pass up to date. The count is read from Values.BonusState by Refresh, after a rewarded
 * video, and on TopChanged.
 */
namespace Vell.Client;

/// <summary>The challenges as the lobby shows them: with the rush pass that they fill, the tickets that they bring, and the video series.</summary>
public sealed partial class ChallengesPage : PageView
{
    const double SlideSeconds = 0.3;

    public ChallengesPage()
    {
        InitializeComponent();
        TicketsKey.Click += (_, _) => Viewers.RewardCenter.Show(RewardPage.Cases);
        InfoButton.Click += (_, _) => Viewers.ChallengeSideInfo.Show();
        ticketButtonUpperGlow.TurnTo(-60, 4).Ease(Ease.Linear).Forever(Loop.Yoyo);
        Videos.Rewarded += UpdateTicketText;
        // Subscribed just while shown, so a hidden page does no work and is not held by the event.
        this.WhileShown(() => TopChanged += UpdateTicketText, () => TopChanged -= UpdateTicketText);
    }

    /// <summary>
    /// Chains to the other constructor, as Board exists once InitializeComponent has run.
    /// </summary>
    public ChallengesPage(Challanges tasks) : this() => Board.Child = tasks;

    public void Refresh()
    {
        UpdateTicketText();
        Pass.Refresh();
    }

    public void UpdateTicketText() => ticketCountText.Amount = Values.BonusState.Ticket;

    protected override void OnShown()
    {
        Audio.PlayOneShot(Audio._audio.panelSwipeIn);
        Board.X = -240;
        Board.MoveXTo(0, SlideSeconds).Ease(Ease.OutCubic);
    }

    protected override void OnDismissed()
    {
        Audio.PlayOneShot(Audio._audio.panelSwipeOut);
        base.OnDismissed();
    }
}
