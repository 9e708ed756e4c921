namespace Vell.Client;

// Whoever changes something tells nobody by name: the lobby hears of it here.
public sealed partial class Lobby
{
    const double VeilSeconds = 0.15;

    bool _isAside;

    public void PubMsgPrivate(SendMessageRequestTo message)
    {
        if (Values.PlayerSettings.LobbyChat && ChatBox.WantsBubble(message)) ChatBubble.Show(message);
    }

    public void UpdatePublicValues(PlayerUpdatePublicValues values) => SetProfileValues(values.Username, values.Flag, values.Picture);

    void FollowNews()
    {
        Popups.BetweenChanged += VeilBetweenPopups;
        Bonuses.Renewed += InitLobby;
        Books.Changed += TicketUpdate;
        Purse.Changed += ShowBalances;
        OfferSchedules.Changed += SetOffersButton;
        PopupView.TopChanged += Popups.LookAgain;
        PopupView.TopChanged += StepAside;
        SettingsPanel.Changed += LetItSnow;
        VellEventHandler.OnBenefitChange += SetVip;
        ChatPushes.PrivateArrived += PubMsgPrivate;
        SocialPushes.LooksChanged += FollowLooks;
    }

    void IgnoreNews()
    {
        Bonuses.Renewed -= InitLobby;
        Books.Changed -= TicketUpdate;
        Purse.Changed -= ShowBalances;
        OfferSchedules.Changed -= SetOffersButton;
        PopupView.TopChanged -= Popups.LookAgain;
        PopupView.TopChanged -= StepAside;
        SettingsPanel.Changed -= LetItSnow;
        VellEventHandler.OnBenefitChange -= SetVip;
        ChatPushes.PrivateArrived -= PubMsgPrivate;
        SocialPushes.LooksChanged -= FollowLooks;
    }

    /// <summary>While a screen covers the lobby, it lies out of sight.</summary>
    void StepAside()
    {
        if (PopupView.HasPage == _isAside) return;
        _isAside = !_isAside;
        if (_isAside) activeLobbyPiece?.Hide();
        else activeLobbyPiece?.Show();
    }

    /// <summary>So nobody goes for a key of the lobby while the next popup is about to cover it.</summary>
    void VeilBetweenPopups()
    {
        RowVeil.KillTweens();
        RowVeil.IsHitTestVisible = Popups.IsBetween;
        RowVeil.FadeTo(Popups.IsBetween ? 1 : 0, VeilSeconds).RealTime();
    }

    void FollowLooks(PlayerUpdatePublicValues values)
    {
        if (values.UserId == Me.UserId) UpdatePublicValues(values);
    }
}
