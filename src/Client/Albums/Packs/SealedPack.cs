/*
 * Draws the same pack twice, as a body and as a top strip, so that the strip can fly off by
 * itself. Show puts the pack together again and starts the rocking and swelling, so one control
 * can be used for several packs. Tear stops both, shakes, and cuts the two pictures apart; callers
 * add their own steps to the sequence it returns. Width and Height must be set beforehand, as the
 * cut is worked out from them.
 */
namespace Vell.Client;

/// <summary>A pack that rocks and swells until it is shaken and its top is torn off.</summary>
public sealed class SealedPack : Panel
{
    const double TearAt = 0.12, RockDegrees = 6, Overlap = 40, Swell = 1.035, SwellSeconds = 0.5, LargestWidth = 360;

    readonly CardPack _body = new() { MayLag = true }, _top = new() { MayLag = true };
    readonly ParticleView _glints = ParticlePresets.Sparkles(220, 300);

    public SealedPack() => Children.AddRange([_body, _top, _glints]);

    public void Show(PackModel pack, double rockSeconds)
    {
        _body.Show(pack);
        _top.Show(pack);
        _top.KillTweens();
        _top.Position = default;
        _top.Angle = 0;
        _top.Opacity = 1;
        _glints.Scale = Width / LargestWidth;
        _glints.IsVisible = true;
        Cut(isTorn: false);
        this.KillTweens();
        this.TurnTo(-RockDegrees, rockSeconds).From(RockDegrees).Ease(Ease.InOutSine).Forever(Loop.Yoyo);
        _body.KillTweens();
        _body.Scale = 1;
        // The body grows to 1.035 in height while it narrows to 0.965 in width, and then goes
        // back.
        _body.Sequence().Append(_body.ScaleYTo(Swell, SwellSeconds)).Join(_body.ScaleXTo(2 - Swell, SwellSeconds)).Wait(1)
            .Append(_body.ScaleYTo(1, SwellSeconds)).Join(_body.ScaleXTo(1, SwellSeconds)).Forever();
    }

    /// <summary>Shakes for that long and then tears.</summary>
    public Sequence Tear(double shakeSeconds)
    {
        this.KillTweens();
        // The rocking belongs to the panel and the swelling to the body, so each is stopped on its
        // own.
        _body.KillTweens();
        this.Scale = _body.Scale = 1;
        return this.Sequence()
            .Append(this.TurnTo(0, 0.1))
            .Append(this.ShakeAngle(RockDegrees, shakeSeconds, vibrato: 25))
            .Call(() =>
            {
                Cut(isTorn: true);
                _glints.IsVisible = false;
                this.Add(ParticlePresets.Flash(), new Point(0, Height * 0.4)).PlayOnce();
                _top.MoveTo(Width * 0.8, Height * 0.5, 0.5);
                _top.TurnTo(-40, 0.5);
                _top.FadeTo(0, 0.5).Ease(Ease.InQuad);
            });
    }

    void Cut(bool isTorn)
    {
        var line = Height * TearAt;
        _top.IsVisible = isTorn;
        _top.Clip = new RectangleGeometry(new Rect(0, 0, Width, line));
        // At a height of 500 the cut lies at 60. The body is clipped only once torn, and the clip
        // leaves 40 spare at the sides for what is drawn past the edges.
        _body.Clip = isTorn ? new RectangleGeometry(new Rect(-Overlap, line, Width + 2 * Overlap, Height + Overlap)) : null;
    }
}
