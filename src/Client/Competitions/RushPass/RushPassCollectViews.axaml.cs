/*
 * Presents a claim and plays its way to the top bar. Show first places a hold on the balances,
 * then fills the amounts, extras and level icons. CollectAnimation sends the icons off and shrinks
 * the hold step by step, until it is dropped, the amounts are announced and the view destroys
 * itself. _reward, _bar and _closing are set by Show and used by CollectAnimation, so Show must
 * come first.
 */
namespace Vell.Client;

/// <summary>Sums up a claim. It is booked already; the balances show it when the player has pressed the key and it has flown there.</summary>
public sealed partial class RushPassCollectViews : View
{
    const int Icons = 5, Flights = 10;
    /// <summary>
    /// The last of the ten arrivals falls at 1 + 9 * 0.05 = 1.45 seconds. End must stay later, as
    /// it drops the hold that the arrivals renew.
    /// </summary>
    const double Fade = 0.3, FirstArrival = 1, BetweenArrivals = 0.05, End = 1.6;

    Reward _reward = new();
    TopBar _bar = null!;
    Action? _closing;
    IDisposable? _hold;

    public RushPassCollectViews()
    {
        InitializeComponent();
        collectButton.Click += (_, _) => CollectAnimation();
    }

    /// <summary>The numbers of the store's pictures for a level.</summary>
    public static (int Chip, int Gold) PicturesFor(int level) => level switch
    {
        <= 10 => (0, 0),
        <= 20 => (1, 1),
        <= 30 => (2, 2),
        <= 40 => (6, 5),
        50 => (6, 6),
        _ => (7, 6),
    };

    /// <summary>One pack that stands for several: all their cards, the best that is promised, and the finest kind.</summary>
    public static AlbumPackItem Summary(IEnumerable<AlbumPackItem> packs)
    {
        var groups = packs.SelectMany(pack => pack.Packs).ToList();
        // A group whose entries 1 and 2 are equal counts as promised.
        var promised = groups.FindAll(group => group[1] == group[2]);
        var best = promised.Select(group => group[1]).DefaultIfEmpty().Max();
        var sure = promised.Where(group => group[1] == best).Sum(group => group[0]);
        var top = groups.Select(group => group[3]).DefaultIfEmpty().Max();
        // Groups [3,1,5,0], [1,4,4,2] and [2,3,3,1] hold 6 cards; the best promised is 4, with 1
        // card, and the top kind is 2. The result is [5,-1,-2,0], [1,4,4,0], [0,-1,-2,2]. As -1
        // and -2 differ, those rows don't pass as promised themselves.
        return new() { Packs = [[groups.Sum(group => group[0]) - sure, -1, -2, 0], [sure, best, best, 0], [0, -1, -2, top]] };
    }

    /// <param name="reward">What the claim credits.</param>
    /// <param name="bar">Where that flies.</param>
    public void Show(RushClaim claim, Reward reward, TopBar bar, Action closing)
    {
        _reward = reward;
        _bar = bar;
        _closing = closing;
        // Has to happen before the caller grants the reward, or the balances would show it at
        // once.
        HoldBack(reward.Chips, reward.Gold);
        Audio.PlayOneShot(Audio._audio.LuckyRewardOpen);

        var (pass, entries) = (Values.RushInfo, claim.Claimed);
        var pictures = pass.IsActive ? PicturesFor(pass.Level) : default;
        Use.StoreItem(Chip, $"Product_Chip_{pictures.Chip}");
        Use.StoreItem(Gold, $"Product_Gold_{pictures.Gold}");
        ShowTracks(ChipParent, ChipTextFree, ChipTextPremium, entries, entry => entry.Chip, chips => chips.ToDollars());
        ShowTracks(GoldParent, GoldTextFree, GoldTextPremium, entries, entry => entry.Gold, RushRewardTile.GoldText);
        JackPot.IsVisible = entries.Exists(entry => entry.Jackpot > 0);
        JackPotText.Text = (pass.IsActive ? "" : "🔒 ") + entries.Sum(entry => entry.Jackpot).ToDollars();
        ShowExtras(reward);
        // With premium entries for levels 1 to 8 and paid free ones for 6 to 8, an active pass
        // shows 1 to 8, and none shows 6 to 8. The fallback needs at least one entry in the claim.
        ShowLevels(entries.Where(entry => pass.IsActive ? entry.IsPremium : entry.IsPayed).DefaultIfEmpty(entries[0]).Min(entry => entry.Level),
            entries.Max(entry => entry.Level));

        this.FadeTo(1, Fade);
        foreach (var panel in new Control[] { CollectPanel, SideProductPanel })
        {
            panel.Scale = 0;
            panel.ScaleTo(1, 0.8).Ease(Ease.OutBack);
        }
    }

    public void CollectAnimation()
    {
        // The key and the dismissal of the page both lead here; the disabled key makes sure that
        // the reward flies only once.
        if (!collectButton.IsEnabled) return;
        collectButton.IsEnabled = false;
        Audio.PlayOneShot(Audio._audio.Common_PurchaseSuccess);
        // A claim without chips on either track can still credit some through the jackpot, so they
        // then start from there.
        if (_reward.Chips > 0) Spray(CollectItemAnimate.Pref_Chips, ChipParent.IsVisible ? Chip : JackPot, _bar.ChipsBalance);
        if (_reward.Gold > 0) Spray(CollectItemAnimate.Pref_Golds, Gold, _bar.GoldBalance);

        var collectAll = this.Sequence();
        foreach (var arrived in Enumerable.Range(1, Flights))
        {
            // Of 1,005 chips each arrival frees 1,005 / 10 = 100, leaving 5 after the tenth. Gold
            // is freed one at a time: 3 are out after three arrivals, while of 25 there remain 15.
            // End releases what is left.
            collectAll.Call(FirstArrival + (arrived - 1) * BetweenArrivals,
                () => HoldBack(_reward.Chips - arrived * (_reward.Chips / Flights), Math.Max(0, _reward.Gold - arrived)));
        }
        collectAll.Call(End, () =>
        {
            _hold?.Dispose();
            if (_reward.Chips > 0) Announce("+" + _reward.Chips.ToDollars(), _bar.ChipsBalance);
            if (_reward.Gold > 0) Announce("+" + _reward.Gold.ToGrouped(), _bar.GoldBalance);
            AlbumPacks.Open(_reward.AlbumPacks.LastOrDefault(), isNext: true);
        });
        // The page beneath begins to return just before this view fades, and the view is destroyed
        // only when that fade is over.
        collectAll.Wait(0.5).Call(() => _closing?.Invoke()).Append(this.FadeTo(0, Fade)).OnComplete(this.Destroy);
    }

    static void ShowTracks(Control block, RichText free, RichText premium, List<RushClaimed> entries, Func<RushClaimed, long> amount,
        Func<long, string> format)
    {
        // Premium amounts are summed even without an active pass; they then appear dimmed behind a
        // padlock, to show what it would bring.
        var (ofFree, ofPremium) = (entries.Where(entry => !entry.IsPremium).Sum(amount), entries.Where(entry => entry.IsPremium).Sum(amount));
        block.IsVisible = ofFree + ofPremium > 0;
        free.IsVisible = ofFree > 0;
        free.Text = $"🎁 {format(ofFree)}";
        premium.IsVisible = ofPremium > 0;
        premium.Text = $"{(Values.RushInfo.IsActive ? "👑" : "🔒")} {format(ofPremium)}";
        premium.Opacity = Values.RushInfo.IsActive ? 1 : 0.55;
    }

    void HoldBack(long chips, long gold)
    {
        // The new hold is taken before the former is dropped, so the full balance never shows in
        // between.
        var former = _hold;
        _hold = Purse.HoldBack(this, chips, gold);
        former?.Dispose();
    }

    void ShowExtras(Reward reward)
    {
        AllPacks.Set(reward.AlbumPacks is [] ? null : Summary(reward.AlbumPacks));
        Packs.IsVisible = AllPacks.IsVisible;
        CardTotalText.Text = Localization.Text("RushPass/TotalPack", ("count", reward.AlbumPacks.Count));
        // Boosters of one type share a row with their seconds added: 1,800 and 3,600 make 5,400.
        foreach (var kind in reward.Boosters.GroupBy(booster => booster.Type))
            Extras.Add(BenefitView.Row(Benefit.Boost(new() { Type = kind.Key, Second = kind.Sum(booster => booster.Second) })));
        SideProductPanel.IsVisible = Packs.IsVisible || reward.Boosters.Count > 0;
    }

    /// <summary>Of more levels than there are icons only the first and the last are named.</summary>
    void ShowLevels(int first, int last)
    {
        var count = last - first + 1;
        ProgressImage.IsVisible = count >= 2;
        for (var place = 0; place < Math.Min(count, Icons); place++)
        {
            // Levels 3 to 14 are 12, so five icons appear: the first reads 3, the last 14, and the
            // three between are smaller and without a number. Up to five levels are all named.
            var isNamed = count <= Icons || place is 0 or Icons - 1;
            var number = new TextBlock { Text = $"{(place == Icons - 1 ? last : first + place)}", IsVisible = isNamed };
            iconTexts.Add(new Plaque { Classes = { "level", "done" }, Child = number }).Scale = isNamed ? 1 : 1 / 1.3;
        }
    }

    void Spray(string sprite, Control from, Control counter) => At(new CollectItemAnimate(), from.WorldPosition).Show(sprite, counter);

    void Announce(string amount, Control counter)
    {
        SpendingPopup.ShowUnder(counter, Effects, amount);
        Use.BumpAnim(counter, 1.2, 1, 0.3);
    }

    T At<T>(T effect, Point world) where T : Control
    {
        // The point is converted into the coordinates of Effects, since the effect becomes its
        // child.
        Effects.Add(effect).Position = Effects.ToLocal(world);
        return effect;
    }
}
