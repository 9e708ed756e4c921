namespace Vell.Client;

/// <summary>Shows a new player the chips that the server has already put into the account.</summary>
public sealed partial class WelcomeBonus : PopupView
{
    public WelcomeBonus()
    {
        InitializeComponent();
        Collect.Click += (_, _) => Close();
    }

    public void Show(long bonus)
    {
        Open();
        Chips.CountTo(bonus, 1.2).Delay(0.3);
        Gift.ScaleTo(1, 0.7).From(0.4).Ease(Ease.OutBack).Delay(0.2);
        Audio.PlayOneShot(Audio.Clip("coin_shower"), 0.3);

        ((Panel)Parent!).Add(ParticlePresets.Confetti()).PlayOnce();
    }
}
