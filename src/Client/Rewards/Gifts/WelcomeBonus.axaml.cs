/*
 * Serves as two popups in one: a positive bonus shows the gift page and its animation, anything
 * less the invitation to link an account. Nothing is booked here; collecting only plays its
 * effects and closes.
 */
namespace Vell.Client;

/// <summary>Shows a new player the chips that the server has already put into the account, or invites a guest to link the account.</summary>
public sealed partial class WelcomeBonus : PopupView
{
    /// <summary>
    /// The second at which the number lands. It starts at 0.5 and shrinks for 1.5 - 0.5 = 1 second;
    /// the sounds, confetti and punch hang on the same moment, so they move with this value.
    /// </summary>
    const double ThudAt = 1.5;

    public WelcomeBonus()
    {
        InitializeComponent();
        Collect.Click += (_, _) => CollectWelcome();
        Later.Click += (_, _) => Close();
        Link.Click += (_, _) => Redirect();
        dontShowToggle.IsCheckedChanged += (_, _) => LocalSettings.Set("DontShowLinkSocial", dontShowToggle.IsChecked == true ? 1 : 0);
    }

    /// <summary>Without a bonus it is the invitation.</summary>
    public void Show(long bonus)
    {
        giftPage.IsVisible = bonus > 0;
        redirPage.IsVisible = bonus < 1;
        if (bonus < 1) Header = Localization.Text("Welcome/Link/Title");
        Open();
        if (bonus > 0) WinWelcomePage(bonus);
    }

    void WinWelcomePage(long bonus)
    {
        Chips.Amount = bonus;
        // Start values of the sequence below; without them the tweens to 1 would have nothing to
        // grow from.
        Chips.Opacity = Glow.Scale = chipImage.Scale = 0;
        Chips.Scale = 6;

        this.Sequence()
            .Insert(0.2, chipImage.ScaleTo(1, 0.7).Ease(Ease.OutBack)).Join(Glow.ScaleTo(1, 2))
            .Insert(0.5, Chips.ScaleTo(1, ThudAt - 0.5).Ease(Ease.InCubic)).Join(Chips.FadeTo(1, ThudAt - 0.5).Ease(Ease.InCubic))
            .Call(ThudAt, Thud)
            .Insert(ThudAt, Chips.PunchScale(0.15, 0.5))
            .Insert(1, lightsCircle.To(Ring.ValueProperty, 1, 2))
            .Append(lightsCircle.FadeTo(0.5, 0.3).Loops(6, Loop.Yoyo));
    }

    void Thud()
    {
        Audio.PlayOneShot(Audio.Clip("check_knock"));
        Audio.PlayOneShot(Audio.Clip("win_big"));
        ((Panel)Parent!).Add(ParticlePresets.Confetti()).PlayOnce();
    }

    /// <summary>
    /// The fountain goes into the parent panel, not into the popup that closes right after it.
    /// </summary>
    void CollectWelcome()
    {
        Audio.PlayOneShot(Audio.Clip("coin_shower"));
        ((Panel)Parent!).Add(ParticlePresets.Fountain(CollectItemAnimate.Pref_Chips)).PlayOnce();
        Close();
    }

    void Redirect()
    {
        Close();
        // Without a lobby, or with a last sign-in that cannot be linked, the key merely closes the
        // popup.
        if (Values.Scripts.Lobby is not null && Master.LastOauth?.IsLinkable() == true) Viewers.LinkAccounts.Show();
    }
}
