namespace Vell.Server;

/// <summary>Who gets what of one pot, and what the house keeps of it.</summary>
public sealed record PotAward(long Rake, IReadOnlyList<(HandSeat Seat, long Chips)> Shares)
{
    public long Chips => Shares.Sum(share => share.Chips);
}
