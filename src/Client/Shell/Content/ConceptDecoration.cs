namespace Vell.Client;

/// <summary>What the season hangs around the middle of a whole screen.</summary>
public sealed class ConceptDecoration : Panel
{
    static readonly (double X, double Y, double Size, double Angle)[] Spots =
        [(-700, 300, 170, 14), (690, 320, 150, -12), (-790, -40, 120, -10), (800, -10, 130, 16), (-650, -340, 210, 8), (660, -330, 200, -8)];

    public ConceptDecoration() => this.WhileShown(() =>
    {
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
        this.DestroyChildren();
        foreach (var (motif, spot) in motifs.Zip(Spots))
            Children.Add(new Picture { Of = motif, Width = spot.Size, Height = spot.Size, Position = new(spot.X, spot.Y), Angle = spot.Angle });
    }
}
