/*
 * Loads the still wheel from its markup and adds nothing in code.
 */
namespace Vell.Client.Studies;

public partial class WheelScreen : UserControl
{
    public WheelScreen() => InitializeComponent();
}
