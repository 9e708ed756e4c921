/*
 * Runs an endless round on timers. The constructor builds the scene with the keys disabled, and
 * OnCreated starts the first round through StepStart, which fills the boxes, raises them and then
 * allows a pick. ClickedBox locks the keys again and plays one timeline: open the box, climb a
 * step, send the reward to the path, show the other boxes, close, sink and call StepStart anew.
 * CurrentLevel is raised by LevelShifter and read by ItemToRewards, so these two must keep their
 * order.
 */
namespace Vell.Client;

/// <summary>
/// A toy: boxes rise on lifts, the player picks one, and climbs a step with what was in it. It asks no server and
/// grants nothing.
/// </summary>
public sealed class MiniGameManager : MiniGamePage
{
    const int Boxes = 5, Steps = 16;
    /// <summary>
    /// Heights of a lift in the scene, where a larger value is higher.
    /// </summary>
    const double Sunk = -410, Raised = -250, Picked = -150;

    readonly Anchored _scene = new() { ClipToBounds = true };
    readonly Border _dusk = new() { Background = Brushes.Black, Opacity = 0, Width = 1920, Height = 1080 };
    readonly Anchored _sectors = new() { IsHitTestVisible = false };
    readonly List<ContentControl> _path = [];
    readonly BoxLift[] _lifts;
    readonly Rays _boxParticle = new() { Width = 560, Height = 560, Scale = 0 };
    readonly Ring _neon = new() { Value = 1, Width = 124, Height = 124, Stroke = Palette.Brush("InkGold") };
    readonly Panel _avatar;
    readonly RichText _advice = new() { Classes = { "title", "centred" }, FontSize = 48, Y = 90 };
    readonly SoundSource _steps, _music;

    public MiniGameManager()
    {
        Content = _scene;
        SetUp(MiniGameLook.BoxPick, null);
        ShowsChips = ShowsGold = false;
        _scene.Children.AddRange([_dusk, _boxParticle, _advice, new Pane { Width = 1800, Height = 200, Y = 300 }]);
        for (var step = 0; step < Steps; step++)
            _path.Add(_scene.Add(new ContentControl
            {
                Classes = { "total" }, Content = $"{step + 1}",
            }, PathPoint(step) - new Point(0, 100)));
        // The 2 is the index of the middle box, which puts the five at -680, -340, 0, 340 and 680.
        // It has to change along with Boxes.
        _lifts = [.. Enumerable.Range(0, Boxes).Select(index => _scene.Add(new BoxLift(index), new Point((index - 2) * 340, Sunk)))];
        _scene.Children.Add(_sectors);
        _avatar = _scene.Add(new Panel
        {
            Scale = 0,
            Children = { _neon, new Avatar { Reference = Values.MyInfo.PictureUrl, Width = 100, Height = 100 } },
        }, PathPoint(0));
        foreach (var (index, lift) in _lifts.Index()) lift.Key.Click += (_, _) => ClickedBox(index);
        _steps = Audio.NewSource(owner: this);
        _music = Audio.NewSource("Msc-Mini", this);
        AllowPicks(false);
        this.WhileShown(() => OwnMusic(true), () => OwnMusic(false));
    }

    public int CurrentLevel { get; private set; } = 1;

    /// <summary>
    /// The first key speaks for all, because AllowPicks sets them together.
    /// </summary>
    public bool CanPick => _lifts[0].Key.IsEnabled;

    public void ClickedBox(int index)
    {
        // Keeps a second call from starting another timeline while one is running, also when the
        // call doesn't come from a key.
        if (!CanPick) return;
        var picked = _lifts[index];
        var others = Array.FindAll(_lifts, lift => lift != picked);
        AllowPicks(false);
        Audio.PlayOneShot(Audio.Clip("swipe_in"));
        _dusk.FadeTo(0.5, 1);
        _boxParticle.Position = new(picked.X, Picked + 140);
        MoveLifts(lift => lift == picked ? Picked : Raised, Ease.InOutBack);

        // Times count in seconds from the click. Lifts sink from 5.1 and take one second, so
        // StepStart at 6.1 changes the rewards only when the boxes are down.
        this.Sequence()
            .Call(1, () =>
            {
                picked.Open(height: 210);
                Audio.PlayOneShot(Audio.Clip("pop_up"));
                Audio.PlayOneShot(Audio.Clip("bonus_open"), 0.15);
            })
            .Insert(1, _boxParticle.ScaleTo(1, 0.5))
            .Call(1.3, LevelShifter)
            .Call(1.5, () => ItemToRewards(picked))
            .Call(2.8, () =>
            {
                Array.ForEach(others, lift => lift.Open(height: 200));
                Audio.PlayOneShot(Audio.Clip("pop_up"), 0.25);
            })
            .Call(4.6, CloseAllBox)
            .Call(5.1, () => MoveLifts(_ => Sunk, Ease.InOutCirc))
            .Call(6.1, StepStart);
    }

    protected override void OnCreated()
    {
        _neon.FadeTo(0, 0.25).Delay(0.75).Forever(Loop.Yoyo);
        // The last mark starts at 2.0 and is full at 2.4, before the first round begins at 3.
        foreach (var (step, mark) in _path.Index()) mark.ScaleTo(1, 0.4).From(0).Delay(0.5 + step * 0.1).Ease(Ease.OutBack);
        _path[0].Classes.Add("best");
        this.After(3, StepStart);
        this.After(3.75, () =>
        {
            _music.Clip = Audio.Read("music_bossa");
            _music.Loop = true;
            ScreenMusic.FadeIn(_music, 1);
        });
    }

    /// <summary>
    /// Centres the path on x = 0: step 0 lies at -825 and step 15 at 825. The remainder lets a
    /// level that has passed the end start again at the left.
    /// </summary>
    static Point PathPoint(int step) => new((step % Steps - (Steps - 1) / 2.0) * 110, 340);

    /// <summary>
    /// Fades the two music channels in opposite directions within a second, so that one takes over
    /// from the other.
    /// </summary>
    static void OwnMusic(bool isOn)
    {
        Audio.SetVolume("Msc-Extra", "msc-ex", isOn ? Audio.Off : Audio.On, 1);
        Audio.SetVolume("Msc-Mini", "msc-mini", isOn ? Audio.On : Audio.Off, 1);
    }

    void AllowPicks(bool isAllowed)
    {
        foreach (var lift in _lifts) lift.Key.IsEnabled = isAllowed;
        _advice.Text = isAllowed ? Localization.Text("Minigames/Boxes/Motto") : "";
    }

    void MoveLifts(Func<BoxLift, double> height, Ease ease)
    {
        foreach (var lift in _lifts)
        {
            // The bobbing from StepStart never ends by itself and would fight the new movement, so
            // it is stopped first.
            lift.KillTweens();
            lift.MoveYTo(height(lift), 1).Ease(ease);
        }
    }

    void StepStart()
    {
        // Zip stops at the shorter list: seven shuffled rewards for five boxes leave two out, and
        // no reward comes twice in a round.
        foreach (var (lift, reward) in _lifts.Zip(RewardData.All.Shuffle())) lift.Fill(reward);
        Audio.PlayOneShot(Audio.Clip("swoosh"));
        MoveLifts(_ => Raised, Ease.InOutCirc);
        // Has to follow MoveLifts, which kills running tweens. The delay lets the rise of one
        // second end first, and the random height and time keep the boxes from bobbing in step.
        foreach (var lift in _lifts)
            lift.MoveYTo(Raised + new Between(25, 100).Draw(), new Between(0.75, 1.5).Draw()).Ease(Ease.InOutSine)
                .Delay(1.75).Forever(Loop.Yoyo);
        _avatar.ScaleTo(1, 0.5).Delay(0.5);
        // Keys open up when the rise is over.
        this.After(1, () => AllowPicks(true));
    }

    /// <summary>A copy of the reward flies to the step that the player leaves.</summary>
    void ItemToRewards(BoxLift picked)
    {
        // The view in the box is hidden as its copy appears in the same place, so the reward seems
        // to leave the box. The copy stays on the path until ClearPath.
        var copy = _sectors.Add(picked.Reward.NewView(), picked.Item.WorldPosition);
        var trail = _sectors.Add(ParticlePresets.Sparkles(40, 40), copy.Position);
        picked.Item.IsVisible = false;
        Audio.PlayOneShot(Audio.Clip("whoosh_gift"), 0.5);
        copy.Sequence()
            .Append(copy.ScaleTo(1.5, 0.4).Ease(Ease.OutBack))
            .Insert(0.6, copy.ScaleTo(0.5, 1.2).Ease(Ease.InOutExpo))
            .Insert(1, copy.JumpTo(PathPoint(CurrentLevel - 2), 120, 1).OnUpdate(() => trail.Position = copy.Position))
            .Call(trail.Destroy);
    }

    /// <summary>After its last step the path begins again.</summary>
    void LevelShifter()
    {
        // The old level, counted from 1, is the index of the next step: level 1 leads to step 1,
        // and level 16 gives 16 % 16 = 0, the start again.
        var step = CurrentLevel++ % Steps;
        this.After(1, () =>
        {
            // The wait lets the last reward land first: it arrives 3.5 seconds after the click,
            // and the fade begins at 3.7.
            if (step == 0) _sectors.FadeOut(0.3).Delay(1.4).OnComplete(ClearPath);
            foreach (var (index, mark) in _path.Index()) mark.Classes.Set("best", index <= step);
            _path[step].FadeTo(0, 0.05).Delay(1.15).Loops(12, Loop.Yoyo);
            _neon.To(Ring.StrokeProperty, Color.Parse("#00FFFF"), 0.25).Loops(4, Loop.Yoyo);
            _avatar.PunchScale(0.3, 1, vibrato: 2, elasticity: 0);
            _avatar.JumpTo(PathPoint(step), 70, 1).Ease(Ease.InOutQuint);
            // Each step sounds a little higher, from 1.035 at step 1 to 1.49 at step 14. The first
            // and last steps play no sound here.
            _steps.Pitch = 1 + 0.035 * step;
            if (step is > 0 and < Steps - 1) _steps.PlayOneShot(Audio.Clip("progress"));
        });
    }

    /// <summary>
    /// The fade leaves the layer unseen, so it must be made visible again or the rewards of the
    /// next lap wouldn't show.
    /// </summary>
    void ClearPath()
    {
        _sectors.DestroyChildren();
        _sectors.IsVisible = true;
        _sectors.Opacity = 1;
    }

    void CloseAllBox()
    {
        Audio.PlayOneShot(Audio.Clip("swipe_out"));
        Audio.PlayOneShot(Audio.Clip("pop_down"), 0.25);
        Array.ForEach(_lifts, lift => lift.Shut());
        _dusk.FadeTo(0, 0.5);
        _boxParticle.ScaleTo(0, 0.5);
    }
}
