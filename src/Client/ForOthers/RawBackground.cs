namespace Vell.Client;

// Nothing in the game itself uses this: it is there for callers from outside.

/// <summary>A background that is loaded from the content catalogue when it is shown, and fades in.</summary>
public class RawBackground : SpriteView
{
    /// <summary>The load whose result is still wanted.</summary>
    ContentHandle? _loading;

    public RawBackground()
    {
        Stretch = Stretch.UniformToFill;
        this.WhileShown(() => { if (!IsComplete) Get(); }, () => { if (releaseAtDisable) Release(); });
        this.WhenGone(Release);
    }

    /// <summary>The content key of the picture. Another one is loaded by <see cref="Get"/>, or the next time this is shown.</summary>
    public string? assetReference
    {
        get;
        set
        {
            IsComplete &= field == value;
            field = value;
        }
    }

    public bool IsComplete { get; set; }

    /// <summary>Keeps showing <see cref="SpriteView.Sprite"/> until the picture has come.</summary>
    public bool useDefaultRawOnFailed { get; set; }
    public bool releaseAtDisable { get; set; }

    /// <summary>The tint of the loaded picture.</summary>
    public Color Color { get; set; } = Colors.White;

    /// <summary>What stands in for the picture; hidden once it has come.</summary>
    public List<Control> DisableObjects { get; } = [];
    public ContentHandle? Current { get; private set; }

    public void Get()
    {
        if (string.IsNullOrEmpty(assetReference)) return;
        if (Source is null && !useDefaultRawOnFailed) Tint = Colors.whiteAlpha;
        var load = AManager.LoadAssetAsync<Sprite>(assetReference);
        _loading = load;
        load.OnCompleted(() =>
        {
            if (load == _loading && load.Succeeded) Take(load);
            else load.Release();
        });
    }

    void Take(ContentHandle<Sprite> load)
    {
        Source = load.Result;
        Current?.Release();
        (Current, IsComplete) = (load, true);
        this.To(TintProperty, Color, 0.4);
        DisableObjects.ForEach(standIn => standIn.IsVisible = false);
    }

    void Release()
    {
        Source = null;
        Current?.Release();
        (Current, _loading, IsComplete) = (null, null, false);
    }
}
