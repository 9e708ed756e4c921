namespace Vell.Stage;

/// <summary>Place, scale and turn of an element as its render transform: moving never touches the layout.</summary>
sealed class Pose
{
    static readonly AttachedProperty<Pose?> PoseProperty = AvaloniaProperty.RegisterAttached<Pose, Control, Pose?>("Pose");

    readonly MatrixTransform _transform = new();

    public Point Position { get; set => Change(ref field, value); }
    public Vector Scale { get; set => Change(ref field, value); } = Vector.One;
    public double Angle { get; set => Change(ref field, value); }
    public double AngleX { get; set => Change(ref field, value); }
    public double AngleY { get; set => Change(ref field, value); }

    // Turns out of the screen are drawn flat: perspective costs three times as much.
    Matrix Value => Matrix.CreateScale(Scale.X * double.CosPi(AngleY / 180), Scale.Y * double.CosPi(AngleX / 180))
        * Matrix.CreateRotation(Matrix.ToRadians(-Angle)) * Matrix.CreateTranslation(Position.X, -Position.Y);

    /// <summary>None for an element that was never moved.</summary>
    public static Pose? Find(Control element) => element.GetValue(PoseProperty);

    public static Pose Of(Control element)
    {
        if (Find(element) is { } pose) return pose;
        element.SetValue(PoseProperty, pose = new Pose());
        element.RenderTransform = pose._transform;
        return pose;
    }

    void Change<T>(ref T part, T value) where T : IEquatable<T>
    {
        if (part.Equals(value)) return;
        part = value;
        _transform.Matrix = Value;
    }
}
