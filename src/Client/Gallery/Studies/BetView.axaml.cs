/*
 * Loads its markup and adds no behaviour of its own here.
 */
namespace Vell.Client.Studies;

public partial class BetView : UserControl
{
    public BetView() => InitializeComponent();
}
