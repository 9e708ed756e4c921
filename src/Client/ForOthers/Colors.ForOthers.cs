/*
 * Adds named colours, palettes and two lookups to Colors. Of takes red, green and blue as
 * fractions from 0 to 1, with opacity as an optional fourth argument. Palettes are read by
 * position, so the order of their entries matters. SitColor turns a seat number into colour text,
 * while RoomColor returns an index and no colour: Holdem gives 2 for group -1 and otherwise the
 * group itself, so group 4 gives 4.
 */
namespace Vell.Client;

// Nothing in the game itself uses these: they are there for callers from outside.
public static partial class Colors
{
    public static readonly Color color02 = Of(0.2, 0.2, 0.2);
    public static readonly Color Purple = Of(0.5, 0, 1);
    public static readonly Color LightPurple = Of(0.66, 0, 1);
    public static readonly Color DarkPink = Of(0.73, 0.45, 0.45);
    public static readonly Color DarkOrange = Of(0.67, 0.6, 0.48);
    public static readonly Color DarkCyan = Of(0.48, 0.67, 0.54);
    /// <summary>
    /// Kept as text because SitColor returns an entry as it stands for a colour tag. The nine
    /// entries serve seats 0 to 8: seat 8 gives "#78C0F1", while seat 9 or -1 finds no entry and
    /// falls back to NoSeatColor.
    /// </summary>
    public static readonly string[] ChatColors = ["#00A1FF", "#6884AB", "#00FFEE", "#109BB4", "#00E1FF", "#0355EB", "#578BEA", "#1D80C3", "#78C0F1"];
    public static readonly Color disabledColor = Of(0.78, 0.78, 0.78, 0.5);
    public static readonly Color disabledColor1 = Of(0.5, 0.5, 0.5);
    public static readonly Color orange = Of(1, 0.5, 0);
    public static readonly Color LightOrange = Of(1, 0.66, 0);
    public static readonly Color opacityGray = Of(0.66, 0.66, 0.66, 0.5);
    /// <summary>
    /// In this series the digits after the name are the opacity with its point left out: 005 is
    /// 0.05, 010 is 0.1 and 02 is 0.2.
    /// </summary>
    public static readonly Color whiteAlpha005 = Of(1, 1, 1, 0.05);
    public static readonly Color whiteAlpha010 = Of(1, 1, 1, 0.1);
    public static readonly Color whiteAlpha015 = Of(1, 1, 1, 0.15);
    public static readonly Color whiteAlpha02 = Of(1, 1, 1, 0.2);
    public static readonly Color whiteAlpha03 = Of(1, 1, 1, 0.3);
    public static readonly Color whiteAlpha04 = Of(1, 1, 1, 0.4);
    public static readonly Color whiteAlpha05 = Of(1, 1, 1, 0.5);
    public static readonly Color whiteAlpha06 = Of(1, 1, 1, 0.6);
    /// <summary>
    /// Opacity 0, so it is fully transparent, unlike the numbered blacks below, which run from 0.3
    /// to 0.95.
    /// </summary>
    public static readonly Color blackAlpha = Of(0, 0, 0, 0);
    public static readonly Color blackAlpha03 = Of(0, 0, 0, 0.3);
    public static readonly Color blackAlpha05 = Of(0, 0, 0, 0.5);
    public static readonly Color blackAlpha06 = Of(0, 0, 0, 0.6);
    public static readonly Color blackAlpha08 = Of(0, 0, 0, 0.8);
    public static readonly Color blackAlpha09 = Of(0, 0, 0, 0.9);
    public static readonly Color blackAlpha095 = Of(0, 0, 0, 0.95);
    public static readonly Color color033 = Of(0.33, 0.33, 0.33);
    public static readonly Color DarkRed = Of(0.25, 0, 0);
    /// <summary>
    /// Not simply DarkRed at half opacity: its red is 0.3 against 0.25, so deriving one from the
    /// other would change the shade.
    /// </summary>
    public static readonly Color DarkRedAlpha = Of(0.3, 0, 0, 0.5);
    public static readonly Color LightRed = Of(1, 0.2, 0.2);
    public static readonly Color ReportTitle = Of(0.75, 0, 0.15);
    public static readonly Color White09 = Of(0.9, 0.9, 0.9);
    public static readonly Color White81 = Of(0.81, 0.81, 0.81);
    public static readonly Color White050 = Of(0.5, 0.5, 0.5);
    /// <summary>
    /// No opacity is passed here. It differs from White050 in its grey level, 0.66 against 0.5.
    /// </summary>
    public static readonly Color White050Opacity = Of(0.66, 0.66, 0.66);
    public static readonly Color DarkishGray = Of(0.48, 0.46, 0.5);
    public static readonly Color White03 = Of(0.3, 0.3, 0.3);
    public static readonly Color White02 = Of(0.2, 0.2, 0.2);
    public static readonly Color White01 = Of(0.1, 0.1, 0.1);
    public static readonly Color SitChipGreen = Of(0, 0.75, 0);
    public static readonly Color SitChipRed = Of(0.75, 0, 0);
    public static readonly Color SoftYellow = Of(1, 1, 0.7);
    public static readonly Color SoftGreen = Of(0, 1, 0.5);
    public static readonly Color ChatOnline = Of(0.33, 0.9, 0.5);
    public static readonly Color ChatOffline = Of(0.9, 0.16, 0.16);
    public static readonly Color ChipNegative = Of(0.9, 0.3, 0.3);
    public static readonly Color ChipPositive = Of(0.1, 0.7, 0.3);
    public static readonly Color ChipInactive = Of(0.4, 0.4, 0.4);
    public static readonly Color BetDraw = Of(1, 0.92, 0.27);
    public static readonly Color BeatIncrement = Of(0, 1, 0.3);
    public static readonly Color BeatDecrement = Of(1, 0.1, 0);
    public static readonly Color ProfitRed = Of(0.9, 0.2, 0.2);
    public static readonly Color PurpleStroke = Of(1, 0, 1, 0.5);
    public static readonly Color ChargeRedColor = Of(0.97, 0.26, 0.22);
    public static readonly Color SpinPokerRed = Of(1, 0.5, 0.5);
    public static readonly Color BlackJackValueRed = Of(1, 0, 0.2);
    public static readonly Color BlackJackValueGreen = Of(0, 0.7, 0.7);
    /// <summary>
    /// Built anew at each read, so the four colours are looked up at that moment and not while the
    /// static fields are still being initialized. A caller that changes the array changes its own
    /// copy.
    /// </summary>
    public static Color[] LeagueTextColors => [DarkPink, DarkOrange, DarkCyan, White066];
    /// <summary>
    /// readonly protects the reference, not the entries: a caller that writes to an element changes
    /// the palette for everyone.
    /// </summary>
    public static readonly Color[] LeagueZoneColors = [Of(0.27, 0.72, 0.3), Of(0.72, 0.66, 0.27), Of(0.8, 0.12, 0.12)];
    /// <summary>
    /// Static fields are initialized from top to bottom, so LightPurple and color02 have to stay
    /// above this line. Below it they would still hold the default Color, and the last two entries
    /// would be transparent.
    /// </summary>
    public static readonly Color[] SitnGoColors = [Of(0, 1, 0), Of(1, 0, 0), Of(0, 0.5, 1), Of(1, 0.8, 0), LightPurple, color02];
    /// <summary>
    /// Derived from SitnGoColorsText, not from SitnGoColors. Each entry keeps its red, green and
    /// blue and has its opacity replaced by one half; the array is converted again at each read, so
    /// keep the result when it is needed often.
    /// </summary>
    public static Color[] SitnGoColors05 => Array.ConvertAll(SitnGoColorsText, color => new Color(Level(0.5), color.R, color.G, color.B));
    /// <summary>
    /// The first two entries are equal on purpose of position: indexes 0 and 1 give the same brown,
    /// and index 2 a darker one.
    /// </summary>
    public static readonly Color[] SpecialCardBgColors = [Of(0.7, 0.4, 0.3), Of(0.7, 0.4, 0.3), Of(0.5, 0.4, 0.1)];

    /// <summary>The colour of a seat's name in the table's chat on a light ground, for a colour tag.</summary>
    public static string SitColor(int sitNo) => ChatColors.ElementAtOrDefault(sitNo) ?? NoSeatColor;

    /// <summary>The index of the colour that an entry of the table list has.</summary>
    public static int RoomColor(PokerMode mode, int groupId) => mode switch
    {
        PokerMode.Holdem => groupId == -1 ? 2 : groupId,
        PokerMode.Turbo or PokerMode.SitNGo => 1,
        PokerMode.Royal or PokerMode.Vell => 3,
        _ => 0,
    };
}
