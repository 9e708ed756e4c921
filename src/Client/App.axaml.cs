using Avalonia.Headless;
using Avalonia.Markup.Xaml;
using Avalonia.Rendering.Composition;

namespace Vell.Client;

public sealed class App : Application
{
    /// <summary>Without one, asking for OpenGL loads a whole emulator of it, only to have it turned down.</summary>
    static bool HasGraphicsCard => Array.Exists(["/dev/dri", "/dev/nvidiactl", "/dev/dxg"], Path.Exists);

    public static AppBuilder OnDesktop() => Configure().UsePlatformDetect()
        .With(new X11PlatformOptions
        {
            UseRetainedFramebuffer = true, // or each frame allocates a window's worth of memory
            RenderingMode = HasGraphicsCard ? [X11RenderingMode.Glx, X11RenderingMode.Software] : [X11RenderingMode.Software],
        })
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
