namespace Vell.Client;

public sealed partial class VipCenter : PopupView
{
    public VipCenter() => InitializeComponent();

    public void Show() => Open();
}
