/*
 * Sells wheel packets and plays their spins on one page, which switches between the purchase panel
 * and the game. Show chooses the panel by whether the session has a spin left. Spin asks the
 * server, Spun books the reply at once, and Play then acts out the path that the reply has already
 * fixed. The state works as a lock: spins and renewals are taken up only in ReadyToSpin, and
 * ChangeGameState passes each step on to the keys, the lights and the music.
 */
namespace Vell.Client;

/// <summary>Three wheels inside each other. A packet is spun until it has paid its minimum; "NEXT" passes a spin on to the richer wheel outside.</summary>
public sealed partial class SpecialTrioWheel : OfferPage
{
    const double TurnSeconds = 7.5, BlinkSeconds = 1.8, MinimumMark = 0.61;

    readonly TrioWheelController[] _wheels = [new(0), new(1), new(2)];
    TrioWheelData? _bought;

    public SpecialTrioWheel()
    {
        InitializeComponent();
        // Later children are drawn over earlier ones, so the reversed order puts the inner wheel
        // on top.
        Discs.Children.AddRange(_wheels.Reverse());
        Arrows.Children.AddRange(_wheels.Select(wheel => wheel.Arrow));
        _ = new TrioWheelAudioController(this);
        OnGameStateChanged += Lights.Follow;
        Hub.Children.Insert(1, new SpinButtonWheel(spinButton));
        spinButton.Click += (_, _) => Spin();
        fairButton.Click += (_, _) => ToggleFair();
        Go_ToPurchase.Click += (_, _) => OpenPurchasePanel();
        // Retries the greeting whenever the top page changes, but only while this page is shown.
        this.WhileShown(() => TopChanged += Greet, () => TopChanged -= Greet);
        Bonuses.WhenRenewed(this, Renew);
    }

    /// <summary>
    /// The order counts: Play adds the wheel number to FirstSpin and to SecondWheel, so wheel 2
    /// gives ThirdSpin, and going on from wheel 1 gives ThirdWheel.
    /// </summary>
    public enum GameState { ReadyToSpin, WaitingServerResponse, FirstSpin, SecondSpin, ThirdSpin, SecondWheel, ThirdWheel, Win, SpinEnded }

    public event Action<GameState>? OnGameStateChanged;

    public GameState state { get; private set; }

    /// <summary>Of the dearest packet that is offered.</summary>
    public static long WinUpTo => Use.SegmentProduct(ProductType.TrioWheel).Select(product => BestOf(PacketOf(product))).DefaultIfEmpty().Max();

    /// <summary>The slice that stands under each wheel's needle.</summary>
    public IEnumerable<int> Stops => _wheels.Select(wheel => wheel.Spinner.SliceUnderNeedle);

    /// <summary>
    /// Read anew at each use, because Spun replaces the object with the reply.
    /// </summary>
    static TrioWheel sesion => Values.BonusState.TrioWheel;

    /// <summary>Of the packet that was bought last, else of the dearest.</summary>
    static long[] SliceValues => TrioRules.SliceValues(Ratios,
        sesion.Data.StartValue > 0 ? sesion.Data.StartValue : OnSale(ProductType.TrioWheel).Select(product => PacketOf(product).StartValue).LastOrDefault());

    public static string Promise(TrioWheelData packet) => Localization.Text("General/MinimumChips", ("TrioMinPrize", packet.MinValue.ToChipKMB("0.#")));

    /// <param name="res">A purchase that has been booked.</param>
    public void Show(bool isUserCall, PurchaseSuccess? res = null)
    {
        Begin(ProductType.TrioWheel, isUserCall ? "TrioWheelSpinButtonClick" : "SpecialOfferTrioWheelAutoView", "SpecialOfferTrioWheelPageClosed");
        SeperatorAlbumPack.IsVisible = AlbumRecords.IsAlbumActive;
        if (sesion.IsSpinable) ClosePurchasePanel();
        else OpenPurchasePanel();
        if (res is null) return;
        // Kept until Greet can show it. The delayed call covers a page that is already on top;
        // otherwise TopChanged brings the next try.
        _bought = sesion.Data;
        this.After(0.1, Greet);
    }

    public void OpenPurchasePanel()
    {
        Packets.DestroyChildren();
        foreach (var (grade, product) in Use.SegmentProduct(ProductType.TrioWheel).Index())
        {
            var packet = PacketOf(product);
            var winUpTo = BestOf(packet);
            var side = Use.GetSideProducts(product.Id, isSegment: true);
            side.VipPoint = product.VipPoint;
            var card = Packets.Add(new PacketCard { Width = 480 });
            // Grades go up in twos: 1, 3, 5.
            card.Show(product, 2 * grade + 1, Localization.Text("OfferGames/WinUpTo"), winUpTo, Promise(packet),
                new Picture { Of = "🎡", Width = 220, Height = 220 });
            (card.Amount.Prefix, card.Amount.Format) = ("", "0.#");
            card.ShowExtras(side, winUpTo);
        }
        cg_Game.IsVisible = false;
        // A fade-out still running from ClosePurchasePanel would work against this fade-in.
        PurchasePanel.KillTweens();
        PurchasePanel.FadeIn(0.3);
    }

    public void ToggleFair()
    {
        // SliceValues is one flat run over all wheels; FirstOf and the size cut out each wheel's
        // part. The rows are handed on only if a spin has been played, which a filled Index shows.
        var rows = TrioRules.Sizes.Select((size, wheel) => SliceValues.Skip(TrioRules.FirstOf(wheel)).Take(size).ToArray());
        var isPlayed = sesion.Index.Length > 0;
        var page = FairSteps.PageOf(sesion.ServerSeed, sesion.PlayerSeed, AccountState.Of<Commitments>().TrioWheel, isPlayed ? [.. rows] : [], TrioRules.Path);
        Ask(page.Seeds(FairShuffleController.FairArea.TrioWheel));
    }

    /// <summary>
    /// Gives 0 when there are no slices, where Max alone would throw.
    /// </summary>
    static long BestOf(TrioWheelData packet) => TrioRules.SliceValues(Ratios, packet.StartValue).DefaultIfEmpty().Max();

    static TrioWheelData PacketOf(Product product) => TrioRules.Packet(product.GetValues(isVl: true).FinalValue);

    /// <summary>Once the pack that came with the packet no longer lies over the page.</summary>
    void Greet()
    {
        if (_bought is null || Top != this) return;
        var packet = _bought;
        // Cleared before the panel starts, so a further TopChanged cannot greet the same packet
        // twice.
        _bought = null;
        cg_Game.Add(new TrioPurchaseSuccess()).StartPanel(packet);
    }

    void ClosePurchasePanel()
    {
        PurchasePanel.FadeOut(0.3);
        cg_Game.IsVisible = true;
        Go_ToPurchase.IsVisible = false;
        var values = SliceValues;
        foreach (var (index, wheel) in _wheels.Index()) wheel.ShowValues(values.Skip(TrioRules.FirstOf(index)).Take(TrioRules.Sizes[index]));
        // The hub comes first, then the wheels from the inside out: they grow after 0.2, 0.4, 0.6
        // and 0.8 seconds, each with its sound 0.1 later.
        foreach (var (index, part) in _wheels.Prepend<Control>(Hub).Index())
        {
            part.Scale = 0;
            part.ScaleTo(1, 0.4).Ease(Ease.OutBack).Delay(0.2 + 0.2 * index);
            this.After(0.3 + 0.2 * index, () => Audio.PlayOneShot(Audio.Clip("pop_up")));
        }
        FillWinBar();
        ShowKeys();
    }

    /// <summary>A new state may tell of a packet or a spin whose reply was lost.</summary>
    void Renew()
    {
        // During a spin the session already holds the result, and a refresh would give it away
        // before the wheels stop. CalculatePayout refreshes the bar itself.
        if (state != GameState.ReadyToSpin) return;
        if (!cg_Game.IsVisible)
        {
            if (sesion.IsSpinable) ClosePurchasePanel();
            return;
        }
        FillWinBar();
        ShowKeys();
        Go_ToPurchase.IsVisible = !sesion.IsSpinable;
    }

    /// <summary>
    /// The state is set first because ShowKeys reads it, and the keys are set before the listeners
    /// are called.
    /// </summary>
    void ChangeGameState(GameState newState)
    {
        state = newState;
        ShowKeys();
        OnGameStateChanged?.Invoke(newState);
    }

    void ShowKeys()
    {
        var isReady = state == GameState.ReadyToSpin;
        fairButton.IsEnabled = Go_ToPurchase.IsEnabled = isReady;
        spinButton.IsHitTestVisible = isReady;
        // In the other states the key keeps its enabled look and the spin count stays as it was;
        // presses are already stopped by the hit test above.
        if (isReady || state == GameState.Win) spinButton.IsEnabled = SpinCount.IsVisible = sesion.IsSpinable;
    }

    void Spin()
    {
        if (state != GameState.ReadyToSpin || !sesion.IsSpinable) return;
        ChangeGameState(GameState.WaitingServerResponse);
        // Ends a pop-in that may still be scaling the hub, since the next line animates the same
        // scale.
        Hub.KillTweens();
        Hub.ScaleTo(0.8, 0.2).From(1).Ease(Ease.InOutCirc).Loops(2, Loop.Yoyo);
        Api.Bonus.TrioWheelSpin(Spun, () =>
        {
            Toast.Tell("📡", "Request/Failed");
            // Back to ReadyToSpin, so the player can try again; a page that is gone is not
            // touched.
            if (!this.IsGone) ChangeGameState(GameState.ReadyToSpin);
        });
    }

    void Spun(TrioWheel reply)
    {
        // Must come before the reply is stored, for sesion then reads the reply and its seeds.
        // With fewer than two seeds the default is stored.
        AccountState.Of<Commitments>().TrioWheel = sesion.ServerSeed.ElementAtOrDefault(1);
        Values.BonusState.TrioWheel = reply;
        // The hold is taken before the grant and is passed to Play, which releases it once the
        // wheels have stopped.
        var hold = Purse.HoldBack(this, reply.Amount);
        Books.Grant(new() { Chips = reply.Amount, AlbumPacks = reply.AlbumPack is { } pack ? [pack] : [] });
        CircleNotifications.Check(CircleType.TrioWheelSpins);
        // The reward is booked by now, so leaving the page costs only the show.
        if (this.IsShown) Play(reply, hold);
    }

    /// <summary>
    /// Walks the path wheel by wheel: point, light, turn, and either stop at a paying slice or open
    /// the next wheel. Path counts slices across all wheels, while StopOn wants the place within
    /// one, hence the subtraction of FirstOf.
    /// </summary>
    async void Play(TrioWheel spin, IDisposable hold)
    {
        foreach (var (wheelNo, slice) in TrioRules.Path(spin.Index).Index())
        {
            var wheel = _wheels[wheelNo];
            foreach (var each in _wheels) each.Point(each == wheel);
            // Starts at the current wheel, so the lights of the wheels already passed are left as
            // they are.
            foreach (var outer in _wheels[wheelNo..]) outer.Light(outer == wheel);
            ChangeGameState(GameState.FirstSpin + wheelNo);
            await this.Wait(0.1);
            wheel.StopOn(slice - TrioRules.FirstOf(wheelNo), TurnSeconds);
            // Waits slightly longer than the turn, so the wheel has come to rest before its slice
            // is marked.
            await this.Wait(TurnSeconds + 0.05);

            var goesOn = TrioRules.IsNext(slice);
            wheel.SelectionEnabled(goesOn ? 0.3 : 0);
            // A path must not go on from the outermost wheel: there is no wheel after it to light.
            if (!goesOn) break;
            wheel.SizeBounce(0.3);
            _wheels[wheelNo + 1].Light(true);
            ChangeGameState(GameState.SecondWheel + wheelNo);
            await this.Wait(0.3 + BlinkSeconds);
        }
        CalculatePayout(spin);
        hold.Dispose();
        await this.Wait(BlinkSeconds + 0.5);

        foreach (var (index, wheel) in _wheels.Index()) wheel.Rest((2 - index) * 0.3);
        ChangeGameState(GameState.SpinEnded);
        if (!spin.IsSpinable) OpenWinAmountPanel(spin);
        await this.Wait(1.3);
        ChangeGameState(GameState.ReadyToSpin);
    }

    /// <summary>
    /// Computes no prize; it shows the amount that the reply brought and Spun has booked. Win comes
    /// last, and through ShowKeys it disables the spin key if no spin is left.
    /// </summary>
    void CalculatePayout(TrioWheel spin)
    {
        RewardShow.Play(new() { Chips = spin.Amount }, Hub);
        Rules.IsVisible = false;
        History.AddItem(spin.Amount.ToDollars());
        FillWinBar();
        Go_ToPurchase.IsVisible = !sesion.IsSpinable;
        ChangeGameState(GameState.Win);
    }

    void OpenWinAmountPanel(TrioWheel last) => Ask(new WinPanel("OfferGames/Trio/Total", last.Data.WinValue, new() { AlbumPack = last.AlbumPack }));

    /// <summary>
    /// The bar has two parts: the share of the minimum reached, scaled to end at MinimumMark, and
    /// the excess measured against the dearest slice. With a minimum of 100, 200 won and a dearest
    /// slice of 1000, the excess adds 0.1 * 1.3 = 0.13. The appended 1 prevents a division by zero
    /// when there are no slice values, and the sum is capped at 1.
    /// </summary>
    void FillWinBar()
    {
        var packet = sesion.Data;
        var beyond = Math.Max(packet.WinValue - packet.MinValue, 0) / (double)SliceValues.Append(1).Max();
        var fill = beyond * 1.3 + Use.ToShare(packet.WinValue, packet.MinValue) * MinimumMark;
        winBarFill.To(ProgressBar.ValueProperty, Math.Min(fill, 1), 1.5);
        WonText.CountTo(packet.WinValue, 1.5);
        winBarMinWinText.Text = Mark(packet.MinValue);
        winBarLimitedText.Text = Mark(TrioRules.PackMark(Ratios, packet));

        static string Mark(long chips) => Localization.Text("Reward/Chips", ("amount", chips.ToChipKMB("0.#"))) + "!";
    }
}
