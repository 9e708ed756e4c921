/*
 * Runs the lobby screen: it builds the parts, fills them from the shared values and slides them in
 * and out. OnCreated registers the lobby, follows the news, calls InitLobby and lets the pieces
 * slide in; OnGone stops following. Between the two, InitLobby may come again with each renewal of
 * the bonuses, while Show and Hide come through activeLobbyPiece as full-screen panels close and
 * open. Keys are taken at the window, and only while nothing else has a claim to them.
 */
using Avalonia.Input;
using Avalonia.Interactivity;
using Avalonia.VisualTree;

namespace Vell.Client;

/// <summary>Where the player lands after signing in and returns to from every table.</summary>
public sealed partial class Lobby : View, ILobbyPiece
{
    const double SlideSeconds = 0.2;

    public Lobby() : this(new()) { }

    public Lobby(LobbyScreens screens)
    {
        InitializeComponent();
        (Screens, Popups) = (screens, new(screens));
        ConnectButtons();
        Games.Changed += EventKey.Refresh;
    }

    /// <summary>What steps aside while a full-screen panel is open.</summary>
    public static ILobbyPiece? activeLobbyPiece { get; set; }

    public ModernLobbyGroupsVAV modernLobbyGroupsVAV => Games;
    public LobbyBottom LobbyBottom => Bar;
    public LobbyScreens Screens { get; }
    public StartupPopups Popups { get; }

    /// <summary>
    /// What Show and Hide move together; whether the lobby is in sight is read from middle.
    /// </summary>
    MovablePiece[] Pieces => [topMid, middle, bottom, topLeft, topRight, leftMiddle, rightMiddle, leftFloor];

    /// <summary>Reads everything anew and deals the popups that are due; it may run many times in one visit.</summary>
    public void InitLobby()
    {
        Player.ShowProfile();
        SetChipText(playAnim: false);
        ExpUpdate();
        SetVip();
        LeagueKey.ShowLeague();
        Bar.InitLobbyBottom();
        HappyYearBonus.ShowAgain();
        if (Values.TokenResponse is { VellGift: > 0 } signIn)
        {
            Viewers.ChipReceive.Show(new() { Type = PlayerRequestType.VellGift, Chip = signIn.VellGift, SenderId = "tindarel" });
            // Set to zero because InitLobby runs again with each renewal, and the gift would
            // otherwise be shown each time.
            signIn.VellGift = 0;
        }
        Popups.DealBonuses();
        SetOffersButton();
        EventKey.Refresh();
        LeagueKey.LeadersTimeLeft();
    }

    public void Show()
    {
        if (this.IsGone) return;
        SlideIn(SlideSeconds);
        // Balance changes were passed over while the top was hidden, so the chips are brought up
        // to date here.
        SetChipText(playAnim: true);
        AnalyticsEvents.EventSend("LobbyPageView");
    }

    public void Hide()
    {
        // The caller reaches the lobby through a static reference, which can still point to it
        // after the view has gone.
        if (this.IsGone) return;
        foreach (var piece in Pieces) piece.Hide(duration: 0);
        SnowCanvas.IsVisible = false;
    }

    public void SetNoelItems()
    {
        noelBg.IsVisible = ChipSnowImage.IsVisible = Values.Config.NoelConcept;
        Bar.Classes.Set("noel", Values.Config.NoelConcept);
    }

    protected override void OnCreated()
    {
        (Values.Scripts.Lobby, activeLobbyPiece) = (this, this);
        FollowNews();
        InitLobby();
        Values.ChatPublicUnread = 0;
        LobbyMusic.PlayIn(this);
        Connection.SetNotificationAction();
        SetNoelItems();

        // Hidden at once, so that SlideIn finds the middle hidden, unfolds the games and has
        // pieces to bring in.
        foreach (var piece in Pieces) piece.Hide(instant: true);
        SlideIn(0.4);

        var window = TopLevel.GetTopLevel(this)!;
        // Tunnelling from the window lets the lobby see a key before the focused control does.
        this.WhileShown(() => window.AddDisposableHandler(KeyDownEvent, OnWindowKey, RoutingStrategies.Tunnel));
    }

    protected override void OnGone()
    {
        // The news comes from static events that outlive the lobby and would go on calling it.
        IgnoreNews();
        Popups.HoldBackTheRest();
    }

    void SlideIn(double seconds)
    {
        // Asked before the loop below shows the middle again; a lobby already in sight does not
        // unfold its games a second time.
        if (middle.isHide) Games.snapper.Unfold(SlideSeconds);
        foreach (var piece in Pieces) piece.Show(duration: seconds, setDelay: SlideSeconds, force: true);
        LetItSnow();
    }

    /// <summary>
    /// Snow needs the lobby in sight, the season's setting and the player's consent; it is worked
    /// out anew when the pieces slide in and when the settings change.
    /// </summary>
    void LetItSnow() => SnowCanvas.IsVisible = !middle.isHide && Values.Config.NoelConcept && Values.PlayerSettings.Snow;

    void OnWindowKey(object? sender, KeyEventArgs press)
    {
        var focused = press.Source as Control;
        // No focus, or focus on the window itself, counts as the lobby's; a focused control
        // outside the lobby keeps its keys.
        var isElsewhere = focused is not (null or TopLevel) && !this.IsVisualAncestorOf(focused);
        if (middle.isHide || Values.Scripts.Loader.IsUp || isElsewhere || PopupView.Top is not null || press.KeyModifiers != KeyModifiers.None) return;
        switch (press.Key)
        {
            case Key.Escape when Bar.MiniGames.isOpen: Bar.MiniGames.ToggleMenu(); break;
            // This order matters: with the mini game menu open, Escape closes it and any other key
            // stops here, so the list behind does not move.
            case var _ when Bar.MiniGames.isOpen: return;
            case Key.Left: Games.snapper.Previous(); break;
            case Key.Right: Games.snapper.Next(); break;
            case Key.Up: Games.Stakes.Step(1); break;
            case Key.Down: Games.Stakes.Step(-1); break;
            // A button reached by keyboard shows its focus, and Enter then belongs to that button
            // rather than to the game.
            case Key.Enter when focused?.Classes.Contains(":focus-visible") != true: Games.PlayNow(); break;
            default: return;
        }
        // Only keys that did something get here; the others return above and travel on to the
        // focused control.
        press.Handled = true;
    }
}
