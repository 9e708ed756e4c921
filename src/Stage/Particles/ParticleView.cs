using SkiaSharp;

namespace Vell.Stage;

/// <summary>
/// Sends particles out from its pivot, also beyond its bounds: <see cref="Count"/> at once, then <see cref="Rate"/> a second.
/// Every setting may be changed or tweened while it plays, and holds for the particles born from then on.
/// </summary>
public class ParticleView : Control
{
    const int MostAlive = 1500;

    readonly List<Speck> _specks = [];
    double _now, _emitUntil, _owed;
    Job? _frames;

    public ParticleView()
    {
        IsHitTestVisible = false;
        this.WhileShown(() =>
        {
            if (PlaysWhenShown) Play();
            else Run();
        }, () =>
        {
            if (PlaysWhenShown) Clear();
        });
        this.WhenGone(Clear);
    }

    /// <summary>A particle has reached the <see cref="Attractor"/>.</summary>
    public event Action? Arrived;
    /// <summary>The last particle has ended and no more will come.</summary>
    public event Action? Finished;

    /// <summary>Sprite names with spaces between them; each particle takes one.</summary>
    public string? Pictures { get; set; }
    /// <summary>A picture that has no name.</summary>
    public IImage? Source { get; set; }
    public ParticleShape Shape { get; set; }
    /// <summary>Each particle takes one.</summary>
    public IReadOnlyList<Color> Tints { get; set; } = [];

    public bool PlaysWhenShown { get; set; }
    public int Count { get; set; }
    public double Rate { get; set; }
    /// <summary>Seconds for which <see cref="Rate"/> goes on.</summary>
    public double Duration { get; set; } = double.PositiveInfinity;
    /// <summary>The rectangle about the pivot in which they are born.</summary>
    public Size Area { get; set; }

    public Between Lifetime { get; set; } = 1;
    public Between Size { get; set; } = 32;
    /// <summary>The size at the end of a life, as a part of the first.</summary>
    public double EndScale { get; set; } = 1;
    public Between Speed { get; set; }
    /// <summary>Degrees: 0 is right, 90 up.</summary>
    public Between Direction { get; set; } = (0, 360);
    /// <summary>Degrees a second.</summary>
    public Between Spin { get; set; }
    /// <summary>Pulls down, in units a second squared.</summary>
    public double Gravity { get; set; }
    /// <summary>Slows down: with 3, a twentieth of the speed is left after a second.</summary>
    public double Drag { get; set; }
    /// <summary>How far they sway as they tumble like paper.</summary>
    public double Flutter { get; set; }
    /// <summary>Draws each particle in, so that it arrives at the end of its life.</summary>
    public Control? Attractor { get; set; }

    /// <summary>Seconds between two moves, for slow particles on a screen that otherwise rests; without it they move in every frame.</summary>
    public double? Step { get; set; }

    public int Alive => _specks.Count;
    public bool IsPlaying => Alive > 0 || _owed >= 1 || IsEmitting;

    bool IsEmitting => _now < _emitUntil;

    public void Play()
    {
        _emitUntil = Rate > 0 || Count == 0 ? _now + Duration : _now;
        Emit(Count);
    }

    /// <summary>Plays, and is destroyed when its last particle has ended.</summary>
    public void PlayOnce()
    {
        Finished += this.Destroy;
        Play();
    }

    /// <summary>Sends out no more; those under way finish their lives.</summary>
    public void Stop() => _emitUntil = _now;

    /// <summary>Stops and takes all particles away, without any event.</summary>
    public void Clear()
    {
        Stop();
        _specks.Clear();
        _owed = 0;
        _frames?.Cancel();
        InvalidateVisual();
    }

    /// <summary>One burst.</summary>
    public void Emit(int count)
    {
        if (this.IsGone) return;
        // Born with the next frame: by then a view that was only just added has its place, and so has its attractor.
        _owed += count;
        Run();
    }

    public override void Render(DrawingContext context)
    {
        if (_specks.Count == 0) return;
        using (context.PushTransform(Matrix.CreateTranslation(RenderTransformOrigin.ToPixels(Bounds.Size)))) context.Custom(new SpeckDrawing(_specks, _now));
    }

    void Run()
    {
        if (IsPlaying && _frames is not { IsActive: true }) _frames = Step is { } step ? Clock.Every(step, () => Advance(step)) : Clock.EachFrame(Advance);
    }

    void Advance(double seconds)
    {
        var flowing = IsEmitting && this.IsShown;
        if (flowing) _owed += Rate * Math.Min(seconds, _emitUntil - _now);
        if (_owed >= 1) Bear();
        _now += seconds;
        var arrivals = RemoveEnded();
        InvalidateVisual();
        var resting = _specks.Count == 0 && !(IsEmitting && (flowing || double.IsFinite(_emitUntil)));
        if (resting) _frames?.Cancel();
        for (; arrivals > 0; arrivals--) Arrived?.Invoke();
        if (resting && !IsPlaying) Finished?.Invoke();
    }

    int RemoveEnded()
    {
        var (kept, arrivals) = (0, 0);
        for (var i = 0; i < _specks.Count; i++)
        {
            var speck = _specks[i];
            if (_now < speck.Born + speck.Lifetime) _specks[kept++] = speck;
            else if (speck.Goal is not null) arrivals++;
        }
        _specks.RemoveRange(kept, _specks.Count - kept);
        return arrivals;
    }

    void Bear()
    {
        var goal = Attractor is { IsGone: false } attractor ? this.ToLocal(attractor.WorldPosition) * Matrix.CreateScale(1, -1) : (Point?)null;
        var names = Pictures?.Split(' ', StringSplitOptions.RemoveEmptyEntries) ?? [];
        for (; _owed >= 1 && _specks.Count < MostAlive; _owed--)
        {
            var (sine, cosine) = double.SinCosPi(Direction.Draw() / 180);
            var start = new Point(Area.Width * (Random.Shared.NextDouble() - 0.5), Area.Height * (Random.Shared.NextDouble() - 0.5));
            var velocity = new Vector(cosine, -sine) * Speed.Draw();
            _specks.Add(new Speck(_now, Lifetime.Draw(), start, velocity, Gravity, Drag, goal, Flutter, Math.Tau * Random.Shared.NextDouble())
            {
                Size = Size.Draw(), EndScale = EndScale, Spin = Spin.Draw(), Angle = Spin == default ? 0 : Random.Shared.Next(360),
                Picture = PictureOf(AnyOf(names, null)), Tint = AnyOf(Tints, Colors.White),
            }.WithReach());
        }
        _owed %= 1;
    }

    SKImage? PictureOf(string? name) => (Source ?? Sprites.Find(name))?.ToSkia() ?? SpeckDrawing.PictureOf(Shape);

    static T AnyOf<T>(IReadOnlyList<T> choices, T otherwise) => choices.Count > 0 ? choices[Random.Shared.Next(choices.Count)] : otherwise;
}
