namespace Vell.Client;

/// <summary>Colours that code gives to things by their state. What never changes takes the theme's classes instead.</summary>
public static partial class Colors
{
    const string NoSeatColor = "#B2B2B2";

    public static readonly Color White = Of(1, 1, 1), Black = Of(0, 0, 0), Transparent = Of(1, 1, 1, 0);
    public static readonly Color whiteAlpha = Of(1, 1, 1, 0);
    public static readonly Color whiteAlpha07 = Of(1, 1, 1, 0.7);
    public static readonly Color DarkishRed = Of(0.5, 0, 0);
    public static readonly Color MaxPlayerBlue = Of(0, 0.4, 0.7);
    public static readonly Color MaxPlayerGray = Of(0.3, 0.3, 0.3);
    public static readonly Color White066 = Of(0.66, 0.66, 0.66);
    public static readonly Color Pink = Of(1, 0, 1);
    public static readonly Color Bronze = Of(0.8, 0.5, 0.2);
    public static readonly Color Silver = Of(0.75, 0.75, 0.75);
    public static readonly Color Gold = Of(1, 0.84, 0);
    public static readonly Color BlackJackCutCard = Of(0.9, 0.5, 0);

    public static readonly Color[] LeagueResultColors = [Of(0, 1, 0, 0.4), Of(1, 1, 0, 0.4), Of(1, 0, 0, 0.4)];
    public static readonly Color[] SitnGoColorsText = [Of(0.24, 0.95, 0.49), Of(0.95, 0.24, 0.24), Of(0.24, 0.54, 0.95), Of(0.89, 0.58, 0), Of(0.8, 0.1, 1)];

    public static readonly string[] LobbyChatColors = [NoSeatColor, "#4FCD87", "#FF706E", "#63C2F1", "#E7E468", "#FB8FF1"];

    /// <summary>By seat, and as bright as a dark panel needs them.</summary>
    public static readonly string[] SeedTextColor = ["#759ED4", "#DED472", "#6BC9EA", "#FF707B", "#5BEC98", "#CC9EF3", "#F3C29D", "#F39DD3", "#75D4CD"];

    /// <summary>The colour of a seat's name and seed on our panels, for a colour tag.</summary>
    public static string SeatInk(int sitNo) => SeedTextColor.ElementAtOrDefault(sitNo) ?? NoSeatColor;

    public static string LobbyChatColor(int sitNo) => LobbyChatColors.ElementAtOrDefault(sitNo) ?? NoSeatColor;

    /// <summary>A chance from 0 to 1: red, through yellow, to green.</summary>
    public static Color Odds(double odds) => Of(1 - 2 * Math.Clamp(odds - 0.5, 0, 0.5), Math.Clamp(2 * odds, 0, 1), 0);

    static Color Of(double red, double green, double blue, double alpha = 1) => new(Level(alpha), Level(red), Level(green), Level(blue));

    static byte Level(double share) => (byte)Math.Round(share * 255);
}
