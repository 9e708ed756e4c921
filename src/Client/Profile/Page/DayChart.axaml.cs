/*
 * Draws a player's recent daily profits. Show takes the list, newest last, writes its sum, keeps
 * the last seven entries in DayProfit and makes a button with a bar for each of them. A press
 * passes the bar's index to ShowDayInfo, which looks the day up in DayProfit, so array and bars
 * must be renewed together.
 */
using System.Globalization;
using Avalonia.Layout;

namespace Vell.Client;

/// <summary>The profit of the last days: its sum, and a bar for each of the last seven, which tells its amount when pressed.</summary>
public sealed partial class DayChart : View
{
    const int Days = 7;
    const double LeastHeight = 10, FullHeight = 100;

    public DayChart() => InitializeComponent();

    /// <summary>The entry behind each bar, the newest last.</summary>
    public Profit[] DayProfit { get; private set; } = [];

    /// <summary>From 0 to 100. Even the smallest gain or loss can be seen.</summary>
    internal static double HeightOf(long amount, double scale) => amount == 0 ? 0 : Math.Max(LeastHeight, Math.Abs((double)amount) / scale * FullHeight);

    public void Show(List<Profit>? entries)
    {
        entries ??= [];
        var sum = ProfileTexts.Sum(entries);
        TxtProfit.Text = sum.ToDollars();
        TxtProfit.Foreground = Palette.Brush(sum < 0 ? "InkLoss" : "InkGain");
        TxtProfitTitle.Text = ProfileTexts.LastDays(entries);

        // The largest gain or loss of the whole list, not just of the seven days drawn. The
        // appended 1 keeps Max from throwing on an empty list and HeightOf from dividing by zero.
        // With 500 and -20 the scale is 500: the first bar is 100 high, the second would be 4 and
        // is raised to 10.
        var scale = entries.Select(day => Math.Abs((double)day.Amount)).Append(1).Max();
        // Seven blank days go in front, so a short list still fills the chart from the right:
        // three entries give four blanks, then the three.
        DayProfit = [.. Enumerable.Repeat(new Profit(), Days).Concat(entries).TakeLast(Days)];
        NothingPlayed.IsVisible = DayProfit.All(day => day.Amount == 0);
        DayInfo.Clear();
        Bars.DestroyChildren();
        foreach (var (i, day) in DayProfit.Index()) Bars.Add(Bar(day, HeightOf(day.Amount, scale))).Click += (_, _) => ShowDayInfo(i);
    }

    public void ShowDayInfo(int i)
    {
        var day = DayProfit[i];
        var colour = Palette.Hex(day.Amount < 1 ? "InkLoss" : "InkGain");
        DayInfo.SpendingAnim($"<size=26><{Palette.Hex("Ink")}>{Markup.Literal(day.Date)}</color></size>  <{colour}>$ {day.Amount.ToGrouped()}");
    }

    /// <summary>None for a day that was not played.</summary>
    static string DateOf(Profit day) =>
        DateTime.TryParseExact(day.Date, "dd-MM-yyyy", CultureInfo.InvariantCulture, DateTimeStyles.None, out var date) ? Use.ToDayText(date) : "";

    static Button Bar(Profit day, double height)
    {
        var bar = new Border { CornerRadius = new(10, 10, 3, 3), MaxWidth = 72, Background = Palette.Brush(day.Amount < 1 ? "Danger" : "Go") };
        var ground = new Border { Height = 3, Margin = new(0, 3, 0, 4), Background = Palette.Brush("InkFaint"), Opacity = 0.5 };
        var date = new TextBlock { Classes = { "caption" }, Text = DateOf(day), HorizontalAlignment = HorizontalAlignment.Center };
        // The two star rows split the free height into blank above and bar below, 90 to 10 for a
        // height of 10.
        var column = new Grid
        {
            RowDefinitions = [new(FullHeight - height, GridUnitType.Star), new(height, GridUnitType.Star), new(GridLength.Auto), new(new(26))],
        };
        foreach (var (place, part) in new Control[] { bar, ground, date }.Index()) Grid.SetRow(column.Add(part), place + 1);
        return new() { Classes = { "bare", "silent" }, Content = column, IsEnabled = day.Amount != 0 };
    }
}
