/*
 * Builds gallery pages that show tweens and particle effects running without input. Eases draws
 * one graph per ease, Tweens wraps its controls in Looping, and Particles wraps all its effects
 * but the sparkles in Repeated. Looping and Repeated both hang an endless sequence on the control
 * itself, so a page needs no timer or state of its own; Exhibits.Sheet then lays out the named
 * controls.
 */
namespace Vell.Client;

static class MotionSamples
{
    /// <summary>
    /// Reads the public fields of Ease by reflection, so a new ease gets its graph without a change
    /// here. GetValue(null) and the cast need each of those fields to be static and to hold an
    /// Ease.
    /// </summary>
    [Sample("motion-eases")]
    static Control Eases() => Exhibits.Sheet(9, 96, [.. typeof(Ease).GetFields().Select(field => (field.Name, Graph((Ease)field.GetValue(null)!)))]);

    [Sample("motion-tweens")]
    static Control Tweens() => Exhibits.Sheet(4, 200,
        Looping("Move", Chip(), chip => chip.MoveXTo(120, 1).From(-120).Ease(Ease.InOutBack).Loops(2, Loop.Yoyo)),
        Looping("Jump", Chip(), chip => chip.JumpTo(new Point(120, -40), 90, 1.5, jumps: 3).From(new Point(-120, -40))),
        Looping("Path", Chip(), chip => chip.MoveAlong([new(80, 50), new(130, 0), new(80, -50), new(-80, 50), new(-130, 0), new(-80, -50), default], 2.5)),
        Looping("Pop in", Thing("🎁"), gift => gift.ScaleTo(0, 0.8).From().Ease(Ease.OutElastic)),
        Looping("Three turns", Thing("⭐"), star => star.TurnBy(-1080, 2.5).Ease(Ease.OutQuart)),
        Looping("Turn over", Thing("gold"), coin => coin.TurnYTo(720, 2.5)),
        Looping("Punch", Thing("🏆"), cup => cup.PunchScale(0.3, 0.7)),
        Looping("Shake", Thing("🔔"), bell => bell.ShakeAngle(25, 1, vibrato: 14)),
        Looping("Count", new TextBlock { Classes = { "number" } },
            text => text.Count(0, 9_876_543_210_000, 2.5, amount => amount.ToDollars())),
        Looping("Colour", new TextBlock { Classes = { "number" }, Text = "ALL IN" }, text => text.ColorTo(Colors.DarkishRed, 0.4).Loops(4, Loop.Yoyo)),
        Looping("Fade", Thing("💎"), gem => gem.FadeTo(0, 0.7).Loops(2, Loop.Yoyo)),
        Looping("Sequence", Thing("As"), card => card.Sequence()
            .Append(card.MoveXTo(0, 0.5).From(-140)).Join(card.TurnBy(360, 0.5)).Append(card.ScaleTo(1.4, 0.3).Ease(Ease.OutBack))
            .Wait(0.4).Append(card.MoveXTo(140, 0.4).Ease(Ease.InBack)).Join(card.ScaleTo(0.6, 0.5))));

    [Sample("motion-particles")]
    static Control Particles()
    {
        var purse = Thing("💰");
        // The purse has to exist first, because the effect is given it as its target and the
        // Arrived handler punches it.
        var collect = ParticlePresets.Collect("redChip", purse);
        collect.Position = new Point(-100, -40);
        collect.Arrived += () => purse.PunchScale(0.2, 0.2);
        purse.Position = new Point(170, 110);
        return Exhibits.Sheet(3, 370,
            ("Sparkles", new Anchored { Children = { Thing("🏆"), ParticlePresets.Sparkles(260, 240) } }),
            ("Flash", Repeated(ParticlePresets.Flash(), 0.8)),
            ("Popper", Repeated(ParticlePresets.Popper(), 1.5, y: -160)),
            ("Fountain", Repeated(ParticlePresets.Fountain("gold redChip"), 2, y: -150)),
            ("Collect", new Anchored { Children = { purse, Repeated(collect, 1.3) } }),
            ("Confetti", new Anchored { ClipToBounds = true, Children = { Repeated(ParticlePresets.Confetti(), 1.2) } }));
    }

    static SpriteView Thing(string sprite) => new() { Sprite = sprite, Width = 120, Height = 120 };

    static SpriteView Chip() => new() { Sprite = "redChip", Width = 72, Height = 72 };

    /// <summary>
    /// Plays the tween that animate returns, rests 0.6 seconds and starts over. T keeps the
    /// control's own type, so a lambda can use tweens that only a TextBlock or a sprite offers.
    /// </summary>
    static (string, Control) Looping<T>(string name, T thing, Func<T, Tween> animate) where T : Control
    {
        thing.Sequence().Append(animate(thing)).Wait(0.6).Forever();
        return (name, new Anchored { Children = { thing } });
    }

    /// <summary>
    /// Plays the effect at once and again after each wait. A null y keeps the height that the
    /// preset chose.
    /// </summary>
    static ParticleView Repeated(ParticleView effect, double seconds, double? y = null)
    {
        effect.Y = y ?? effect.Y;
        effect.Sequence().Call(effect.Play).Wait(seconds).Forever();
        return effect;
    }

    static Control Graph(Ease ease)
    {
        var graph = new Anchored();
        // A step of 1/32 is exact in binary, so the sum reaches exactly 1 and the loop sets 33
        // dots, both ends included.
        for (var time = 0.0; time <= 1; time += 1 / 32.0) graph.Add(new SpriteView { Sprite = "gold", Width = 6, Height = 6 }, At(time));
        var chip = graph.Add(new SpriteView { Sprite = "redChip", Width = 24, Height = 24 });
        // Time itself must run linearly here, since At already applies the ease to the height.
        Tween.Value(0, 1, 3, time => chip.Position = At(time)).Ease(Ease.Linear).Forever().On(chip);
        return graph;

        // Centres the graph on the origin: time 0 to 1 spans -60 to 60 across, and eased values 0
        // to 1 span -36 to 36. An ease that overshoots leaves that band.
        Point At(double time) => new(120 * (time - 0.5), 72 * (ease.At(time) - 0.5));
    }
}
