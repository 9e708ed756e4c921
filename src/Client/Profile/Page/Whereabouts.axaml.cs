/*
 * Tells whether a player is online and what he is doing. Show turns his state into one of two
 * views: AtTable when he is in another room, otherwise a light and a line of text. A wish to join
 * comes out of AtTable and is passed on through JoinAsked, which the profile page listens to.
 */
using static Vell.Rules.PlayerOnline;

namespace Vell.Client;

/// <summary>Where the player of a profile is now, or when he was last seen, with the way to his table.</summary>
public sealed partial class Whereabouts : View
{
    PlayerOnline _state = new();

    public Whereabouts()
    {
        InitializeComponent();
        AtTable.JoinAsked = state => JoinAsked?.Invoke(state);
    }

    public event Action<PlayerOnline>? JoinAsked;

    public void Show(PlayerOnline? state)
    {
        _state = state ?? new();
        // Worked out first and stored in the state, because AtTable is given that state below.
        var status = _state.onlineStatus = _state.StatusFromHere;
        Light.Fill = Palette.Brush(_state.IsOnline ? "InkGain" : "InkFaint");
        AtTable.IsVisible = status == OnlineStatus.InAnotherRoom;
        LastSeen.IsVisible = Light.IsVisible = !AtTable.IsVisible;
        AtTable.Show(_state);

        LastSeenTitle.TranslationName = _state.IsOnline ? "UserProfile/Online" : "UserProfile/LastSeen";
        // The first match counts: offline and same room come before the screen he has open, and
        // the lobby is what remains. InAnotherRoom also falls to the last two arms, but LastSeen
        // is hidden then.
        TxtLastSeen.Text = status switch
        {
            OnlineStatus.Offline => _state.LastOnline > 0 ? Use.ToTimeAgo(_state.LastOnline) : "-",
            OnlineStatus.InSameRoom => "<color=green>" + Localization.Text("ModernLobby/Friends/InRoom"),
            _ when ScreenKey(_state.ActiveScreen) is { } screen => "<#00B1E4>" + Localization.Text(screen),
            _ => "<#FF8000>" + Localization.Text("ModernLobby/Friends/InLobby"),
        };
    }

    /// <summary>The text that names what the player has open over the lobby.</summary>
    static string? ScreenKey(ClientActiveScreen screen) => screen switch
    {
        ClientActiveScreen.LobbyChat => "Chat/LobbyChat",
        ClientActiveScreen.Hilo => MiniGameLook.Hilo.NameKey,
        ClientActiveScreen.VideoPoker => MiniGameLook.VideoPoker.NameKey,
        ClientActiveScreen.CoinFlip => MiniGameLook.CoinFlip.NameKey,
        ClientActiveScreen.SpinPoker => MiniGameLook.SpinPoker.NameKey,
        ClientActiveScreen.Mine => MiniGameLook.Mines.NameKey,
        ClientActiveScreen.TrioWheel => "Offers/Name/TrioWheel",
        ClientActiveScreen.EventSpin => "UserProfile/AtEvent",
        _ => null,
    };
}
