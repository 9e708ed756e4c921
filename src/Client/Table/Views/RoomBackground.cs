namespace Vell.Client;

/// <summary>The room, the table and the dealer of the game that is played. Another table's slides in as this one's slides out.</summary>
public sealed class RoomBackground : Panel
{
    const double ChangeSeconds = 0.5, Dimmed = 0.5, Across = 1920;

    readonly Plaque _dusk = new Plaque { Classes = { "dusk" }, Width = 1920, Height = 1080, Opacity = 0, ZIndex = 1 };
    Scene? _scene;

    public RoomBackground()
    {
        IsHitTestVisible = false;
        Children.Add(_dusk);
    }

    /// <summary>The mode whose look a mode has: the royal ones share theirs, and so do the kings'.</summary>
    public static PokerMode KeyOf(PokerMode mode) => mode == PokerMode.VellRoyal ? PokerMode.Royal : mode.IsKing() ? PokerMode.KingOfTable : mode;

    /// <summary>Paints a game's room and table while the player is still choosing, or while the screen is built.</summary>
    public static void Prepare(PokerMode mode)
    {
        Painting.Prepare(RoomOf(mode));
        Painting.Prepare(FeltOf(mode));
    }

    /// <summary>The same table again only has its texts written anew.</summary>
    public void Show(RoomInfo info)
    {
        if (_scene?.Table != (info.RoomId, info.Mode))
        {
            var old = _scene;
            _scene = this.Add(new Scene(info));
            old?.KillTweens();
            old?.MoveXTo(-Across, ChangeSeconds).Ease(Ease.InOutCubic).OnComplete(old.Destroy);
            if (old is not null) _scene.MoveXTo(0, ChangeSeconds).From(Across).Ease(Ease.InOutCubic);
        }
        _scene!.Write(info);
    }

    /// <summary>The lights go down for an all-in showdown or a jackpot.</summary>
    public void DoVell(bool show)
    {
        _dusk.KillTweens();
        if (show || _dusk.Opacity > 0) _dusk.FadeTo(show ? Dimmed : 0, ChangeSeconds);
    }

    static RoomBackdrop RoomOf(PokerMode mode) => new() { Mode = KeyOf(mode), Width = 1920, Height = 1080 };

    static PokerFelt FeltOf(PokerMode mode) => mode.IsDealerTable()
        ? new DealerFelt { Cloth = ClothOf(mode), IsPlain = ModeFacts.Of(mode).HasBetFields, Width = 1660, Height = 760 }
        : new PokerFelt { Cloth = ClothOf(KeyOf(mode)), Width = 1460, Height = 680, Margin = new(0, 0, 0, 60) };

    static Cloth ClothOf(PokerMode mode) => mode switch
    {
        PokerMode.Omaha or PokerMode.KingOfOmaha or PokerMode.Trio or PokerMode.HoldemBonus => Cloth.Blue,
        PokerMode.Turbo or PokerMode.HoldemBet or PokerMode.CaribbeanStud or PokerMode.CaribbeanHoldem or PokerMode.Baccarat => Cloth.Teal,
        PokerMode.SitNGo or PokerMode.HighCardFlush or PokerMode.DragonTiger => Cloth.Slate,
        PokerMode.Joker or PokerMode.WildCardStud => Cloth.Magenta,
        PokerMode.Royal or PokerMode.Ultimate => Cloth.Indigo,
        PokerMode.KingOfTable => Cloth.Amber,
        PokerMode.Vell => Cloth.Red,
        _ => Cloth.Green,
    };

    sealed class Scene : Panel
    {
        readonly DealerSide? _dealer;
        readonly FeltPrint? _print;

        public Scene(RoomInfo info)
        {
            Table = (info.RoomId, info.Mode);
            var (felt, still) = (FeltOf(info.Mode), this.Add(new StillLayer { Children = { RoomOf(info.Mode) } }));
            if (felt is DealerFelt)
            {
                still.Children.Add(_dealer = new(felt));
                return;
            }
            still.Children.Add(new Panel { Width = 1920, Height = 1080, Children = { felt } });
            still.Children.Add(_print = new() { Width = 256, [Canvas.LeftProperty] = 832, [Canvas.TopProperty] = 574 }); // beside the own bet
        }

        public (int RoomId, PokerMode Mode) Table { get; }

        public void Write(RoomInfo info)
        {
            _dealer?.Show(info);
            _print?.Show(info.Mode);
        }
    }
}
