/*
 * Runs a draining ring with the whole seconds in its middle. Run starts one linear tween in real
 * time; at each step its local Show sets the ring and its colour and hands the second to Tick,
 * which acts only when the number changes. Run begins with Stop, so a new window replaces one that
 * is still counting.
 */
namespace Vell.Client;

/// <summary>The time that a window has left, and what it is for.</summary>
public partial class BetCountdown : View
{
    const int WarnFrom = 3;

    static readonly Point BesideKeys = new(682, -462);

    readonly SolidColorBrush _colour = new();

    public BetCountdown()
    {
        InitializeComponent();
        BetTimeFiller.Stroke = Circle.Fill = _colour;
    }

    public bool IsQuiet { get; set; }
    public int Seconds { get; private set; }

    /// <summary>The key of its text.</summary>
    public string Title { set => BetTitle.TranslationName = value; }

    /// <param name="fullTime">The seconds of a full ring.</param>
    /// <param name="onFelt">None while cards lie there: then it is beside the keys.</param>
    public void Run(int timeLeft, int fullTime, Point? onFelt = null)
    {
        Stop();
        if (timeLeft < 1) return;
        // The ring starts at the share that is left: 10 of 20 seconds give 0.5, and 25 of 20 give
        // 1, as the larger number divides.
        var (time, fill) = (new TurnTime(timeLeft, 0), (double)timeLeft / Math.Max(timeLeft, fullTime));
        (IsVisible, this.Position, Seconds) = (true, onFelt ?? BesideKeys, -1);
        this.FadeTo(1, 0.2).From(0);
        Show(0);
        Tween.Value(0, 1, timeLeft, Show).Ease(Ease.Linear).RealTime().On(this);

        void Show(double progress)
        {
            (BetTimeFiller.Value, _colour.Color) = (fill * (1 - progress), time.ColorAt(progress));
            // Elapsed time is cut to whole seconds, so a started second still counts: half a
            // second into 10 shows 10, and 0 comes only at the end.
            Tick(timeLeft - (int)(timeLeft * progress));
        }
    }

    public void Stop()
    {
        this.KillTweens();
        Circle.CompleteTweens();
        IsVisible = false;
    }

    void Tick(int seconds)
    {
        if (seconds == Seconds) return;
        BetTimeValue.Text = $"{Seconds = seconds}";
        if (seconds <= WarnFrom) DoCircle();
    }

    void DoCircle()
    {
        Circle.CompleteTweens();
        Circle.Scale = 1;
        Circle.Sequence().Append(Circle.FadeTo(0.3, 0.2)).Join(Circle.ScaleTo(1.7, 0.8)).Insert(0.4, Circle.FadeTo(0, 0.5));
        if (!IsQuiet) Audio.PlayOneShot(Audio._audio.BetTimeCircle);
    }
}
