/*
 * Shows or hides an element's parent, doing nothing without a parent control.
 */
namespace Vell.Client;

public static class UseElements
{
    extension(Use)
    {
        public static void ParentSetActive(Control element, bool active) => (element.Parent as Control)?.IsVisible = active;
    }
}
