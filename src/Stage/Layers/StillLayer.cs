namespace Vell.Stage;

/// <summary>A canvas over the whole screen for what seldom changes, kept as one bitmap. What moves lies between two of them.</summary>
public class StillLayer : Canvas
{
    public StillLayer()
    {
        (Width, Height) = Scaled.CanvasSize;
        Scaled.KeepAsBitmap(this);
        // Gives the bitmap the size of the screen, whatever else lies here.
        Children.Add(new Border { Width = Width, Height = Height, Background = Brushes.Transparent, IsHitTestVisible = false });
    }
}
