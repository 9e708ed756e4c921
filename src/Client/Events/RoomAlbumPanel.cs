namespace Vell.Client;

/// <summary>Shows at the table an album pack that was won.</summary>
public sealed class RoomAlbumPanel
{
    public void Show(AlbumPackItem pack)
    {
        Toast.Tell("📔", "Notice/AlbumPack");
        Values.Scripts.Room?.CompleteScreen(0.2, pack.Id ?? "");
    }
}
