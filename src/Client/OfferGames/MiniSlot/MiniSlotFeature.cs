/*
 * Books a mini slot purchase: ServerSeed[1] must reach Commitments before LastMiniSpin is
 * replaced, and the pull opens last, from the new spin.
 */
namespace Vell.Client;

sealed class MiniSlotFeature : Feature
{
    public override void Purchased(PurchaseSuccess result, bool endsOffer)
    {
        if (result.ProductType != ProductType.Slot) return;
        var state = Values.BonusState;
        AccountState.Of<Commitments>().MiniSlot = state.LastMiniSpin.ServerSeed.ElementAtOrDefault(1);
        state.LastMiniSpin = Use.Cast<LastMiniSpinDto>(result.O) ?? state.LastMiniSpin;
        if (Values.Scripts.IsInGame) Viewers.SpecialMiniSlot.Show(isUserCall: false, result);
    }
}
