/*
 * Turns game ids and codes into sprite names and hands them to views, as static methods added to
 * Use. The picture methods end in Show, which only writes the name; finding the picture, and
 * loading its atlas if need be, happens behind the view's Sprite. The rest give names of rings,
 * items and countries, or a sound clip.
 */
using System.Globalization;

namespace Vell.Client;

/// <summary>Puts named art into a view. A picture whose atlas is still on its way shows when it arrives; a name without a picture shows nothing.</summary>
public static class UseArt
{
    /// <summary>
    /// NoLeague is the picture number used for league -1; LastAchievementFrame is the highest frame
    /// number asked for.
    /// </summary>
    const int NoLeague = 30, LastAchievementFrame = 2;
    /// <summary>
    /// The position is the ring's number: 0 is Emerald and Rio. Reordering changes which ring each
    /// stored number shows.
    /// </summary>
    static readonly (string Stone, string City)[] Rings =
        [("Emerald", "Rio"), ("Ruby", "Macau"), ("Sapphire", "London"), ("Onyx", "Dubai"), ("Amethyst", "Las Vegas")];

    extension(Use)
    {
        // A missing code, or "-", becomes the flag "--"; "TR" becomes "Flag_Circle/tr". Invariant
        // lowering leaves a dotless ı as it is, so it is replaced by hand to match the plain "i"
        // of the names.
        public static void ToFlag(SpriteView? image, string? code, bool isShield = false) =>
            Show(image, FlagName(code is null or "" or "-" ? "--" : code.ToLowerInvariant().Replace('ı', 'i'), isShield));

        public static void ToAchievement(SpriteView? image, string name) => Show(image, name);

        // Out-of-range frames are pulled to the nearest one: -1 shows frame 0 and 5 shows frame 2.
        public static void ToAchievementFrame(SpriteView? image, int index) => Show(image, $"Achievement_Frame_{Math.Clamp(index, 0, LastAchievementFrame)}");

        // When both flags are set, main wins over panel.
        public static void ToLeagueItemType(SpriteView? image, int s, bool main = false, bool panel = false) =>
            Show(image, main ? $"Leagues_Items_League_Icon_{s}_Main" : panel ? $"Leagues_Items_League_Panel_Icon_{s}" : $"Leagues_Items_League_Icon_{s}");

        public static void ToLeagueObj(SpriteView? image, int league, bool main = false, bool panel = false) =>
            Use.ToLeagueItemType(image, league == -1 ? NoLeague : league, main, panel);

        public static void ToVipCard(SpriteView? image, int level) => Show(image, $"Vip_Card_{level}");

        public static void ToVipBanner(SpriteView? image, int level) => Show(image, $"Vip_Banner_{level}");

        /// <param name="index">The VIP level less one.</param>
        public static void ToVipCardGem(SpriteView? image, int index) => Show(image, $"Vip_Gem_{index}");

        /// <inheritdoc cref="ToVipCardGem" />
        public static void ToGem(SpriteView? image, int index) => Use.ToVipCardGem(image, index);

        public static void ToChallengeIcon(SpriteView? image, int index) => Show(image, $"Challenge_Icon_{index}");

        /// <param name="index">A card pack's best card type, or 6 and a booster's type.</param>
        public static void ToSideProductIcon(SpriteView? image, int index) => Show(image, $"Side_Product_{index}");

        public static void ToModeMiniButton(SpriteView? image, PokerMode mode) => Show(image, ModeName(mode));

        public static void StoreItem(SpriteView? image, string name) => Show(image, name);

        public static void ToRoomGiftSprite(SpriteView? image, RoomGiftType t, int i, string? name = null) => Show(image, RoomGiftSprite(t, i, name));

        // Types from Event upwards take their picture by number from the EventGiftIcon atlas. For
        // the others a given name wins, and without one the id is looked up in Values.Emojis; no
        // match gives null, which leaves the view without a sprite.
        public static string? RoomGiftSprite(RoomGiftType t, int i, string? name = null) =>
            t >= RoomGiftType.Event ? $"EventGiftIcon/{i}" : string.IsNullOrEmpty(name) ? Values.Emojis.FirstOrDefault(gift => gift.Id == i)?.Name : name;

        // Number 1 gives "Profile_Items_RingRuby". Outside the list ElementAtOrDefault returns a
        // pair of nulls, so the view is cleared instead of the call failing.
        public static void ToRing(SpriteView? image, int s) =>
            Show(image, Rings.ElementAtOrDefault(s).Stone is { } stone ? "Profile_Items_Ring" + stone : null);

        public static string ToRingName(int group) => Use.ToListedName(Rings.ElementAtOrDefault(group).City ?? "Unknown");

        public static void ToItemTypeImg(SpriteView? image, int type) => Show(image, "Profile_Items_" + Use.ToItemTypeName(type));

        public static string ToItemTypeName(int id) => Values.Items.FirstOrDefault(item => item.Id == id)?.Name ?? "";

        /// <summary>"-" for an unknown code.</summary>
        public static string ToCountryName(string code) =>
            General.CountryNames.TryGetValue(code.ToUpperInvariant(), out var listed) ? CountryInLanguage(code) ?? Use.ToListedName(listed) : "-";

        /// <summary>None for a key that the catalogue lacks.</summary>
        public static SoundClip? LoadClip(string key) => AManager.Content.Find(key).Length > 0 ? Audio.Clip(key) : null;
    }

    /// <summary>The computer knows the countries in every language; in the first one our own list holds.</summary>
    static string? CountryInLanguage(string code)
    {
        // Null makes ToCountryName fall back to the listed name.
        if (Localization.CurrentLanguage == Localization.Languages[0]) return null;
        try
        {
            // Joins the language's first two letters to the country, as in "tr-DE". A name that
            // RegionInfo rejects throws ArgumentException, and the listed name is used.
            return new RegionInfo($"{Localization.CurrentLanguage.Name[..2]}-{code}").NativeName;
        }
        catch (ArgumentException)
        {
            return null;
        }
    }

    /// <summary>
    /// The "Atlas/name" form tells SpriteAtlasListener which atlas to search, and nameof keeps that
    /// key equal to the one General asks for.
    /// </summary>
    internal static string FlagName(string name, bool isShield) => $"{(isShield ? nameof(General.Flag_Shield) : nameof(General.Flag_Circle))}/{name}";

    internal static string ModeName(PokerMode mode) => $"Mode_Selector_{mode}";

    /// <summary>
    /// A null view is skipped, so callers need no check. Source is emptied too, so a picture set
    /// there directly does not stay behind the new name.
    /// </summary>
    static void Show(SpriteView? image, string? name)
    {
        if (image is not null) (image.Sprite, image.Source) = (name, null);
    }
}
