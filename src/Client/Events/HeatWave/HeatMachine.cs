/*
 * Shows the machine and plays its scenes when the screen asks for them. StartTubes raises the
 * tubes for a level, a click on a ball raises Picked, SingleOut marks the choice during the wait,
 * and Reveal opens the balls and ends by calling StopTubes. Run switches balls, sound and fire
 * together, and BackToDark dims or clears the stage. The machine keeps neither level nor pot, so
 * the caller has to pass in what it shows.
 */
namespace Vell.Client;

/// <summary>The machine with its dome, its fire and its four tubes. It only shows; the run is the screen's.</summary>
public sealed class HeatMachine : Anchored
{
    const int CalmFire = 12;
    static readonly int[] FireByBand = [37, 50, 62];

    readonly BallGlass _glass = new() { Width = 400, Height = 400 };
    readonly LocalizedText _stateText = new() { Classes = { "number" }, FontSize = 52, TranslationName = "HeatWave/Pick", Opacity = 0 };
    readonly Border _ballBack = new() { Width = 832, Height = 464, CornerRadius = new(30), Background = Palette.Brush("Veil"), Opacity = 0 };
    readonly ParticleView[] _fires = [Fire(), Fire()];
    readonly SoundSource _rolling;
    Sequence? _backdrop;

    public HeatMachine()
    {
        _rolling = ScreenMusic.Source(this, Audio.Clip("balls_rolling"), group: "Sfx");
        this.Add(_fires[0], new Point(-330, 100));
        this.Add(_fires[1], new Point(330, 100));
        this.Add(new HeatMachineArt { Width = 900, Height = 900 });
        this.Add(Alarm);
        this.Add(_glass, new Point(0, 250));
        // The order of adding is the order of layers: the dark lies over the cabinet but under the
        // prompt and the tubes added after it.
        this.Add(_ballBack, new Point(0, -165));
        this.Add(_stateText, new Point(0, 22));
        // Clipped to the size of the dark stage, so that what is moved beyond its edge vanishes
        // instead of showing over the cabinet.
        var stage = this.Add(new Anchored { Width = 832, Height = 464, ClipToBounds = true }, new Point(0, -165));
        foreach (var ball in Enumerable.Range(0, EventRules.HeatBalls))
        {
            var tube = stage.Add(new HeatTube(ball));
            // Four tubes stand at -300, -100, 100 and 300.
            tube.X = (ball - 1.5) * 200;
            tube.Ball.Click += (_, _) => Picked?.Invoke(ball);
            Tubes.Add(tube);
        }
        _glass.Fill();
    }

    public event Action<int>? Picked;

    /// <summary>Makes the frame red while it is seen.</summary>
    public HeatMachineArt Alarm { get; } = new(isAlarm: true) { Width = 900, Height = 900, Opacity = 0, IsVisible = false };

    public List<HeatTube> Tubes { get; } = [];

    public void StartTubes(int level)
    {
        // The last level of a band is the fiery one: with bands of five, levels 4, 9 and 14.
        var isOnFire = level % EventRules.HeatBand == EventRules.HeatBand - 1;
        Audio.PlayOneShot(Audio.Clip(isOnFire ? "fire_rise" : "tube_rise"));
        Run(isOn: true, isOnFire ? FireByBand.Ratio(level / EventRules.HeatBand) : CalmFire);
        // The tubes get 0.7, 1.0, 1.3 and 1.6, so they come one after the other.
        foreach (var (ball, tube) in Tubes.Index()) tube.Rise(0.3 * ball + 0.7, isOnFire);
        BackToDark(true);
    }

    public void StopTubes(double seconds)
    {
        Run(isOn: false, fire: 0);
        Tubes.ForEach(tube => tube.Drop(seconds));
        BackToDark(false);
    }

    public void SingleOut(int picked)
    {
        Audio.PlayOneShot(Audio.Clip("ball_shake"));
        foreach (var (ball, tube) in Tubes.Index()) tube.SingleOut(ball == picked);
        BackToDark(false);
    }

    /// <summary>Opens the picked ball, then the others, shuts them all and takes them away.</summary>
    /// <param name="punched">The moment at which the picked prize counts.</param>
    public Sequence Reveal(List<EventLevelReward> prizes, int picked, Action punched)
    {
        // Prizes are matched to tubes by index. With no prize at the picked index, won is null and
        // the small win is heard.
        var (won, mine) = (prizes.ElementAtOrDefault(picked)?.Type, Tubes[picked]);
        foreach (var (tube, prize) in Tubes.Zip(prizes)) tube.SetPrize(prize, isWon: tube == mine);
        var show = this.Sequence().Wait(0.3).Call(() => Audio.PlayOneShot(won switch
        {
            EventRewardType.Shotdown => Audio.Clip("machine_off"),
            EventRewardType.Collection => Audio.Clip("legendary"),
            _ => Audio.Clip("win_small"),
        }));
        mine.Open(show);
        // The punch waits until the ball has been opened, so pot and alarm don't run ahead of what
        // the player sees.
        show.Wait(0.75).Call(() =>
        {
            if (won == EventRewardType.Shotdown) mine.Burn(0, 1);
            mine.Icon.PunchScale(0.3, 0.75, vibrato: 3, elasticity: 0);
            punched();
        }).Wait(1.15);
        foreach (var tube in Tubes.Where(tube => tube != mine)) tube.Open(show);
        show.Wait(0.5).Call(() => Audio.PlayOneShot(Audio.Clip("whoosh_gift"))).Wait(0.4).Call(() => Tubes.ForEach(tube => tube.HideFlame()));
        // The length is read once, before the shutting is added; read inside the loop, it could
        // grow with each tube and upset the 0.1 second stagger.
        var shutAt = show.Length;
        foreach (var (ball, tube) in Tubes.Index()) tube.Shut(show, shutAt + 0.1 * ball);
        // The last wait outlasts the 0.6 seconds given to the tubes, so a step the caller adds,
        // such as the next screen, comes after they have dropped.
        return show.Call(() => StopTubes(0.6)).Wait(0.8);
    }

    public void SetAmbiance(bool isShutdown)
    {
        foreach (var fire in _fires) fire.Tints = isShutdown ? [Palette.Color("ActionAllIn")] : [Palette.Color("GlowFire"), Palette.Color("GlowGold")];
    }

    static ParticleView Fire() => new()
    {
        Shape = ParticleShape.Glow,
        Tints = [Palette.Color("GlowFire"), Palette.Color("GlowGold")],
        Area = new Size(150, 0),
        Size = (48, 84),
        EndScale = 0.15,
        Lifetime = (0.5, 0.9),
        Direction = (84, 96),
        Speed = (140, 300),
    };

    void Run(bool isOn, int fire)
    {
        _glass.IsStirred = isOn;
        // Checked so that a new level doesn't start the sound over when it is still rolling.
        if (isOn && !_rolling.IsPlaying) _rolling.Play();
        // The sound stops when its fade has ended, not at once, which would cut it off.
        _rolling.FadeTo(isOn ? 0.2 : 0, 0.3, isOn ? null : _rolling.Stop);
        foreach (var flames in _fires)
        {
            flames.Rate = fire;
            if (isOn) flames.Play();
            else flames.Stop();
        }
    }

    /// <summary>While balls are offered the stage behind them lies in the dark, under the prompt.</summary>
    void BackToDark(bool toDark)
    {
        // Clearing takes five seconds: one for the prompt, three of waiting, one for the dark. A
        // level offered meanwhile would lose its dark stage if the old sequence ran on.
        _backdrop?.Kill();
        _backdrop = toDark
            ? this.Sequence().Wait(0.25).Append(_ballBack.FadeTo(1, 1)).Join(_stateText.FadeTo(1, 1))
            : this.Sequence().Append(_stateText.FadeTo(0, 1)).Wait(3).Append(_ballBack.FadeTo(0, 1));
    }
}
