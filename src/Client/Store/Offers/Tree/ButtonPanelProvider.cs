/*
 * Opens the album or the chip store when pressed, depending on type; with any other type a press
 * does nothing.
 */
namespace Vell.Client;

/// <summary>A button that opens the screen of its type.</summary>
public sealed class ButtonPanelProvider : Button
{
    public ButtonPanelProvider() => Click += (_, _) => Provide();

    public ViewerType type { get; set; }

    /// <summary>
    /// Avalonia matches styles by this type, so the styles of a plain Button apply here too.
    /// </summary>
    protected override Type StyleKeyOverride => typeof(Button);

    public void Provide()
    {
        if (type == ViewerType.Album) Viewers.AlbumScreen.Show();
        else if (type == ViewerType.ChipStore) Viewers.ChipStore.Show(StoreType.Chip, "ShopClickLobby");
    }
}
