/*
 * Builds a greeting and plays it on a fixed timetable of 3.1 seconds. StartPanel adds all the
 * parts at once and staggers them by delays, with PopIn for the two lines of text; the closing
 * fade destroys the control, so each greeting needs a new instance.
 */
namespace Vell.Client;

/// <summary>Greets a packet that was just bought: its title, its promise, and five little wheels that drop in. It removes itself.</summary>
public sealed class TrioPurchaseSuccess : Anchored
{
    static readonly Point[] Landings = [new(-260, -16), new(260, -16), new(-135, 54), new(135, 54), new(0, 104)];

    public void StartPanel(TrioWheelData packet)
    {
        // Lets presses through to the game below.
        IsHitTestVisible = false;
        Audio.PlayOneShot(Audio.Clip("complete"));
        this.After(1, () => Audio.PlayOneShot(Audio.Clip("applause")));
        this.Add(new Pane { Width = 800, Height = 540 });
        var rays = this.Add(new Rays { Width = 520, Height = 520 });
        rays.TurnTo(360, 12).Ease(Ease.OutCubic);
        rays.FadeTo(0.6, 3).From(0);
        // The wheels start at y 950 and fall from 1.1 seconds on, 0.15 apart; the last lands at
        // 2.0, before the fade at 2.8.
        foreach (var (index, landing) in Landings.Index())
            this.Add(new Picture { Of = "🎡", Width = 150, Height = 150 }, new(landing.X, 950)).MoveYTo(landing.Y + 40, 0.3).Delay(1.1 + 0.15 * index);
        PopIn(new RichText { Classes = { "display" }, Text = Localization.Text("OfferGames/Trio/Bought") }, -120, 0.3);
        PopIn(new RichText { Classes = { "title" }, Text = SpecialTrioWheel.Promise(packet) }, -200, 0.6);
        this.FadeTo(0, 0.3).Delay(2.8).OnComplete(this.Destroy);
    }

    void PopIn(Control line, double y, double delay)
    {
        // Set to 0 at once, so the line stays unseen during its delay.
        this.Add(line, new(0, y)).Scale = 0;
        line.ScaleTo(1, 0.2).Delay(delay);
    }
}
