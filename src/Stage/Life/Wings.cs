using Avalonia.VisualTree;

namespace Vell.Stage;

/// <summary>
/// Where a screen waits for its entrance: in the window, but hidden. Its parts come in one after another, a few each frame, and get their
/// styles and places there, which is most of a screen's work. To its views it is as if they came into the window with <see cref="Enter"/>.
/// </summary>
public sealed class Wings : Panel
{
    readonly Queue<Action> _parts;
    Job _work;
    bool _hasEntered;

    public Wings(Control screen, Size size)
    {
        (Screen, IsVisible) = (screen, false);
        _parts = new(screen is ContentControl { Content: Panel whole } ? Portions.TakeApart(whole) : []);
        Children.Add(screen);
        _work = this.After(0, () => _work = this.InPortions(_parts.Select(_ => (Action)AddPart).Append(TakePlace)));

        // By itself the window lays out nothing that is hidden.
        void TakePlace()
        {
            screen.Measure(size);
            screen.Arrange(new(size));
        }
    }

    public Control Screen { get; }

    public void Enter()
    {
        _work.Cancel();
        while (_parts.Count > 0) AddPart();
        _hasEntered = IsVisible = true;
    }

    internal static bool Hold(Visual element) => element.FindAncestorOfType<Wings>() is { _hasEntered: false };

    void AddPart() => _parts.Dequeue()();
}
