/*
 * Names the packets of HiloRequest and HiloState; Bronze is 0 and so the default.
 */
namespace Vell.Rules;

public enum HiloPacket
{
    Bronze,
    Silver,
    Gold,
    Elite,
}
