using Avalonia.Rendering.Composition;

namespace Vell.Client;

/// <summary>The first frame and each change of scene, which the program tells on its console for the benchmark and the checks to follow.</summary>
public static class Milestones
{
    public const string FirstFrame = "Vell: first frame";

    /// <summary>The scene is drawn, and the loader lets the player through to it.</summary>
    public static string Ready(string scene) => $"Vell: {scene} is ready";

    public static void Follow(GameWindow window)
    {
        string? told = null;
        Values.Scripts.Loader.Lifted += () =>
        {
            if (told != Master.ActiveScene) TellOnceDrawn(window, Ready(told = Master.ActiveScene));
            if (Master.ActiveScene == "Lobby") WarmUp.RememberWhatWasCompiled();
        };
    }

    public static Task TellOnceDrawn(GameWindow window, string line) =>
        ElementComposition.GetElementVisual(window)!.Compositor.RequestCompositionBatchCommitAsync().Rendered.ContinueWith(_ => Console.WriteLine(line));
}
