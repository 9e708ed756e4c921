namespace Vell.Client;

/// <summary>One thing that an offer game sells: a picture, an amount between two lines, its extras, and the key that buys it.</summary>
public partial class PacketCard : UserControl
{
    protected const double ExtraSide = 64;

    public PacketCard()
    {
        InitializeComponent();
        Info.Click += (_, _) => OpenInfoPanel?.Invoke();
    }

    /// <summary>Lists all that it grants.</summary>
    public Action? OpenInfoPanel { get; set; }

    /// <param name="grade">From 0: the dearer, the richer its colour and picture.</param>
    /// <param name="picture">Stands in place of the heap of chips.</param>
    public void Show(Product? product, int grade, string caption, long amount, string? note = null, Control? picture = null)
    {
        Ground.Colour = ProductArt.ColourOf(grade);
        Art.Child = picture is null ? Heap(grade) : Group(picture, grade);
        Caption.Text = caption;
        Amount.Amount = amount;
        Note.Text = note;
        Note.IsVisible = note is not null;
        BuyKey.product = product;
    }

    /// <summary>Its chips are the card's amount already.</summary>
    public void ShowExtras(SideProductModel extras, long winUpTo = 0, string? eventId = null)
    {
        Extras.DestroyChildren();
        IEnumerable<Benefit?> all =
        [
            extras.Gold > 0 ? Benefit.Gold(extras.Gold) : null,
            Benefit.AlbumPack(extras.AlbumPack),
            .. Benefit.ExtrasOf(Reward.Of(extras), eventId),
        ];
        foreach (var benefit in all.OfType<Benefit>()) Extras.Add(BenefitView.Small(benefit, ExtraSide));
        OpenInfoPanel = () => Viewers.PacketBenefits.Show(extras, winUpTo);
    }

    /// <summary>A word in place of the key; none brings the key back.</summary>
    public void ShowMark(string? markup)
    {
        MarkText.Text = markup;
        Mark.IsVisible = markup is not null;
        BuyKey.IsVisible = markup is null;
    }

    static ProductArt Heap(int grade)
    {
        var art = new ProductArt();
        art.Show(new() { Type = ProductType.Chip }, grade);
        return art;
    }

    /// <summary>What lies before the picture grows richer as a heap does.</summary>
    static Anchored Group(Control picture, int grade)
    {
        var group = new Anchored { Width = 340, Height = 250 };
        group.Add(picture);
        group.Add(grade < ProductArt.TopGrade ? Chips(137_600) : new Picture { Of = "👑", Width = 110, Height = 110, Angle = 10 }, new(-114, -64));
        group.Add(grade < 4 ? Chips(7_100) : new Picture { Of = "💎", Width = 96, Height = 96, Angle = -12 }, new(114, -68));
        return group;

        static Control Chips(long amount) => new ChipStack { Amount = amount, Width = 106, Height = 106 };
    }
}
