/*
 * Draws the box's fill, name and remaining hands from Values.MyInfo, anew at each change of the
 * box while it is shown, and opens the panel on a click.
 */
namespace Vell.Client;

/// <summary>The lobby's key to the chip box: how full it is, and how many hands can still fill it.</summary>
public sealed partial class ChipBoxKey : View
{
    public ChipBoxKey()
    {
        InitializeComponent();
        Key.Click += (_, _) => Viewers.ChipBoxPanel.Show();
        this.WhileShown(() => VellEventHandler.OnChipBoxChanged += SetChipBox, () => VellEventHandler.OnChipBoxChanged -= SetChipBox);
        // The hands text is set as a finished string, so a change of language has to build it
        // again.
        this.WhileShown(() => Localization.OnLocalizationChanged += SetChipBox, () => Localization.OnLocalizationChanged -= SetChipBox);
        this.WhenShown(SetChipBox);
    }

    public void SetChipBox()
    {
        var box = Values.MyInfo.ChipBox;
        superBoxActiveBgObj.IsVisible = box.IsSuperBox;
        ChipBoxPanel.Dress(Box, box.IsSuperBox);
        Key.Caption = ChipBoxPanel.NameKey;
        // Without a target the note is left out, where it would otherwise read 0 / 0.
        Key.Note = box.Target == 0 ? null : $"{box.Current.ToChipKMB()} / {box.Target.ToChipKMB()}";
        Key.Progress = Use.ToShare(box.Current, box.Target);
        chipboxTurns.Text = Localization.Text("ChipBox/HandsLeft", ("count", box.Hands.ToGrouped()));
    }
}
