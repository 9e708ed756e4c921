namespace Vell.Client;

/// <summary>Tells what the owner of a table gets back of its rake.</summary>
public sealed partial class RebateInfo : PopupView
{
    public RebateInfo()
    {
        Localization.SetToken("rakeShare", TableNames.Percent(Values.SettingsOrDefaults.Config.Ratios.RakeShare(Values.MyInfo.VipInfo.VipLevel)));
        InitializeComponent();
        Ok.Click += (_, _) => Close();
    }
}
