namespace Vell.Client;

/// <summary>Behind the start-up screens: the stage, dressed for the season.</summary>
public sealed class ConceptBackdrop : Panel
{
    static readonly (double X, double Y, double Size, double Angle)[] Spots =
        [(-700, 300, 170, 14), (690, 320, 150, -12), (-790, -40, 120, -10), (800, -10, 130, 16), (-650, -340, 210, 8), (660, -330, 200, -8)];

    readonly Panel _decoration = new();

    public ConceptBackdrop()
    {
        Children.Add(new StageBackdrop());
        Children.Add(_decoration);
        this.WhileShown(() =>
        {
            AManager.ConceptChanged += Dress;
            Dress();
        }, () => AManager.ConceptChanged -= Dress);
    }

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
        _decoration.DestroyChildren();
        foreach (var (motif, spot) in motifs.Zip(Spots))
            _decoration.Children.Add(new Picture { Of = motif, Width = spot.Size, Height = spot.Size, Position = new(spot.X, spot.Y), Angle = spot.Angle });
    }
}
