/*
 * Opens its drop-down, flyout and tooltip shortly after construction, once the controls can be on
 * screen.
 */
namespace Vell.Client;

public partial class PiecesSheet : UserControl
{
    public PiecesSheet()
    {
        InitializeComponent();
        this.After(0.1, () =>
        {
            Choice.IsDropDownOpen = true;
            Menu.Flyout!.ShowAt(Menu);
            ToolTip.SetIsOpen(Hint, true);
        });
    }
}
