/*
 * Shows what a claim has paid and tells the claimant when the player is done with it. ShowSet
 * turns a reply for a set or the whole album into a headline and a reward, and hands both to Show,
 * which fills the panel, hooks the callback to closing and opens it.
 */
namespace Vell.Client;

/// <summary>Presents a prize of the album or of an event. It is booked already, so closing the panel in any way collects it.</summary>
public sealed partial class AlbumPrizePanel : PopupView
{
    public AlbumPrizePanel()
    {
        InitializeComponent();
        CollectKey.Click += (_, _) => Close();
        BadgeKey.Click += (_, _) => SetProfileItemBadge();
    }

    public void Show(string sprite, string headline, Reward reward, Action collected)
    {
        Emblem.Sprite = sprite;
        Headline.Text = headline;
        ChipText.Amount = reward.Chips;
        ChipText.IsVisible = reward.Chips > 0;
        if (reward.Gold > 0) Extras.Add(BenefitView.Row(Benefit.Gold(reward.Gold), 64));
        // Works on a copy of the reward with its event points at zero, so they get no row here.
        foreach (var extra in Benefit.ExtrasOf(reward with { EventPoints = 0 })) Extras.Add(BenefitView.Row(extra, 64));
        foreach (var pack in reward.AlbumPacks) Extras.Add(new SideAlbumPack()).Set(pack);
        Extras.IsVisible = Extras.Children.Count > 0;
        Closed += collected;
        Open();
        Audio.PlayOneShot(Audio.Clip("win_big"), 0.05);
        Emblem.ScaleTo(1, 0.6).From(0).Ease(Ease.OutBack).OnComplete(() => (Parent as Panel)?.Add(ParticlePresets.Confetti()).PlayOnce());
    }

    /// <param name="choice">A set, or <see cref="AlbumRules.Whole"/>.</param>
    public void ShowSet(int choice, BonusResponse reply, Action collected)
    {
        var reward = new Reward { Chips = reply.Chip };
        BadgeKey.IsVisible = choice == AlbumRules.Whole;
        // ElementAtOrDefault gives null for an index outside the list instead of throwing, and
        // null leads to the headline for the whole album.
        if (Values.Album?.Sets.ElementAtOrDefault(choice) is { } set)
            Show(SetLook.Of(choice).Emblem, Localization.Text("Album/SetDone", ("set", CardFacts.SetName(set))), reward, collected);
        else
            Show("Profile_Items_Album", Localization.Text("Album/AlbumDone"), reward, collected);
    }

    void SetProfileItemBadge() => BadgeKey.Send<bool>((reply, failed) => Api.User.SetProfileItem(AlbumRules.Badge, reply, failed), isWorn =>
    {
        Toast.Tell(isWorn ? "📔" : "🤷", isWorn ? "Album/BadgeWorn" : "Request/Refused");
        // A refusal leaves MyInfo and the key as they were. Only an accepted badge is worn
        // locally.
        if (!isWorn) return;
        Values.MyInfo.Item = AlbumRules.Badge;
        BadgeKey.IsEnabled = false;
        Audio.PlayOneShot(Audio.Clip("complete"));
    });
}
