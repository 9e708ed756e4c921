/*
 * Builds a made-up calendar of 30 days, 12 of them claimed and day 13 as today, where each day
 * brings a special prize, a gift or chips.
 */
namespace Vell.Client.Studies;

public partial class RewardsScreen : UserControl
{
    public RewardsScreen()
    {
        InitializeComponent();
        string[] gifts = ["🎟️", "🪙", "⚡", "🍀"], special = ["🎁", "🏆", "💎", "🎰", "👑"];
        int[] millions = [5, 10, 15, 20, 50];
        Days.ItemsSource = Enumerable.Range(1, 30).Select(n =>
        {
            var day = new Day(n, Claimed: n < 13, Today: n == 13);
            // Days 7, 14, 21, 28 and 30 give the indexes 0 to 4. They are tested first, or 21 and
            // 30 would become gifts.
            if (n % 7 == 0 || n == 30) return day with { Picture = special[(n + 5) / 7 - 1], Text = $"${millions[(n + 5) / 7 - 1]}M", Special = !day.Claimed };
            if (n % 3 == 0) return day with { Picture = gifts[n / 3 % 4], Text = $"{n / 3 % 4 * 5 + 5}" };
            // Counts the chip days before this one. Day 10 gives 10 - 3 - 1 + 0 - 1 = 5, so 1130
            // thousands, shown as $1.13M.
            var turn = n - n / 3 - n / 7 + n / 21 - 1;
            var thousands = 130 + turn / 5 * 1000 + turn % 5 * 100;
            return day with { Chips = thousands * 1000, Text = thousands < 1000 ? $"${thousands}K" : $"${thousands / 1000.0:0.##}M" };
        });
    }
}
