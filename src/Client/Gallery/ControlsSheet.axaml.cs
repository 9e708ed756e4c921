/*
 * Gives Typed the focus and forces the hover and pressed looks of the buttons marked for it, once
 * the sheet has loaded, as focus needs a control that stands in a window.
 */
using Avalonia.LogicalTree;

namespace Vell.Client;

public partial class ControlsSheet : UserControl
{
    public ControlsSheet()
    {
        InitializeComponent();
        Loaded += (_, _) =>
        {
            Typed.Focus();
            // Shows the states that otherwise need a mouse.
            foreach (var button in this.GetLogicalDescendants().OfType<Button>())
            {
                if (button.Classes.Contains("hover")) ((IPseudoClasses)button.Classes).Set(":pointerover", true);
                if (button.Classes.Contains("press")) ((IPseudoClasses)button.Classes).Set(":pressed", true);
            }
        };
    }
}
