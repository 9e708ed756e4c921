/*
 * Shows the icon and name of a game, plus an extra label if TableNames.KingLabel gives one.
 */
namespace Vell.Client;

/// <summary>The header before the tables of a game.</summary>
public sealed partial class RoomListMarker : DockPanel
{
    PokerMode? _mode;

    public RoomListMarker() => InitializeComponent();

    public void Write(PokerMode mode)
    {
        // Repeated calls for the same mode stop here; _mode starts as null, so the first one gets
        // through.
        if (_mode == mode) return;
        _mode = mode;
        Use.ToModeMiniButton(ModeIcon, mode);
        (Game.TranslationName, KingExtraText.Text) = (ModeLook.NameKey(mode), TableNames.KingLabel(mode) is { } label ? Use.ToListedName(label) : null);
        KingExtra.IsVisible = KingExtraText.Text is not null;
    }
}
