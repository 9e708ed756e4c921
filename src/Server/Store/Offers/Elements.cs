/*
 * Builds trees of client elements as chains of calls. Box makes an active element with its
 * rectangle, and each extension method then adds components or children to that same element and
 * returns it. Nothing is copied, so a chain alters the element it began with, and calling a method
 * twice adds its component twice. Components and children lie in the order of the calls.
 */
namespace Vell.Server;

/// <summary>Short words for writing element trees by hand. Places count from the middle of the parent, y up.</summary>
static class Elements
{
    public const uint White = 0xFFFFFFFF, Soft = 0xFFE6DCFF, Golden = 0xFFFFD55E, OnGold = 0xFF4E2300;

    public static ObjectbaseData Box(string name, float x, float y, float width, float height, float angle = 0) =>
        new ObjectbaseData { Name = name, Active = true }.With(ComponentType.Rect, RectData.Centred(x, y, width, height, angle));

    /// <summary>
    /// Splits 0xAARRGGBB into red, green, blue and alpha from 0 to 1, with alpha moved to the end:
    /// Golden, 0xFFFFD55E, gives 255, 213, 94 and 255 over 255, or about 1, 0.84, 0.37 and 1. The
    /// top byte needs no mask, as shifting a uint fills with zeros.
    /// </summary>
    static Axes Colour(uint argb) => new((argb >> 16 & 255) / 255f, (argb >> 8 & 255) / 255f, (argb & 255) / 255f, (argb >> 24) / 255f);

    extension(ObjectbaseData element)
    {
        public ObjectbaseData With(ComponentType type, object? data = null)
        {
            element.componentList.Add(new() { Type = type, Data = data });
            return element;
        }

        public ObjectbaseData Holding(params IEnumerable<ObjectbaseData> children)
        {
            element.childDataList.AddRange(children);
            return element;
        }

        /// <summary>One of the materials that the client paints.</summary>
        public ObjectbaseData Of(string material, uint colour = White) =>
            element.With(ComponentType.Image, new ImageData { materialName = material, colorRgb = Colour(colour), isMaskable = true });

        public ObjectbaseData Picture(string address) =>
            element.With(ComponentType.Image, new ImageData { value = address, colorRgb = Colour(White), isMaskable = true });

        public ObjectbaseData Icon() => element.With(ComponentType.SideProductIcon, new ImageData { colorRgb = Colour(White) });

        public ObjectbaseData Key(string material) => element.Of(material).With(ComponentType.Button, new ButtonData());

        // The text may shrink to half its size, but not below 18: 60 allows 30 to 60, and 24
        // allows 18 to 24. The shadow material comes only with a gradient. No text is set here.
        public ObjectbaseData Label(float size, uint colour = White, TextStyles style = TextStyles.Normal, string? gradient = null) =>
            element.With(ComponentType.RichText, new TextData
            {
                fontFamily = "Display",
                fontSize = size,
                minSize = Math.Max(18, size / 2),
                maxSize = size,
                autoSize = true,
                colorRgb = Colour(colour),
                fontStyle = style,
                gradientName = gradient,
                fontMatName = gradient is null ? null : "Shadow (Instance)",
                horizontalAlignment = TextData.Centre,
                verticalAlignment = TextData.Middle,
            });

        public ObjectbaseData Amount(float size) => element.Label(size, style: TextStyles.Bold, gradient: "GoldText");

        public ObjectbaseData Saying(string key) => element.With(ComponentType.Localized, new LocalizedData { translationName = key });

        public ObjectbaseData Moving(TweenAnimData tween) => element.With(ComponentType.TweenAnimation, tween);

        // With isFrom the "end" value is where the tween begins, so the element grows from 0.6 of
        // its width and height to its own scale.
        public ObjectbaseData PoppingUp(float delay) => element.Moving(new()
        {
            AnimationType = TweenKind.Scale,
            endValueV3 = new(0.6f, 0.6f, 1),
            isFrom = true,
            easeType = TweenAnimData.OutBack,
            duration = 0.5f,
            delay = delay,
        });
    }
}
