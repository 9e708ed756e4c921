/*
 * Shows the player's box at the table, dressed as the free or the super one, and opens the panel
 * on a click. It redraws on OnChipBoxChanged while shown, and a played hand reaches it through
 * Instance to make it bounce.
 */
namespace Vell.Client;

/// <summary>The table's key to the chip box.</summary>
public sealed partial class ChipBoxIcon : View
{
    public ChipBoxIcon()
    {
        InitializeComponent();
        ChipBoxButton.Click += (_, _) => Viewers.ChipBoxPanel.Show();
        this.WhileShown(() => VellEventHandler.OnChipBoxChanged += UpdateChipBoxIcon, () => VellEventHandler.OnChipBoxChanged -= UpdateChipBoxIcon);
        this.WhenShown(UpdateChipBoxIcon);
        // Clears Instance only if it is still this icon, so a newer one stays reachable.
        this.WhenGone(() => Instance = Instance == this ? null : Instance);
    }

    public static ChipBoxIcon? Instance { get; private set; }

    public void UpdateChipBoxIcon()
    {
        ChipBoxPanel.Dress(ChipBoxImg, Values.MyInfo.ChipBox.IsSuperBox);
        ToolTip.SetTip(ChipBoxButton, Localization.Text(ChipBoxPanel.NameKey));
    }

    /// <summary>A hand has added to the box.</summary>
    public void SetAnim()
    {
        if (Values.MyInfo.ChipBox.Hands > 0) ChipBoxImg.PunchScale(0.3, 0.5, vibrato: 6);
    }

    protected override void OnCreated() => Instance = this;
}
