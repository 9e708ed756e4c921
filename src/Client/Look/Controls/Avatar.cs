namespace Vell.Client;

/// <summary>A player's face in a gold rim: the picture in <see cref="Photo"/> when there is one, else the figure named by <see cref="Face"/>.</summary>
public class Avatar : Panel
{
    public static readonly StyledProperty<string?> FaceProperty = AvaloniaProperty.Register<Avatar, string?>(nameof(Face), "🙂");
    public static readonly StyledProperty<string?> ReferenceProperty = AvaloniaProperty.Register<Avatar, string?>(nameof(Reference));

    readonly AvatarDisc _disc = new();

    public Avatar()
    {
        Children.AddRange([_disc, Photo]);
        Photo.PropertyChanged += (_, change) =>
        {
            if (change.Property == SpriteView.SourceProperty) ShowFigure();
        };
        ShowFigure();
    }

    /// <summary>An emoji, such as "🦊".</summary>
    public string? Face { get => GetValue(FaceProperty); set => SetValue(FaceProperty, value); }

    /// <summary>A player's picture as the server names it, which is fetched into <see cref="Photo"/>.</summary>
    public string? Reference { get => GetValue(ReferenceProperty); set => SetValue(ReferenceProperty, value); }

    public RawImageValue Photo { get; } = new() { IsRound = true, Stretch = Stretch.UniformToFill };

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
        Photo.Arrange(disc.Deflate(Math.Round(side * (1 - AvatarDisc.Inner) / 2)));
        return finalSize;
    }

    protected override void OnPropertyChanged(AvaloniaPropertyChangedEventArgs change)
    {
        base.OnPropertyChanged(change);
        if (change.Property == ReferenceProperty)
        {
            // A recycled row must not keep the face of the player before.
            Photo.ClearValue();
            Photo.Source = null;
            //DOWNLOAD
        }
        if (change.Property == ReferenceProperty || change.Property == FaceProperty) ShowFigure();
    }

    void ShowFigure() => (_disc.Figure, _disc.Wall) = (Photo.Source == null ? Face : null, AvatarDisc.WallFor(Reference ?? Face ?? ""));
}
