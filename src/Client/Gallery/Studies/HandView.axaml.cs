/*
 * Loads the markup of the view that draws one Hand, its DataContext.
 */
namespace Vell.Client.Studies;

public partial class HandView : UserControl
{
    public HandView() => InitializeComponent();
}
