/*
 * Shows one cell in layers, with the hole at the bottom, then the find, the cover and the ratio
 * text. Set puts it into a state at once, for a redraw, while Open plays the uncovering; both go
 * through Uncover for the flags and pictures. ReInit covers the cell again and is the base from
 * which Set starts.
 */
namespace Vell.Client;

/// <summary>One cell of the mine field: a cover, and under it a diamond or a mine.</summary>
public sealed class MineItem : Panel
{
    const double Seconds = 0.3;

    readonly MineTile _base = new() { Kind = MineTile.Look.Hole }, _cover = new();
    readonly Picture _find = new();
    readonly TextBlock _ratio = new()
    {
        Classes = { "number", "centred" }, FontSize = 34, FontWeight = FontWeight.Bold, IsVisible = false,
    };

    public MineItem(int index, double size)
    {
        Index = index;
        Name = $"Cell{index}";
        Width = Height = size;
        _find.Width = _find.Height = Math.Round(size * 0.72);
        Background = Brushes.Transparent;
        Children.AddRange([_base, _find, _cover, _ratio]);
        ReInit();
    }

    public int Index { get; }
    public bool IsOpen { get; private set; }
    public bool IsMine { get; private set; }

    public bool IsSelected
    {
        get;
        set
        {
            field = value;
            // Runs even when the value stays the same, so ReInit also takes a Lit cover back to
            // Stone.
            _cover.Kind = value ? MineTile.Look.Chosen : MineTile.Look.Stone;
        }
    }

    public void ReInit()
    {
        // Motions still running would go on changing the scales and visibility set below.
        foreach (var part in Children) part.KillTweens();
        IsOpen = IsMine = IsSelected = false;
        _find.IsVisible = _ratio.IsVisible = false;
        _base.Kind = MineTile.Look.Hole;
        _cover.IsVisible = true;
        _cover.Scale = 1;
    }

    /// <summary>Shows it as it is, without any motion.</summary>
    public void Set(int opened)
    {
        ReInit();
        if (opened == MineRules.Closed) return;
        // Whatever is neither closed nor exploded counts as a diamond.
        Uncover(opened == MineRules.Exploded, isPassive: false);
        _cover.IsVisible = false;
        _find.Scale = 1;
    }

    /// <param name="isPassive">It is only shown after the end of the game.</param>
    public void Open(bool isMine, bool isPassive)
    {
        // Sets IsOpen before the motion starts, so that Hover and the board leave the cell alone
        // while its cover shrinks.
        Uncover(isMine, isPassive);
        _cover.KillTweens();
        // The cover swells for 0.1 s and shrinks for 0.2 s. The find starts growing after the same
        // 0.1 s, as the cover begins to shrink.
        _cover.Sequence().Append(_cover.ScaleTo(1.1, 0.1)).Append(_cover.ScaleTo(0, 0.2)).Call(() => _cover.IsVisible = false);
        _find.Scale = 0;
        _find.ScaleTo(1, isMine ? Seconds : isPassive ? 0.2 : 0.5).Delay(0.1)
            .Ease(isPassive && !isMine ? Ease.Linear : Ease.OutElastic);
        if (!isPassive) this.After(0.1, isMine ? BlowPlay : () => this.Add(ParticlePresets.Flash()).PlayOnce());
    }

    public void ShowRatio(double ratio)
    {
        _ratio.KillTweens();
        _ratio.Text = FormattableString.Invariant($"X {ratio:0.00}");
        _ratio.IsVisible = true;
        _ratio.Opacity = _ratio.Y = 0;
        _ratio.MoveYTo(75, Seconds);
        // Fades in within 0.2 s, stays until 1 s, and is gone and hidden at 1.3 s.
        _ratio.Sequence().Append(_ratio.FadeTo(1, 0.2)).Insert(1, _ratio.FadeTo(0, Seconds)).Call(() => _ratio.IsVisible = false);
    }

    public void Hover(bool isOver)
    {
        // A new scale here would bring back the cover that Open is shrinking.
        if (IsOpen) return;
        _cover.KillTweens();
        _cover.ScaleTo(isOver ? 1.05 : 1, Seconds);
        if (!IsSelected) _cover.Kind = isOver ? MineTile.Look.Lit : MineTile.Look.Stone;
    }

    void Uncover(bool isMine, bool isPassive)
    {
        IsOpen = true;
        IsMine = isMine;
        _find.Of = isMine ? "💣" : "💎";
        // What the player opened is solid; the rest is faint, with mines at 0.5 standing out from
        // diamonds at 0.3.
        _find.Opacity = !isPassive ? 1 : isMine ? 0.5 : 0.3;
        _find.IsVisible = true;
        _base.Kind = isPassive ? MineTile.Look.Hole : isMine ? MineTile.Look.Fire : MineTile.Look.Glow;
    }

    void BlowPlay()
    {
        // Lifts the cell above its neighbours, so that they don't cover the burst. Its particles
        // live 0.9 s at most, and the cell goes back after 1 s.
        ZIndex = 1;
        this.Add(new ParticleView
        {
            Pictures = "💥 🔥 💥", Count = 14, Size = (70, 150), EndScale = 0.2, Lifetime = (0.5, 0.9), Speed = (200, 900),
            Drag = 4, Spin = (-200, 200),
        }).PlayOnce();
        this.After(1, () => ZIndex = 0);
    }
}
