/*
 * Loads the markup of the view that draws one Seat, its DataContext.
 */
namespace Vell.Client.Studies;

public partial class SeatView : UserControl
{
    public SeatView() => InitializeComponent();
}
