using Avalonia.Headless;
using Avalonia.Markup.Xaml;
using Avalonia.Rendering.Composition;
using Avalonia.Styling;

namespace Vell.Client;

public sealed class App : Application
{
    /// <summary>Without one, asking for OpenGL loads a whole emulator of it, only to have it turned down.</summary>
    static bool HasGraphicsCard => Array.Exists(["/dev/dri", "/dev/nvidiactl", "/dev/dxg"], Path.Exists);

    /// <param name="logoFirst">The caller completes the theme, once its first frame is drawn.</param>
    public static AppBuilder OnDesktop(bool logoFirst = false) => (logoFirst ? AppBuilder.Configure<App>() : Themed()).UsePlatformDetect()
        .With(new X11PlatformOptions
        {
            UseRetainedFramebuffer = true, // or each frame allocates a window's worth of memory
            RenderingMode = HasGraphicsCard ? [X11RenderingMode.Glx, X11RenderingMode.Software] : [X11RenderingMode.Software],
        })
        .With(new CompositionOptions { UseRegionDirtyRectClipping = true }); // redraws what changed, not the box around all of it

    public static AppBuilder WithoutDisplay() => Themed().UseSkia().UseHarfBuzz()
        .UseHeadless(new AvaloniaHeadlessPlatformOptions { UseHeadlessDrawing = false });

    /// <summary>The application begins with colours and texts, which is all that the logo needs. This adds the looks of all controls.</summary>
    public static void CompleteTheme() => Current!.Styles.Add((IStyle)AvaloniaXamlLoader.Load(new Uri("avares://Vell.Client/Look/Theme/Theme.axaml")));

    public override void Initialize()
    {
        AvaloniaXamlLoader.Load(this);
        TextArt.Install(this);
        Habits.Install();
        SpriteAtlasListener.Install();
    }

    static AppBuilder Themed() => AppBuilder.Configure<App>().AfterSetup(_ => CompleteTheme());
}
