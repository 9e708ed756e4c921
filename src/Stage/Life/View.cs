namespace Vell.Stage;

/// <summary>A screen, or a part of one, that is told of its life: created once, shown and hidden in turns, gone once.</summary>
public class View : UserControl
{
    bool _created;
    Job? _frames;

    public View()
    {
        this.WhileShown(() =>
        {
            OnShown();
            UpdateFrames();
        }, () =>
        {
            UpdateFrames();
            OnHidden();
        });
        this.WhenGone(OnGone);
    }

    /// <summary>While this is set and the view is shown, <see cref="OnFrame"/> is called and the window cannot rest.</summary>
    protected bool WantsFrames
    {
        get;
        set
        {
            field = value;
            UpdateFrames();
        }
    }

    /// <summary>When it first comes into a window, visible or not; it may have no size yet. One in the <see cref="Wings"/> has yet to come.</summary>
    protected virtual void OnCreated() { }

    protected virtual void OnShown() { }

    protected virtual void OnFrame(double seconds) { }

    /// <summary>Also comes before <see cref="OnGone"/> when a shown view is destroyed.</summary>
    protected virtual void OnHidden() { }

    protected virtual void OnGone() { }

    protected override void OnAttachedToVisualTree(VisualTreeAttachmentEventArgs e)
    {
        base.OnAttachedToVisualTree(e);
        if (_created) return;
        // Brings the content into the window now instead of with the first layout, so that inner views are created first.
        ApplyTemplate();
        Presenter?.UpdateChild();
        if (!Wings.Hold(this)) Create();
    }

    internal void Create()
    {
        if (_created) return;
        _created = true;
        Faults.Guard(GetType().Name, OnCreated);
    }

    void UpdateFrames()
    {
        var wanted = WantsFrames && Life.Of(this).IsShown;
        if (wanted == _frames is { IsActive: true }) return;
        _frames?.Cancel();
        if (wanted) _frames = Clock.EachFrame(OnFrame);
    }
}
