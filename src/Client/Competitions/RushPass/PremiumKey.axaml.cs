namespace Vell.Client;

/// <summary>Leads to the premium pass, or says that the player has it.</summary>
public sealed partial class PremiumKey : View
{
    public PremiumKey()
    {
        InitializeComponent();
        BuyButton.Click += (_, _) => Viewers.BuyRushPassReward.Show();
    }

    public void Show(bool isActive)
    {
        BuyButton.IsVisible = !isActive;
        PremiumActive.IsVisible = isActive;
    }
}
