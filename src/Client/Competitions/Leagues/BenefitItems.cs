/*
 * Draws one league as a column of cells, from a shared list of lines that BenefitVAV also uses for
 * its titles. The constructor lays out a head and a cell for each line, still without figures.
 * SetItemDetails then fills them for a league and can be called again with another, as nothing of
 * the former league is kept.
 */
namespace Vell.Client;

/// <summary>The column of one league in the table of benefits.</summary>
public sealed class BenefitItems : Panel
{
    const double LineHeight = 44, HeadHeight = 112;
    const string None = "-";

    /// <summary>
    /// Added before the cells, so that the stripe lies behind them.
    /// </summary>
    readonly Border _own = new() { Classes = { "stripe", "own" }, Margin = default };
    readonly SpriteView _shield = new() { Height = 100, Margin = new(0, 6) }, _floor = new() { Height = 42 };
    readonly SideAlbumPack _pack = new() { Height = 44, IsShort = true };
    readonly TextBlock[] _texts =
        Array.ConvertAll(Lines, _ => new TextBlock { Classes = { "title", "centred" }, FontSize = 24, FlowDirection = FlowDirection.LeftToRight });

    public BenefitItems()
    {
        Width = 170;
        var cells = new StackPanel { Children = { new Panel { Height = HeadHeight, Children = { _shield } } } };
        foreach (var (index, line) in Lines.Index())
        {
            var cell = new Panel { Children = { _texts[index] } };
            // These names must match those in Lines; after a rename the cell would lose its
            // picture and keep only its text.
            if (line.Name == "AlbumPack") cell.Add(_pack);
            if (line.Name == "MinLeague") cell.Add(_floor);
            cells.Add(Cell(index, cell));
        }
        Children.AddRange([_own, cells]);
    }

    /// <summary>
    /// The order here is the order of the rows: the index joins a text, its shading and its title.
    /// Name is also the end of the key League/Benefit/{Name}, so a new line needs a translation.
    /// AlbumPack and MinLeague give empty texts where a picture speaks instead. Duplicates shows a
    /// dash when Album is zero, whatever AlbumDupi holds.
    /// </summary>
    public static (string Name, string Picture, Func<LeagueInfo, string> Text)[] Lines { get; } =
    [
        ("Reward", "🏅", league => Chips(league.Reward)),
        ("AlbumPack", "🎴", league => league.AlbumPack is null ? None : ""),
        ("Target", "🎯", league => Chips(league.Target)),
        ("SafeZone", "🛡️", league => league.SafeZone.ToChipKMB()),
        ("MinLeague", "⚓", _ => ""),
        ("GiftLimit", "🎁", league => $"+{league.GiftLimit}"),
        ("GiftBonus", "💝", league => Chips(league.GiftBonus)),
        ("Purchase", "🛍️", league => Percent(league.Purchase)),
        ("VideoSeries", "🎬", league => Percent(league.VideoSeries)),
        ("LuckySpin", "🎡", league => Percent(league.LuckySpin)),
        ("Daily", "📅", league => Percent(league.Daily)),
        ("LevelUp", "⭐", league => Percent(league.LevelUp)),
        ("Ticket", "🎟️", league => Percent(league.Ticket)),
        ("Album", "📔", league => Percent(league.Album)),
        ("Duplicates", "♻️", league => league.Album == 0 ? None : Use.ToPercentText(league.AlbumDupi)),
        ("EventSpin", "🎪", league => Percent(league.EventSpin)),
        ("ChipBox", "chipBox", league => Chips(league.ChipBox)),
    ];

    /// <summary>Comes with the chips for reaching the league.</summary>
    public static AlbumPackItem? PackOf(LeagueInfo league) => Use.GetSideProducts($"leagueup_{league.Id}").AlbumPack;

    /// <summary>Every other line is darker, across the whole table.</summary>
    public static Border Cell(int line, Control content) =>
        new() { Height = LineHeight, Background = line % 2 == 0 ? Palette.Brush("VeilThin") : null, Child = content };

    public void SetItemDetails(LeagueInfo item)
    {
        // Must come before the texts are made, because the AlbumPack line tests this property to
        // choose between a dash and nothing. It writes to the league object itself.
        item.AlbumPack = PackOf(item);
        _own.IsVisible = item.Id == Values.MyInfo.League.Id;
        _pack.Set(item.AlbumPack);
        Use.ToLeagueObj(_shield, item.Id);
        Use.ToLeagueObj(_floor, item.MinId);
        // Pairs by position; the texts were made from Lines, so the lengths agree.
        foreach (var (text, line) in _texts.Zip(Lines)) text.Text = line.Text(item);
    }

    /// <summary>
    /// Zero means that the league brings nothing here, and is shown as a dash.
    /// </summary>
    static string Chips(long chips) => chips == 0 ? None : chips.ToChipKMB();

    static string Percent(double ratio) => ratio == 0 ? None : Use.ToPercentText(ratio);
}
