using Avalonia.Controls.Primitives;

namespace Vell.Client;

/// <summary>The way from a hash to its outcomes, step by step, for whoever wants to reckon it over.</summary>
public sealed class FairSteps : UniformGrid
{
    public FairSteps(string hash, params int[] ways)
    {
        Rows = 1;
        ColumnSpacing = 8;
        var places = Enumerable.Range(0, ways.Length).ToArray();
        Step("OfferGames/Fair/Digits", List(places.Select(place => FairDraw.Chunk(hash, place))));
        Step("OfferGames/Fair/Number", List(places.Select(place => FairDraw.Number(hash, place))));
        Step("OfferGames/Fair/Remainder", "mod " + List(ways));
        Step("OfferGames/Fair/Result", List(FairDraw.Outcomes(hash, ways)));
    }

    /// <summary>The check of a game with one seed on each side. Before the first round it shows only the seeds of the next.</summary>
    /// <param name="rows">The values of each wheel or reel; one below 1 passes the spin on.</param>
    /// <param name="marked">Says which cells the outcomes lead to, counted by rows of eight.</param>
    public static FairPage PageOf(
        IReadOnlyList<string?> serverSeed, IReadOnlyList<string?> playerSeed, string? commitment, long[][] rows, Func<int[], int[]> marked)
    {
        var (server, player) = (serverSeed.ElementAtOrDefault(0), playerSeed.ElementAtOrDefault(0));
        var page = new FairPage().Judge(server, commitment).Fact("Minigames/Fair/ServerSeed", server).Fact("OfferGames/Fair/PlayerSeed", player);
        if (string.IsNullOrEmpty(server) || rows is [] or [[]]) return page;

        var hash = Use.Sha256(server + player);
        var ways = Array.ConvertAll(rows, row => row.Length);
        var hits = marked(FairDraw.Outcomes(hash, ways));
        page.Fact("OfferGames/Fair/Hash", hash).Facts.Add(new FairSteps(hash, ways) { Margin = new(0, 8, 0, 0) });
        var cells = new StackPanel { Spacing = 4 };
        foreach (var (index, row) in rows.Index()) cells.Add(Cells(row, column => hits.Contains(8 * index + column)));
        return page.Proof("OfferGames/Fair/Values", cells);
    }

    /// <summary>With the same commas in every language, since these values are there to be copied.</summary>
    static string List<T>(IEnumerable<T> values) => string.Join(", ", values);

    static UniformGrid Cells(long[] values, Func<int, bool> isHit)
    {
        var row = new UniformGrid { Rows = 1, ColumnSpacing = 4, Height = 48 };
        foreach (var (column, value) in values.Index())
        {
            var label = new RichText { Classes = { "number", "centred" }, FontSize = 22, MinFontSize = 14, Text = value > 0 ? value.ToChipKMB("0.#") : "NEXT" };
            var cell = row.Add(new Surface { Classes = { "well" }, CornerRadius = new(8), Padding = new(2, 0), Child = label });
            if (isHit(column)) (cell.Background, label.Foreground) = (Palette.Brush("Gold"), Palette.Brush("InkOnGold"));
        }
        return row;
    }

    void Step(string key, string value)
    {
        var copy = new CopyKey { Lines = 3 };
        copy.Show(value);
        var name = new LocalizedText { Classes = { "caption" }, TranslationName = key, MinFontSize = 14 };
        this.Add(new Surface { Classes = { "well" }, Padding = new(12, 8), Child = new StackPanel { Children = { name, copy } } });
    }
}
