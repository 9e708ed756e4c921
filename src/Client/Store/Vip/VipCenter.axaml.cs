/*
 * Fills the VIP page anew each time Show is called: first the player's own status, then the table,
 * and only then does the page open. The table is built in code from two lists, the levels in the
 * settings as columns and Rows as lines. Every cell goes through Put, and since later children are
 * drawn over earlier ones, the order of the calls decides what lies on top.
 */
using Avalonia.Controls.Primitives;
using Avalonia.Layout;

namespace Vell.Client;

/// <summary>The player's VIP status, and a table of what each level grants.</summary>
public sealed partial class VipCenter : PageView
{
    const double HeadHeight = 130, RowHeight = 57, TitleWidth = 360, LevelWidth = 137;

    /// <summary>
    /// Each entry gives a line its picture, its title and the way to read its value from a level.
    /// Row heights, the highlight and the figures all follow this list, so a new line needs only an
    /// entry here.
    /// </summary>
    static readonly (string Picture, string Key, Func<VipConfig, string> Value)[] Rows =
    [
        ("🛍️", "VipCenter/Row/Purchase", level => Use.ToPercentText(level.Purchase)),
        ("🎬", "VipCenter/Row/VideoSeries", level => Use.ToPercentText(level.VideoSeries)),
        ("🎡", "VipCenter/Row/LuckySpin", level => Use.ToPercentText(level.LuckySpin)),
        ("🎁", "VipCenter/Row/Gift", level => Use.ToPercentText(level.Gift)),
        ("📅", "VipCenter/Row/Daily", level => Use.ToPercentText(level.Daily)),
        ("🚀", "VipCenter/Row/LevelUp", level => VipLeagueMultiplier.Times(level.LevelUp)),
        ("🎟️", "VipCenter/Row/Ticket", level => VipLeagueMultiplier.Times(level.Ticket)),
        ("⭐", "VipCenter/Row/Experience", level => VipLeagueMultiplier.Times(level.Xp)),
        ("💝", "VipCenter/Row/ChipSend", level => Use.ToPercentText(level.ChipSend)),
        ("🎴", "VipCenter/Row/Album", level => Use.ToPercentText(level.Album)),
        ("🃏", "VipCenter/Row/Duplicates", level => Use.ToPercentText(level.AlbumDupi)),
        ("🎪", "VipCenter/Row/Event", level => Use.ToPercentText(level.EventSpin)),
        ("chipBox", "VipCenter/Row/ChipBox", level => Use.ToPercentText(level.ChipBox)),
    ];

    public VipCenter()
    {
        InitializeComponent();
        ToStore.Click += (_, _) => OpenStore(StoreType.Chip);
    }

    public void Show()
    {
        ShowStatus();
        FillTable();
        Open();
    }

    protected override void OpenStore(StoreType tab)
    {
        // Closes this page before the store opens.
        Close();
        base.OpenStore(tab);
    }

    [Opens(ViewerType.VipCenter)]
    static void OpenByName() => Viewers.VipCenter.Show();

    void ShowStatus()
    {
        var (level, points) = (VipLevels.Mine.VipLevel, VipLevels.Mine.CurrentPoint);
        // Gems count from zero and levels from one, so level 3 takes gem 2. Level 0 is held at gem
        // 0, which is then drawn grey and with a lock.
        Use.ToGem(playerVipLevelImage, Math.Max(0, level - 1));
        playerVipLevelImage.Grey = level == 0 ? 1 : 0;
        playerVipLevelImageLock.IsVisible = level == 0;
        playerStatusText.Text = $"<sprite name=vip> {(level == 0 ? Localization.Text("VipCenter/NotYet") : VipLevels.GetStatusName(level))}";
        statusPointText.Text = $"{Localization.Text("VipCenter/Status1")}: <b>{points.ToGrouped()}</b>";

        var towards = Localization.Text("VipCenter/Status2", ("NextVipStatus", $"<b>{VipLevels.GetStatusName(level + 1)}</b>"));
        // Empty at the top level, where there is nothing left to reach. With 3,200 points and a
        // target of 5,000 it ends in 1,800.
        statusPointRemainingText.Text = VipLevels.Next is null ? "" : $"{towards} {(VipLevels.VipTarget - points).ToGrouped()}";
        progressFiller.To(RangeBase.ValueProperty, Use.ToShare(points, VipLevels.VipTarget), 0.2).From(0);
    }

    void FillTable()
    {
        // The first entry of the settings gets no column.
        var levels = Values.SettingsOrDefaults.Vip.Skip(1).ToList();
        // Show may run many times, so the old cells must go, or the new ones would pile up on
        // them.
        Table.DestroyChildren();
        // One column for the titles and one for each level: seven levels would take 360 + 7 * 137
        // = 1319.
        Table.ColumnDefinitions = [new(TitleWidth, GridUnitType.Pixel), .. levels.Select(_ => new ColumnDefinition(LevelWidth, GridUnitType.Pixel))];
        Table.RowDefinitions = [new(HeadHeight, GridUnitType.Pixel), .. Rows.Select(_ => new RowDefinition(RowHeight, GridUnitType.Pixel))];

        // Row 0 and column 0 hold the heads, hence the added ones. The titles come before the
        // levels so that the highlight of the player's column lies over the bands.
        foreach (var (index, row) in Rows.Index()) AddTitle(index + 1, row.Picture, row.Key, levels.Count + 1);
        foreach (var (index, level) in levels.Index()) AddLevel(index + 1, level);
    }

    void AddTitle(int row, string picture, string key, int columns)
    {
        // Every other line, from the first, gets a band across all columns. It is put in before
        // picture and text, which would otherwise be covered.
        if (row % 2 == 1) Grid.SetColumnSpan(Put(new Border { Background = Palette.Brush("VeilThin"), CornerRadius = new(12) }, row, 0), columns);
        Put(new SpriteView { Sprite = picture, Width = 40, Height = 40, Margin = new(12, 0), HorizontalAlignment = HorizontalAlignment.Left }, row, 0);
        Put(new LocalizedText
        {
            TranslationName = key,
            FontSize = 22,
            MinFontSize = 18,
            Margin = new(68, 0, 8, 0),
            TextAlignment = TextAlignment.Left,
            VerticalAlignment = VerticalAlignment.Center,
        }, row, 0);
    }

    void AddLevel(int column, VipConfig level)
    {
        var isMine = level.Id == VipLevels.Mine.VipLevel;
        if (isMine)
        {
            var highlight = new Border
            {
                Background = Palette.Brush("QuietDeep"),
                BorderBrush = Palette.Brush("RimGold"),
                BorderThickness = new(3),
                CornerRadius = new(20),
            };
            // Spans the head and all lines, 14 rows with the 13 entries of Rows. It goes in before
            // the column's cells so that it stays behind them.
            Grid.SetRowSpan(Put(highlight, 0, column), Rows.Length + 1);
        }

        var head = Put(new StackPanel { VerticalAlignment = VerticalAlignment.Center }, 0, column);
        Use.ToGem(head.Add(new SpriteView { Width = 60, Height = 60 }), level.Id - 1);
        head.Add(new RichText
        {
            Classes = { "title", "centred" }, FontSize = 22, MinFontSize = 12, Margin = new(6, 0), Text = VipLevels.GetStatusName(level.Id),
        });
        head.Add(new TextBlock { Classes = { "caption", "centred" }, Text = level.Target.ToGrouped() });

        foreach (var (index, row) in Rows.Index())
        {
            var figure = Put(new TextBlock { Classes = { "number", "centred" }, FontSize = 26, Text = row.Value(level) }, index + 1, column);
            // Levels above the player's are drawn in full ink and those below in faint ink; the
            // player's own keeps the colour of its style.
            if (!isMine) figure.Foreground = Palette.Brush(level.Id > VipLevels.Mine.VipLevel ? "Ink" : "InkFaint");
        }
    }

    /// <summary>
    /// Returns the cell, so that callers can go on to set its span or fill it.
    /// </summary>
    T Put<T>(T cell, int row, int column) where T : Control
    {
        Grid.SetRow(cell, row);
        Grid.SetColumn(cell, column);
        return Table.Add(cell);
    }
}
