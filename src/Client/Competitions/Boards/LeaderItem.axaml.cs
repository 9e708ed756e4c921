/*
 * Fills one row from a LeaderLine and hides every part the line has no value for, so a row used
 * again for another player shows nothing of the last one. A medal takes the place of the number
 * where MedalOf finds one.
 */
namespace Vell.Client;

/// <summary>The row of a player on a board.</summary>
public sealed partial class LeaderItem : View
{
    static readonly string[] Medals = ["🥇", "🥈", "🥉"];

    public LeaderItem()
    {
        InitializeComponent();
        Way.Bar.Height = 18;
        Way.Figures.FontSize = 18;
    }

    /// <summary>
    /// Ranks 1 to 3 map to indexes 0 to 2. Rank 0 gives -1 and rank 4 gives 3, both outside the
    /// array, so the result is null.
    /// </summary>
    public static string? MedalOf(int rank) => Medals.ElementAtOrDefault(rank - 1);

    /// <summary>A rank of 0 is none.</summary>
    public void Show(LeaderLine line)
    {
        Ground.Classes.Set("own", line.IsOwn);
        RankColumn.IsVisible = line.Rank > 0;
        IndexImg.Of = MedalOf(line.Rank);
        IndexImg.IsVisible = IndexImg.Of is not null;
        Index.IsVisible = !IndexImg.IsVisible;
        Index.Text = line.IsAdded ? "100+" : $"{line.Rank}";

        clicker.UserId = line.UserId;
        Face.Reference = line.Picture;
        PlayerName.Text = line.Title;
        Country.Of = line.Flag;
        line.Badge?.Invoke(Badge);
        Badge.IsVisible = line.Badge is not null;

        chipText.IsVisible = line.Amount is not null;
        // The amount is held narrower when a bar shares the row.
        chipText.MaxWidth = line.Bar is null ? 270 : 130;
        chipText.Amount = line.Amount ?? 0;
        Write(Figure, line.Figure);
        Write(Note, line.Note);
        Way.IsVisible = line.Bar is not null;
        if (line.Bar is var (share, figures)) Way.Show(share, figures);
    }

    static void Write(RichText label, string? text)
    {
        label.IsVisible = text is not null;
        label.Text = text;
    }
}
