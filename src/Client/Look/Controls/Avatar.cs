namespace Vell.Client;

/// <summary>A player's face in a gold rim: any image, or while there is none the figure named by <see cref="Face"/>.</summary>
public class Avatar : Panel
{
    public static readonly StyledProperty<string?> FaceProperty = AvaloniaProperty.Register<Avatar, string?>(nameof(Face), "🙂");
    public static readonly StyledProperty<string?> ReferenceProperty = AvaloniaProperty.Register<Avatar, string?>(nameof(Reference));
    public static readonly StyledProperty<IImage?> SourceProperty = SpriteView.SourceProperty.AddOwner<Avatar>();

    readonly AvatarDisc _disc = new();
    readonly SpriteView _photo = new() { IsRound = true, Stretch = Stretch.UniformToFill };

    public Avatar()
    {
        Children.AddRange([_disc, _photo]);
        ShowFigure();
    }

    /// <summary>An emoji, such as "🦊".</summary>
    public string? Face { get => GetValue(FaceProperty); set => SetValue(FaceProperty, value); }

    /// <summary>A player's picture as the server names it, which is fetched into <see cref="Source"/>.</summary>
    public string? Reference { get => GetValue(ReferenceProperty); set => SetValue(ReferenceProperty, value); }

    public IImage? Source { get => GetValue(SourceProperty); set => SetValue(SourceProperty, value); }

    protected override bool BypassFlowDirectionPolicies => true;

    protected override Size MeasureOverride(Size availableSize)
    {
        base.MeasureOverride(default);
        return default;
    }

    protected override Size ArrangeOverride(Size finalSize)
    {
        var side = Math.Min(finalSize.Width, finalSize.Height);
        var disc = new Rect(finalSize).CenterRect(new Rect(0, 0, side, side));
        _disc.Arrange(disc);
        _photo.Arrange(disc.Deflate(Math.Round(side * (1 - AvatarDisc.Inner) / 2)));
        return finalSize;
    }

    protected override void OnPropertyChanged(AvaloniaPropertyChangedEventArgs change)
    {
        base.OnPropertyChanged(change);
        if (change.Property == ReferenceProperty)
        {
            // A recycled row must not keep the face of the player before.
            ClearValue(RawImageValue.ValueProperty);
            Source = null;
            Use.Download(this, Reference);
        }
        if (change.Property == ReferenceProperty || change.Property == FaceProperty || change.Property == SourceProperty) ShowFigure();
    }

    /// <summary>Without the picture host, whose port changes from start to start.</summary>
    static string PathOf(string reference) => Uri.TryCreate(reference, UriKind.Absolute, out var address) ? address.AbsolutePath : reference;

    void ShowFigure()
    {
        _photo.Source = Source;
        _disc.Figure = Source is null ? Face : null;
        _disc.Wall = AvatarDisc.WallFor(GetValue(RawImageValue.ValueProperty) is { Length: > 0 } reference ? PathOf(reference) : Face ?? "");
    }
}
