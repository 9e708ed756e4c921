/*
 * Switches between a track of levels and the result of a claim. A claim goes from GetLevelBonus
 * through Response, which moves Player.Current, books the reward and opens the video offer, to
 * ShowResult, which hides the track. Reset brings the track back. Both doubling keys offer the
 * same LevelUpVideo: one beside a fresh result, the other for a claim made earlier.
 */
namespace Vell.Client;

/// <summary>The rewards of the levels around the player's; all that are reached are claimed at once.</summary>
public sealed partial class LevelRewards : RewardTab
{
    const int Around = 10, MostBadges = 5;

    public LevelRewards()
    {
        InitializeComponent();
        List.Row<LevelBonus, LevelRewardItem>(NewCell, (cell, bonus) => cell.Set(bonus));
        CollectButton.Click += (_, _) => Collect();
        WatchButton.Doubled += won =>
        {
            // Visibility is tested first, so that HoldBack is not called for a result that is no
            // longer on screen.
            if (CollectView.IsVisible && HoldBack(won)) Chip.CountTo(Unrevealed.Chips);
        };
        EarlierDouble.Doubled += won =>
        {
            if (HoldBack(won)) Collect();
        };
    }

    static LevelInfo Player => Values.MyInfo.LevelInfo;

    /// <summary>The badges of a claim's levels; a long range has blanks between its ends.</summary>
    public static int?[] Badges(int first, int last) =>
        last - first < MostBadges ? [.. Enumerable.Range(first, Math.Max(0, last - first + 1)).Cast<int?>()] : [first, null, null, null, last];

    /// <summary>
    /// No level is sent, so whichever cell is clicked, the same claim is made; the reply's Index
    /// tells how far it reached.
    /// </summary>
    public void GetLevelBonus() => List.Send<BonusResponse>((reply, failed) => Api.Bonus.LevelUpReward(reply, failed), Response);

    protected override void Reset()
    {
        // The result may still be growing from ShowResult's tween when the tab is reset.
        CollectView.KillTweens();
        CollectView.IsVisible = false;
        Track.IsVisible = true;
        Refresh();
    }

    protected override void Refresh()
    {
        NextLevel.Text = $"{Localization.Text("Challenges/NextLevel")} {Player.Level + 1}";
        Points.Text = $"{Player.Xp.ToGrouped()} / {Player.EndXp.ToGrouped()}";
        Filler.Value = Use.ToShare(Player.Xp, Player.EndXp);
        EarlierDouble.Offer(PlayerRequestType.LevelUpVideo);

        // Starts ten below the lower of the last claimed and the reached level, so unclaimed
        // levels stay listed. Claimed 18 at level 20 gives 8 to 30; claimed 3 gives -7, raised to
        // 1.
        var first = Math.Max(1, Math.Min(Player.Current, Player.Level) - Around);
        var levels = Enumerable.Range(first, Player.Level + Around - first + 1);
        List.Show(levels.Select(level => RewardRules.Level(Settings, Values.MyInfo, level)).ToList(), keepPlace: false);
        // The next level's index in the list: 21 - 8 = 13 when the list starts at 8.
        List.ScrollTo(Player.Level + 1 - first, align: 0.5);
    }

    LevelRewardItem NewCell()
    {
        var cell = new LevelRewardItem();
        // Hooked once at creation; in Set, each call would add another handler and a click would
        // claim repeatedly.
        cell.CollectBtn.Click += (_, _) => GetLevelBonus();
        return cell;
    }

    internal void Response(BonusResponse reply)
    {
        if (reply.Success != 1)
        {
            Bonuses.TellRefused();
            return;
        }
        // Has to be read before Current is overwritten: claimed 4 and a reply of 7 mean levels 5
        // to 7.
        var first = Player.Current + 1;
        Player.Current = reply.Index;
        var won = Bonuses.Book(reply);
        // Must come before ShowResult, whose WatchButton reads the offered chips from here.
        VideoDouble.Set(PlayerRequestType.LevelUpVideo, won.Chips);
        // Levels 5 to 9 get five badges; 5 to 10 get 5, three blanks and 10.
        if (HoldBack(won)) ShowResult(won, Badges(first, reply.Index));
    }

    void ShowResult(Reward won, int?[] levels)
    {
        Levels.DestroyChildren();
        foreach (var level in levels) Levels.Add(Badge(level));
        Chip.Amount = won.Chips;
        Extras.Text = LevelRewardItem.ExtrasOf(won.Gold, won.Tickets);
        AlbumPack.Set(won.AlbumPacks.FirstOrDefault());
        WatchButton.Offer(PlayerRequestType.LevelUpVideo);

        Track.IsVisible = false;
        CollectView.IsVisible = true;
        CollectView.ScaleTo(1, 0.8).From(0).Ease(Ease.OutBack);
        Audio.PlayOneShot(Audio._audio.levelUp);
        ((Panel)Content!).Add(ParticlePresets.Confetti()).PlayOnce();
    }

    static Plaque Badge(int? level)
    {
        var side = level is null ? 32 : 92;
        var number = new TextBlock { Classes = { "title", "centred" }, FontSize = 38, Text = $"{level}" };
        return new Plaque { Classes = { "day", "today" }, Width = side, Height = side, CornerRadius = new(side / 2), Child = level is null ? null : number };
    }
}
