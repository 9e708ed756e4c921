using Avalonia.Controls.Primitives;

namespace Vell.Client;

/// <summary>The days of a weekly pack, seven at most: collected, missed, the current one in gold, and those to come.</summary>
public sealed class DayRow : UniformGrid
{
    const int MostDays = 7;

    public DayRow() => Rows = 1;

    /// <summary>The day after the last known one once that is collected, else the last known one itself.</summary>
    public static int CurrentOf(IReadOnlyList<DayOfferState> days) => days is [.., DayOfferState.Collected] ? days.Count : days.Count - 1;

    /// <param name="days">Those that are known.</param>
    /// <param name="count">All on which the pack pays.</param>
    public void Show(IReadOnlyList<DayOfferState> days, int count)
    {
        this.DestroyChildren();
        for (var day = 0; day < Math.Min(count, MostDays); day++)
        {
            var state = days.ElementAtOrDefault(day);
            var step = this.Add(new HeaderedContentControl
            {
                Classes = { "step" },
                Header = Localization.Text("General/Day", ("Day", day + 1)),
                Content = state switch
                {
                    DayOfferState.Collected => new Picture { Of = "✅", Width = 44, Height = 44 },
                    DayOfferState.UnCollected => new Picture { Of = "❌", Width = 40, Height = 40 },
                    _ => new ChipStack { Amount = 3_000_000, Width = 44, Height = 44 },
                },
            });
            step.Classes.Set("now", day == CurrentOf(days));
        }
    }
}
