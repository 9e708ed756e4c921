/*
 * Registers the suppliers of pictures, brushes, fonts and glow colours that text markup and sprite
 * views look up by name. Install fills the tables once and hooks two callbacks: Emoji turns a file
 * stem of hex code points into a picture, and Make paints a sprite for a name. Sprites are made at
 * the first request and then kept in Made, which both the lookup and the filling go through. Most
 * painting ends in a square bitmap of Side pixels, while playing cards are 100 by 140.
 */
using System.Globalization;
using System.Text.RegularExpressions;
using Avalonia.Media.Imaging;
using SkiaSharp;

namespace Vell.Client;

/// <summary>Gives rich text and sprite views the game's art: emoji, gradients, fonts and the sprites that need no download.</summary>
static partial class TextArt
{
    const int Side = 128;

    static readonly (string, uint)[] Glows = [("Green", 0xFF2BFF6A), ("Red", 0xFFFF2B45), ("Blue", 0xFF2BB4FF), ("Orange", 0xFFFF9A1F), ("Purple", 0xFFE04BFF)];
    /// <summary>
    /// A name that Make doesn't know is kept with null, so TryGetValue succeeds the next time and
    /// the switch isn't run again.
    /// </summary>
    static readonly Dictionary<string, IImage?> Made = [];

    /// <summary>
    /// The resources are looked up here once, so they must be in the application before this call,
    /// and a later change to them doesn't reach these tables.
    /// </summary>
    public static void Install(Application app)
    {
        EmojiPictures.Load = Emoji;
        Sprites.Fallback = name => Made.TryGetValue(name, out var made) ? made : Made[name] = Make(name);
        Markup.SpriteNumbers[0] = "verified";
        Markup.Gradients["GoldText"] = (IBrush)app.FindResource("InkGolden")!;
        Markup.Gradients["YellowToOrange"] = (IBrush)app.FindResource("Gold")!;
        Markup.Fonts["BebasNeue Book SDF"] = (FontFamily)app.FindResource("DisplayFont")!;
        foreach (var (name, color) in Glows) Markup.Glows[$"BebasNeue Book {name} Glow SDF"] = Color.FromUInt32(color);
    }

    /// <summary>
    /// Order matters at the end: fixed names come first, then card codes such as "Ah" or "10c",
    /// then names whose first UTF-16 unit lies above U+2000, as the surrogates of an emoji do.
    /// Other names, the empty one included, give null.
    /// </summary>
    static IImage? Make(string name) => name switch
    {
        "gold" => Fitted(Artwork.FindPicture("🪙")),
        "redChip" => Raster.Paint(Side, Side, canvas => ChipStack.RedChip(canvas, Side)),
        "ticket" => Fitted(Artwork.FindPicture("🎟")),
        "vip" => Fitted(Artwork.FindPicture("👑")),
        "target" => Fitted(Artwork.FindPicture("🎯")),
        "chipBox" => Box(isSuper: false),
        "superBox" => Box(isSuper: true),
        "glint" => Raster.Paint(Side, Side, Glint),
        "audio" => Sign("speaker-high", SKColors.White),
        "audioblack" => Sign("speaker-high", 0xFF2B1470),
        "chat_arrow_right" => Sign("arrow-right", SKColors.White),
        "verified" => Sign("check-circle", 0xFF3FB8FF),
        "back1" or "back2" => new PlayingCard().ToBitmap(100, 140),
        _ when CardCode().IsMatch(name) => new PlayingCard { Of = name }.ToBitmap(100, 140),
        [> '\u2000', ..] => EmojiPictures.Find(name),
        _ => null,
    };

    static Bitmap? Emoji(string stem)
    {
        const int FlagLetterA = 0x1F1E6;
        // A part that isn't hexadecimal makes int.Parse throw.
        var points = Array.ConvertAll(stem.Split('-'), point => int.Parse(point, NumberStyles.HexNumber));
        // Two regional indicators form a flag: "1f1fa-1f1f8" lies 20 and 18 above the first
        // letter, which gives "us". Other stems are joined back into the text of the emoji itself.
        var isFlag = points.Length == 2 && points.All(point => point is >= FlagLetterA and < FlagLetterA + 26);
        return Fitted(isFlag
            ? Artwork.Flag(string.Concat(points.Select(point => (char)('a' + point - FlagLetterA))))
            : Artwork.FindPicture(string.Concat(points.Select(char.ConvertFromUtf32))));
    }

    /// <summary>
    /// The picture keeps its proportions and is centred: one of 256 x 128 is drawn 128 x 64, with
    /// 32 empty pixels above and below.
    /// </summary>
    static Bitmap? Fitted(SKImage? picture) => picture is null ? null
        : Raster.Paint(Side, Side, canvas => canvas.DrawImage(picture, SKRect.Create(Side, Side).AspectFit(picture.Info.Size), Paints.Smooth));

    static Bitmap Box(bool isSuper)
    {
        var chest = new Chest();
        // The chest must be dressed before it is painted, since the bitmap is a snapshot.
        ChipBoxPanel.Dress(chest, isSuper);
        return Raster.Paint(Side, Side, canvas => chest.PaintInto(canvas, SKRect.Create(4, 8, 120, 105)));
    }

    static void Glint(Easel canvas)
    {
        // With the origin in the middle, the star's points at 60 units stay inside the 64 to each
        // edge. The glow is drawn first so that it lies behind the star.
        canvas.Translate(Side / 2, Side / 2);
        using var glow = Paints.Fill(0xC0FFC737).Blurred(11);
        canvas.DrawCircle(0, 0, 28, glow);
        using var star = SKPath.ParseSvgPathData("M0,-60Q4,-4 60,0Q4,4 0,60Q-4,4 -60,0Q-4,-4 0,-60Z");
        using var light = Paints.Fill(0xFFFFF9D2);
        canvas.DrawPath(star, light);
    }

    static Bitmap Sign(string icon, SKColor color)
    {
        var bitmap = new RenderTargetBitmap(new PixelSize(Side, Side));
        using var context = bitmap.CreateDrawingContext();
        // Icon shapes are laid out in 256 units, so the scale is 0.5. The divisor is a double
        // because whole-number division would give 0.
        using var scale = context.PushTransform(Matrix.CreateScale(Side / 256.0, Side / 256.0));
        context.DrawGeometry(new SolidColorBrush((uint)color), null, Artwork.Icon(icon));
        return bitmap;
    }

    /// <summary>
    /// Ten may be written as T or 10. An X takes the four suits or a second x, and case counts.
    /// </summary>
    [GeneratedRegex("^(([2-9TJQKA]|10)[shdc]|X[shdcx])$")]
    private static partial Regex CardCode();
}
