/*
 * Tells the headless Avalonia runner how to start the client without a display, once per assembly
 * and with no collections in parallel.
 */
using Avalonia.Headless;
using Vell.Client.Tests;

[assembly: AvaloniaTestApplication(typeof(TestApp))]
[assembly: AvaloniaTestIsolation(AvaloniaTestIsolationLevel.PerAssembly)]
[assembly: TestCaseOrderer(typeof(TestShare))]
[assembly: CollectionBehavior(DisableTestParallelization = true)]

namespace Vell.Client.Tests;

public static class TestApp
{
    public static AppBuilder BuildAvaloniaApp() => App.WithoutDisplay();
}
