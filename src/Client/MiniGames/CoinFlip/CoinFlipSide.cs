/*
 * Lays an avatar that can be clicked, a flag and a crown over each other and sizes them from one
 * diameter; Show fills the place or empties it and takes the crown away, so IsWinner has to be set
 * after Show.
 */
using Avalonia.Layout;

namespace Vell.Client;

/// <summary>One side of a coin flip: a player's face with flag and crown, or an empty place.</summary>
public sealed class CoinFlipSide : Panel
{
    readonly Avatar _picture = new();
    readonly Flag _flag = new() { HorizontalAlignment = HorizontalAlignment.Right, VerticalAlignment = VerticalAlignment.Bottom };
    readonly Picture _victory = new()
    {
        Of = "👑", Angle = 24, HorizontalAlignment = HorizontalAlignment.Left, VerticalAlignment = VerticalAlignment.Top,
    };
    readonly UserProfileClicker _clicker;

    public CoinFlipSide() => Children.AddRange([_clicker = new() { Content = _picture }, _flag, _victory]);

    /// <summary>
    /// A diameter of 100 gives a crown of 55 with a margin of -16, which lets it stick out, and a
    /// flag of 32 by 23. The fixed 12 makes the flag shrink less than the face.
    /// </summary>
    public double Diameter
    {
        set
        {
            Width = Height = _picture.Width = _picture.Height = value;
            _victory.Width = _victory.Height = Math.Round(value * 0.55);
            _victory.Margin = new(-value * 0.16);
            _flag.Width = Math.Round(value * 0.2) + 12;
            _flag.Height = Math.Round(_flag.Width * 0.72);
        }
    }

    public bool IsWinner { get => _victory.IsVisible; set => _victory.IsVisible = value; }

    public static CoinFlipPlayer Own =>
        new()
        {
            UserId = Values.MyInfo.UserId, Username = Values.MyInfo.Username, Picture = Values.MyInfo.PictureUrl,
            Flag = Values.MyInfo.Flag,
        };

    public void Show(CoinFlipPlayer? player)
    {
        _picture.Face = player is null ? "👤" : "🙂";
        _picture.Reference = player?.Picture;
        _picture.Opacity = player is null ? 0.45 : 1;
        _clicker.UserId = player?.UserId;
        // An empty place takes no press, as there is no profile to open.
        _clicker.IsHitTestVisible = _flag.IsVisible = player is not null;
        _flag.Of = player?.Flag;
        IsWinner = false;
    }
}
