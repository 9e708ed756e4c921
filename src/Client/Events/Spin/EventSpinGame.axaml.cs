/*
 * Runs the slot for one level of the map, from the key press to the prize. Spin sends the request
 * while the reels rise and turn; Receive books the reply and sets when the reels may and must
 * stop; SpinStop lands them and CheckResponseRewards picks the show. CompleteSpin ends the move
 * and, in auto mode, starts the next one. A level-up closes the slot instead, and OnGone then has
 * the map redrawn. The step chosen in _spinIndex sets both cost and multiplier and must hold still
 * during a move.
 */
using Avalonia.Interactivity;

namespace Vell.Client;

/// <summary>The spin event's slot: three reels that stop on the server's symbols. Holding the key spins on by itself.</summary>
public sealed partial class EventSpinGame : EventPage
{
    const double StoppableAfter = 0.4, StopsAfter = 2.2, SymbolSize = 190, IngredientStays = 1;
    const int PayLine = 1;

    static readonly SoundClip[] SlotItemIconsClips = [Audio.Clip("reel_stop0"), Audio.Clip("reel_stop1"), Audio.Clip("reel_stop2")];
    static readonly SoundClip[] Brews = [Audio.Clip("brew_low"), Audio.Clip("brew_medium"), Audio.Clip("brew_high")];

    readonly EventSpinDefault _map;
    readonly SlotReel[] _reels;
    readonly SoundSource _spinning;
    readonly ParticleView _progressParticle = ParticlePresets.Sparkles(590, 30);
    List<string> _icons = [];
    Sequence? _sequenceSpin;
    /// <summary>
    /// Set only while a reply is in and the reels may be stopped by hand; null before that and
    /// again once they are landing.
    /// </summary>
    Action<bool>? _stop;
    string _ingredient = "";
    long _target;
    int _spinIndex;
    bool _isAutoSpin;

    public EventSpinGame(EventSpinDefault map) : base(PokerEventType.Spin, map.Music)
    {
        InitializeComponent();
        _map = map;
        _reels = [.. Reels.Children.Cast<SlotReel>()];
        _progressParticle.IsVisible = false;
        Stage.Add(_progressParticle, new Point(-73, 318));
        _spinning = ScreenMusic.Source(this, Audio.Clip("reel_spin"), group: "Sfx");
        SpinButton.Click += (_, _) => Spin();
        // The button handles pointer events itself, so these two handlers listen on the tunnel
        // route, which comes before it.
        SpinButton.AddHandler(PointerPressedEvent, (_, _) => Hold(), RoutingStrategies.Tunnel);
        SpinButton.AddHandler(PointerReleasedEvent, (_, _) => LetGo(), RoutingStrategies.Tunnel);
        StopButton.Click += (_, _) => StopButtonAction();
        BuyButton.Click += (_, _) => OpenOffer(gameIn: true);
        MultiplierButton.Click += (_, _) => TakeSpinCount();
        InfoButton.Click += (_, _) => Ask(new EventPayTable(Level, Multiplier));
    }

    /// <summary>
    /// Without any steps in the config Cost is 0, and the first test keeps that from counting as a
    /// free spin.
    /// </summary>
    public bool IsHaveSpin => Cost > 0 && Mine.Point >= Cost;

    /// <summary>
    /// Begin keeps the ingredient of the level being played; once the schedule moves to the next
    /// level the two differ. This relies on neighbouring levels having different ingredients.
    /// </summary>
    bool IsLevelOver => EventLevelItem.IngredientOf(Schedule.Level) != _ingredient;
    int[] Spins => Schedule.Event.Config.Spins;
    int Cost => Spins.ElementAtOrDefault(_spinIndex);
    int Multiplier => EventRules.SpinMultiplier(Schedule.Event.Config, Cost);

    public void TakeSpinCount()
    {
        // Locked during a move because the result still reads the step: the ingredient count is
        // shown times Multiplier, and the brew sound follows _spinIndex.
        if (IsPlaying || Spins is []) return;
        _spinIndex = (_spinIndex + 1) % Spins.Length;
        Audio.PlayOneShot(Audio._audio.HandmeterPos.Ratio(_spinIndex));
        SetPoints();
    }

    public void Spin()
    {
        if (IsPlaying || !IsHaveSpin) return;
        var (request, startedAt) = (new EventSpinRequest { EventId = Schedule.Event.Id, Spin = Cost }, Clock.Now);
        SpinWin.Text = "";
        Audio.PlayOneShot(Audio.Clip("witch_spin"));
        _spinning.Play();
        _sequenceSpin = this.Sequence();
        // The reels start together but rise for 0.2, 0.3 and 0.4 seconds, so they begin to spin
        // one after another.
        foreach (var (i, reel) in _reels.Index()) _sequenceSpin.Insert(0, reel.Rise(200 - 25 * i, 0.2 + 0.1 * i).OnComplete(reel.Spin));
        Play<EventSpinResponse>((reply, failed) => Api.Events.Spin(request, reply, failed), reply => Receive(reply, startedAt), SpinError);
        SetPoints();
    }

    public void StopButtonAction()
    {
        // Comes before the null check, so that the key ends auto mode even while the reels cannot
        // be stopped yet.
        SetAuto(false);
        if (_stop is null) return;
        Audio.SfxStop();
        Audio.PlayOneShot(Audio.Clip("pop_down"));
        _stop(false);
    }

    protected override void Begin()
    {
        _ingredient = EventLevelItem.IngredientOf(Schedule.Level);
        _target = Level.Target;
        // The ingredient must stay first: ShowSymbols skips one entry to leave it out of the idle
        // pay line.
        _icons = [_ingredient, .. Level.PayTables.Select(prize => SpriteOf(prize.Type))];
        ProfileItem.Sprite = _ingredient;
        LevelText.With(("level", Schedule.Level + 1));
        WinPotText.Amount = RaisedChips(Level.Rewards?.Chip ?? 0);
        SpinWin.Text = Localization.Text("SpinEvent/ThreeAlike");
        SetLevelProgress(Mine.Current, seconds: 0);
        foreach (var reel in _reels)
        {
            reel.Symbols = $"{_ingredient} 💵 🪙 💰 🎴";
            for (var row = 0; row < 3; row++)
            {
                var symbol = reel.Face.Add(new SpriteView { Width = SymbolSize, Height = SymbolSize });
                symbol.Opacity = row == PayLine ? 1 : 0.55;
                symbol.Scale = row == PayLine ? 0.9 : 0.7;
            }
        }
        ShowSymbols([]);
        SetPoints();
    }

    protected override void AddInfoPages(EventInfo info) => EventSpinDefault.AddPages(info);

    protected override void SetPoints()
    {
        MultiplierText.Text = $"{Cost} {EventTheme.Point}  ×{Multiplier}";
        StopButton.IsVisible = IsPlaying;
        SpinButton.IsVisible = !IsPlaying && IsHaveSpin;
        BuyButton.IsVisible = !IsPlaying && !IsHaveSpin;
    }

    protected override void OnGone()
    {
        if (!_map.IsGone && IsLevelOver) _map.ResetMap();
    }

    string SpriteOf(EventRewardType type) => type == EventRewardType.EventItem ? _ingredient : EventPrizes.Sprite(type, EventTheme);

    void Hold() => AutoFiller.To(Ring.ValueProperty, 1, 1).Delay(0.2).Ease(Ease.Linear)
        .OnStart(() => Audio.PlayOneShot(Audio.Clip("progress")))
        .OnComplete(() =>
        {
            SetAuto(true);
            Spin();
        });

    /// <summary>
    /// Let go before the ring is full, auto is still off and the ring drops to empty; afterwards
    /// auto is on and stays on.
    /// </summary>
    void LetGo() => SetAuto(_isAutoSpin);

    void SetAuto(bool isOn)
    {
        _isAutoSpin = isOn;
        AutoFiller.KillTweens();
        AutoFiller.Value = isOn ? 1 : 0;
        HoldText.TranslationName = isOn ? "SpinEvent/Auto" : "SpinEvent/Hold";
    }

    bool Receive(EventSpinResponse reply, double startedAt)
    {
        if (reply.Status != 1) return false;
        // The level's chips and gold are part of the spin's rewards already.
        var reveal = Book(reply.Event, reply.Rewards, new() { AlbumPack = reply.LevelUpReward?.AlbumPack });
        // The reply is booked by now, so a screen closed in the meantime loses just the show, not
        // the rewards.
        if (this.IsGone) return true;
        var passed = Clock.Now - startedAt;
        var waiting = this.Sequence();
        // Both times count from the key press. A reply after 1 second can be stopped at once and
        // stops by itself 1.2 seconds later; one after 3 seconds stops right away.
        waiting.Call(Math.Max(0, StoppableAfter - passed), () => _stop = Stop).Call(Math.Max(0, StopsAfter - passed), () => Stop(true));
        return true;

        void Stop(bool isAuto)
        {
            // Cancels the automatic stop after one by hand, which would otherwise play the rewards
            // a second time.
            waiting.Kill();
            SpinStop(reply.Slot, isAuto).Call(() => CheckResponseRewards(reply, reveal));
        }
    }

    void SpinError()
    {
        SetAuto(false);
        SpinWin.Text = Localization.Text("SpinEvent/Failed");
        // Empty results land on idle symbols. If the schedule has left this level the slot closes,
        // otherwise the move ends and the keys return.
        SpinStop([], isAuto: false).Call(IsLevelOver ? Close : EndMove);
    }

    Sequence SpinStop(List<EventLevelReward> slot, bool isAuto)
    {
        _stop = null;
        // A failed request can come back before the longest rise, 0.4 seconds, is over, so the
        // rises are finished before the landing begins.
        _sequenceSpin?.Complete();
        _spinning.Stop();
        ShowSymbols(slot);
        var (landing, seconds) = (this.Sequence(), isAuto ? 0.5 : 0.1);
        foreach (var (i, reel) in _reels.Index())
        {
            // By itself the reels land 0.3 seconds apart, each with its own sound; by hand they
            // land together, and one sound is enough.
            landing.Call(isAuto ? 0.3 * i : 0.1, () =>
            {
                reel.Land(seconds);
                if (isAuto || i == 0) Audio.PlayOneShot(SlotItemIconsClips[i]);
            });
        }
        return landing.Wait(0.5 + seconds);
    }

    /// <summary>Without a result the pay line shows three different symbols, so that it never looks like a win.</summary>
    void ShowSymbols(List<EventLevelReward> slot)
    {
        // Each reel takes its own entry of the shuffled pay table icons; with fewer than three of
        // them a reel gets no picture on the line.
        var idle = _icons.Skip(1).Shuffle().ToList();
        foreach (var (i, reel) in _reels.Index())
        {
            var onLine = slot.ElementAtOrDefault(i) is { } symbol ? SpriteOf(symbol.Type) : idle.ElementAtOrDefault(i);
            foreach (var (row, view) in reel.Face.Children.Cast<SpriteView>().Index())
                view.Sprite = row == PayLine ? onLine : _icons[Random.Shared.Next(_icons.Count)];
        }
    }

    void CheckResponseRewards(EventSpinResponse reply, Action reveal)
    {
        var (won, items) = (reply.Rewards ?? new(), reply.Slot.Count(symbol => symbol.Type == EventRewardType.EventItem));
        // One ingredient is enough and goes before three alike. The pattern also keeps out an
        // empty slot, for which TrueForAll would be true.
        if (items > 0) GainIngredient(items, reply, reveal);
        else if (reply.Slot is [var first, ..] && reply.Slot.TrueForAll(symbol => symbol.Type == first.Type)) GainPrize(first.Type, won, reveal);
        else
        {
            SpinWin.Text = WinLine(won);
            Audio.PlayOneShot(Audio.Clip("coins_short"));
            reveal();
            CompleteSpin();
        }
    }

    void GainPrize(EventRewardType type, SideProductModel won, Action reveal)
    {
        // EventPrizes.Amount looks at chips before gold, so a gold win reads its own field.
        var amount = type == EventRewardType.Gold ? Localization.Amount($"{won.Gold}", "General/Gold") : EventPrizes.Amount(won);
        SpinWin.Text = WinLine(won) ?? EventPrizes.Name(type);
        Audio.PlayOneShot(Audio.Clip("win_small"));
        Fly(new() { Chips = won.Chip, Gold = won.Gold }, Gain, reveal);
        Gain.Play(SpriteOf(type), amount, stay: 2).Call(CompleteSpin);
    }

    /// <summary>None for what is neither chips nor gold.</summary>
    static string? WinLine(SideProductModel won) =>
        won.Gold > 0 ? Localization.Amount(won.Gold.ToChipKMB(), "General/Gold")
        : won.Chip > 0 ? Localization.Amount(won.Chip.ToChipKMB(), "General/Chips") : null;

    void GainIngredient(int count, EventSpinResponse reply, Action reveal)
    {
        var level = reply.LevelUpReward;
        SpinWin.Text = Localization.Text("SpinEvent/Ingredient");
        Audio.PlayOneShot(Audio.Clip("sparkle"));
        // Without a level-up the booked rewards show at once; otherwise reveal is handed on to
        // ShowLevelReward.
        if (level is null) reveal();
        var show = Gain.Play(_ingredient, $"+{count * Multiplier}", IngredientStays, flyTo: ProfileItem);
        // Pop plus the stay, 1.3 seconds, is the moment the picture takes off for the ProfileItem.
        show.Call(PrizeShow.Pop + IngredientStays, () => Audio.PlayOneShot(Audio.Clip("whoosh_gift"))).Call(() =>
        {
            // With five steps, 0 to 2 sound low and 3 medium; step 4 is medium for one ingredient
            // and high for more.
            Audio.PlayOneShot(Brews[ProgressPitch(_spinIndex, Spins.Length, count)]);
            Use.BumpAnim(ProfileItem, 1.3, 1, 0.6);
            // A level-up fills the bar to the target kept from Begin, since the booked progress
            // need not belong to the level on show. The longer wait of 1.6 seconds outlasts the
            // rise of 1 second and the sparkles' fade of 0.5.
            SetLevelProgress(level is null ? Mine.Current : _target, seconds: 1);
        }).Wait(level is null ? 0.3 : 1.6).Call(() =>
        {
            if (level is null) CompleteSpin();
            else ShowLevelReward(level, reveal, Close, _ingredient);
        });
    }

    /// <summary>From 0, low, to 2: the higher the step and the more ingredients, the higher the brew bubbles.</summary>
    static int ProgressPitch(int step, int steps, int count) =>
        step <= steps / 2 ? 0 : step == steps / 2 + 1 || step == steps - 1 && count == 1 ? 1 : 2;

    void SetLevelProgress(long current, double seconds)
    {
        ProgressText.Text = $"{current} / {_target}";
        // Stops a rise still running, which would pull the bar against the new value.
        ProgressSlider.KillTweens();
        var rise = ProgressSlider.To(ProgressBar.ValueProperty, Use.ToShare(current, _target), seconds);
        if (seconds == 0) return;
        _progressParticle.FadeIn(0.1);
        rise.OnComplete(() => _progressParticle.FadeOut(0.5));
    }

    void CompleteSpin()
    {
        // Falls back to the last step the points can pay: with steps 1, 3 and 10 and 5 points left
        // that is index 1. With none payable the -1 becomes 0.
        if (!IsHaveSpin) _spinIndex = Math.Max(0, Array.FindLastIndex(Spins, cost => cost <= Mine.Point));
        EndMove();
        // Tested after the fallback, so auto mode goes on at a cheaper step and ends when no step
        // is payable or another screen lies on top.
        if (!IsHaveSpin || Top != this) SetAuto(false);
        if (Mine.Point == 0 && Top == this) OpenOffer(gameIn: true);
        // Must follow EndMove, because Spin does nothing while a move is being played.
        if (_isAutoSpin) Spin();
    }
}
