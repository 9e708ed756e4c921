/*
 * Builds the picture of a pack from pieces placed around the middle, chosen by grade. Show first
 * removes the old pieces, so one instance can be shown again with another product. Pieces added
 * later lie over earlier ones, so the order of the calls is the order of depth.
 */
namespace Vell.Client;

/// <summary>A pack of chips or gold in 240 by 210, from a few pieces at grade 0 to a crowned chest at grade 5.</summary>
public sealed class ProductArt : Anchored
{
    public const int TopGrade = 5;

    static readonly uint[] Colours = [0xFF43389A, 0xFF3444C4, 0xFF6A28C0, 0xFFA8206C, 0xFFC0441A, 0xFFB87808];
    static readonly uint[] Lacquers = [0xFF2450C0, 0xFF6A2AB8, 0xFF8A1838];

    public ProductArt()
    {
        Width = 240;
        Height = 210;
        IsHitTestVisible = false;
    }

    public static Color ColourOf(int grade) => Color.FromUInt32(Colours.Ratio(grade));

    public void Show(Product product, int grade)
    {
        this.DestroyChildren();
        var isGold = product.Type == ProductType.Gold;
        var pile = ProductSprites.Of(isGold ? ProductType.Gold : ProductType.Chip, product.Id);
        if (grade < 2)
        {
            // One pile alone: 160 wide at grade 0, 200 at grade 1.
            AddPile(pile, 160 + 40 * grade, new(0, 14));
        }
        else if (grade == 2)
        {
            this.Add(new Picture { Of = "💰", Width = 180, Height = 180 }, new(0, 14));
            AddPile(pile, 120, new(-56, -34));
            AddPile(pile, 100, new(66, -44));
        }
        else
        {
            // Grades 3, 4 and 5 give a chest 206, 218 and 230 wide. The gem joins from grade 4,
            // and at grade 5 the crown takes the place of the pile.
            var width = 170 + 12 * grade;
            var lacquer = Color.FromUInt32(Lacquers.Ratio(grade - 3));
            this.Add(new Chest { Width = width, Height = width * 7 / 8, Gold = isGold, Lacquer = lacquer, MayLag = true });
            if (grade > 3) this.Add(new Picture { Of = "💎", Width = 84, Height = 84, Angle = -12 }, new(82, -58));
            if (grade < TopGrade) AddPile(pile, 96, new(-76, -52));
            else this.Add(new Picture { Of = "👑", Width = 100, Height = 100, Angle = 10 }, new(-76, -54));
        }
    }

    void AddPile(string sprite, double side, Point place) => this.Add(new SpriteView { Sprite = sprite, Width = side, Height = side }, place);
}
