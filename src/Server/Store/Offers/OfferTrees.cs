/*
 * Builds the element trees for two offer screens, Ladder and Treasure, out of nested boxes. Each
 * of them starts from Stage, which makes the frame with title, motto and clock, and then hangs its
 * own content in it with a second Holding, so Holding has to add to what a box already holds.
 * Step, Extra and Buy make the parts that repeat. The class keeps no state and the trees take
 * nothing from the player: PacketOffer.Describe calls such a function for its Data, and sends what
 * is locked separately, with the products.
 */
using static Vell.Server.Elements;

namespace Vell.Server;

/// <summary>The offers whose screens the server describes. The short names are those that the client fills from the products.</summary>
static class OfferTrees
{
    /// <summary>Three steps side by side, each unlocked by the one before.</summary>
    public static ObjectbaseData Ladder() => Stage("ladder", "stage", 0xFF1C5FB8).Holding(
        Step(0, 0xFF3444C4, Box("art", 0, 0, 170, 170).Picture(OfferPictures.Purse)),
        Step(1, 0xFFA8206C, Box("art", 0, 0, 220, 190).Of("chest", 0xFF2450C0)),
        Step(2, 0xFFB87808, Box("art", 0, 0, 230, 200).Of("chest", 0xFF8A1838)
            .Holding(Box("cup", 110, -50, 120, 120, -10).Picture(OfferPictures.Cup))),
        Box("arrow", -235, -100, 64, 64).Of("next", Golden),
        Box("arrow", 235, -100, 64, 64).Of("next", Golden));

    /// <summary>One chest, whose size the player chooses with a slider.</summary>
    public static ObjectbaseData Treasure() => Stage("treasure", "leftStage", 0xFFA0104C).Holding(
        Box("scene", -420, -70, 620, 560).Holding(
            Box("chest", 20, -30, 480, 420).Of("chest", 0xFF8A1838).PoppingUp(0.1f),
            Moon(),
            Box("chips", -210, -190, 190, 170).Of("chips").PoppingUp(0.25f),
            Box("gem", 235, -190, 150, 150, -12).Picture(OfferPictures.Gem).PoppingUp(0.35f)),
        Box("deal", 330, -70, 760, 640).Holding(
            Box("cd", 0, 280, 700, 50).Label(38, Soft, TextStyles.Strikethrough),
            Box("ct", 0, 200, 740, 120).Amount(92),
            Box("extras", 0, 50, 720, 160).Of("well").Holding(
                Extra(-280, Box("icon", 0, 0, 84, 84).Of("vip"), "vpt"),
                Extra(-155, Box("sim", 0, 0, 84, 84).Icon(), "sa"),
                Extra(-25, Box("icon", 0, 0, 84, 84).Picture(OfferPictures.Toolbox), "sa"),
                Box("album", 200, 0, 280, 140)),
            Box("leftSlideButton", -326, -105, 68, 68).Key("quietKey").Holding(Box("sign", 0, 3, 34, 34).Of("previous")),
            Box("slider", 0, -105, 540, 68).With(ComponentType.Slider),
            Box("rightSlideButton", 326, -105, 68, 68).Key("quietKey").Holding(Box("sign", 0, 3, 34, 34).Of("next")),
            Buy(0, -235, 420, 100)));

    /// <summary>
    /// The id is both the name of the box and the last part of two text keys: "ladder" leads to
    /// Offers/Name/ladder and Offers/Motto/ladder, so a new stage needs both texts. Offsets count
    /// from the middle of the parent: the title lies at 368 and is 100 high, so it ends at 418,
    /// within the 440 that are half of the stage.
    /// </summary>
    static ObjectbaseData Stage(string id, string material, uint colour) => Box(id, 0, -40, 1560, 880).Of(material, colour).Holding(
        Box("title", 0, 368, 940, 100).Amount(68).Saying($"Offers/Name/{id}"),
        Box("motto", 0, 296, 1200, 44).Label(28).Saying($"Offers/Motto/{id}"),
        Box("clock", -610, 376, 250, 56).Of("pill").Holding(
            Box("sign", -92, 0, 32, 32).Of("clock"),
            Box("tml", 18, 0, 180, 48).Label(28, Golden)));

    /// <summary>A gleam passes over it, kept to its shape by a mask.</summary>
    static ObjectbaseData Moon() => Box("moon", -220, 180, 220, 220).Holding(
        Box("softMaskImage", 0, 0, 220, 220).Picture(OfferPictures.Moon),
        Box("mask", 0, 0, 220, 220).With(ComponentType.SoftEdgeMask, new MaskData { ChannelWeights = new(0, 0, 0, 1) }).Holding(
            Box("gleam", -200, 0, 44, 320, -20).Of("plain", 0xB0FFFFFF).Moving(new()
            {
                AnimationType = TweenKind.LocalMove,
                endValueV3 = new(200, 0),
                easeType = TweenAnimData.InOutSine,
                duration = 1.4f,
                delay = 0.6f,
                loops = 2,
            })));

    /// <summary>
    /// Index 0, 1 and 2 put the card at -470, 0 and 470. With a width of 390 that leaves gaps of
    /// 80, and the arrows of Ladder stand in their middle, at 235 to either side. The index also
    /// goes into names such as cd1 and O1On, so no two steps may share one. The boxes On, Off and
    /// Purchased lie on the same spot and are all sent, since the tree does not know which of them
    /// applies to the player.
    /// </summary>
    static ObjectbaseData Step(int index, uint colour, ObjectbaseData art) =>
        Box("step", (index - 1) * 470, -84, 390, 630).Of(index == 2 ? "bestCard" : "card", colour).PoppingUp(0.1f * index).Holding(
            Box("place", 0, 195, 240, 200).Holding(art),
            Box("flag", -135, 286, 96, 76).Of("flag").Holding(Box($"exb{index}", 0, 9, 88, 44).Label(28, style: TextStyles.Bold)),
            Box($"cd{index}", 0, 68, 340, 36).Label(26, Soft, TextStyles.Strikethrough),
            Box($"ct{index}", 0, 18, 360, 64).Amount(46),
            Box("extras", 0, -100, 342, 150).Of("well").Holding(
                Extra(-110, Box("icon", 0, 0, 68, 68).Of("coin"), $"gt{index}w"),
                Extra(0, Box("sim", 0, 0, 72, 72).Icon(), "sa"),
                Extra(110, Box("icon", 0, 0, 72, 72).Of("vip"), $"vpt{index}")),
            Box($"O{index}On", 0, -248, 342, 88).Holding(Buy(0, 0, 342, 88)),
            Box($"O{index}Off", 0, -248, 342, 80).Of("well").Holding(Box("lock", 0, 0, 60, 60).Picture(OfferPictures.Lock)),
            Box($"O{index}Purchased", 0, -248, 342, 80).Of("plate", 0xFF17702E).Holding(
                Box("done", -120, 0, 52, 52).Picture(OfferPictures.Done),
                Box("word", 24, 0, 220, 60).Label(32).Saying("Offers/Purchased")));

    /// <summary>
    /// The label is the name of the text box and not its text. The icon's place reaches down to -20
    /// and the text up to -24, so they do not touch. In Step, three extras of width 110 stand edge
    /// to edge and take 330 of the well's 342.
    /// </summary>
    static ObjectbaseData Extra(float x, ObjectbaseData icon, string label) => Box("extra", x, 0, 110, 140).Holding(
        Box("place", 0, 22, 84, 84).Holding(icon),
        Box(label, 0, -44, 112, 40).Label(26, Golden));

    /// <summary>
    /// The text grows with the button: a height of 100 gives size 45, and 88 gives 39.6. Its box is
    /// 40 narrower and 16 lower than the button, which keeps the text off the rim.
    /// </summary>
    static ObjectbaseData Buy(float x, float y, float width, float height) =>
        Box("buy", x, y, width, height).Key("goldKey").With(ComponentType.StoreBuyButton).Holding(
            Box("p", 0, 4, width - 40, height - 16).Label(height * 0.45f, OnGold));
}
