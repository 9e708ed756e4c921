/*
 * Offers two Easter products side by side, the one of lower value on the left. Show sorts the
 * products, fills both cards and only then begins the offer; with any other number of products it
 * gives the page up. ToAllPackages leaves for the chip store instead.
 */
namespace Vell.Client;

/// <summary>The season's two packets, on both sides of a sticker that rocks and twinkles.</summary>
public sealed partial class SpecialOfferPascal : OfferPage
{
    const string ClosedEvent = "SpecialOfferSeasonalClosed";

    static readonly string[] Stickers = ["✨", "⭐", "🌟"];

    public SpecialOfferPascal()
    {
        InitializeComponent();
        AllPackages.Click += (_, _) => ToAllPackages();
        var id = 1;
        // The counter lives on in the closure between showings. It is raised before use, so the
        // stickers run 2, 0, 1 and round again.
        this.WhileShown(() => Clock.Every(0.2, () => StickerImg.Of = Stickers[++id % Stickers.Length], realTime: true));
        Sticker.TurnTo(-10, 5).From(10).Ease(Ease.InOutSine).Forever(Loop.Yoyo);
    }

    public void Show(bool isUserCall)
    {
        var products = (Values.Products ?? []).Where(product => product.Type == ProductType.Easter).OrderBy(product => product.GetValue()).ToList();
        // Matches a list of exactly two; missing products count as an empty list.
        if (products is not [var smaller, var larger])
        {
            GiveUp(ClosedEvent);
            return;
        }
        Fill(Left, smaller, grade: 2);
        Fill(Right, larger, grade: 5);
        Begin(ProductType.Easter, isUserCall ? "EasterButtonClick" : "SpecialOfferEasterPageAutoView", ClosedEvent);
    }

    public void ToAllPackages()
    {
        Dismiss();
        OpenStore(StoreType.Chip);
    }

    static void Fill(PacketCard card, Product product, int grade)
    {
        var total = product.GetValues(isVl: true).FinalValue;
        var points = $"<#FFCF4A>+{Localization.Text("VipCenter/VipPoints")}</color> {Markup.Isolated(product.VipPoint.ToGrouped())}";
        // Half the total is struck out beside the full one: 10 is shown against a crossed 5.
        card.Show(product, grade, $"<s>{(total / 2).ToDollars()}</s>", total, points);
        card.ExtrasWell.IsVisible = card.Info.IsVisible = false;
    }
}
