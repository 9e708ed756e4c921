using System.Globalization;

namespace Vell.Client;

/// <summary>A ticket with a count that pops up and flies to the ticket counter.</summary>
public class TicketAnim : Panel
{
    const double Step = 0.5, Drop = 70;

    public TicketAnim()
    {
        (this.Scale, IsHitTestVisible) = (0, false);
        Children.AddRange([new SpriteView { Sprite = "ticket" }, TicketCount]);
    }

    public RichText TicketCount { get; } = new();
    public double delay { get; set; } = 0.5;
    public double waitBeforeHide { get; set; } = 0.2;
    public bool moveWhileGrowing { get; set; }

    /// <summary>Appears at a position in its parent, or a little <paramref name="below"/> it, and flies to a world point.</summary>
    public void ShowTicketAnim(int ticketCount, Point appearPosition, Point toGoPosition, bool below = false)
    {
        this.KillTweens();
        (this.Position, this.Scale) = (appearPosition - new Point(0, below ? Drop : 0), 0);
        TicketCount.Text = ticketCount.ToString(CultureInfo.InvariantCulture);
        this.Sequence()
            .Insert(delay, this.ScaleTo(1, Step).Ease(moveWhileGrowing ? Ease.OutQuad : Ease.OutElastic))
            .Insert(moveWhileGrowing ? delay : delay + Step, this.MoveToWorld(toGoPosition, Step))
            .Wait(waitBeforeHide)
            .Append(this.ScaleTo(0, Step));
    }
}
