/*
 * Fills one row from an OverviewLine and hands that line to the callback when the button is
 * pressed. Detail decides which picture is seen and how Id is read: as a flag for a country, as a
 * number for a ring.
 */
using static Vell.Rules.Leaders;

namespace Vell.Client;

/// <summary>The row of a country, a season or a ring.</summary>
public sealed partial class OverviewItem : View
{
    public OverviewItem() => InitializeComponent();

    /// <summary>
    /// The line is read at the press and not captured, so a reused row opens what it holds by then.
    /// </summary>
    public OverviewItem(Action<OverviewLine> open) : this() => OpenButton.Click += (_, _) => open((OverviewLine)DataContext!);

    public void Show(OverviewLine line)
    {
        RankColumn.IsVisible = line.Rank > 0;
        Wreath.Of = LeaderItem.MedalOf(line.Rank);
        Wreath.IsVisible = Wreath.Of is not null;
        Index.Text = Wreath.IsVisible ? "" : $"{line.Rank}";

        Country.IsVisible = line.Detail == LeadersType.CountryChip;
        Cup.IsVisible = line.Detail == LeadersType.Season;
        Jewel.IsVisible = line.Detail == LeadersType.Rings;
        if (Country.IsVisible) Country.Of = line.Id;
        if (Jewel.IsVisible) Use.ToRing(Jewel, (int)Use.ToLong(line.Id));

        Title.Text = line.Title;
        Caption.Text = line.Caption;
        chipText.IsVisible = line.Amount is not null;
        chipText.Amount = line.Amount ?? 0;
        Best.Show(line.Best);
    }
}
