/*
 * Runs a countdown under its own key for each booster kind. Each tick stores the time left before
 * raising the event, so listeners can read the new value from Values.MyInfo.Boost.
 */
namespace Vell.Client;

public static partial class VellEventHandler
{
    /// <summary>Kind, time text, ended.</summary>
    public static event Action<BoostType, string, bool>? OnBoosterTimeTick;

    public static void SetBooster()
    {
        foreach (var type in Enum.GetValues<BoostType>())
        {
            Start($"Booster{type}TimeTick", Use.BoostTimeLeft(type), left =>
            {
                Values.MyInfo.Boost.Set(type, left);
                OnBoosterTimeTick?.Invoke(type, TimeText(left), left == 0);
            });
        }
    }
}
