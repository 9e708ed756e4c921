using Avalonia.Controls.Primitives;

namespace Vell.Client;

/// <summary>The check of a web game's round: its seeds to copy on the left, and on the right what follows from them.</summary>
public sealed partial class FairPage : PopupView
{
    public FairPage() => InitializeComponent();

    /// <summary>Null while the seed is secret, or when its hash was not seen beforehand.</summary>
    public bool? IsKept { get; private set; }

    /// <summary>The page of a game whose round follows from one seed of the server's.</summary>
    public static FairPage Of(string? seed, string commitment) => new FairPage()
        .Judge(seed, commitment)
        .Fact(commitment.Length == 128 ? "Minigames/Fair/Commitment512" : "Minigames/Fair/Commitment", commitment)
        .Fact("Minigames/Fair/ServerSeed", seed)
        .Fact("Minigames/Fair/OwnHash", string.IsNullOrEmpty(seed) ? null : Use.Sha256(seed));

    /// <param name="commitment">What the server had announced of the seed, where that is known.</param>
    public FairPage Judge(string? seed, string? commitment)
    {
        var isRevealed = !string.IsNullOrEmpty(seed);
        IsKept = isRevealed ? Use.IsKept(seed!, commitment) : null;
        (Emblem.Of, Verdict.TranslationName, Advice.TranslationName) = IsKept switch
        {
            true => ("🛡", "Minigames/Fair/Kept", "Minigames/Fair/KeptAdvice"),
            false => ("⚠", "Minigames/Fair/Broken", "Minigames/Fair/BrokenAdvice"),
            null when isRevealed => ("🔓", "Minigames/Fair/Revealed", "Minigames/Fair/RevealedAdvice"),
            null => ("🔒", "Minigames/Fair/Sealed", "Minigames/Fair/SealedAdvice"),
        };
        Verdict.Classes.Set("gain", IsKept == true);
        Verdict.Classes.Set("loss", IsKept == false);
        return this;
    }

    public FairPage Fact(string key, string? value)
    {
        var copy = new CopyKey { Lines = 3 };
        copy.Show(value);
        Facts.Children.AddRange([Heading(key), new Surface { Classes = { "well" }, Padding = new(20, 12), Child = copy }]);
        return this;
    }

    public FairPage Proof(string key, Control proof)
    {
        Proofs.Children.AddRange([Heading(key), proof]);
        return this;
    }

    /// <summary>A whole deck in its order, of which the first cards were in play; only backs while it is secret.</summary>
    public FairPage Cards(IReadOnlyList<Card>? deck, int played)
    {
        var grid = new UniformGrid { Columns = 13, FlowDirection = FlowDirection.LeftToRight };
        for (var place = 0; place < Deck.Holdem.Count; place++)
        {
            var isDim = deck is not null && place >= played;
            grid.Children.Add(new PlayingCard
            {
                Of = deck?[place].Value, Width = 48, Height = 67, Margin = new(0, 3), Opacity = isDim ? 0.4 : 1,
            });
        }
        return Proof("Minigames/Fair/Deck", grid);
    }

    /// <summary>Lets the player set the seed of the next round.</summary>
    public FairPage Seeds(FairShuffleController.FairArea area)
    {
        Proofs.Children.Add(new FairShuffleController { fairArea = area });
        return this;
    }

    static LocalizedText Heading(string key) =>
        new()
        {
            Classes = { "title" }, FontSize = 24, TranslationName = key,
            HorizontalAlignment = Avalonia.Layout.HorizontalAlignment.Left,
        };
}
