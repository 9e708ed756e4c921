namespace Vell.Client;

/// <summary>The rules of the rush pass.</summary>
public sealed partial class RushPassInfo : PopupView
{
    public RushPassInfo()
    {
        InitializeComponent();
        OkButton.Click += (_, _) => Close();
    }
}
