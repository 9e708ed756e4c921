/*
 * Offers the ways to sign in, either as the first screen or, after Show, as a panel over the lobby
 * that links the account. ButonClicker locks the buttons and starts the chosen way in Master;
 * OnLoginFail unlocks them again. The mail form takes the place of the buttons through
 * MakeWayForForm and gives it back through ShowButtons. isMigrate tells the two uses apart
 * throughout.
 */
using Avalonia.Input;

namespace Vell.Client;

/// <summary>The login screen, which also opens over the lobby to link the account to another way of signing in.</summary>
public sealed partial class Login : View
{
    public Login()
    {
        InitializeComponent();
        (Instance, OnLoginFail, mailLoginRegister.Login) = (this, null, this);
        Version.Text = "v" + Master.Settings.Version;
        KeyringNote.IsVisible = Master.IsSignInLocked;
        facebookLoginButton.IsVisible = !Values.Config.IsFbDisable;
        // The Tag is the name that ButonClicker looks up, so both must be changed together.
        foreach (var button in buttons.Children.OfType<Button>().Where(button => button.Tag is string))
            button.Click += (_, _) => ButonClicker((string)button.Tag!);
        MailButton.Click += (_, _) => mailLoginRegister.Show();
        MyAccountsButton.IsVisible = Values.Config.IsFbDisable;
        MyAccountsButton.Click += (_, _) => new MyAccountsVAV().Show();
        Card.CloseAsked += () => GoBack();
        ShowButtons();
        AnalyticsEvents.EventSend("LoginPageView");
    }

    public static Login? Instance { get; private set; }

    /// <summary>Gives the buttons back after a failed attempt. It ends with its screen.</summary>
    public static Action? OnLoginFail { get; private set; }

    public bool isMigrate { get; private set; }

    /// <summary>The player is linking the account, over the lobby.</summary>
    public static bool IsLinking => Instance is { isMigrate: true };

    static bool IsGuest => Master.LastOauth?.IsGuest() == true;

    /// <summary>Opens it as the panel that links the account.</summary>
    public void Show()
    {
        // isMigrate has to be set before ShowButtons, which reads it for the title and for whether
        // the card can be dismissed.
        isMigrate = Veil.IsVisible = Gift.IsVisible = linkAccountExplain.IsVisible = true;
        (Scenery.IsVisible, Otherwise.IsVisible, continueAsGuesB.IsVisible) = (false, false, !IsGuest);
        MyAccountsButton.IsVisible = false;
        Card.Position = default;
        ShowButtons();
        this.BringToFront();
        this.FadeIn().From(0);
        Card.ScaleTo(1, 0.28).From(0.86).Ease(Ease.OutBack);
        Focus();
    }

    public void Close() => this.Destroy();

    public void ButonClicker(string name)
    {
        // Set before the start, so that even an attempt that fails at once can give the buttons
        // back.
        OnLoginFail = () => ToLogin(true);
        Action<bool>? start = name switch
        {
            "Guest" => _ => Master.StartGuestLogin(),
            "Facebook" => Master.StartFacebookLogin,
            "Google" => Master.StartGoogleLogin,
            "GameCenter" => Master.StartGameCenterLogin,
            "PlayService" => Master.StartPlayServiceLogin,
            _ => null,
        };
        if (start is null) return;
        ToLogin(false);
        start(isMigrate);
        if (name != "Guest") AnalyticsEvents.EventSend(name + "LoginPageView");
        else if (isMigrate) Close();
    }

    public void ToLogin(bool enable) => buttons.IsEnabled = enable;

    internal void ShowButtons()
    {
        (buttons.IsVisible, Card.CanDismiss) = (true, isMigrate);
        UpperText.TranslationName = !isMigrate ? "LoginScene/Welcome" : IsGuest ? "LinkAccount/TitleInfo" : "LoginScene/FreeChips";
    }

    /// <summary>
    /// The form can be dismissed on the first screen too, as that only leads back to the buttons.
    /// </summary>
    internal void MakeWayForForm(string titleKey) => (buttons.IsVisible, Card.CanDismiss, UpperText.TranslationName) = (false, true, titleKey);

    protected override void OnGone()
    {
        // A newer login screen may have taken over Instance already, and its state must not be
        // cleared by the old one.
        if (Instance == this) (Instance, OnLoginFail) = (null, null);
    }

    protected override void OnKeyDown(KeyEventArgs e)
    {
        // Escape counts as handled only if GoBack had something to close.
        if (e.Key == Key.Escape) e.Handled = GoBack();
    }

    bool GoBack()
    {
        // The form goes before the panel around it. While the form waits for an answer its Close
        // does nothing, yet the key is still used up, so the panel stays open.
        if (mailLoginRegister.IsVisible) mailLoginRegister.Close();
        else if (isMigrate) Close();
        else return false;
        return true;
    }
}
