namespace Vell.Client;

/// <summary>Opens and closes a table's buy-in dialog.</summary>
public sealed class BuyInScreenViewer(Room room)
{
    /// <summary>The dialog, while it is open.</summary>
    public Buyin? Buyin { get => field is { IsOpen: true } ? field : null; private set; }

    public void Show(int sitNo)
    {
        Hide();
        (Buyin = new(room, sitNo)).Open(room.Back);
    }

    public void Hide() => Buyin?.Close();
}
