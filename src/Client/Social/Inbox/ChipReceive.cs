namespace Vell.Client;

/// <summary>Tells that someone has sent chips.</summary>
public sealed class ChipReceive
{
    public void Show(ChipSended chips) => Toast.Tell("💰", "Notice/ChipsReceived", chips.Username, chips.Chip);
}
