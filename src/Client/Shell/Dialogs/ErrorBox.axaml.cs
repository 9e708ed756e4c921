/*
 * Turns an error code into title, message, picture and a set of buttons, then opens as a popup.
 * Show's flags decide which ways on are offered, and each button closes the dialog before it acts,
 * except Quit, which ends the game. Title, Message and Again are static, so callers can set them
 * before Show without holding the dialog.
 */
using static Vell.Rules.ErrorMessageCode;

namespace Vell.Client;

/// <summary>The dialog that tells what went wrong and offers the ways on.</summary>
public sealed partial class ErrorBox : PopupView
{
    public ErrorBox()
    {
        InitializeComponent();
        CloseButton.Click += (_, _) => Hide();
        Quit.Click += (_, _) => ApplicationQuit();
        Reconnect.Click += (_, _) => ReConnect();
        Relogin.Click += (_, _) => ReLogin();
        TryAgain.Click += (_, _) => OnTryAgain();
        BuyIn.Click += (_, _) => Buy();
        BuyGoldButton.Click += (_, _) => BuyGold();
        // Bound to being shown, so a hidden dialog holds no subscription to the static event.
        this.WhileShown(() => VellEventHandler.OnKickTimeTick += ShowKickTime, () => VellEventHandler.OnKickTimeTick -= ShowKickTime);
    }

    /// <summary>Markup. The code <c>None</c> shows these two as the caller left them.</summary>
    public static string Title { get; set; } = "";
    public static string Message { get; set; } = "";

    /// <summary>What the try-again button runs.</summary>
    public static Action? Again { get; set; }

    /// <summary>The code that was shown last.</summary>
    public ErrorMessageCode? Code { get; private set; }

    /// <param name="restart">The game cannot go on: the dialog offers to quit, unless <paramref name="quit"/> lets it be closed.</param>
    public void Show(ErrorMessageCode code, bool reConnect = false, bool restart = false, bool quit = false, bool reLogin = false, bool tryAgain = false)
    {
        // Any other code overwrites the static texts, so a caller must set its own again before
        // each Show with None.
        if (code != None)
        {
            // Several codes share a title, whereas the message goes by the code's own number.
            // Texts that are missing fall back to title 1 and message 111.
            Title = Localization.Text($"ErrorBox/Title/{TitleNumber(code)}", Localization.Text("ErrorBox/Title/1", style: Style.ToUpper), Style.ToUpper);
            Message = Localization.Text($"ErrorBox/Message/{(int)code}", Localization.Text("ErrorBox/Message/111"));
        }
        Code = code;
        TxtTitle.Text = Title;
        TxtMessage.Text = Message;
        Sign.Of = PictureOf(code);

        // Closing is allowed when quit is set or no other way on is demanded. With restart alone
        // only Quit is offered; with restart and quit together the close button replaces it.
        CloseButton.IsVisible = CanDismiss = quit || !(reConnect || restart || reLogin || tryAgain);
        Reconnect.IsVisible = reConnect;
        Quit.IsVisible = restart && !quit;
        Relogin.IsVisible = reLogin;
        TryAgain.IsVisible = tryAgain;
        (BuyIn.IsVisible, BuyGoldButton.IsVisible) = (code == NotEnoughChips, code == NotEnoughGold);
        Open();
        Audio.PlayOneShot(code == None ? Audio._audio.Notification : Audio._audio.Error);
        // For a new sign-in the loader is left as it was.
        if (!reLogin) Values.Scripts.Loader.Toggle(false);
        AnalyticsEvents.EventSend("ConnectionErrorPageView");
    }

    public void Hide() => Close();

    public void Buy() => OpenStore(StoreType.Chip, "ShopClickLobby");

    public void BuyGold() => OpenStore(StoreType.Gold, "AutoGoldShopView");

    public void ReConnect()
    {
        AnalyticsEvents.EventSend("ReconnectClick");
        Hide();
        Connection.Connect();
        Values.Scripts.Loader.Toggle(true);
    }

    public void ReLogin()
    {
        Hide();
        Master.LoadScene("Login");
        Values.Scripts.Loader.Toggle(true);
    }

    public void ApplicationQuit()
    {
        AnalyticsEvents.EventSend("ApplicationQuitInErrorBox");
        Master.ApplicationQuit();
    }

    /// <summary>
    /// Hides first, because Again may fail at once and show this dialog anew; hiding afterwards
    /// would close that one.
    /// </summary>
    public void OnTryAgain()
    {
        Hide();
        Again?.Invoke();
    }

    /// <summary>
    /// Maps related codes to the one whose title they borrow: SitsTaken is titled as AllSlotsFull
    /// but keeps its own message.
    /// </summary>
    static int TitleNumber(ErrorMessageCode code) => (int)(code switch
    {
        YouAreAlreadySitting or SitsTaken or RichFromRoom or ApiError => AllSlotsFull,
        RoomEntryOnlyInvite or RoomEntryOnlyVip or RoomSpectorOff => RoomDisable,
        _ => code,
    });

    /// <summary>
    /// The ranges rest on the numeric order of ErrorMessageCode, so a code inserted between
    /// ServerNotReady and VersionUpdate gets the 📡 too. Earlier arms win.
    /// </summary>
    static string PictureOf(ErrorMessageCode code) => code switch
    {
        None => "📣",
        NotEnoughChips => "💰",
        NotEnoughGold or NotEnoughGolds => "🪙",
        LoginFailCheckConnection or AnotherDevice or (>= ServerNotReady and <= VersionUpdate) => "📡",
        IncorrectPassword or RoomDisable or (>= RoomEntryOnlyInvite and <= RoomSpectorOff) => "🔒",
        _ => "🃏",
    };

    void ShowKickTime(string message)
    {
        // The tick reaches the dialog whatever it shows, so only the kick notice lets its text be
        // replaced.
        if (Code == KickedFromRoom) TxtMessage.Text = message;
    }

    void OpenStore(StoreType tab, string eventName)
    {
        Hide();
        Viewers.ChipStore.Show(tab, eventName);
    }
}
