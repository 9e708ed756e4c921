namespace Vell.Client;

// Nothing in the game itself uses this: it is there for callers from outside.
public static class VAVIndexHolder
{
    static readonly AttachedProperty<int> VavIndexProperty =
        AvaloniaProperty.RegisterAttached<Control, int>("VavIndex", typeof(VAVIndexHolder), inherits: true);

    extension(Control element)
    {
        /// <summary>The item that a recycled row shows now: set it on the row when filling it, and read it from any button inside.</summary>
        public int VavIndex { get => element.GetValue(VavIndexProperty); set => element.SetValue(VavIndexProperty, value); }
    }
}
