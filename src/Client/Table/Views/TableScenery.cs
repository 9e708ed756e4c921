namespace Vell.Client;

/// <summary>The room and the table, with the felt of the game that is played on it.</summary>
public sealed class TableScenery : Panel
{
    const double ChangeSeconds = 0.5, Dimmed = 0.5, FeltWidth = 1460, FeltHeight = 680;

    readonly Panel _felts = new() { Width = FeltWidth, Height = FeltHeight, [Canvas.LeftProperty] = 230, [Canvas.TopProperty] = 170 };
    readonly RichText _print = new()
    {
        Classes = { "print", "centred" }, Width = 640, Height = 80, MinFontSize = 22, [Canvas.LeftProperty] = 640, [Canvas.TopProperty] = 574,
    };
    readonly Border _dusk = new() { Classes = { "dusk" }, Width = 1920, Height = 1080, Opacity = 0 };
    Cloth? _cloth;

    public TableScenery()
    {
        IsHitTestVisible = false;
        Children.AddRange([new StillLayer { Children = { new RoomBackdrop { Width = 1920, Height = 1080 }, _felts, _print } }, _dusk]);
    }

    /// <summary>Paints the room and the most common table while the player is still choosing.</summary>
    public static void Prepare()
    {
        Painting.Prepare<RoomBackdrop>(1920, 1080);
        Painting.Prepare<PokerFelt>(FeltWidth, FeltHeight);
    }

    public void Show(RoomInfo info)
    {
        _print.Text = $"<uppercase>{Localization.Text(ModeLook.NameKey(info.Mode))}</uppercase>";
        _print.Classes.Set("joined", ReadingDirection.Of(Markup.Plain(_print.Text)) == FlowDirection.RightToLeft);
        var cloth = ClothOf(info.Mode);
        if (cloth == _cloth) return;
        _cloth = cloth;
        Control[] old = [.. _felts.Children];
        var felt = _felts.Add(new PokerFelt { Cloth = cloth });
        if (old.Length > 0) felt.FadeTo(1, ChangeSeconds).From(0).OnComplete(() => Array.ForEach(old, each => each.Destroy()));
    }

    /// <summary>The lights go down for an all-in showdown.</summary>
    public void Dim(bool dim)
    {
        _dusk.KillTweens();
        if (dim || _dusk.Opacity > 0) _dusk.FadeTo(dim ? Dimmed : 0, ChangeSeconds);
    }

    static Cloth ClothOf(PokerMode mode) => mode switch
    {
        PokerMode.Omaha or PokerMode.KingOfOmaha => Cloth.Blue,
        PokerMode.Turbo => Cloth.Teal,
        PokerMode.SitNGo => Cloth.Slate,
        PokerMode.Joker => Cloth.Magenta,
        PokerMode.Royal or PokerMode.KingRoyal => Cloth.Indigo,
        PokerMode.KingOfTable => Cloth.Amber,
        _ => mode.IsVellRules() ? Cloth.Red : Cloth.Green,
    };
}
