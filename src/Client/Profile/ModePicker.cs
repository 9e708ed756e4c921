/*
 * Lets the player choose a poker mode from a button that shows the current one. Setting Mode
 * redraws the icon and name on the button. A press builds a sheet of tiles for the other entries
 * of Modes; a tile calls Pick, which closes the sheet, changes Mode and then raises Picked. Modes
 * starts empty, so it must be filled before the first press.
 */
using Avalonia.Controls.Primitives;
using Avalonia.Layout;

namespace Vell.Client;

/// <summary>A key that shows a game, and the sheet of the other games that a press on it opens.</summary>
public sealed class ModePicker : Button
{
    readonly SpriteView _icon = new() { Width = 48, Height = 48 };
    readonly RichText _name = new() { VerticalAlignment = VerticalAlignment.Center };

    public ModePicker()
    {
        Padding = new(14, 0, 20, 0);
        Content = new StackPanel
        {
            Classes = { "row" },
            Spacing = 12,
            Children = { _icon, _name, new Icon { Of = "caret-down-bold", Width = 24, Height = 24 } },
        };
    }

    public event Action<PokerMode>? Picked;

    public IReadOnlyList<PokerMode> Modes { get; set; } = [];

    /// <summary>Setting it tells nobody.</summary>
    public PokerMode Mode
    {
        get;
        set
        {
            field = value;
            Use.ToModeMiniButton(_icon, value);
            _name.Text = ModeLook.Name(value);
        }
    }

    protected override Type StyleKeyOverride => typeof(Button);

    public void Pick(PokerMode mode)
    {
        Flyout?.Hide();
        // Set before the event is raised, so a handler that reads Mode finds the new choice.
        Mode = mode;
        Picked?.Invoke(mode);
    }

    protected override void OnClick()
    {
        // Built afresh on every press, since Modes and Mode may have changed, and before
        // base.OnClick, which opens whatever Flyout holds by then.
        var sheet = new UniformGrid { Columns = 5, RowSpacing = 8, ColumnSpacing = 8 };
        foreach (var mode in Modes.Where(mode => mode != Mode)) sheet.Add(Tile(mode)).Click += (_, _) => Pick(mode);
        Flyout = new Flyout { Content = sheet, Placement = PlacementMode.BottomEdgeAlignedLeft };
        base.OnClick();
    }

    static Button Tile(PokerMode mode)
    {
        var face = new StackPanel { Width = 168, Spacing = 4, Margin = new(0, 8) };
        Use.ToModeMiniButton(face.Add(new SpriteView { Width = 96, Height = 96 }), mode);
        face.Add(new RichText { Classes = { "title", "centred" }, FontSize = 22, MinFontSize = 18, Text = ModeLook.Name(mode) });
        return new() { Classes = { "bare" }, Name = $"{mode}", Content = face };
    }
}
