/*
 * Reduces an offer to an id and derives from it the colour, emoji, name and motto under which it
 * is shown. Of chooses the id and finds colour and emoji in a fixed table, while the two texts are
 * looked up in the localization each time they are read. OfferStage.Dress takes colour, name and
 * motto from here.
 */
namespace Vell.Client;

/// <summary>What tells one offer from another wherever it is shown. One that the client does not know is a "special offer".</summary>
public sealed record OfferLook(string Id, uint Argb, string Emoji)
{
    public Color Colour => Color.FromUInt32(Argb);

    public string Name => Localization.Text($"Offers/Name/{Id}", Localization.Text("Lobby/SpecialOffer"));

    public string Motto => Localization.Text($"Offers/Motto/{Id}", Localization.Text("Lobby/OfferMotto"));

    public static OfferLook Of(OfferScheduleResult offer)
    {
        // A dynamic offer goes by its OfferId, any other by the name of its type, which is why
        // literal ids and nameof cases stand side by side below.
        var id = offer.IsDynamic ? offer.OfferId : offer.Type.ToString();
        // An unknown id gets the default colour and emoji but stays in the record, so a name or
        // motto stored under it is still found.
        return id switch
        {
            "treasure" => new(id, 0xFFA0104C, "🌙"),
            "ladder" => new(id, 0xFF1C5FB8, "🏆"),
            "weekly" => new(id, 0xFFC0441A, "🌞"),
            "picks" => new(id, 0xFF7A22B8, "🎁"),
            "trail" => new(id, 0xFF0E7F78, "🧭"),
            "strike" => new(id, 0xFF2A38B8, "⚡"),
            "club" => new(id, 0xFF8E1747, "👑"),
            "boxes" => new(id, 0xFF0E6FA8, "🎁"),
            "cups" => new(id, 0xFF0C6B4A, "🏆"),
            "magic" => new(id, 0xFF5420B0, "🔮"),
            "spin_points" => new(id, 0xFF1E7A62, "🎃"),
            "step_points" => new(id, 0xFFA82864, "🌹"),
            "pop_points" => new(id, 0xFF1C5FB8, "❄️"),
            nameof(ProductType.Easter) => new(id, 0xFFC8247A, "🐣"),
            nameof(ProductType.Multi) => new(id, 0xFF1E62D8, "🚀"),
            nameof(ProductType.Slot) => new(id, 0xFFB81E38, "🎰"),
            nameof(ProductType.Lottery) => new(id, 0xFF12875A, "🎟️"),
            nameof(ProductType.TrioWheel) => new(id, 0xFF6A28C0, "🎡"),
            _ => new(id, 0xFFC8247A, "🎁"),
        };
    }
}
