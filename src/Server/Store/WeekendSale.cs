namespace Vell.Server;

/// <summary>From Friday to Sunday the shop asks half the price for one pack of chips, each week for another. The game learns it at the sign-in.</summary>
sealed class WeekendSale(World world) : Feature
{
    static readonly int[] Sizes = [25, 50, 75];

    bool? _forced;

    bool IsOn => _forced ?? world.Time.GetUtcNow().DayOfWeek is DayOfWeek.Friday or DayOfWeek.Saturday or DayOfWeek.Sunday;

    public override void Configure(GameSettings settings, Catalogues catalogues)
    {
        foreach (var pack in Catalogues.Priced(ProductType.Chip, "chip_d50", Sizes)) catalogues.Sell(pack, StoreShelf.ExtrasOf(pack));
    }

    public override void AddCommands(Commands commands) => commands.Add(
        "sale", "on|off", "a pack of chips at half price, from the next sign-in on, until a restart",
        line => _forced = line.Word(0) != "off");

    public override void AddToSignIn(Account account, TokenResponse reply)
    {
        foreach (var (place, size) in Sizes.Index())
        {
            var isHalved = IsOn && place == world.Today / 7 % Sizes.Length;
            world.Catalogues.Products.Find(pack => pack.Id == $"chip_d50_{size}")!.Enable = isHalved;
            world.Catalogues.Products.Find(pack => pack.Id == $"chip_{size}")!.Enable = !isHalved;
        }
    }
}
