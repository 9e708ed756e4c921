using Avalonia.Layout;
using Avalonia.VisualTree;

namespace Vell.Client;

/// <summary>
/// Shows a reward that is booked already: chips and gold fly into the balances, which count up as they land, the extras pop up in a row, and
/// a card pack is offered last. It lies over the scene, takes no input, and goes on when the screen that began it is closed.
/// </summary>
public sealed class RewardShow : Panel
{
    const double Landing = 1, Flight = 1.7, Told = 2.5, Stay = 2.6, Fade = 0.25;

    readonly Reward _reward;

    RewardShow(Reward reward)
    {
        _reward = reward;
        IsHitTestVisible = false;
        ZIndex = Depth.Rewards;
    }

    public static bool IsOn => Layer?.Children.OfType<RewardShow>().Any() == true;

    static Panel? Layer => GameWindow.Current?.Scene ?? GameWindow.Current?.Root;

    /// <param name="from">Where it flies from; the middle of the screen when that is not shown.</param>
    /// <param name="done">Follows the show, unless the scene has changed meanwhile.</param>
    public static void Play(Reward reward, Control? from = null, Action? done = null)
    {
        Layer?.Add(new RewardShow(reward)).Run(from, done);
    }

    void Run(Control? from, Action? done)
    {
        var hold = Purse.HoldBack(this, _reward.Chips, _reward.Gold);
        var (chips, gold) = CountersInSight();
        if (_reward.Chips > 0 && chips is null || _reward.Gold > 0 && gold is null)
        {
            var own = OwnCounters(chips is null, gold is null);
            (chips, gold) = (chips ?? own.Chips, gold ?? own.Gold);
        }
        var hasExtras = ShowExtras();
        UpdateLayout();
        if (_reward.Chips > 0) Spray(CollectItemAnimate.Pref_Chips, from, chips!);
        if (_reward.Gold > 0) Spray(CollectItemAnimate.Pref_Golds, from, gold!);

        var hasBalances = _reward.Chips + _reward.Gold > 0;
        var end = hasExtras ? Stay : hasBalances ? Flight : 0;
        this.Sequence()
            .Call(Math.Min(Landing, end), () =>
            {
                hold.Dispose();
                if (_reward.Chips > 0) SpendingPopup.ShowUnder(chips!, this, $"+{_reward.Chips.ToDollars()}");
                if (_reward.Gold > 0) SpendingPopup.ShowUnder(gold!, this, $"+{_reward.Gold.ToGrouped()}", isSilent: _reward.Chips > 0);
            })
            .Call(end, () => OpenPacks(done))
            .Insert(hasBalances ? Math.Max(Told, end) : end, this.FadeTo(0, Fade))
            .OnComplete(this.Destroy);
    }

    void OpenPacks(Action? done)
    {
        if (_reward.AlbumPacks is [var first, ..]) AlbumPacks.Open(first, isNext: _reward.AlbumPacks.Count > 1, closed: done);
        else done?.Invoke();
    }

    void Spray(string sprite, Control? from, Control counter)
    {
        var spray = this.Add(new CollectItemAnimate());
        UpdateLayout();
        if (from is { IsShown: true }) spray.WorldPosition = from.WorldPosition;
        spray.Show(sprite, counter);
    }

    /// <summary>Those of the screen on top, or of the page or table that it lies on.</summary>
    static (Balance? Chips, Balance? Gold) CountersInSight()
    {
        foreach (var screen in PopupView.Opened.Reverse())
        {
            var rows = screen.GetVisualDescendants().OfType<Balances>().Select(row => (row.Chips, row.Gold));
            if (screen is DynamicOffer offer) rows = rows.Append((offer.ChipArea, offer.GoldArea));
            foreach (var (chips, gold) in rows)
            {
                if (chips.IsShown || gold.IsShown) return (chips.IsShown ? chips : null, gold.IsShown ? gold : null);
            }
            if (screen is PageView) return default;
        }
        return (Values.Scripts.Room?.Bar.Owned is { IsShown: true } owned ? owned : null, null);
    }

    /// <summary>Only those that are not in sight; they lie just where the lobby has its own.</summary>
    (Balance Chips, Balance Gold) OwnCounters(bool hasChips, bool hasGold)
    {
        var row = this.Add(new Balances
        {
            HorizontalAlignment = HorizontalAlignment.Center,
            VerticalAlignment = VerticalAlignment.Top,
            Margin = new(0, 32, 0, 0),
        });
        FreePlace.KeepFree(row);
        row.FadeTo(1, Fade).From(0);
        Count();

        // The screen that began the show lets go of its own hold in a moment, which is nothing to count.
        this.After(0, () =>
        {
            row.Show(null, null);
            Purse.Follow(this, Count);
        });
        return (row.Chips, row.Gold);

        void Count() => row.Show(hasChips ? Purse.Chips : null, hasGold ? Purse.Gold : null);
    }

    bool ShowExtras()
    {
        var row = new StackPanel { Orientation = Orientation.Horizontal, Spacing = 40 };
        foreach (var (index, extra) in Benefit.ExtrasOf(_reward).Index())
        {
            var view = row.Add(BenefitView.Row(extra, 72));
            view.Scale = 0;
            view.ScaleTo(1, 0.4).Ease(Ease.OutBack).Delay(0.3 + index * 0.18).OnStart(() => Audio.PlayOneShot(Audio.Clip("sparkle")));
        }
        if (row.Children.Count == 0) return false;
        var pane = this.Add(new Pane
        {
            Padding = new(36, 18),
            Margin = new(40, 192, 40, 0),
            HorizontalAlignment = HorizontalAlignment.Center,
            VerticalAlignment = VerticalAlignment.Top,
            Child = new ShrinkToFit { Child = row },
        });
        pane.WorldPosition = FreePlace.Near(pane.WorldPosition, pane, aside: 600);
        FreePlace.KeepFree(pane);
        pane.FadeTo(1, Fade).From(0);
        return true;
    }
}
