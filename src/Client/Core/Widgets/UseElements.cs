namespace Vell.Client;

public static class UseElements
{
    extension(Use)
    {
        public static void Clear(Panel panel) => panel.DestroyChildren();

        public static void ParentSetActive(Control element, bool active) => (element.Parent as Control)?.IsVisible = active;

        /// <summary>Stretches an element over its parent, but for these insets.</summary>
        public static void SetRect(Control element, double left, double top, double right, double bottom)
        {
            Anchored.SetAnchorMin(element, new(0, 0));
            Anchored.SetAnchorMax(element, new(1, 1));
            Anchored.SetSize(element, null);
            (element.Position, element.Margin) = (default, new(left, top, right, bottom));
        }
    }
}
