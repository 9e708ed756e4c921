/*
 * Describes a reward as plain data and builds its picture with the amount below it.
 */
namespace Vell.Client;

/// <summary>What a box of the box game may hold. Nothing of it is ever granted.</summary>
public sealed record RewardData(RewardData.RewardType Type, int Amount, string AmountLabel, string Sprite)
{
    public enum RewardType { Chip, Gold, Card, Boost, Special, Gift, Wrong }

    /// <summary>
    /// Builds a new array at each access, so a caller may reorder its own without touching
    /// another's.
    /// </summary>
    public static RewardData[] All =>
    [
        new(RewardType.Chip, 5_000_000, "$5M", "💰"), new(RewardType.Gold, 10, "10", "🪙"), new(RewardType.Card, 3, "x3", "🃏"),
        new(RewardType.Boost, 2, "x2", "🚀"), new(RewardType.Special, 1, "x1", "💎"), new(RewardType.Gift, 1, "x1", "🧸"),
        new(RewardType.Wrong, 0, "0", "💣"),
    ];

    /// <summary>
    /// A control can have only one parent, so the box and the flying copy each need a view of their
    /// own.
    /// </summary>
    public Control NewView()
    {
        // The negative margin lets the label reach 24 units below the picture's square.
        var label = new TextBlock { Classes = { "winning" }, FontSize = 40, Text = AmountLabel, Margin = new(0, 112, 0, -24) };
        return new Panel
        {
            Width = 150, Height = 150, IsHitTestVisible = false,
            Children = { new Picture { Of = Sprite, Margin = new(8) }, label },
        };
    }
}
