/*
 * Lays an empty well, a clickable face and a coloured ring over each other, and Show decides which
 * can be seen. The constructor ends with Show(null), so a new seat starts out empty.
 */
namespace Vell.Client;

/// <summary>One of a draw's ten places: a face with the colour of its ticket, or empty.</summary>
public sealed class LotterySeat : Panel
{
    /// <summary>
    /// Picked by the number of the LotteryType, so the order here must follow that of the tickets.
    /// </summary>
    static readonly string[] TicketInks = ["InkGain", "InkSky", "InkRose", "InkGold"];

    readonly Avatar _face = new();
    readonly UserProfileClicker _clicker = new();
    readonly Ring _ticket = new() { Value = 1, Thickness = 6, IsHitTestVisible = false };
    readonly Surface _empty = new() { Classes = { "well" }, Child = new Icon { Of = "ticket", Width = 44, Height = 44, Opacity = 0.5 } };

    public LotterySeat(double diameter)
    {
        Width = Height = diameter;
        // Twelve less than the seat leaves six on each side, the thickness of the ring.
        _face.Width = _face.Height = diameter - 12;
        _empty.CornerRadius = new(diameter);
        _clicker.Content = _face;
        Children.AddRange([_empty, _clicker, _ticket]);
        Show(null);
    }

    public static IBrush InkOf(LotteryType ticket) => Palette.Brush(TicketInks.Ratio((int)ticket));

    public void Show(LotteryPlayerResponse? player)
    {
        _clicker.IsVisible = _ticket.IsVisible = player is not null;
        // The former face keeps its picture and user, but its clicker is hidden by now.
        if (player is null) return;
        _clicker.UserId = player.UserId;
        _face.Reference = player.Picture;
        _ticket.Stroke = InkOf(player.Type);
    }
}
