namespace Vell.Client;

/// <summary>A gift of the house in a popup: a chest that springs up, its chips, and its gold and VIP points.</summary>
public sealed partial class GiftView : UserControl
{
    public GiftView() => InitializeComponent();

    /// <summary>An emoji for the occasion.</summary>
    public string? Of { get => Emblem.Of; set => Emblem.Of = value; }

    public void Show(Reward gift)
    {
        IsVisible = true;
        Box.Gold = gift.Chips == 0;
        Chips.IsVisible = gift.Chips > 0;
        Chips.Amount = gift.Chips;
        string[] extras =
        [
            gift.Gold > 0 ? $"<sprite name=gold> {gift.Gold.ToGrouped()}" : "",
            gift.VipPoints > 0 ? $"<sprite name=vip> +{gift.VipPoints.ToGrouped()}" : "",
        ];
        Extras.Text = string.Join("     ", extras.Where(extra => extra != ""));
        Extras.IsVisible = Extras.Text != "";
        Box.ScaleTo(1, 0.8).From(0).Ease(Ease.OutBack);
        Audio.PlayOneShot(Audio._audio.LuckyRewardOpen);
    }
}
