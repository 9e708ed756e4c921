/*
 * Runs one roll from the key press to the next free key. SpinWheel sends the request, and Receive
 * books the reply, then builds one sequence: the die or the wheel, a hop for each cell, and the
 * ending that Land picks. The endings other than a finished round go through Collect to EndRoll,
 * which ends the move; a finished round ends it through LevelUp. The result is booked before the
 * show starts, so the position and factor from before the roll are handed along separately.
 */
namespace Vell.Client;

/// <summary>The step event: the die walks the player's marker over the board, to where the server has put it.</summary>
[ScreenAddress("StepEvent")]
public sealed partial class EventStepDefault : EventPage
{
    const double StepSeconds = 0.5;

    /// <summary>One for each step of a walk.</summary>
    static readonly SoundClip[] StepClisp = [.. Enumerable.Range(0, DiceRoll.Faces).Select(step => Audio.Clip($"hop{step}"))];

    public EventStepDefault() : base(PokerEventType.Step)
    {
        InitializeComponent();
        WinPageKey.Position = StepEventMap.Finish;
        SpinButton.Click += (_, _) => SpinWheel();
        BuyButton.Click += (_, _) => OpenOffer(gameIn: true);
        PayTableKey.Click += (_, _) => Ask(new StepPayTable(Level));
        SwapKey.Click += (_, _) => SwapDie();
        Die.Face = Random.Shared.Next(DiceRoll.Faces) + 1;
        WinPageKey.Click += (_, _) => OpenWinPage();
    }

    /// <summary>
    /// Worked out anew at each read, so a check after a roll uses the level and state of that
    /// moment.
    /// </summary>
    long Cost => EventRules.StepCost(Level, Mine);

    /// <summary>One roll.</summary>
    public void SpinWheel()
    {
        if (IsPlaying) return;
        // Having exactly the cost is enough. With too few points no request is sent and the offer
        // opens instead.
        if (Mine.Point < Cost)
        {
            OpenOffer(gameIn: true);
            return;
        }
        // Mine is read before the request goes out, because Receive needs the old position to walk
        // from and Land the old factor.
        var (request, before) = (new EventSpinRequest { EventId = Schedule.Event.Id }, Mine);
        // SetPoints enables both again. Receive looks at which of die and wheel is visible, so
        // they must not be swapped while a reply is awaited.
        SpinButton.IsEnabled = SwapKey.IsEnabled = false;
        Play<EventJumpResponse>((reply, failed) => Api.Events.Step(request, reply, failed), reply => Receive(reply, before), EndMove);
    }

    /// <summary>The number wheel takes the die's place, or gives it back.</summary>
    public void SwapDie()
    {
        // The second line reads what the first has just set, so exactly one of the two is shown.
        // Receive relies on that to choose which one plays the number.
        Wheel.IsVisible = Die.IsVisible;
        Die.IsVisible = !Wheel.IsVisible;
        SpinButton.Content = Localization.Text(Wheel.IsVisible ? "SpinEvent/Spin" : "StepEvent/Roll");
        (Wheel.IsVisible ? Wheel : (Control)Die).ScaleTo(1, 0.3).From(0.5).Ease(Ease.OutBack);
    }

    public void OpenWinPage()
    {
        // A level without rewards, or with no chips in them, falls back to the board's own round
        // prize. SetPoints hides the prize in that case.
        var prize = Level.Rewards is { Chip: > 0 and var chips } ? chips : StepBoard.RoundChips;
        var page = new StackPanel { Spacing = 16 };
        page.Add(new Panel { Height = 300, Children = { EventInfo.Group("💰", "💘", "🌹") } });
        page.Add(new AmountText { Classes = { "display", "centred" }, Amount = RaisedChips(prize) });
        page.Add(new LocalizedText { Classes = { "body", "lead" }, TranslationName = "StepEvent/WinPage/Text" });
        Ask(new PopupView { Header = Localization.Text("StepEvent/WinPage/Title"), Content = page, DismissOnVeil = true });
    }

    protected override void Begin()
    {
        ProfilePointer.UserId = Values.MyInfo.UserId;
        ProfilePic.Reference = Values.MyInfo.PictureUrl;
        Map.Fill(Level);
        // Passed without animation first. SetPoints passes the same cell again with animation, but
        // by then no piece changes, so opening the page sets off no flashes.
        Map.PassTo((int)Mine.Current, animate: false);
        DieHolder.MoveYTo(DieHolder.Y + 10, 0.75).Ease(Ease.InOutSine).Forever(Loop.Yoyo);
        SetPoints();

        // A round that ended while the screen was being closed has left its choice open.
        var emojis = Level.Rewards?.Emojis ?? [];
        // Both are needed: a choice still owed, and at least one offered emoji that the player
        // lacks. The reward made here holds only emojis and there is nothing left to reveal, hence
        // the empty action.
        if (Mine.EmojiCollectableCount > 0 && emojis.Exists(StepEventEmojis.IsCollectable)) LevelUp(new() { Emojis = emojis }, () => { });
    }

    protected override void AddInfoPages(EventInfo info)
    {
        AddEarningPage(info);
        info.AddPage("StepEvent/Info/Roll", () => EventInfo.Group("🎲", "🌹", "💰"));
        info.AddPage("StepEvent/Info/Cells", () => EventInfo.Group("🕳️", "🕊️", "🌟"));
    }

    protected override void SetPoints()
    {
        var isShort = Mine.Point < Cost;
        ProfilePointer.Position = StepEventMap.PlaceOf((int)Mine.Current);
        // Fill returns at once unless the level has changed. After a change the new pieces start
        // unpassed, so PassTo must follow it.
        Map.Fill(Level);
        Map.PassTo((int)Mine.Current);
        var prize = Level.Rewards?.Chip ?? 0;
        RoundPrize.IsVisible = prize > 0;
        RoundText.Text = RaisedChips(prize).ToShortDollars();
        CostValueText.Text = $"{Cost} {EventTheme.Point}";
        CostValueText.Classes.Set("loss", isShort);
        SpinButton.IsEnabled = SwapKey.IsEnabled = true;
        Wheel.Dim();
        // Only one of the two keys shows: rolling when the points cover the cost, buying when they
        // do not.
        SpinButton.IsVisible = !isShort;
        BuyButton.IsVisible = isShort;
        FactorText.Text = $"×{Mine.Factor}";
        FactorBadge.IsVisible = Mine.Factor > 1;
    }

    [Opens(ViewerType.StepEvent)]
    static void OpenEvent() => RunningEvents.Open(PokerEventType.Step);

    bool Receive(EventJumpResponse reply, UserEvent before)
    {
        if (reply.Status != 1) return false;
        // A pack counts also in a roll that ends the round.
        var reveal = Book(reply.Event, reply.LevelUpReward ?? reply.Rewards, new() { AlbumPack = reply.Rewards?.AlbumPack });
        // Comes after Book, so a reply that arrives when the page is gone is still booked and only
        // its show is dropped. It returns true because the reply itself was good.
        if (this.IsGone) return true;

        // The cell that the dice alone lead to, held on the board. Near the end the walk can
        // therefore have fewer hops than the number rolled.
        var landing = (int)Math.Clamp(before.Current + reply.Dice, 0, StepBoard.Last);
        var show = Wheel.IsVisible ? Wheel.CreateStep(reply.Dice) : Die.Roll(reply.Dice);
        // Skips the cells up to and including the old one. From cell 4 with a 3 the cells are 5, 6
        // and 7, and step counts 0, 1, 2 for the sounds.
        foreach (var (step, cell) in Enumerable.Range(0, landing + 1).Skip((int)before.Current + 1).Index())
        {
            show.Append(ProfilePointer.JumpTo(StepEventMap.PlaceOf(cell), 50, StepSeconds)).Call(() =>
            {
                Audio.PlayOneShot(StepClisp.Ratio(step));
                Map.PassTo(cell);
            });
        }
        Land(show, landing, reply, before.Factor, reveal);
        return true;
    }

    /// <summary>
    /// Appends the ending to the walk. The first case that fits wins, so a level reward goes before
    /// a super spin, and both before any move off the cell. Here cell is where the dice led, while
    /// current is read from Mine after the booking.
    /// </summary>
    void Land(Sequence show, int cell, EventJumpResponse reply, int factor, Action reveal)
    {
        var current = (int)Mine.Current;
        if (reply.LevelUpReward is { } levelReward)
        {
            show.Append(ProfilePointer.JumpTo(StepEventMap.Finish, 120, 1)).Call(() => LevelUp(levelReward, reveal));
        }
        else if (reply.SuperSpinReward.Count > 0)
        {
            show.Call(() => new SuperSpinPanel().Show(reply, () => Collect(reply.Rewards ?? new(), reveal)));
        }
        else if (current == 0)
        {
            // The marker is moved while its scale is 0, so the move itself is not seen. Collect
            // gets an empty prize: it brings no chips or pack, but EndRoll must still run.
            show.Call(() => Audio.PlayOneShot(Audio.Clip("black_hole")))
                .Append(ProfilePointer.ScaleTo(0, 0.6)).Join(ProfilePointer.TurnBy(720, 0.6))
                .Call(() => ProfilePointer.Position = StepEventMap.PlaceOf(current))
                .Append(ProfilePointer.ScaleTo(1, 0.6))
                .Call(() => Audio.PlayOneShot(Audio.Clip("petals_back")))
                .Call(() => Collect(new(), reveal));
        }
        else
        {
            // The roll ended elsewhere than the dice led, so the marker jumps on. With cell 7 and
            // current 3 it goes back to the sound of whoosh_gift; with current 12 it goes ahead to
            // petals_back.
            if (current != cell)
            {
                show.Call(() => Audio.PlayOneShot(Audio.Clip(current > cell ? "whoosh_gift" : "petals_back")))
                    .Append(ProfilePointer.JumpTo(StepEventMap.PlaceOf(current), 110, 1)).Call(() => Map.PassTo(current));
            }
            show.Call(() => StepRewardAnim(reply.Rewards ?? new(), factor, reveal));
        }
    }

    /// <param name="factor">The one that waited before this roll.</param>
    void StepRewardAnim(SideProductModel won, int factor, Action reveal)
    {
        // No prize to show, but Collect is still called, since the move ends through it.
        if (EventPrizes.Of(won) is not var (type, value))
        {
            Collect(won, reveal);
            return;
        }
        Audio.PlayOneShot(Audio.Clip(type == EventRewardType.EventItem ? "roses" : "win_small"));
        // The waiting factor is shown only if the prize brings none of its own. With 3 waiting, a
        // won.Factor of 0 shows 3, and a won.Factor of 2 shows 1.
        var (sprite, usedFactor) = (EventPrizes.Sprite(type, EventTheme, value), won.Factor < 1 ? factor : 1);
        Gain.Play(sprite, EventPrizes.Amount(won), stay: 2, ProfilePointer, usedFactor).Call(() => Collect(won, reveal));
    }

    /// <summary>The next roll may begin while chips still fly, but not before a pack has been offered.</summary>
    void Collect(SideProductModel won, Action reveal)
    {
        if (this.IsGone) return;
        Fly(new() { Chips = won.Chip, Gold = won.Gold }, ProfilePointer, reveal);
        // With a pack, EndRoll waits until the pack is closed; without one it runs right away and
        // does not wait for the flight begun above.
        if (won.AlbumPack is { } pack) AlbumPacks.Open(pack, isNext: true, closed: EndRoll);
        else EndRoll();
    }

    void EndRoll()
    {
        // Checked again, because the page may have gone while a pack was open.
        if (this.IsGone) return;
        EndMove();
        // The offer opens by itself only if this page is on top, so it does not cover another one.
        if (Mine.Point < Cost && Top == this) OpenOffer(gameIn: true);
    }

    void LevelUp(SideProductModel reward, Action reveal)
    {
        var emojis = new StepEventEmojis(reward.Emojis);
        // EndMove is passed rather than EndRoll, so closing this panel does not open the offer for
        // points.
        var panel = ShowLevelReward(reward, reveal, EndMove);
        panel.Choice.IsVisible = true;
        panel.Choice.Add(emojis);
        // The choice is read on closing, so it can change until then. Collect does nothing if no
        // emoji is chosen or the player already has it.
        panel.Closed += () => emojis.Collect(Schedule);
    }
}
