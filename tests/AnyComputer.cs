using System.Globalization;
using System.Net;
using System.Runtime.CompilerServices;

namespace Vell;

/// <summary>A part of every test project: as in the game, neither the computer's language nor its proxy makes a difference.</summary>
static class AnyComputer
{
    [ModuleInitializer]
    internal static void MakeNoDifference()
    {
        CultureInfo.DefaultThreadCurrentCulture = CultureInfo.InvariantCulture;
        HttpClient.DefaultProxy = new WebProxy();
    }
}
