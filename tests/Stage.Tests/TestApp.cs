/*
 * Sets up one headless Avalonia application for the whole test assembly, with tests running one
 * after another because they share it.
 */
using Avalonia.Headless;
using Avalonia.Themes.Fluent;
using Vell.Stage.Tests;

[assembly: AvaloniaTestApplication(typeof(TestApp))]
[assembly: AvaloniaTestIsolation(AvaloniaTestIsolationLevel.PerAssembly)]
[assembly: CollectionBehavior(DisableTestParallelization = true)]

namespace Vell.Stage.Tests;

public sealed class TestApp : Application
{
    public override void Initialize() => Styles.Add(new FluentTheme());

    /// <summary>
    /// Headless drawing is off so that Skia renders real pixels.
    /// </summary>
    public static AppBuilder BuildAvaloniaApp() => AppBuilder.Configure<TestApp>().UseSkia().UseHarfBuzz()
        .UseHeadless(new AvaloniaHeadlessPlatformOptions { UseHeadlessDrawing = false });
}
