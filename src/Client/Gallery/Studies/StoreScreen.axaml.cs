/*
 * Loads the still store from its markup and adds nothing in code.
 */
namespace Vell.Client.Studies;

public partial class StoreScreen : UserControl
{
    public StoreScreen() => InitializeComponent();
}
