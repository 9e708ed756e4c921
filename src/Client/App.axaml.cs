using Avalonia.Headless;
using Avalonia.Markup.Xaml;
using Avalonia.Rendering.Composition;

namespace Vell.Client;

public sealed class App : Application
{
    public static AppBuilder OnDesktop() => Configure().UsePlatformDetect()
        .With(new X11PlatformOptions { UseRetainedFramebuffer = true }) // or each frame allocates a window's worth of memory
        .With(new CompositionOptions { UseRegionDirtyRectClipping = true }); // redraws what changed, not the box around all of it

    public static AppBuilder WithoutDisplay() => Configure().UseSkia().UseHarfBuzz()
        .UseHeadless(new AvaloniaHeadlessPlatformOptions { UseHeadlessDrawing = false });

    public override void Initialize()
    {
        AvaloniaXamlLoader.Load(this);
        TextArt.Install(this);
        Habits.Install();
        SpriteAtlasListener.Install();
    }

    static AppBuilder Configure() => AppBuilder.Configure<App>();
}
