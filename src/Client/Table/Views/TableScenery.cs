/*
 * Stacks the room, the felt and the lettered name of the game under a dark sheet. Show makes the
 * felt for a mode and gives it to Lay, which swaps tables only if the look differs from the one
 * kept in _table. Dim fades the sheet on its own, whatever table lies there. Prepare paints the
 * same backdrop and felt ahead of time, through the same FeltOf.
 */
namespace Vell.Client;

/// <summary>The room and the table, with the felt of the game that is played on it.</summary>
public sealed class TableScenery : Panel
{
    const double ChangeSeconds = 0.5, Dimmed = 0.5;

    /// <summary>
    /// The last child is the current table; earlier ones stay beneath it only until it has faded
    /// in.
    /// </summary>
    readonly Panel _felts = new() { Width = 1920, Height = 1080 };
    readonly FeltPrint _print = new() { [Canvas.LeftProperty] = 640, [Canvas.TopProperty] = 574 };
    readonly Border _dusk = new() { Classes = { "dusk" }, Width = 1920, Height = 1080, Opacity = 0 };
    (Cloth, bool HasDealer, bool IsPlain)? _table;

    public TableScenery()
    {
        IsHitTestVisible = false;
        Children.AddRange([new StillLayer { Children = { new RoomBackdrop { Width = 1920, Height = 1080 }, _felts, _print } }, _dusk]);
    }

    /// <summary>Paints the room and a game's table while the player is still choosing, or while the screen is built.</summary>
    public static void Prepare(PokerMode mode)
    {
        Painting.Prepare<RoomBackdrop>(1920, 1080);
        Painting.Prepare(FeltOf(mode));
    }

    public void Show(RoomInfo info)
    {
        _print.Show(info.Mode);
        _print.IsVisible = !info.Mode.IsDealerTable();
        // Has to come before the next line, which takes the last child. If the look is unchanged,
        // that is the table already there, and a dealer's side gets its new texts.
        Lay(FeltOf(info.Mode));
        (_felts.Children[^1] as DealerSide)?.Show(info);
    }

    /// <summary>The lights go down for an all-in showdown.</summary>
    public void Dim(bool dim)
    {
        _dusk.KillTweens();
        // A sheet that is already clear needs no tween. One stopped halfway, say at 0.3, fades
        // back from there.
        if (dim || _dusk.Opacity > 0) _dusk.FadeTo(dim ? Dimmed : 0, ChangeSeconds);
    }

    void Lay(PokerFelt felt)
    {
        // Modes with the same cloth and kind of table compare equal: the new felt is dropped and
        // nothing fades. At first _table is null, so the first felt is laid.
        if (_table == (felt.Cloth, felt is DealerFelt, felt.IsPlain)) return;
        _table = (felt.Cloth, felt is DealerFelt, felt.IsPlain);
        // Copied before the new table is added, so that it is not among those destroyed after the
        // fade.
        Control[] old = [.. _felts.Children];
        var table = _felts.Add<Control>(felt is DealerFelt ? new DealerSide(felt) : felt);
        if (old.Length > 0) table.FadeTo(1, ChangeSeconds).From(0).OnComplete(() => Array.ForEach(old, each => each.Destroy()));
    }

    /// <summary>
    /// The margin of 60 below lifts the centred poker felt by 30.
    /// </summary>
    static PokerFelt FeltOf(PokerMode mode) => mode.IsDealerTable()
        ? new DealerFelt { Cloth = ClothOf(mode), IsPlain = ModeFacts.Of(mode).HasBetFields, Width = 1660, Height = 760 }
        : new PokerFelt { Cloth = ClothOf(mode), Width = 1460, Height = 680, Margin = new(0, 0, 0, 60) };

    /// <summary>
    /// Named modes are matched first, so the test for Vell rules decides only between red and green
    /// for the rest.
    /// </summary>
    static Cloth ClothOf(PokerMode mode) => mode switch
    {
        PokerMode.Omaha or PokerMode.KingOfOmaha or PokerMode.Trio or PokerMode.HoldemBonus => Cloth.Blue,
        PokerMode.Turbo or PokerMode.HoldemBet or PokerMode.CaribbeanStud or PokerMode.CaribbeanHoldem or PokerMode.Baccarat => Cloth.Teal,
        PokerMode.SitNGo or PokerMode.HighCardFlush or PokerMode.DragonTiger => Cloth.Slate,
        PokerMode.Joker or PokerMode.WildCardStud => Cloth.Magenta,
        PokerMode.Royal or PokerMode.KingRoyal or PokerMode.Ultimate => Cloth.Indigo,
        PokerMode.KingOfTable => Cloth.Amber,
        _ => mode.IsVellRules() ? Cloth.Red : Cloth.Green,
    };
}
