namespace Vell.Client;

/// <summary>Tells that a friend invites the player to a table, or has sat down at one. The latest takes the place of any other.</summary>
public sealed partial class GameInviteOrState : SideBanner
{
    GameInvite _invite = new();

    public GameInviteOrState()
    {
        InitializeComponent();
        JoinKey.Click += (_, _) => PresenceView.Join(Whereabouts, _invite.Password ?? "");
        InviteBtn.Click += (_, _) => Invite(_invite.FromUserId, _invite.Username);
        BlockKey.Click += (_, _) => Block(_invite);
        foreach (var key in new[] { JoinKey, InviteBtn, BlockKey, CloseKey }) key.Click += (_, _) => Hide();
    }

    PlayerOnline Whereabouts => new() { IsOnline = true, ServerId = _invite.Server, Room = _invite.Room };

    /// <summary>Asks a friend to the player's table, and says how that went.</summary>
    public static void Invite(string userId, string name, Action? refused = null)
    {
        Connection.GameInvite(userId, Answered, () => Answered(false));

        void Answered(bool isSent)
        {
            Toast.Tell("🪑", isSent ? "Friends/Invited" : "Friends/NotInvited", name);
            if (!isSent) refused?.Invoke();
        }
    }

    public void Show(GameInvite invite)
    {
        _invite = invite;
        Clicker.UserId = invite.FromUserId;
        Face.Reference = invite.Picture;
        Words.TranslationName = invite.IsState ? "Notice/FriendPlays" : "Notice/GameInvite";
        Words.With(("noticeName", $"<b>{Markup.Isolated(invite.Username)}</b>"));
        Table.Show(Whereabouts);
        InviteBtn.IsVisible = Values.Scripts.Room is not null;
        SlideIn();
    }

    static void Block(GameInvite invite) => Api.User.Block(invite.FromUserId, BlockType.GameInvite, true,
        _ => Toast.Tell("🚫", "Friends/InvitesBlocked", invite.Username), () => Toast.Tell("📡", "Request/Failed"));
}
