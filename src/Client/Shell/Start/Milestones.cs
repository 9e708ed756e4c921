namespace Vell.Client;

/// <summary>Points of the start-up that the program tells on its console, each once, for the benchmark and the checks to follow.</summary>
public static class Milestones
{
    public const string FirstFrame = "Vell: first frame", Lobby = "Vell: Lobby is ready";

    public static void Follow(GameWindow window)
    {
        HashSet<string> told = [];
        window.Opened += (_, _) => TellOnceDrawn(FirstFrame);
        Master.Loader.Lifted += () => TellOnceDrawn($"Vell: {Master.ActiveScene} is ready");

        void TellOnceDrawn(string line)
        {
            if (!told.Add(line)) return;
            Avalonia.Rendering.Composition.ElementComposition.GetElementVisual(window)?.Compositor.RequestCompositionBatchCommitAsync().Rendered
                .ContinueWith(_ => Console.WriteLine(line));
        }
    }
}
