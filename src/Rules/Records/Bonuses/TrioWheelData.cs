namespace Vell.Rules;

/// <summary>One purchase of the trio wheel, which spins until <see cref="WinValue"/> reaches <see cref="MinValue"/>.</summary>
public sealed class TrioWheelData
{
    public long PacketValue { get; set; }
    public long MinValue { get; set; }
    public long StartValue { get; set; }
    public long WinValue { get; set; }
    public double Vip { get; set; }
    public double League { get; set; }
}
