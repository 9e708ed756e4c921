/*
 * Loads the still lobby from its markup and adds nothing in code.
 */
namespace Vell.Client.Studies;

public partial class LobbyScreen : UserControl
{
    public LobbyScreen() => InitializeComponent();
}
