namespace Vell.Client;

/// <summary>After the last day of a weekly pack: what it has brought in all.</summary>
public sealed partial class WeeklyOfferCollect : PopupView
{
    public WeeklyOfferCollect()
    {
        InitializeComponent();
        Ok.Click += (_, _) => Close();
    }

    [Opens("WeeklyOfferCollect")]
    static void OpenSample() => new WeeklyOfferCollect().Show([.. Enumerable.Repeat(DayOfferState.Collected, 7)], 200_000_000);

    public void Show(List<DayOfferState> days, long dailyChips)
    {
        Days.Show(days, days.Count);
        Open();
        CollectedChip.CountTo(dailyChips * days.Count(day => day == DayOfferState.Collected), 1);
    }
}
