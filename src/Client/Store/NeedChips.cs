namespace Vell.Client;

/// <summary>Tells that chips are lacking; the place for packs that would do.</summary>
public sealed class NeedChips
{
    /// <param name="available">By the server's count, where it has told one.</param>
    public void Show(long needed, long? available = null)
    {
        Refusals.SetShortageTokens("Chip", needed, available ?? Values.MyInfo.Chip);
        Viewers.ErrorBox.Show(ErrorMessageCode.NotEnoughChips);
    }
}
