namespace Vell.Client;

/// <summary>Tells that chips are lacking; the place for packs that would do.</summary>
public sealed class NeedChips
{
    public void Show(long needed) => Viewers.ErrorBox.Show(ErrorMessageCode.NotEnoughChips);
}
