/*
 * Loads the popup's markup; no buy-in logic is attached here.
 */
namespace Vell.Client.Studies;

public partial class BuyInPopup : UserControl
{
    public BuyInPopup() => InitializeComponent();
}
