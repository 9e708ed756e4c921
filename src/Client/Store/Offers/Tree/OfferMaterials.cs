/*
 * Translates names from an offer's tree into controls and fonts of the client.
 * OfferElement.AddImage asks Create for the piece that lies under a picture, and takes it as the
 * element's key if it is a button. OfferElement.AddLabel passes a new label to Dress for its font
 * and shadow. Names are matched exactly, and an unknown one changes nothing on the screen.
 */
using Avalonia.Layout;

namespace Vell.Client;

/// <summary>The pieces of the game's look that an element tree may ask for by name.</summary>
static class OfferMaterials
{
    /// <summary>None for an unknown name.</summary>
    public static Control? Create(string? name, Color colour)
    {
        // Each call makes a new control, since a control can have only one parent. The colour
        // reaches only the pieces that take one; the flag, rays, coin and keys, for example, keep
        // their own look.
        Control? material = name switch
        {
            "stage" => OfferStage.Ground(colour, light: new(0.5, 0.6)),
            "leftStage" => OfferStage.Ground(colour, light: new(0.24, 0.58)),
            "card" or "bestCard" => new SaleGround { Colour = colour, IsBest = name == "bestCard", HasRays = true, Light = new(0.5, 0.2) },
            "well" => new Surface { Classes = { "well" } },
            "pill" => new Border { Classes = { "pill" }, Height = double.NaN, CornerRadius = new(28) },
            "plate" => new Border { Background = new SolidColorBrush(colour), CornerRadius = new(20) },
            "plain" => new Border { Background = new SolidColorBrush(colour) },
            "flag" => new BonusFlag(),
            "rays" => new Rays(),
            "chest" or "goldChest" => new Chest { Lacquer = colour, Gold = name == "goldChest" },
            "chips" => new ChipStack { Amount = 3_325_000 },
            "coin" => new Coin(),
            "vip" => new Picture { Of = "👑" },
            "clock" => Sign("timer", colour),
            "previous" => Sign("caret-left-bold", colour),
            "next" => Sign("caret-right-bold", colour),
            "goldKey" => Key("gold"),
            "greenKey" => Key("go"),
            "quietKey" => Key("quiet"),
            _ => null,
        };

        // Paintings are kept as bitmaps of their size.
        material?.MaxWidth = Scaled.CanvasSize.Width;
        // With the width above, this holds the piece to the canvas size whatever rectangle the
        // tree gives it, and so limits the bitmap too.
        material?.MaxHeight = Scaled.CanvasSize.Height;
        return material;
    }

    /// <summary>Gives a label the font and the font material that it names, where they are known.</summary>
    public static void Dress(RichText label, TextData look)
    {
        // These two names are resources of the application, found as DisplayFont and TextFont;
        // others come from Markup.Fonts. A null name is replaced before the lookup, as a
        // dictionary throws on a null key. If nothing is found, the label keeps its font.
        var font = look.fontFamily is "Display" or "Text"
            ? Application.Current!.FindResource(look.fontFamily + "Font") as FontFamily
            : Markup.Fonts.GetValueOrDefault(look.fontFamily ?? "");
        if (font is not null) label.FontFamily = font;
        // This is the only font material with an effect, and its name must match in full.
        if (look.fontMatName == "Shadow (Instance)") label.Effect = Effect.Parse("drop-shadow(0 4 6 #C0200030)");
    }

    static Icon Sign(string icon, Color colour) =>
        new() { Of = icon, Width = double.NaN, Height = double.NaN, Foreground = new SolidColorBrush(colour) };

    /// <summary>
    /// NaN stands for no fixed height and, set on the control itself, outranks a height from a
    /// style, so the key can stretch over its element.
    /// </summary>
    static Button Key(string look) => new() { Classes = { look }, Height = double.NaN, Padding = default, VerticalAlignment = VerticalAlignment.Stretch };
}
