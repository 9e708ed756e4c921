/*
 * Show leads two ways: without a purchase to ShowMachines, with one to InitSlot, which plays a
 * single machine until Collect returns to the sale. The rows and seeds of the pull come from
 * BonusState.LastMiniSpin, so MiniSlotFeature has to store the new spin before it calls Show.
 */
namespace Vell.Client;

/// <summary>Three machines on sale. A purchase has decided and paid its win; the pull that follows only shows it.</summary>
public sealed partial class SpecialMiniSlot : OfferPage
{
    const string ClosedEvent = "SlotPageClosed";

    IDisposable? _hold;

    public SpecialMiniSlot()
    {
        InitializeComponent();
        InfoButton.Click += (_, _) => Ask(new SlotInfoPanel(Machines));
        FairButton.Click += (_, _) => ToggleFair();
    }

    public static long WinUpTo => Machines.SelectMany(MiniSlot.RowsOf).DefaultIfEmpty().Max();

    static LastMiniSpinDto LastSpin => Values.BonusState.LastMiniSpin;

    static List<Product> Machines => MiniSlot.SegmentProduct(OnSale(ProductType.Slot));

    /// <param name="res">A purchase that has been booked.</param>
    public void Show(bool isUserCall, PurchaseSuccess? res = null)
    {
        if (Machines.Count < 3)
        {
            GiveUp(ClosedEvent);
            return;
        }
        Begin(ProductType.Slot, isUserCall ? "SlotButtonClick" : "SpecialOfferSlotPageAutoView", ClosedEvent);
        if (res is null) ShowMachines();
        else InitSlot(res);
    }

    public void ToggleFair()
    {
        var page = FairSteps.PageOf(LastSpin.ServerSeed, LastSpin.PlayerSeed, AccountState.Of<Commitments>().MiniSlot, [LastSpin.Values], rows => rows);
        Ask(page.Seeds(FairShuffleController.FairArea.MiniSlot));
    }

    /// <summary>Of equal values, the one that the seeds lead to.</summary>
    static int RowOf(long won)
    {
        var hash = Use.Sha256(LastSpin.ServerSeed.FirstOrDefault() + LastSpin.PlayerSeed.FirstOrDefault());
        var fair = FairDraw.Outcomes(hash, OfferRules.SlotValueCount)[0];
        // With values 500, 200, 500 and a win of 500, a draw of 2 gives row 2, while a draw of 1
        // misses and gives the first match, 0. A win that is not among the values gives -1.
        return LastSpin.Values.ElementAtOrDefault(fair) == won ? fair : Array.IndexOf(LastSpin.Values, won);
    }

    void ShowMachines()
    {
        Motto.TranslationName = "Offers/Motto/Slot";
        FairButton.IsEnabled = true;
        Cg_Slots.DestroyChildren();
        foreach (var (type, product) in Machines.Index()) Cg_Slots.Add(new MiniSlot(type)).Sell(product);
        // Cg_Slot holds the bought machine, Cg_Slots those on sale.
        Cg_Slot.FadeOut(0.3);
        Cg_Slots.FadeIn(0.3);
    }

    void InitSlot(PurchaseSuccess bought)
    {
        var won = bought.PurchaseInChip;
        // Lets go of a hold left by a purchase that was never collected.
        _hold?.Dispose();
        _hold = Purse.HoldBack(this, won);
        Motto.TranslationName = "OfferGames/Slot/Pull";
        FairButton.IsEnabled = false;
        Cg_Slots.IsVisible = false;
        // A fade-out begun by ShowMachines may still be running and would work against the fade-in
        // below.
        Cg_Slot.KillTweens();
        Cg_Slot.DestroyChildren();
        Cg_Slot.Add(new Rays { Width = 1100, Height = 1000 });
        var machine = Cg_Slot.Add(new MiniSlot(Machines.FindIndex(product => product.Id == bought.ProductId)));
        // A win missing from the values is appended as a row of its own: after four values it is
        // row 4, so the reel can still stop on what was paid.
        if (RowOf(won) is >= 0 and var row) machine.Play(LastSpin.Values, row, () => Collect(machine, won));
        else machine.Play([.. LastSpin.Values, won], LastSpin.Values.Length, () => Collect(machine, won));
        Cg_Slot.FadeIn(0.3);
    }

    void Collect(Control machine, long won)
    {
        RewardShow.Play(new() { Chips = won }, machine);
        _hold?.Dispose();
        ShowMachines();
    }
}
