namespace Vell.Client;

/// <summary>The referrer or a referred player. Turned over, it offers to end that tie for gold.</summary>
public sealed partial class EventsRedeemFriend : Panel
{
    const double FadeSeconds = 0.3;

    ReferencesDto _friend = new();

    public EventsRedeemFriend()
    {
        InitializeComponent();
        Card.AddKey<object?>("user-minus", "Referral/Remove", _ => Turn(asks: true, FadeSeconds)).Name = "RemoveKey";
        KeepKey.Click += (_, _) => Turn(asks: false, FadeSeconds);
        ConfirmKey.Click += (_, _) => RemoveReferrerConfirm(_friend);
    }

    /// <summary>The server has removed the player, and the gold is paid.</summary>
    public event Action<ReferencesDto>? Removed;

    public bool isReferrer { get; set; }

    static int Price => Values.SettingsOrDefaults.Config.Limits.RemoveReferralGoldAmount;

    public void InitFriend(ReferencesDto player)
    {
        if (player != _friend) Turn(asks: false, 0);
        _friend = player;
        Card.Presence.IsVisible = !isReferrer;
        Card.Show(new PlayerFriend
        {
            UserId = player.UserId,
            Username = player.Username,
            PictureUrl = player.PictureUrl,
            Flag = player.Flag,
            Level = player.Level,
            ChipAmount = isReferrer ? player.ChipAmount : player.AvailableAmount,
            PlayerOnline = player.PlayerOnline,
        });
        Question.With(("name", $"<b>{Markup.Isolated(player.Username)}</b>"));
        RemoveRefGoldPrice.Text = $"{Price} <sprite name=gold>";
    }

    void Turn(bool asks, double seconds)
    {
        RemoveRefPanel.KillTweens();
        RemoveRefPanel.IsVisible = asks;
        Card.Opacity = asks ? 0 : 1;
        Card.IsEnabled = !asks;
        if (seconds > 0) this.FadeTo(1, seconds).From(0);
    }

    void RemoveReferrerConfirm(ReferencesDto player)
    {
        if (Values.MyInfo.Gold < Price)
        {
            Viewers.ChipStore.Show(StoreType.Gold, "AutoGoldShopView");
            return;
        }
        var known = Values.MyInfo;
        ConfirmKey.Send<bool>((reply, failed) => Api.User.RemoveReferrer(isReferrer ? "-" : player.UserId, () => reply(true), failed), _ =>
        {
            // A record that has come since contains the price. The ledger sorts that out where the server numbers its messages.
            if (Values.MyInfo == known || Ledger.Order > 0) Values.MyInfo.Gold -= Price;
            if (!this.IsGone) Removed?.Invoke(player);
        });
    }
}
