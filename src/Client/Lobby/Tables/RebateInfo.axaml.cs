namespace Vell.Client;

/// <summary>Tells what the owner of a table gets back of its rake.</summary>
public sealed partial class RebateInfo : PopupView
{
    public RebateInfo()
    {
        InitializeComponent();
        Share.Text = "%" + TableNames.Percent(Values.SettingsOrDefaults.Config.Ratios.TaxPayRatio);
        Ok.Click += (_, _) => Close();
    }
}
