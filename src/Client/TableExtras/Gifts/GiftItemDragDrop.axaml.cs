/*
 * Turns pointer input on one cell into calls on the tray: a click sends the gift, a pull starts
 * the drag and the star toggles the favourite. The tray fills the cell through Set, and the
 * handlers work on whatever gift was set last.
 */
using Avalonia.Interactivity;

namespace Vell.Client;

/// <summary>One gift in the tray: pressed, it is sent; pulled, it goes with the pointer. A pull downwards is left to the list.</summary>
public sealed partial class GiftItemDragDrop : View
{
    const double PullFrom = 10;

    EmojieModel _gift = null!;
    Point? _pressed;
    bool _isAffordable;

    public GiftItemDragDrop(RoomGiftSender tray)
    {
        InitializeComponent();
        GiftButton.Click += (_, _) =>
        {
            if (_isAffordable) tray.Send(_gift);
            else Image.ShakeAngle(12, 0.4);
        };
        FavoriteButton.Click += (_, _) => tray.SetFavorite(_gift, !_gift.IsFavorite);
        // Tunnelling sees the press before the button handles it, which would keep it from a
        // bubbling handler.
        GiftButton.AddHandler(PointerPressedEvent, (_, press) => _pressed = press.GetPosition(this), RoutingStrategies.Tunnel);
        GiftButton.PointerCaptureLost += (_, _) => _pressed = null;
        GiftButton.PointerMoved += (_, move) =>
        {
            if (_pressed is not { } pressed || !move.Properties.IsLeftButtonPressed) return;
            var way = move.GetPosition(this) - pressed;
            // A pull 12 up gives 12 against 10 and starts the drag; 8 sideways with 20 down gives
            // 8 against 20 and stays with the list.
            if (Math.Max(-way.Y, Math.Abs(way.X)) < Math.Max(PullFrom, way.Y)) return;
            move.Handled = true;
            tray.BeginDrag(_gift, move);
        };
    }

    public void Set(EmojieModel gift, long chips)
    {
        (_gift, _isAffordable) = (gift, gift.IsUsable && chips >= gift.Price);
        Use.ToRoomGiftSprite(Image, gift.Type, gift.Id, gift.Name);
        (Image.Opacity, NewBanner.IsVisible) = (_isAffordable ? 1 : 0.45, gift.IsNew);
        PriceText.Text = gift.Price > 0 ? gift.Price.ToChipKMB() : Localization.Text("Gifts/Free");
        PriceText.Classes.Set("loss", !_isAffordable);
        FavoriteButton.Classes.Set("on", gift.IsFavorite);
    }
}
