namespace Vell.Client;

/// <summary>Tells how challenges work and what they bring.</summary>
public sealed partial class ChallengeSideInfo : PopupView
{
    public ChallengeSideInfo()
    {
        InitializeComponent();
        OkButton.Click += (_, _) => Close();
    }

    public void Show()
    {
        if (!IsOpen) Open();
    }
}
