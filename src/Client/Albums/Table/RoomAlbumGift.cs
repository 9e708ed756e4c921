/*
 * Shows a card gift flying across the table: a small emoji and a stream of sparkles go from the
 * sender to the receiver, where the card then appears. SendCard finds both seats, adds a new
 * element to the room's effects and starts it. All steps hang on one timeline, whose last step
 * destroys the element with everything in it.
 */
namespace Vell.Client;

/// <summary>An album card on its way from one seat to another. Each flight is an element of its own, gone at its end.</summary>
public sealed class RoomAlbumGift : Anchored
{
    /// <summary>
    /// Points on the timeline, in seconds, apart from CardWidth. TrailSeconds is a length, and
    /// Seconds must stay beyond the end of the last tween, now 7.3 + 0.5 = 7.8.
    /// </summary>
    const double CardWidth = 170, TrailAt = 2, TrailSeconds = 0.8, CardAt = 3.8, GlowEndsAt = 4.8, CardLeavesAt = 7.3, Seconds = 9;

    public static void SendCard(Room room, SendedAlbumItem sent)
    {
        // If either seat number is out of range or finds nothing, there is no flight, sound or
        // event.
        if (room.Sits.ElementAtOrDefault(sent.From) is not { } from || room.Sits.ElementAtOrDefault(sent.To) is not { } to) return;
        room.Canvas_Effects.Add(new RoomAlbumGift()).Fly(from.Position, to.Position, CardFacts.Of([sent.Index]).FirstOrDefault());
        room.PlaySound(Audio._audio.CardPackSend);
        AnalyticsEvents.EventSend("a_cardgift_send");
    }

    void Fly(Point start, Point end, CardFacts? facts)
    {
        var stream = this.Add(ParticlePresets.Sparkles(60, 60), start);
        // An empty control marks the point that draws the sparkles.
        stream.Attractor = this.Add(new Control(), end);
        stream.Rate = 20;
        stream.Duration = TrailAt + TrailSeconds;
        stream.Lifetime = 1;
        stream.Play();

        var trail = this.Add(new Picture { Of = "🎴", Width = 80, Height = 80 }, start);
        var show = this.Sequence()
            .Append(trail.ScaleTo(1, 0.4).From(0).Ease(Ease.OutBack))
            .Insert(TrailAt, trail.MoveTo(end, TrailSeconds).Ease(Ease.InOutQuad))
            .Insert(CardAt - 0.3, trail.ScaleTo(0, 0.3))
            .Call(Seconds, this.Destroy);
        // Without facts for the card the emoji still flies, and the timeline above still clears
        // up.
        if (facts is null) return;

        var card = this.Add(new AlbumCollectionItem(CardWidth).Show(facts), end);
        card.Glow.IsVisible = true;
        show.Insert(CardAt, card.ScaleTo(1, 0.5).From(0).Ease(Ease.OutBack))
            .Insert(GlowEndsAt, card.Glow.FadeTo(0, 1))
            .Insert(CardLeavesAt, card.ScaleTo(0, 0.5));
    }
}
