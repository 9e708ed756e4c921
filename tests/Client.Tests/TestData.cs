using System.Runtime.CompilerServices;

namespace Vell.Client.Tests;

static class TestData
{
    /// <summary>No test touches the data of whoever plays on this machine.</summary>
    [ModuleInitializer]
    internal static void UseOwnFolder()
    {
        var folder = Directory.CreateTempSubdirectory("vell-tests-");
        Environment.SetEnvironmentVariable("VELL_DATA", folder.FullName);
        AppDomain.CurrentDomain.ProcessExit += (_, _) => Faults.Guard(nameof(TestData), () => folder.Delete(recursive: true));
    }
}
