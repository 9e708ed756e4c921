/*
 * Hangs a season's six emoji pictures at fixed spots, or none when the concept has no motifs.
 * While the panel is shown it follows AManager.ConceptChanged, and each change rebuilds the
 * children from AManager.Concept.
 */
namespace Vell.Client;

/// <summary>What the season hangs around the middle of a whole screen.</summary>
public sealed class ConceptDecoration : Panel
{
    /// <summary>They leave room for the logo and the sign-in card.</summary>
    static readonly (double X, double Y, double Size, double Angle)[] Spots =
        [(-820, 320, 160, 14), (865, 330, 130, -12), (-882, -40, 105, -10), (870, -10, 120, 16), (-800, -345, 190, 8), (740, -366, 190, -8)];

    public ConceptDecoration() => this.WhileShown(() =>
    {
        // Dresses at once as well as on the event, because a change that came while the panel was
        // hidden was not heard.
        AManager.ConceptChanged += Dress;
        Dress();
    }, () => AManager.ConceptChanged -= Dress);

    void Dress()
    {
        string[] motifs = AManager.Concept switch
        {
            ConceptType.Noel => ["❄️", "🔔", "⭐", "❄️", "🎄", "⛄"],
            ConceptType.Valentine => ["💘", "💌", "❤️", "💖", "🌹", "💝"],
            ConceptType.SaintPatricks => ["🌈", "🍀", "☘️", "🪙", "🍺", "💰"],
            ConceptType.Easter => ["🦋", "🥚", "🌼", "🌷", "🐰", "🐣"],
            _ => [],
        };
        // Motifs and spots pair up by position, so Noel's first snowflake hangs at (-820, 320)
        // with size 160.
        this.DestroyChildren();
        foreach (var (motif, spot) in motifs.Zip(Spots))
            Children.Add(new Picture { Of = motif, Width = spot.Size, Height = spot.Size, Position = new(spot.X, spot.Y), Angle = spot.Angle });
    }
}
