namespace Vell.Client;

// Whoever changes something tells nobody by name: the lobby hears of it here.
public sealed partial class Lobby
{
    bool _isAside;

    public void PubMsgPrivate(SendMessageRequestTo message)
    {
        if (Values.PlayerSettings.LobbyChat && ChatBox.WantsBubble(message)) ChatBubble.Show(message);
    }

    public void UpdatePublicValues(PlayerUpdatePublicValues values) => SetProfileValues(values.Username, values.Flag, values.Picture);

    void FollowNews()
    {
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

    void FollowLooks(PlayerUpdatePublicValues values)
    {
        if (values.UserId == Me.UserId) UpdatePublicValues(values);
    }
}
