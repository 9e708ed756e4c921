/*
 * Runs a game whose outcome the server decides spin by spin. Initialize takes up the state the
 * server reports, and Select fills the reels from the chosen product. A press calls Spin, the
 * reply goes to Spun, and StopReel, called by a second press or by the timer, lets a reel settle
 * on what was won. SlotStopped then moves spinnerIndex on, which decides the live key, the lit
 * reels and the winnings listed. The third spin turns the last three reels together, and Finish
 * shows the whole reward once they have stopped in turn.
 */
namespace Vell.Client;

/// <summary>A game of three spins on five reels: chips, their multiplier, and then gold, a booster and a pack, which stop one after the other.</summary>
public sealed partial class SpecialMagicSlot : DynamicPartialOffer
{
    public static readonly SideProductType[] Kinds =
        [SideProductType.Chip, SideProductType.Multiplier, SideProductType.Gold, SideProductType.Boost, SideProductType.AlbumPack];

    /// <summary>
    /// Three keys serve five reels: key 2 sets reels 2, 3 and 4 going at once.
    /// </summary>
    const int LastButton = 2;
    const double AutoStopSeconds = 2, SettleSeconds = 0.6, Speed = -16;

    static readonly (uint Ground, uint Lights) FreeTint = (0xFFA626B4, 0xFFFF9CFF), PaidTint = (0xFF4A20C0, 0xFF9C8CFF);

    readonly Reel[] _reels = [.. Kinds.Select(_ => new Reel { Pitch = 140 })];
    readonly Button[] _spinButtons;
    readonly SoundSource _spinSound;
    readonly ParticleView _lights = ParticlePresets.Sparkles(1480, 780);
    List<DynamicProduct> _purchaseAbleProducts = [];
    DynamicProduct _selectedProd = new();
    OfferScheduleResult _schedule = new();
    SideProductModel _won = new();
    IDisposable? _hold;
    Job? _autoStop;
    bool _canPlay;

    public SpecialMagicSlot()
    {
        InitializeComponent();
        _spinButtons = [Spin0, Spin1, Spin2];
        (_lights.Duration, _lights.Y) = (3, 70);
        Stage.Children.Insert(1, _lights);
        _spinSound = ScreenMusic.Source(this, Audio.Clip("timer_ticking"), pitch: 2, group: "Sfx");
        Spinners.Children.AddRange(_reels);
        foreach (var key in _spinButtons) key.Click += (_, _) => Spin();
        slider.Moved += () => Select(_purchaseAbleProducts[(int)slider.Step]);
        PayTableButton.Click += (_, _) => new MagicSlotPayTableList(_selectedProd).Open();
        Purse.Follow(this, () => Owned.Show(Purse.Chips, Purse.Gold));
        ScreenMusic.Play(this, ScreenMusic.Source(this, "music_bossa"));
    }

    /// <summary>How many reels have stopped.</summary>
    public int spinnerIndex { get; private set; }

    /// <summary>What stands in the middle of each reel.</summary>
    public IEnumerable<object?> Middles => _reels.Select((reel, index) => PrizesOn(index).ElementAtOrDefault(reel.Index)?.Model);

    /// <summary>
    /// True while the timer waits for its moment, when the key means stop; StopReel cancels the
    /// timer, so a settling reel no longer counts as spinning.
    /// </summary>
    bool IsSpinning => _autoStop is { IsActive: true };

    public override void Initialize(DynamicOfferResponse response, OfferScheduleResult offerScheduleResult, bool purchaseSuccess)
    {
        _schedule = offerScheduleResult;
        // Leftovers of an earlier game go first: a pending stop or a running show would otherwise
        // act on the new state.
        _autoStop?.Cancel();
        _hold?.Dispose();
        _spinSound.Stop();
        Stage.KillTweens();
        Stage.Dress(_schedule);

        // Without a model the last play is set to now, so the test for the free game below fails
        // and only packets are offered.
        var game = Use.Cast<BarSlotUserOffer>(response.Model) ?? new() { LastPlayTime = Use.GetTime };
        var currentId = game.ProductId?.Contains("free") == true ? game.ProductId : game.ProductIds.FirstOrDefault();
        var current = response.Products.Find(product => product.Id == currentId);
        // Both times are in seconds: with a RepeatTime of 14400, shown as 4 hours, a game played
        // at 0 is free again from 14401.
        var free = game.LastPlayTime + response.RepeatTime < Use.GetTime ? response.Products.Find(product => product.Type == ProductType.Free) : null;
        _purchaseAbleProducts = [.. response.Products.Where(product => product.Type != ProductType.Free).OrderBy(product => product.Price)];
        _canPlay = (current ?? free) is not null;
        _won = current is null ? new() : game.Rewards;
        // A game under way resumes at its own reel; an index past the last key is brought back to
        // 2.
        spinnerIndex = current is null ? 0 : Math.Clamp(game.Index, 0, LastButton);

        slider.Reset(Math.Max(0, _purchaseAbleProducts.Count - 1), Math.Min(1, _purchaseAbleProducts.Count - 1));
        slider.IsVisible = BuyButton.IsVisible = !_canPlay;
        freeHoursText.With(("MagicFreeHours", response.RepeatTime / 3600));
        // Must come after _won is set and before the places are: Select puts each reel back to 0,
        // and StopOf searches the prizes of the selected product for what _won holds.
        Select(current ?? free ?? _purchaseAbleProducts.ElementAtOrDefault((int)slider.Step) ?? new());
        for (var reel = 0; reel < spinnerIndex; reel++) _reels[reel].Place = StopOf(reel);
        SetInteraction();
    }

    protected override void FreeKeys() => SetInteraction();

    List<SideProductResponse> PrizesOn(int reel) => _selectedProd.SideProducts.FindAll(side => side.Type == Kinds[reel]);

    void Select(DynamicProduct product)
    {
        _selectedProd = product;
        freeBuyButton.IsVisible = product.Type == ProductType.Free;
        var tint = freeBuyButton.IsVisible ? FreeTint : PaidTint;
        Stage.Colour = Color.FromUInt32(tint.Ground);
        _lights.Tints = [Color.FromUInt32(tint.Lights)];
        BuyButton.Sell(Use.FindProduct(product.Id), _schedule);

        // DefaultIfEmpty puts a single 0 into an empty list, since Max and Min throw on an empty
        // sequence of numbers. With chips of 1000 and 5000 and multipliers of 2 and 10, the range
        // runs from 1000 by 2 to 5000 by 10.
        var chips = PrizesOn(0).Select(side => Use.Cast<long>(side.Model)).DefaultIfEmpty().ToList();
        var multipliers = PrizesOn(1).Select(side => Use.Cast<double>(side.Model)).DefaultIfEmpty().ToList();
        winUptoText.Amount = OfferRules.Multiplied(chips.Max(), multipliers.Max());
        paidMinMax.Text = Localization.Text(
            "OfferGames/Magic/Range",
            ("most", Markup.Isolated(winUptoText.Amount.ToChipKMB("0.#"))),
            ("least", Markup.Isolated(OfferRules.Multiplied(chips.Min(), multipliers.Min()).ToChipKMB("0.#"))));
        foreach (var (index, reel) in _reels.Index())
        {
            reel.Stop();
            reel.Place = 0;
            reel.Show(PrizesOn(index), () => new MagicSlotSpinnerItem(), (item, prize) => item.Set(prize));
        }
    }

    /// <summary>
    /// The order here must match Kinds, as the same reel number indexes both.
    /// </summary>
    object? WonOn(int reel) => ((object?[])[_won.Chip, _won.Multiplier, _won.Gold, _won.Boost.FirstOrDefault(), _won.AlbumPack])[reel];

    /// <summary>At the first place that holds what was won; of equal boosters, at the last.</summary>
    int StopOf(int reel)
    {
        // Models arrive as plain objects, so both sides are turned into text by the same rule and
        // compared as such. On a reel of 2, 5, 10, 5 a won 5 is found at places 1 and 3, and the
        // reel stops at 1. If nothing matches, the place is 0.
        var won = LookAt(WonOn(reel));
        var places = PrizesOn(reel).Index().Where(prize => LookAt(prize.Item.Model) == won).Select(prize => prize.Index);
        return Kinds[reel] == SideProductType.Boost ? places.LastOrDefault() : places.FirstOrDefault();

        string LookAt(object? model) => Kinds[reel] switch
        {
            SideProductType.AlbumPack => Use.ToJson(Use.Cast<AlbumPackItem>(model)?.Packs),
            SideProductType.Boost => Use.ToJson(Use.Cast<Booster>(model)),
            _ => $"{Use.Cast<double>(model)}",
        };
    }

    /// <param name="isWaiting">For a reply, or for a reel to settle.</param>
    void SetInteraction(bool isWaiting = false)
    {
        foreach (var (index, key) in _spinButtons.Index())
        {
            // Just one key can be live, and it stays live while its reel spins so that it can stop
            // it. From spinnerIndex 3 on no key matches, and the last reels settle undisturbed.
            key.IsEnabled = _canPlay && !isWaiting && index == spinnerIndex;
            key.Content = Localization.Text(IsSpinning && index == spinnerIndex ? "OfferGames/Stop" : "OfferGames/Spin");
        }
        // Math.Min ties the last three reels together: at spinnerIndex 2 reels 2, 3 and 4 all
        // light up, while at 1 they stay dim.
        foreach (var (index, reel) in _reels.Index()) reel.FadeTo(spinnerIndex >= Math.Min(index, LastButton) ? 1 : 0.35, 0.3);
        Shop.IsVisible = spinnerIndex == 0;
        // Built anew from the reels that have stopped, so their places must be set before this
        // runs.
        rewards.DestroyChildren();
        for (var reel = 0; reel < spinnerIndex; reel++)
        {
            var model = PrizesOn(reel).ElementAtOrDefault(_reels[reel].Index)?.Model;
            if (MagicSlotSpinnerItem.LookOf(Kinds[reel], model) is { } look) rewards.Add(BenefitView.Figure(look));
        }
    }

    void Spin()
    {
        Audio.PlayOneShot(Audio.Clip(IsSpinning ? "pop_down" : "swoosh"));
        if (IsSpinning)
        {
            StopReel();
            return;
        }
        // Kept for the reply, which is judged against the step that was asked for; the keys are
        // off meanwhile, so no second request can start.
        var step = spinnerIndex;
        SetInteraction(isWaiting: true);
        Api.Products.SpinBarSlotOffer(_schedule.OfferId, _schedule.ScheduleId, reply => Spun(step, reply), Denied);
    }

    void Spun(int step, OfferBarSlotResult reply)
    {
        // A first spin in answer to the last one: that had been played before, and this begins the next game.
        if (reply is not { Success: true, Model: { } game } || (step == LastButton && game.Index == 1))
        {
            // Leaves before _won and spinnerIndex are touched, so the game stays where it was.
            Denied();
            return;
        }
        _won = game.Rewards;
        // The reply counts spins played: asked at step 0 and answered with 2, step becomes 1, reel
        // 0 is set straight to its prize below and reel 1 spins.
        step = Math.Clamp(game.Index - 1, step, LastButton); // a spin whose reply was lost has been played as well
        if (step == LastButton)
        {
            _hold = Purse.HoldBack(this, _won.Chip, _won.Gold);
            // Booked ahead of the check for IsShown, so closing the page during the request loses
            // only the show.
            Books.Grant(Reward.Of(_won));
        }
        if (!this.IsShown) return;

        for (; spinnerIndex < step; spinnerIndex++) _reels[spinnerIndex].Place = StopOf(spinnerIndex);
        foreach (var reel in step < LastButton ? [_reels[step]] : _reels[LastButton..]) reel.Spin(Speed);
        _spinSound.Play();
        _autoStop = this.After(AutoStopSeconds, StopReel);
        SetInteraction();
    }

    void StopReel()
    {
        // After a stop by hand the timer must not fire as well and stop a further reel.
        _autoStop?.Cancel();
        SetInteraction(isWaiting: true);
        // The ticking goes on after reels 2 and 3, because others still turn; it ends with reels
        // 0, 1 and 4.
        if (spinnerIndex is < LastButton or 4) _spinSound.Stop();
        _reels[spinnerIndex].StopAt(StopOf(spinnerIndex), SettleSeconds).OnComplete(SlotStopped);
    }

    void SlotStopped()
    {
        Audio.PlayOneShot(Audio.Clip($"meter_up{spinnerIndex + 2}"));
        Audio.PlayOneShot(Audio.Clip(spinnerIndex == 1 ? "bonus_open" : "sparkle"));
        // The burst belongs to the reel that has just stopped; only then does the index move on,
        // so the sounds above still use the old one, from meter_up2 to meter_up6.
        Burst(ParticlePresets.Flash(), _reels[spinnerIndex++]);
        SetInteraction();
        // At 1 and 2 the player has to spin again. At 3 and 4 the next reel is stopped without a
        // press, and 5 is tested first because no reel has that number.
        if (spinnerIndex == _reels.Length) Finish();
        else if (spinnerIndex > LastButton) StopReel();
    }

    void Finish()
    {
        var won = Reward.Of(_won);
        // The item nearest the middle line shows the chips won; its text counts from the reel's
        // value up to the final amount.
        var chips = _reels[0].Children.Cast<MagicSlotSpinnerItem>().MinBy(item => Math.Abs(item.Y))?.valueText;
        var start = Use.Cast<long>(Middles.First());
        Audio.PlayOneShot(Audio.Clip("win_big"));
        Burst(ParticlePresets.Collect("🌟", _reels[0]), _reels[1]);
        Stage.Sequence()
            .Call(1, () => chips?.Count(start, won.Chips, 0.5, amount => amount.ToShortDollars()))
            .Call(1.6, () =>
            {
                RewardShow.Play(won with { AlbumPacks = [] }, _reels[0]);
                _hold?.Dispose();
            })
            .Call(5, () =>
            {
                DynamicOffer.Instance?.LoadPurchase(LoadPurchaseType.CloseLoader);
                // Opens just when the reward holds exactly one pack; RewardShow was given none, so
                // the pack is not shown twice.
                if (won.AlbumPacks is [var pack]) AlbumPacks.Open(pack, isNext: true);
            });
    }

    void Burst(ParticleView particles, Control at)
    {
        Stage.Add(particles, Stage.ToLocal(at.WorldPosition)).PlayOnce();
    }
}
