namespace Vell.Client;

/// <summary>Tells that the account has a new way to sign in, and shows the chips that this has brought. They are booked already.</summary>
public sealed partial class LinkAccountSuccess : PopupView
{
    public LinkAccountSuccess()
    {
        InitializeComponent();
        Ok.Click += (_, _) => Close();
    }

    public void Show(SN kind, long chips)
    {
        var look = kind.Look();
        NewEntryImg.Of = look.Picture;
        var account = Localization.Text(kind == SN.Mail ? "LoginScene/Email" : look.Key);
        LinkAccountSuccessText.Text = $"{Localization.Text("LinkAccount/Success")}\n<b>{account}</b>";
        ChipAmountText.Amount = chips;
        ChipAmountText.IsVisible = chips > 0;
        Open();
        Audio.PlayOneShot(Audio._audio.Common_PurchaseSuccess);
        if (chips > 0) this.After(0.3, () => Chips.Add(ParticlePresets.Fountain(CollectItemAnimate.Pref_Chips)).PlayOnce());
    }
}
