/*
 * Replays a gain that the player's ring already contains, from the state before the tournament up
 * to the present one. OnCreated writes the old figures, then queues points and experience on one
 * sequence, so experience follows points. AppendCount supplies what both share, a counted figure
 * and ten sparks, and each landed spark of the points moves the progress bar.
 */
namespace Vell.Client;

/// <summary>The player's place in a sit-and-go, and the ring points and experience that it brought. All of that is booked before it is shown.</summary>
public sealed partial class SitNGoResult : PopupView
{
    const int Sparks = 10;
    const double Opening = 0.3, CountSeconds = 1, SparkPace = 0.05, SparkSeconds = 0.5;

    /// <summary>By ring group.</summary>
    static readonly (uint Colour, string Landmark)[] Cities =
        [(0xFF2FD08A, "🌴"), (0xFFFF5A6E, "🐲"), (0xFF5AA8FF, "🎡"), (0xFFE8C070, "🌆"), (0xFFC88AFF, "🎰")];

    readonly OverArenaResult _result;
    readonly RingPoint _ring;

    public SitNGoResult(RoomInfo table, OverArenaResult result)
    {
        _result = result;
        _ring = Values.MyInfo.GetRing((RingPointType)table.GroupId);
        InitializeComponent();
        Header = result.Reward > 0 ? Localization.Text("SitNGo/Congratulations") : Localization.Text("SitNGo/TryAgain");
        Medal.Of = TournamentResult.MedalOf(result.Position);
        ArenaPosText.Text = result.Position == 1
            ? Localization.Text("SitNGo/Won")
            : Localization.Text("SitNGo/Place", ("ranking", $"{result.Position}."));
        Shine.IsVisible = RewardChips.IsVisible = result.Reward > 0;
        Dress(table.GroupId);
        Exit.LeadOn(this, table);
    }

    /// <summary>The rings and the points that the player held before.</summary>
    (long Rings, long Points) Before => Math.DivRem(Math.Max(0, _ring.Ring * _ring.TargetPoint + _ring.CurrentPoint - _result.Point), _ring.TargetPoint);

    public static void Show(Room room, OverArenaResult result)
    {
        RoomPanelOrganizer.HideRoomPanel();
        new SitNGoResult(room.Info!, result).Open(room.Back);
    }

    protected override void OnCreated()
    {
        Audio.PlayOneShot(_result.Position == 1 ? Audio.Clip("win_big") : Audio.Clip("lose"));
        if (_result.Position == 1) Honour.Add(ParticlePresets.Popper()).Play();
        // Before takes the won points off the total: 2 rings and 10 of 100 points after winning 30
        // make 210 - 30 = 180, thus 1 ring and 80 points. A total below zero counts as zero.
        ShowRings(Before.Rings);
        WritePoints(Before.Points);
        Filler.Value = Use.ToRatioFill(Before.Points, _ring.TargetPoint);
        Medal.ScaleTo(1, 0.5).From(0).Ease(Ease.OutBack);
        RewardChips.CountTo(_result.Reward, CountSeconds).Delay(Opening);

        var show = Particles.Sequence().Wait(Opening);
        // Closing ends the queued steps, which would otherwise go on playing sounds and could open
        // the level-up view later.
        Closed += () => show.Kill();
        if (_result.Point > 0) AppendPoints(show);
        if (_result.XpEarned is { XpEarned: > 0 } earned) AppendExperience(show, earned);
    }

    void Dress(int group)
    {
        // A group outside the list takes the nearest end, so it still gets a colour and a
        // landmark.
        var (argb, landmark) = Cities[Math.Clamp(group, 0, Cities.Length - 1)];
        Use.ToRing(ringIcon, group);
        Use.ToRing(RingPicture, group);
        (City.Text, Landmark.Of) = (Use.ToRingName(group), landmark);
        PointsWon.Foreground = ExpReward.Foreground = new SolidColorBrush(argb);
        // The colours have full alpha, so the masks set it to 0x90 on the left and 0x20 on the
        // right and keep the hue.
        Bg.Background = new LinearGradientBrush
        {
            EndPoint = new(1, 0, RelativeUnit.Relative),
            GradientStops = [new(Color.FromUInt32(argb & 0x90FFFFFF), 0), new(Color.FromUInt32(argb & 0x20FFFFFF), 1)],
        };
    }

    void AppendPoints(Sequence show)
    {
        // Shared by the ten sparks, so each landing adds a tenth. From 80 with 30 won the figures
        // are 83, 86, 89 and so on, held at 100 once the ring is full.
        var landed = 0;
        AppendCount(show, PointsWon, _result.Point, () => Spark(ringIcon, PointsText, () =>
            ShowPoints(Math.Min(_ring.TargetPoint, Before.Points + _result.Point * ++landed / Sparks))));
        // Without a new ring the last spark has already brought the final points. Otherwise the
        // step below sets the new ring count and the points left over.
        if (_ring.Ring == Before.Rings) return;

        show.Call(() =>
        {
            Audio.PlayOneShot(Audio.Clip("legendary"));
            Particles.Add(ParticlePresets.Flash()).WorldPosition = RingPicture.WorldPosition;
            Particles.Children.OfType<ParticleView>().Last().PlayOnce();
            ShowRings(_ring.Ring);
            ShowPoints(_ring.CurrentPoint);
            RingPicture.PunchScale(0.25, 0.8, vibrato: 4);
        });
        show.Append(HowManyRings.ScaleTo(2, 0.4).Ease(Ease.OutBack)).Wait(0.5).Append(HowManyRings.ScaleTo(1, 0.4)).Wait(0.1);
    }

    void AppendExperience(Sequence show, XpEarnedInfo earned)
    {
        // The sparks leave the icon and return to it; nothing happens on landing, as the figure
        // counts by itself.
        AppendCount(show, ExpReward, earned.XpEarned, () => Spark(expIcon, expIcon, landed: null));
        if (earned.LevelUp > 0) show.Call(() => Viewers.LevelUp.Show(TableProgress.NewsOf(earned)));
    }

    void AppendCount(Sequence show, TextBlock figure, long amount, Action spark)
    {
        string[] sounds = _result.Position == 1 ? ["coins_short", "swoosh", "win_small"] : ["coins_short", "swoosh"];
        show.Call(() => Array.ForEach(sounds, sound => Audio.PlayOneShot(Audio.Clip(sound))));
        show.Append(Tween.Count(0, amount, CountSeconds, step => figure.Text = step.ToGrouped()));
        for (var count = 0; count < Sparks; count++) show.Call(spark).Wait(SparkPace);
        // The last spark leaps and flies for half a second each, so it has landed before the next
        // step begins.
        show.Wait(2 * SparkSeconds);
    }

    /// <summary>Leaps out of one place, and then flies to another.</summary>
    void Spark(Control from, Control to, Action? landed)
    {
        var spark = Particles.Add(new Picture { Of = "⭐", Width = 44, Height = 44 });
        spark.WorldPosition = from.WorldPosition;
        spark.Sequence()
            .Append(spark.MoveBy(Random.Shared.Next(-200, 200), Random.Shared.Next(-200, 200), SparkSeconds))
            .Append(spark.MoveToWorld(to.WorldPosition, SparkSeconds).Ease(Ease.InSine))
            .Call(() => landed?.Invoke())
            .Call(spark.Destroy);
    }

    void ShowRings(long rings) => (HowManyRings.IsVisible, HowManyRings.Content) = (rings > 0, $"x{rings}");

    void ShowPoints(long points)
    {
        WritePoints(points);
        Use.BumpAnim(PointsText, 0.9, 1, 0.1);
        // Sparks land every 0.05 seconds but the bar takes 0.2, so the running move is finished
        // first and the next starts from its end.
        Filler.CompleteTweens();
        Filler.To(ProgressBar.ValueProperty, Use.ToRatioFill(points, _ring.TargetPoint), 0.2);
    }

    void WritePoints(long points) => PointsText.Text = $"<b><size=+15><color=yellow>{points}</color></size></b>/{_ring.TargetPoint}";
}
