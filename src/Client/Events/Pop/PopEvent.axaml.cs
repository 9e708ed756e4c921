/*
 * Lays out a level's boxes, sends the player's pick to the server and plays out the reply.
 * PopOnClick checks the box and the price; Receive books the rewards at once, then builds one
 * sequence that shakes and opens the box, counts up a multiplied prize and flies it off or ends
 * the level. That sequence reaches EndMove, directly or through EndLevel and Restart, and only
 * then can the player pop again. Mine and Level follow the stored state, so what is needed from
 * before the pop is taken before the request.
 */
namespace Vell.Client;

/// <summary>The pop event: the player pops some of a level's boxes, and sees what the others held when the level ends.</summary>
[ScreenAddress("PopEvent")]
public sealed partial class PopEvent : EventPage
{
    const int MostInARow = 5, MostBoxes = 15, MostCounts = 10;
    const double TrackWidth = 1040, ShakeSeconds = 1.5;
    static readonly Point MultiplierTextToGoPos = new(220, 330);

    public PopEvent() : base(PokerEventType.Pop)
    {
        InitializeComponent();
        BuyButton.Click += (_, _) => OpenOffer(gameIn: true);
    }

    /// <summary>
    /// A box's place in this list is its id, in the request as in the reply, so LayBoxes must add
    /// them in order.
    /// </summary>
    public List<PopEventItem> PopItems { get; } = [];

    long Cost => EventRules.PopCost(Level, Mine);
    /// <summary>
    /// Held to 1 to 15: a level with count 0 still gets one box, which Receive relies on when it
    /// clamps an id into the list.
    /// </summary>
    int BoxCount => (int)Math.Clamp(Level.RewardTotalCount, 1, MostBoxes);

    public void PopOnClick(int box)
    {
        if (IsPlaying || Mine.PopItems.Exists(item => item.Id == box && item.IsOpen)) return;
        if (Mine.Point < Cost)
        {
            OpenOffer(gameIn: true);
            return;
        }
        // Taken now because Book stores the new progress, after which Mine and Level may already
        // belong to the next level.
        var (request, before, level) = (new EventSpinRequest { EventId = Schedule.Event.Id, PopIndex = box }, Mine, Level);
        Audio.PlayOneShot(Audio.Clip("snow_step"));
        Play<EventPopResponse>((reply, failed) => Api.Events.Pop(request, reply, failed), reply => Receive(reply, before, level), EndMove);
    }

    protected override void Begin()
    {
        Pointer.UserId = Values.MyInfo.UserId;
        ProfilePic.Reference = Values.MyInfo.PictureUrl;
        foreach (var (index, level) in Schedule.Event.Levels.Index())
        {
            // Levels stand at steps 1 and up, since step 0 is the pointer's start.
            var x = TrackPlace(index + 1);
            Track.Add(new Picture { Of = level.Rewards?.ProfileItemId is null ? "💰" : "🏆", Width = 60, Height = 60 }, new Point(x, 22));
            Track.Add(new TextBlock { Classes = { "number" }, Text = RaisedChips(level.Rewards?.Chip ?? 0).ToShortDollars() }, new Point(x, -34));
        }
        Pointer.Position = new(TrackPlace(0), 22);
        SetPoints();
        // Without a layout pass the place read on the next line would not be settled yet.
        UpdateLayout();
        MultiplierVal.WorldPosition = MultiplierPlace.WorldPosition; // it leaves its panel for the middle, so it lies over both
        EventIcon.MoveYTo(0, 1).From(200).Ease(Ease.OutBounce);
        this.After(0.3, () => Stage.Add(ParticlePresets.Fountain(EventTheme.Point), new Point(-640, 160)).PlayOnce());
        Audio.PlayOneShot(Audio.Clip("ice"));
    }

    protected override void AddInfoPages(EventInfo info)
    {
        AddEarningPage(info);
        info.AddPage("PopEvent/Info/Pop", () => EventInfo.Group("🎁", "❄️", "⭐"));
        info.AddPage("PopEvent/Info/Level", () => EventInfo.Group("🏆", "💰", "Side_Product_2"));
    }

    protected override void SetPoints()
    {
        // A pop whose reply was lost may have opened a box, or ended the level.
        if (PopItems.Count != BoxCount || PopItems.Count(box => box.IsOpen) != Mine.PopItems.Count) LayBoxes();
        CostVal.With(("Cost", $"{Cost} {EventTheme.Point}"));
        CostVal.Classes.Set("loss", Mine.Point < Cost);
        CountText.Text = $"{Mine.PopItems.Count(item => item.IsOpen)}/{Level.RewardLimitCount}";
        ShowMultiplier(Mine.Factor);

        Pointer.MoveXTo(TrackPlace(Schedule.Level), 0.5);
        Filler.To(ProgressBar.ValueProperty, Use.ToShare(Schedule.Level, Schedule.Event.Levels.Count), 0.5);
    }

    protected override void OnGone() => Audio.SfxStop();

    [Opens(ViewerType.PopEvent)]
    static void OpenEvent() => RunningEvents.Open(PokerEventType.Pop);

    /// <summary>
    /// The chip and boost arms are tested before the single types; a boost's sound varies with its
    /// number.
    /// </summary>
    static SoundClip ShotPickClip(EventRewardType type) => type switch
    {
        _ when type.IsChips() => Audio.Clip("coins_short"),
        _ when type.Boost() is { } boost => Audio._audio.HandmeterPos.Ratio(4 + (int)boost),
        EventRewardType.Gold => Audio.Clip("coin_single"),
        EventRewardType.Album => Audio.Clip("bonus_open"),
        EventRewardType.EventItem => Audio.Clip("ice"),
        _ => Audio.Clip("sparkle"),
    };

    /// <summary>
    /// Measured from the middle of the track: a share of 0 gives -520, 0.25 gives -260 and 1 gives
    /// 520.
    /// </summary>
    double TrackPlace(int level) => (Use.ToShare(level, Schedule.Event.Levels.Count) - 0.5) * TrackWidth;

    void ShowMultiplier(long factor) => MultiplierVal.With(("Multiplier", $"X{factor}"));

    /// <summary>Anew for each level, since each has its own number of boxes.</summary>
    void LayBoxes()
    {
        PopItems.ForEach(box => box.Destroy());
        PopItems.Clear();
        // Both divisions round up. Seven boxes make (7 + 4) / 5 = 2 rows and (7 + 1) / 2 = 4
        // columns, so a row of four and one of three.
        var rows = (BoxCount + MostInARow - 1) / MostInARow;
        var columns = (BoxCount + rows - 1) / rows;
        foreach (var id in Enumerable.Range(0, BoxCount))
        {
            // Rows and columns are centred on Boxes, with the first row on top. Of seven boxes,
            // box 0 lies at (-442.5, 145) and box 6 at (147.5, -145); a short last row starts at
            // the left.
            var place = new Point((id % columns - (columns - 1) / 2.0) * 1180 / columns, ((rows - 1) / 2.0 - id / columns) * (rows < 3 ? 290 : 226));
            var box = Stage.Add(new PopEventItem(), Boxes.Position + place);
            box.Click += (_, _) => PopOnClick(id);
            PopItems.Add(box);
        }
        // Boxes opened earlier in this level are shown open again, with their full amount; an id
        // beyond the boxes is passed over.
        foreach (var item in Mine.PopItems) PopItems.ElementAtOrDefault(item.Id)?.SetItem(item, 1, isOpen: true);
    }

    /// <summary>
    /// Returning false makes Play tell the player of a refusal and renew the state. A page closed
    /// meanwhile returns true after booking, so the rewards count though nothing is shown.
    /// </summary>
    bool Receive(EventPopResponse reply, UserEvent before, EventLevel level)
    {
        if (reply is not { Status: 1, PopItem: { } item }) return false;
        // The level's chips and gold are part of the pop's rewards already.
        var reveal = Book(reply.Event, reply.Rewards, new() { AlbumPack = reply.LevelUpReward?.AlbumPack });
        if (this.IsGone) return true;

        var (box, factor) = (PopItems[Math.Clamp(item.Id, 0, PopItems.Count - 1)], item.Type.TakesPopFactor() ? before.Factor : 1);
        // Counted from the state before the pop plus this one, because the stored progress may
        // have moved on to a new level.
        CountText.Text = $"{before.PopItems.Count(open => open.IsOpen) + 1}/{level.RewardLimitCount}";
        var show = this.Sequence()
            .Append(box.ScaleTo(0.8, ShakeSeconds)).Join(box.ShakePosition(6, 3, ShakeSeconds, vibrato: 18))
            .Call(() =>
            {
                box.Scale = 1;
                box.SetItem(item, factor, isOpen: true);
                Stage.Add(ParticlePresets.Popper(), box.Position).PlayOnce();
                Audio.PlayOneShot(Audio.Clip("snow_pop"));
                Audio.PlayOneShot(ShotPickClip(item.Type));
            })
            .Wait(0.5);
        // SetItem has shown the amount divided by the factor, and Multiply now counts it up to the
        // whole.
        if (factor > 1) Multiply(show, box, item, factor);

        var (levelReward, missed) = (reply.LevelUpReward, reply.PopItems.FindAll(other => !other.IsOpen));
        // Without a level reward the pop's own prize flies here and calls reveal; otherwise reveal
        // is left to ShowLevelReward.
        if (levelReward is null) show.Call(() => Fly(Reward.Of(reply.Rewards ?? new()) with { AlbumPacks = [] }, box, reveal));
        // Either a level reward or unopened boxes in the reply mean that the level is over.
        if (levelReward is not null || missed.Count > 0) EndLevel(show, missed, levelReward, reveal);
        else show.Call(EndMove);
        return true;
    }

    /// <summary>The multiplier counts down while the prize counts up.</summary>
    void Multiply(Sequence show, PopEventItem box, EventPopItem item, int factor)
    {
        // The resting place is kept, as the multiplier has to return there after the count.
        var (rest, prize) = (MultiplierVal.Position, item.Amount());
        show.Call(() =>
            {
                box.ZIndex = 2;
                Shadow.FadeIn(0.5);
            })
            .Append(MultiplierVal.MoveTo(MultiplierTextToGoPos, 0.5)).Join(MultiplierVal.ScaleTo(2, 0.5))
            .Call(() =>
            {
                Audio.PlayOneShot(Audio.Clip("whoosh_gift"));
                var flight = Stage.Add(ParticlePresets.Collect(EventPrizes.Sprite(item.Type, EventTheme), box), MultiplierTextToGoPos);
                flight.ZIndex = 3;
                flight.PlayOnce();
            })
            .Wait(1.5);
        // Only the last ten steps are shown: a factor of 25 runs steps 16 to 25, and the
        // multiplier falls from X10 to X1.
        foreach (var step in Enumerable.Range(1, factor).TakeLast(MostCounts))
        {
            show.Call(() =>
            {
                ShowMultiplier(factor - step + 1);
                // Whole division drops a remainder, so the last step takes the prize itself: 100
                // at factor 3 shows 33, 66 and then 100, not 99.
                box.SetValue(item, step == factor ? prize : prize / factor * step, animate: true);
                Audio.PlayOneShot(Audio._audio.HandmeterPos.Ratio(step));
            }).Wait(0.15);
        }
        show.Wait(1).Call(() => Shadow.FadeOut(0.5))
            .Append(MultiplierVal.MoveTo(rest, 0.5)).Join(MultiplierVal.ScaleTo(1, 0.5))
            .Call(() => box.ZIndex = 0);
    }

    /// <summary>
    /// Shows the missed boxes in grey, 0.1 seconds apart, then leaves two seconds to look at them.
    /// Without a level reward, Receive's flight has already called reveal, so it goes straight to
    /// Restart.
    /// </summary>
    void EndLevel(Sequence show, List<EventPopItem> missed, SideProductModel? levelReward, Action reveal)
    {
        show.Wait(1);
        foreach (var item in missed)
        {
            show.Call(() =>
            {
                PopItems.ElementAtOrDefault(item.Id)?.SetItem(item, 1, isOpen: false);
                Audio.PlayOneShot(Audio.Clip("snow_miss"));
            }).Wait(0.1);
        }
        show.Wait(2).Call(() =>
        {
            if (levelReward is null) Restart();
            else ShowLevelReward(levelReward, reveal, Restart);
        });
    }

    /// <summary>
    /// The old boxes shrink together, then new ones are laid before EndMove. IsPlaying stays true
    /// until that point, which keeps a change of points from calling SetPoints and replacing the
    /// boxes in the middle of the show.
    /// </summary>
    void Restart()
    {
        Audio.PlayOneShot(Audio._audio.panelSwipeOut);
        var show = this.Sequence();
        PopItems.ForEach(box => show.Insert(0, box.Vanish()));
        show.Call(() =>
        {
            Audio.PlayOneShot(Audio._audio.panelSwipeIn);
            LayBoxes();
            EndMove();
        });
    }
}
