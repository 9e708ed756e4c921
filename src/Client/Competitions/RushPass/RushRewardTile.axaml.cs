/*
 * Draws one reward of the track, either from a level's model through Show or as the jackpot
 * through ShowJackpot. Both fill the picture, text and extras and end in ShowState, which compares
 * the level with the shared pass.
 */
namespace Vell.Client;

/// <summary>What one level of the rush pass brings on one track, and whether that is locked, due or claimed.</summary>
public sealed partial class RushRewardTile : View
{
    public RushRewardTile() => InitializeComponent();

    static RushInfo Pass => Values.RushInfo;

    public static string GoldText(long gold) => $"{gold.ToGrouped()} {Localization.Text("RushPass/Gold", style: Style.ToUpper)}";

    /// <summary>Hidden where the track has nothing on this level.</summary>
    public void Show(RushPassItemModel level, bool isPremium)
    {
        var (chips, gold) = isPremium ? (level.Premium_Chip, level.Premium_Gold) : (level.Free_Chip, level.Free_Gold);
        IsVisible = chips > 0 || gold > 0;
        // Chips go before gold if a level has both. The picture rises every ten levels, two higher
        // for premium: premium level 37 gives 3 + 2 = 5, and level 80 would give 10, capped at 9.
        RewardImg.Sprite = chips > 0 ? $"Product_Chip_{Math.Min(9, level.ItemId / 10 + (isPremium ? 2 : 0))}" : $"Product_Gold_{(isPremium ? 3 : 0)}";
        RewardText.Text = chips > 0 ? chips.ToShortDollars() : GoldText(gold);
        if (isPremium) ShowExtras(level.PremiumAlbumPackItem, level.PremiumBooster);
        else ShowExtras(level.FreeAlbumPackItem, level.FreeBooster);
        ShowState(level.ItemId, isPremium);
    }

    public void ShowJackpot(int level, bool inFull = false)
    {
        var extras = RushInfo.GetSideProduct(level, Pass.Segment, "_Premium");
        IsVisible = true;
        RewardImg.Sprite = "Product_Chip_9";
        RewardText.Text = Pass.Premium >= level ? Localization.Text("RushPass/Completed", style: Style.ToUpper)
            : inFull ? Pass.Jackpot.ToDollars() : Pass.Jackpot.ToShortDollars();
        ShowExtras(extras.AlbumPack, extras.Boost);
        ShowState(level, isPremium: true);
    }

    void ShowExtras(AlbumPackItem? pack, List<Booster> boosters)
    {
        Pack.Set(pack);
        // The same tile is shown again on a refresh, so without this the booster icons would pile
        // up.
        Boosters.DestroyChildren();
        foreach (var booster in boosters)
            ToolTip.SetTip(Boosters.Add(new SpriteView { Sprite = Benefit.IconOf(booster), Width = 44, Height = 44 }), Benefit.Boost(booster).Line);
    }

    void ShowState(int level, bool isPremium)
    {
        var isOwned = !isPremium || Pass.IsActive;
        // Free and Premium hold the highest level claimed on each track, so every level up to it
        // counts as claimed.
        var isClaimed = isOwned && (isPremium ? Pass.Premium : Pass.Free) >= level;
        // With an active pass at level 12 and Premium at 10, level 10 is ticked and faded, 11 is
        // due without a mark at full opacity, and 13 has the open padlock at 0.85. Without the
        // pass each premium tile keeps the closed padlock.
        Mark.Of = isClaimed ? "✅" : !isOwned ? "🔒" : isPremium && Pass.Level < level ? "🔓" : null;
        Mark.IsVisible = Mark.Of is not null;
        Ground.Classes.Set("premium", isPremium);
        Ground.Classes.Set("due", isOwned && !isClaimed && Pass.Level >= level);
        Contents.Opacity = isClaimed ? 0.45 : isOwned && Pass.Level >= level ? 1 : 0.85;
    }
}
