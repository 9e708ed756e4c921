using System.Diagnostics;
using Avalonia.VisualTree;

namespace Vell.Stage;

/// <summary>
/// Where a screen waits for its entrance: in the window, but hidden. Its parts come in one after another, a few each frame, and get their
/// styles and places there, which is most of a screen's work. To its views it is as if they came into the window with <see cref="Enter"/>.
/// </summary>
public sealed class Wings : Panel
{
    /// <summary>The share of a frame that the parts may take.</summary>
    const double StepSeconds = 0.006;

    readonly Queue<(Panel Home, Control Part)> _parts = [];
    readonly Size _size;
    readonly Job _work;
    bool _hasEntered;

    public Wings(Control screen, Size size)
    {
        (Screen, _size, IsVisible) = (screen, size, false);
        if (screen is ContentControl { Content: Panel whole }) TakeApart(whole, levels: 2);
        Children.Add(screen);
        _work = Clock.EachFrame(_ => Dress());
        this.WhenGone(_work.Cancel);
    }

    public Control Screen { get; }

    public void Enter()
    {
        _work.Cancel();
        while (_parts.Count > 0) AddPart();
        _hasEntered = IsVisible = true;
    }

    internal static bool Hold(Visual element) => element.FindAncestorOfType<Wings>() is { _hasEntered: false };

    void TakeApart(Panel whole, int levels)
    {
        Control[] parts = [.. whole.Children];
        whole.Children.Clear();
        foreach (var part in parts)
        {
            _parts.Enqueue((whole, part));
            if (levels > 1 && part is Panel inner) TakeApart(inner, levels - 1);
        }
    }

    void Dress()
    {
        for (var begun = Stopwatch.GetTimestamp(); _parts.Count > 0; AddPart())
        {
            if (Stopwatch.GetElapsedTime(begun).TotalSeconds > StepSeconds) return;
        }
        _work.Cancel();
        Screen.Measure(_size); // by itself the window measures nothing that is hidden
        Screen.Arrange(new(_size));
    }

    void AddPart()
    {
        var (home, part) = _parts.Dequeue();
        home.Children.Add(part);
    }
}
