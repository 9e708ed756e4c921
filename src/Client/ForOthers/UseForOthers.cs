/*
 * Offers outside callers more members on Use, written as static extension members, so they are
 * called as Use.GetFlag and the like. Each is a thin layer that keeps no state: counting goes to
 * Tween or Use.TextIncrement, pictures are looked up by name through Sprites.Find, and filling a
 * SpriteView ends in Use.StoreItem. What is added here is mostly the building of names and the
 * handling of null.
 */
namespace Vell.Client;

// Nothing in the game itself uses these: they are there for callers from outside.
public static class UseForOthers
{
    extension(Use)
    {
        /// <summary>Unix milliseconds.</summary>
        public static long GetTimeNano => new DateTimeOffset(Clock.UtcNow).ToUnixTimeMilliseconds();

        public static Tween TextIncrementMoney(TextBlock text, long start, long end, double duration) => Use.TextIncrement(text, start, end, duration, "", "$");

        public static Tween IncrementLong(long start, long end, Action<long> update, double duration) => Tween.Count(start, end, duration, update);

        // The callback gets the end value itself, not the last number counted, and may be null.
        public static Tween IncrementLong(long start, long end, Action<long> update, Action<long>? callback, double duration) =>
            Tween.Count(start, end, duration, update).OnComplete(() => callback?.Invoke(end));

        public static void Clear(Panel panel) => panel.DestroyChildren();

        /// <summary>Stretches an element over its parent, but for these insets.</summary>
        public static void SetRect(Control element, double left, double top, double right, double bottom)
        {
            // The anchors span the whole parent and the size is left null, so the margin alone
            // decides how far each edge stands in.
            Anchored.SetAnchorMin(element, new(0, 0));
            Anchored.SetAnchorMax(element, new(1, 1));
            Anchored.SetSize(element, null);
            (element.Position, element.Margin) = (default, new(left, top, right, bottom));
        }

        public static IImage? GetFlag(string name, bool isShield = false) => Sprites.Find(UseArt.FlagName(name, isShield));
        public static IImage? ModeMiniButton(PokerMode mode) => Sprites.Find(UseArt.ModeName(mode));

        public static void ToProfileItem(SpriteView? image, string? name) => Use.StoreItem(image, name ?? "");
        public static IImage? GetProfileItem(string name) => Sprites.Find(name);

        public static void ToStoreProduct(SpriteView? image, ProductType type, string? productId) =>
            Use.StoreItem(image, $"Product_{type}_{Use.StoreProductImg(type, productId)}");

        public static void CommonItem(SpriteView? image, string name) => Use.StoreItem(image, name);
        public static void AddressableImageItem(SpriteView? image, string name) => Use.StoreItem(image, name);

        /// <summary>The face of a card such as "As"; the black jokers share one, and so do the red ones.</summary>
        public static IImage? ToCard(string text) => Sprites.Find(text switch { "Xc" or "Xs" => "Xcs", "Xh" or "Xd" => "Xhd", _ => text });

        // Being in the user's list is what counts as unfinished: no state is read from the entry,
        // and a key that is missing gives false.
        public static bool HasTutorialUnFinished(UserTutorialKey key) => Values.BonusState.UserTutorials.Exists(tutorial => tutorial.Key == key);

        // One tag a character: "42" gives two tags, named 4 and 2.
        public static string ToFontSpriteAsset(string text) => string.Concat(text.Select(character => $"<sprite name=\"{character}\">"));
    }
}
