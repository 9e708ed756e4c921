namespace Vell.Client;

/// <summary>What a seated player can do for another: the keys that fan out round that player's face.</summary>
public sealed class ProfileAction(Room room)
{
    const int AlbumWaitSeconds = 86_400;
    const double OpenSeconds = 10;

    /// <summary>A player may be all in, or take no chips.</summary>
    readonly List<(int SitNo, SilentRefusal Refusal)> _unconfirmed = [];
    SeatKeys? _keys;
    Job? _closing;

    /// <summary>The seat that it is open on.</summary>
    public Sit? Sit { get; private set; }

    /// <summary>Who was sent chips in this hand, once for each time.</summary>
    public List<string> Sends { get; } = [];

    internal SeatKeys Keys => _keys ??= MakeKeys();

    /// <summary>A press on a seat's face. Where there is nothing to offer, or it is offered already, it opens the profile.</summary>
    public void Press(Sit sit)
    {
        if (sit.Player is not { } player) return;
        if (room.CurrentUserIsSit && sit.SitNo != room.CurrentUserSitNo && sit != Sit) Show(sit);
        else Viewers.Profile.Show(player.Id);
    }

    /// <summary>The viewer's chips have reached a seat.</summary>
    public void ChipsTaken(int sitNo) => _unconfirmed.Find(send => send.SitNo == sitNo && send.Refusal.IsActive).Refusal?.Cancel();

    /// <summary>A new hand allows three more to everybody.</summary>
    public void ForgetSends()
    {
        Sends.Clear();
        _unconfirmed.ForEach(send => send.Refusal.Cancel());
        _unconfirmed.Clear();
        if (Sit is not null) SendChipsButtonChecker();
    }

    public void Hide()
    {
        if (Sit is null) return;
        Forget();
        Audio.PlayOneShot(Audio._audio.ProfileActionHide);
        Keys.FadeOut(0.2);
    }

    public void HideFast()
    {
        Forget();
        _keys?.IsVisible = false;
    }

    void Show(Sit sit)
    {
        Forget();
        Sit = sit;
        Keys.Btn_SendAlbumItem.IsEnabled = Values.BonusState.Album?.IsSendable(sit.Player!.Id) == true;
        Keys.Btn_SendEmoji.IsEnabled = Values.PlayerSettings.Emoji;
        var chips = room.Info!.SmallBlind;
        Keys.Amount.Text = chips.ToShortDollars();
        ToolTip.SetTip(Keys.Btn_SendChips, Localization.Text("Seat/SendChips", ("chips", Written(chips)), ("fee", Written(HouseRules.ChipSendFee(chips)))));
        SendChipsButtonChecker();
        Keys.Unfold(sit);
        _closing = room.After(OpenSeconds, Hide);
        Audio.PlayOneShot(Audio._audio.ProfileActionShow);

        static string Written(long amount) => Markup.Isolated(amount.ToShortDollars());
    }

    void Forget()
    {
        _closing?.Cancel();
        _keys?.CompleteTweens();
        Sit = null;
    }

    // The chips of a tournament cannot be given away.
    bool SendChipsButtonChecker() => Keys.Btn_SendChips.IsEnabled = room.Info is { IsTournament: false } info
        && Sends.Count(id => id == Sit!.Player?.Id) < HouseRules.ChipSendsPerHand && room.CurrentUserSitChip >= 2 * info.SmallBlind;

    void SendChip(Sit sit, PlayerInfo player)
    {
        if (!SendChipsButtonChecker()) return;
        Sends.Add(player.Id);
        _unconfirmed.Add((sit.SitNo, new(room, () => TakeBack(player))));
        Connection.SendChips(sit.SitNo);
        SendChipsButtonChecker();
    }

    void TakeBack(PlayerInfo player)
    {
        Sends.Remove(player.Id);
        if (Sit is not null) SendChipsButtonChecker();
        Toast.Tell("💰", "Seat/ChipsRefused", player.Name);
    }

    void SendEmoji(Sit sit, PlayerInfo player)
    {
        Hide();
        room.OpenEmojies(sit.SitNo);
    }

    void SendAlbumItem(Sit sit, PlayerInfo player)
    {
        var (sended, card) = (Values.BonusState.Album!.Sended, new AlbumPackItemSended { UserId = player.Id, Time = Use.GetTime + AlbumWaitSeconds });
        sended.Add(card);
        Api.Bonus.SendAlbumItem(player.Id, () => sended.Remove(card));
        Hide();
    }

    SeatKeys MakeKeys()
    {
        var keys = room.Canvas_Room_HUD.Add(new SeatKeys());
        Offer(keys.Btn_SendChips, SendChip);
        Offer(keys.Btn_SendEmoji, SendEmoji);
        Offer(keys.Btn_SendAlbumItem, SendAlbumItem);
        keys.Btn_Close.Click += (_, _) => Hide();
        return keys;

        void Offer(Button key, Action<Sit, PlayerInfo> action) => key.Click += (_, _) =>
        {
            if (Sit is { Player: { } player }) action(Sit, player);
        };
    }
}
