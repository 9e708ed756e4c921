/*
 * Sets the titles of the benefits beside a scrolling row of league columns. Titles and columns
 * both follow BenefitItems.Lines and share its Cell, which keeps their heights and shading level.
 * AddItems fills the columns on showing and on OnBenefitChange, then scrolls to the player's
 * league, and NameTheMiddle renames the heading as the columns move.
 */
using Avalonia.Layout;

namespace Vell.Client;

/// <summary>What each league brings: a column for each, under its shield.</summary>
public sealed partial class BenefitVAV : View
{
    public BenefitVAV()
    {
        InitializeComponent();
        foreach (var (index, row) in BenefitItems.Lines.Index())
        {
            var picture = new SpriteView { Sprite = row.Picture, Width = 36, Height = 36 };
            var title =
                new LocalizedText { TranslationName = $"League/Benefit/{row.Name}", Classes = { "name" }, VerticalAlignment = VerticalAlignment.Center };
            Titles.Add(BenefitItems.Cell(index, new DockPanel { HorizontalSpacing = 12, Margin = new(8, 0), Children = { picture, title } }));
        }
        Columns.Row<LeagueInfo, BenefitItems>((column, league) => column.SetItemDetails(league));
        Columns.Scrolled += NameTheMiddle;
        // The event is static and would keep a hidden view alive; changes missed meanwhile are
        // caught up by OnShown.
        this.WhileShown(() => VellEventHandler.OnBenefitChange += AddItems, () => VellEventHandler.OnBenefitChange -= AddItems);
    }

    protected override void OnShown() => AddItems();

    void AddItems()
    {
        var (all, own) = (LeagueUpdater.LeaguesAll, Values.MyInfo.League.Id);
        // An unknown id falls back to the last league. With no leagues the place is -1, which
        // scrolls to 0 and names no league.
        var place = all.FindIndex(league => league.Id == own) is >= 0 and var found ? found : all.Count - 1;
        Columns.Show(all);
        Columns.Refresh();
        Columns.ScrollTo(Math.Max(0, place), align: 0.5);
        LeagueTopic.Text = LeagueUpdater.NameOf(all.ElementAtOrDefault(place));
    }

    void NameTheMiddle()
    {
        var leagues = Columns.Rows.Select(column => (LeagueInfo)column.DataContext!).ToList();
        // The player's own league is named whenever it is among the rows; otherwise the middle
        // one, index 2 of five.
        var named = leagues.Find(league => league.Id == Values.MyInfo.League.Id) ?? leagues.ElementAtOrDefault(leagues.Count / 2);
        LeagueTopic.Text = LeagueUpdater.NameOf(named);
    }
}
