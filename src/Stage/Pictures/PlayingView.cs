namespace Vell.Stage;

/// <summary>A picture that changes with time. Its time stands still while it is hidden.</summary>
public abstract class PlayingView : SpriteView
{
    Job? _frames;

    protected PlayingView() => this.WhileShown(UpdateFrames, UpdateFrames);

    /// <summary>Raised when it has played to its end; never while it loops.</summary>
    public event Action? Ended;

    public bool Loops { get; set; } = true;

    public bool IsPlaying
    {
        get;
        set
        {
            field = value;
            UpdateFrames();
        }
    } = true;

    /// <summary>In seconds; 0 while there is nothing to play.</summary>
    public abstract double Duration { get; }

    public double Position
    {
        get;
        set
        {
            field = Math.Clamp(value, 0, Duration);
            ShowAt(field);
        }
    }

    protected abstract void ShowAt(double seconds);

    /// <summary>Call when there is something else to play.</summary>
    protected void Rewind()
    {
        Position = 0;
        UpdateFrames();
    }

    void UpdateFrames()
    {
        _frames?.Cancel();
        if (IsPlaying && Duration > 0 && this.IsShown) _frames = Clock.EachFrame(Advance);
    }

    void Advance(double seconds)
    {
        Position = Loops ? (Position + seconds) % Duration : Position + seconds;
        if (Position < Duration) return;
        IsPlaying = false;
        Ended?.Invoke();
    }
}
