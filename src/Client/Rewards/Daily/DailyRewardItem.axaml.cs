/*
 * Dresses one cell of the grid from a DailyBonus. DailyCenter calls Set again at each refresh, so
 * every mark is set both ways.
 */
namespace Vell.Client;

/// <summary>A day in the calendar's grid.</summary>
public sealed partial class DailyRewardItem : UserControl
{
    const int DaysOfAStack = 5;

    public DailyRewardItem() => InitializeComponent();

    public void Set(DailyBonus day)
    {
        // Once the last day is claimed, level 0 is both claimed and waited for, and waiting wins.
        var isClaimed = day.IsClaimed && !day.IsTimerer;
        Frame.Classes.Set("claimed", isClaimed);
        Frame.Classes.Set("today", day.IsCollectable);
        Frame.Classes.Set("next", day.IsTimerer);
        Frame.Classes.Set("special", day.Gold > 0 && !isClaimed && !day.IsCollectable);
        Collected.IsVisible = isClaimed;
        Locked.IsVisible = day.IsLoced && !day.IsTimerer;

        Level.Text = $"{day.Level + 1}";
        // Levels 0 to 4 share picture 0, and level 29 has picture 5.
        Img.Sprite = $"Product_Chip_Mini_{day.Level / DaysOfAStack}";
        Chip.Text = day.Chip.ToShortDollars();
        Ticket.Text = day.Ticket > 0 ? $"{day.Ticket} <sprite name=ticket>" : "";
        Gold.Text = day.Gold > 0 ? $"{day.Gold} <sprite name=gold>" : "";
        ToolTip.SetTip(this, isClaimed ? Localization.Text("General/Claimed") : day.Chip.ToDollars());
    }
}
