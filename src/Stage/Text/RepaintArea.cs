using Avalonia.Rendering.SceneGraph;

namespace Vell.Stage;

/// <summary>Draws nothing, but has the window paint an area anew when what lies there changes or goes.</summary>
sealed class RepaintArea(Rect area) : ICustomDrawOperation
{
    public Rect Bounds => area;

    public bool HitTest(Point p) => false;

    public void Render(ImmediateDrawingContext context) { }

    public bool Equals(ICustomDrawOperation? other) => other is RepaintArea same && same.Bounds == Bounds;

    public void Dispose() { }
}
