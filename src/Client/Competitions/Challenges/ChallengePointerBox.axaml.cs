/*
 * Fills one shared note from a marker's challenge, places it over that marker and runs a tween
 * that grows it, holds it and shrinks it. Show first ends any earlier run through Hide. The marker
 * kept in _lastClicked decides whose disappearance may close the note.
 */
namespace Vell.Client;

/// <summary>The note that pops up over a task's marker, and shrinks away by itself.</summary>
public sealed partial class ChallengePointerBox : Anchored
{
    static readonly Point ShowPosition = new(0, 22);

    ChallengePointer? _lastClicked;
    Tween? _show;

    public ChallengePointerBox() => InitializeComponent();

    public void Show(ChallengePointer p, bool setDoubleSize)
    {
        Hide();
        // Pressing the same marker again adds no second handler.
        if (p != _lastClicked) p.WhenHidden(() => HideFor(p));
        _lastClicked = p;
        challengeDescText.Text = p.challenge.ShortDescription();
        ticketPrize.Text = $"<sprite name=ticket> {p.challenge.Reward_Ticket}";
        challengeDescBox.IsVisible = true;
        this.BringToFront();
        UpdateLayout();
        challengeDescBox.WorldPosition = p.WorldPosition + ShowPosition;
        challengeDescBox.Scale = 0;
        // Grown by 0.5, shrinking from 2 to 2.5, then hidden.
        _show = this.Sequence()
            .Append(challengeDescBox.ScaleTo(setDoubleSize ? 2 : 1, 0.5).Ease(Ease.OutBack))
            .Insert(2, challengeDescBox.ScaleTo(0, 0.5).Ease(Ease.InBack))
            .OnComplete(Hide);
    }

    public void Hide()
    {
        _show?.Kill();
        challengeDescBox.IsVisible = false;
    }

    void HideFor(ChallengePointer marker)
    {
        if (marker == _lastClicked) Hide();
    }
}
