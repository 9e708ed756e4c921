namespace Vell.Client;

/// <summary>A machine of one reel: on sale it idles and shows what it could pay, and once bought it is pulled.</summary>
public sealed partial class MiniSlot : UserControl
{
    const double SpinSeconds = 4.5;

    static readonly uint[] SlotColor = [0xFF1E62D8, 0xFF7A22B8, 0xFFB81E38];

    public MiniSlot(int type)
    {
        InitializeComponent();
        Img_Machine.Colour = Color.FromUInt32(SlotColor.Ratio(type));
    }

    /// <summary>The value in the middle of the reel, by its place among the rows.</summary>
    public int Row => Spinner.Index;

    /// <summary>At the product's step of its cycle.</summary>
    public static long[] RowsOf(Product product) => ProductModel(product, StepOf(product));

    public static long[] ProductModel(Product product, int step) =>
        OfferRules.SlotValues(Values.SettingsOrDefaults.Config.Ratios, product.GetValues(isVl: true, step).FinalValue);

    /// <summary>
    /// The three on sale: those in the middle of their cycle, as listed, then the cheapest that suit the player's spending,
    /// then the dearest.
    /// </summary>
    public static List<Product> SegmentProduct(List<Product> byPrice)
    {
        var inCycle = (Values.Products ?? []).Intersect(byPrice).Where(product => StepOf(product) > 0);
        var suitable = byPrice.Where(product => product.Price * 3 > Values.MyInfo.Spending);
        return [.. inCycle.Concat(suitable).Concat(Enumerable.Reverse(byPrice)).Distinct().Take(3).OrderBy(product => product.Price)];
    }

    public void Sell(Product product)
    {
        var step = StepOf(product);
        var rows = RowsOf(product);
        var spModel = Use.GetSideProducts(product.Id, step, isSegment: true);
        spModel.VipPoint = product.VipPoint;
        SetValues(rows);
        foreach (var (index, tick) in PruchaseTicks.Children.Index())
        {
            tick.Classes.Set("done", index < step);
            tick.Classes.Set("now", index == step);
        }
        SideAlbumPack.Set(spModel.AlbumPack);
        BuyInButton.product = product;
        SeeMoreButton.Click += (_, _) => Viewers.PacketBenefits.Show(spModel, MaxAmount.Amount);
        this.After(Random.Shared.Next(1, 3), () => AutoSpin(rows.Length));
    }

    public void Play(long[] rows, int wonRow, Action collected)
    {
        SetValues(rows);
        Extras.IsVisible = SeeMoreButton.IsVisible = BuyInButton.IsVisible = false;
        SpinButton.IsVisible = true;
        Spinner.Passed += _ => Audio.PlayOneShot(Audio.Clip("wheel_tick"));
        SpinButton.Click += (_, _) =>
        {
            SpinButton.IsVisible = false;
            Spinner.StopAt(wonRow, SpinSeconds, rounds: 5).OnComplete(ShowCollect);
        };
        CollectButton.Click += (_, _) =>
        {
            CollectButton.IsVisible = false;
            collected();
        };
    }

    static int StepOf(Product product) => OfferRules.SlotStep(Values.BonusState.LastMiniSpin.Purchases, product.Id);

    void SetValues(long[] rows)
    {
        MaxAmount.Amount = rows.DefaultIfEmpty().Max();
        Spinner.Show(rows, () => new TextBlock { Classes = { "number", "centred" }, FontSize = 68 }, (row, value) => row.Text = value.ToChipKMB());
    }

    void AutoSpin(int rows)
    {
        if (this.IsShown) Spinner.StopAt(Random.Shared.Next(rows), 2.5, rounds: 1);
        this.After(5 + 4 * Random.Shared.NextDouble(), () => AutoSpin(rows));
    }

    void ShowCollect()
    {
        Audio.PlayOneShot(Audio.Clip("win_big"));
        ((Panel)Content!).Add(ParticlePresets.Fountain("redChip")).PlayOnce();
        CollectButton.FadeIn();
    }
}
