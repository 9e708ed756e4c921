/*
 * Lays three layers over each other: the row of cards, a pill with the winning hand's name and
 * chips, and a lock with its progress bar. The game sets card values through Cards and adds its
 * hold keys to Seats. ShowWin or ShowLoss marks the outcome, and Reset clears the cards and the
 * pill before the next one but leaves the lock alone. SetUnlockReq alone decides whether the row
 * or the lock is seen.
 */
using Avalonia.Layout;

namespace Vell.Client;

/// <summary>Five cards in a row, with what they have won, and for an extra hand that is not in play yet what opens it.</summary>
public sealed class VideoPokerHand : Panel
{
    readonly StackPanel _row = new() { Orientation = Orientation.Horizontal };
    readonly RichText _handName = new() { Classes = { "number", "centred" }, Foreground = Brushes.White, MinFontSize = 18 };
    readonly Border _handInfo;
    readonly Surface _lock;
    readonly RichText _need = new() { Classes = { "name", "centred" }, MinFontSize = 18 };
    readonly TextBlock _progress = new()
    {
        Classes = { "number", "centred" }, FontSize = 24, Margin = new(12, 0, 0, 0),
        [DockPanel.DockProperty] = Dock.Right,
    };
    readonly ProgressBar _filler = new() { Maximum = 1, VerticalAlignment = VerticalAlignment.Center };

    public VideoPokerHand(double cardWidth)
    {
        HorizontalAlignment = HorizontalAlignment.Center;
        // Gap and height follow from the width: 180 gives a gap of 18 and a height of 252, and 84
        // gives 8 and 118.
        _row.Spacing = Math.Round(cardWidth / 10);
        Cards = [.. Enumerable.Range(0, VideoPokerRules.HandSize).Select(_ => new CardObj
        {
            Width = cardWidth, Height = Math.Round(cardWidth * 1.4),
        })];
        Seats = [.. Cards.Select(card => _row.Add(new Panel { Children = { card } }))];
        _handName.FontSize = cardWidth > 100 ? 34 : 24;
        // It lies over the lower edge of the cards, so it takes no pointer input; otherwise it
        // would catch clicks meant for the hold keys beneath.
        _handInfo = new Border
        {
            Classes = { "pill" }, Background = Palette.Brush("Night"), Height = _handName.FontSize + 18,
            CornerRadius = new(26), Margin = new(0, -22), Child = _handName,
            HorizontalAlignment = HorizontalAlignment.Center, VerticalAlignment = VerticalAlignment.Bottom,
            IsVisible = false, IsHitTestVisible = false,
        };
        var terms = new StackPanel
        {
            Spacing = 8, VerticalAlignment = VerticalAlignment.Center,
            Children = { _need, new DockPanel { Children = { _progress, _filler } } },
        };
        var padlock = new Picture { Of = "🔒", Width = 72, Height = 72, Margin = new(0, 0, 16, 0) };
        // The width matches the row it covers: five cards and four gaps of a tenth of a card make
        // 5.4 card widths.
        _lock = new Surface
        {
            Classes = { "well" }, Padding = new(16, 0), Width = 5.4 * cardWidth, IsVisible = false,
            Child = new DockPanel { Children = { padlock, terms } },
        };
        Children.AddRange([_row, _handInfo, _lock]);
    }

    public CardObj[] Cards { get; }

    /// <summary>What holds each card.</summary>
    public Panel[] Seats { get; }

    /// <summary>
    /// Keeps the cards in the same order on screen when the interface runs from right to left.
    /// </summary>
    protected override bool BypassFlowDirectionPolicies => true;

    public void Reset()
    {
        foreach (var card in Cards) card.ResetCard();
        _handInfo.IsVisible = false;
    }

    public void ShowLoss()
    {
        foreach (var card in Cards) card.WinOrUnWin(false);
    }

    public void ShowWin(int handId, long chips, string[] cards)
    {
        // The side cards are those that take no part in the win, so they get the losing look even
        // in a winning hand.
        var side = VideoPokerRules.SideCards(cards);
        foreach (var (view, card) in Cards.Zip(cards)) view.WinOrUnWin(!side.Contains(card));
        _handName.Text = $"{PayList.HandName(handId)} <#00FF0D>{Markup.Isolated(chips.ToDollars())}";
        // Starts from zero so that the pill fades in afresh; nothing else in this class makes it
        // visible after a Reset.
        _handInfo.Opacity = 0;
        _handInfo.FadeIn(0.3);
    }

    public void SetUnlockReq(string need, int reached, int target, bool animate)
    {
        var isOpen = reached >= target;
        _need.Text = need;
        _progress.Text = $"{reached} / {target}";
        if (!animate)
        {
            _filler.Value = Use.ToShare(reached, target);
            // Opacity rather than IsVisible, so a locked row still takes up its room in the
            // layout.
            _row.Opacity = isOpen ? 1 : 0;
            _lock.IsVisible = !isOpen;
            return;
        }
        // A hand whose lock is already hidden needs no animation, so later calls do not repeat the
        // opening sound. One that is still locked fills its bar first and opens only if the target
        // has been reached.
        if (!_lock.IsVisible) return;
        _filler.To(ProgressBar.ValueProperty, Use.ToShare(reached, target), 0.3).OnComplete(() =>
        {
            if (!isOpen) return;
            Audio.PlayOneShot(Audio.Clip("complete"));
            _row.FadeTo(1, 0.5);
            _lock.FadeOut(0.5);
        });
    }
}
