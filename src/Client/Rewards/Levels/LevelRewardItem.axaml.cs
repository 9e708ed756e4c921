/*
 * Draws one level of the track by comparing its LevelBonus with the signed-in player's level and
 * XP. Set writes both the on and the off case of each state, so it can be called again with
 * another level. ExtrasOf also serves the result view of LevelRewards.
 */
namespace Vell.Client;

/// <summary>A level on the track, with its reward below it.</summary>
public sealed partial class LevelRewardItem : UserControl
{
    const int LevelsOfAStack = 4, LargestStack = 9;

    static readonly string[] Suits = ["♠️", "♥️", "♣️", "♦️"];

    public LevelRewardItem() => InitializeComponent();

    /// <summary>Gold and tickets in one line, as far as there are any.</summary>
    public static string ExtrasOf(long gold, int tickets) => string.Join("   ",
        new[] { (Amount: gold, Sprite: "gold"), (Amount: tickets, Sprite: "ticket") }
            .Where(extra => extra.Amount > 0).Select(extra => $"<sprite name={extra.Sprite}> {extra.Amount.ToGrouped()}"));

    public void Set(LevelBonus bonus)
    {
        var player = Values.MyInfo.LevelInfo;
        var isNext = bonus.Level == player.Level + 1;
        Level.Text = $"{bonus.Level}";
        Badge.Classes.Set("today", bonus.Level <= player.Level);
        Filler.IsVisible = bonus.Level > 1;
        // At player level 7, level 7 is full, level 8 shows the share of XP gained so far, and
        // level 9 is empty.
        Filler.Value = isNext ? Use.ToShare(player.Xp, player.EndXp) : bonus.Level <= player.Level ? 1 : 0;

        Frame.Classes.Set("claimed", bonus.IsCollected);
        Frame.Classes.Set("special", bonus.IsCollectable);
        Frame.Classes.Set("next", isNext);
        CollectBtn.IsVisible = bonus.IsCollectable;
        Collected.IsVisible = bonus.IsCollected;
        Locked.IsVisible = bonus.IsLocked;
        Points.Text = isNext ? $"{player.Xp.ToGrouped()} / {player.EndXp.ToGrouped()} XP" : "";

        // Suits go round with the level: 5 % 4 = 1 gives the heart, 8 % 4 = 0 the spade.
        Suit.Text = Suits[bonus.Level % Suits.Length];
        // Whole division: levels 1 to 3 take picture 0, level 10 takes 2, and from 36 on it stays
        // at 9.
        ChipIcon.Sprite = $"Product_Chip_{Math.Min(LargestStack, bonus.Level / LevelsOfAStack)}";
        Chip.Amount = bonus.Chip;
        Extras.Text = ExtrasOf(bonus.Gold, bonus.Ticket);
        SideAlbumPack.Set(bonus.Pack > 0 ? Use.GetSideProducts(RewardRules.LevelPrize(bonus.Pack)).AlbumPack : null);
    }
}
