/*
 * Offers the rings as buttons and reports a press through Pressed, without changing its own look.
 * The owner decides what is chosen and answers with Show.
 */
using Avalonia.Layout;

namespace Vell.Client;

/// <summary>The five rings in a row, of which one may be chosen.</summary>
public sealed class RingChoice : StackPanel
{
    public const int Rings = 5;

    public RingChoice()
    {
        Orientation = Orientation.Horizontal;
        Spacing = 8;
        foreach (var ring in Enumerable.Range(0, Rings))
        {
            var jewel = new SpriteView { Width = 56, Height = 56 };
            Use.ToRing(jewel, ring);
            var key = this.Add(new Button { Name = $"Ring{ring}", Classes = { "bare" }, Content = new Plaque { Classes = { "tab" }, Child = jewel } });
            ToolTip.SetTip(key, Use.ToRingName(ring));
            // Each pass of the loop has its own ring, so the handler reports the right number,
            // from 0 to 4.
            key.Click += (_, _) => Pressed?.Invoke(ring);
        }
    }

    public event Action<int>? Pressed;

    /// <summary>The others grow faint, unless none is chosen.</summary>
    public void Show(int? chosen)
    {
        // The index is the ring only because the constructor adds the buttons in order and nothing
        // else; another kind of child would break the cast.
        foreach (var (ring, key) in Children.Cast<Button>().Index())
        {
            ((Control)key.Content!).Classes.Set("chosen", ring == chosen);
            key.FadeTo(chosen is null || ring == chosen ? 1 : 0.4, 0.3);
        }
    }
}
