namespace Vell.Client;

/// <summary>The spin poker machine.</summary>
public sealed class SpinPoker
{
    /// <summary>Set while the machine is on show.</summary>
    public static Action<long>? SetJackpotAmount { get; set; }
}
