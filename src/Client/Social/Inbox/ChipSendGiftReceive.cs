namespace Vell.Client;

/// <summary>Tells that someone has bought the player a gift of chips.</summary>
public sealed class ChipSendGiftReceive
{
    public void Show(ChipSended chips) => Toast.Tell("🎁", "Notice/ChipGift", chips.Username, chips.Chip);
}
