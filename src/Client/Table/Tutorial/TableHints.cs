/*
 * Marks the table's features that a newcomer has not tried with dots, and explains one of them in
 * a bubble each hand. Every deal removes the old dots and bubble and builds new ones from the
 * progress in GameplayTutorial. A press on a feature's key, or on either key of the bubble, ends
 * in Complete, which records the hint. A bubble that is ignored vanishes by itself, and its hint
 * stays due for a later hand.
 */
using Avalonia.Interactivity;
using Avalonia.VisualTree;

namespace Vell.Client;

/// <summary>From a newcomer's second hand of hold'em on, points at one feature of the table a hand, until each was opened or waved away.</summary>
sealed class TableHints
{
    const double PopSeconds = 0.4, StaySeconds = 3.5;

    /// <summary>Nothing lies there yet when a hand has just been dealt.</summary>
    static readonly Point OverTheBoard = new(0, 72);

    /// <summary>
    /// The position is the hint's number and must agree with Keys and with GameplayTutorial.Hints.
    /// Hint 0 is saved as bit 1, so a new order would give saved progress another meaning.
    /// </summary>
    static readonly string[] Features = ["task", "friends", "chat", "emoji", "chipbox", "jackpot"];
    readonly Room _room;
    readonly Dictionary<int, Control> _markers = [];
    Control? _bubble;

    /// <summary>
    /// Needs the chip box icon to be in the visual tree already, as Keys looks it up there.
    /// </summary>
    public TableHints(Room room)
    {
        _room = room;
        room.DealHolesAction += EnableRoomSimplePopup;
        room.LayoutUpdated += (_, _) => HangMarkers();
        foreach (var (hint, key) in Keys.Index()) key.Click += (_, _) => Complete(hint, "click");
    }

    static GameplayTutorial Tutorial => GameplayTutorial.Instace;

    /// <summary>Each opens its feature.</summary>
    Button[] Keys =>
    [
        _room.Bar.ChallengesButton, _room.Chat.friendsButton, _room.Chat.chatButton, _room.Chat.emojiButton,
        _room.BonusKeys.FindDescendantOfType<ChipBoxIcon>()!.ChipBoxButton, _room.Prizes.JackPotIcon,
    ];

    void EnableRoomSimplePopup(PokerMode mode)
    {
        _bubble?.Destroy();
        foreach (var marker in _markers.Values) marker.Destroy();
        _markers.Clear();
        // Hands of other modes are not counted. The first hold'em hand finds 0 and shows nothing,
        // the second finds 1. The count lives in GameplayTutorial, so changing tables does not
        // start it over.
        if (mode != PokerMode.Holdem || Tutorial.HandCount++ == 0) return;

        int[] due = [.. Enumerable.Range(0, GameplayTutorial.Hints).Where(hint => Tutorial.IsDue(hint) && Keys[hint].IsShown)];
        foreach (var hint in due)
        {
            _markers[hint] = _room.Canvas_Room_HUD.Add(new ContentControl { Classes = { "badge", "count", "dot" } });
            // The chat fades while something else is shown in its corner.
            if (_room.Chat.IsVisualAncestorOf(Keys[hint])) _markers[hint][!Visual.OpacityProperty] = _room.Chat[!Visual.OpacityProperty];
        }
        HangMarkers();
        // All due hints get a dot but only the lowest gets the bubble: with 0 and 1 done and all
        // keys shown, four dots appear and "chat" is explained.
        if (due is [var first, ..]) Show(first);
    }

    /// <summary>Each goes where its key goes.</summary>
    void HangMarkers()
    {
        foreach (var (hint, marker) in _markers)
        {
            var key = Keys[hint];
            var inset = key is JackPotIcon ? 26 : 6; // it keeps room for its shadow
            marker.IsVisible = key.IsShown;
            // The position is the key's centre, with y pointing up, so this is the upper right
            // corner. A key of 60 by 40 gets its dot 24 to the right and 14 up.
            if (marker.IsVisible) marker.Position = key.WorldPosition + new Point(key.Bounds.Width / 2 - inset, key.Bounds.Height / 2 - inset);
        }
    }

    void Show(int hint)
    {
        AnalyticsEvents.EventSend($"Onboarding_{Features[hint]}_view");
        var bubble = new TableHint(Features[hint]);
        _bubble = _room.Canvas_Room_HUD.Add(bubble, OverTheBoard);
        Keys[hint].PunchScale(0.3, 1, vibrato: 6);
        // Raising the key's own click opens the feature and also reaches the handler from the
        // constructor, which completes the hint.
        bubble.OpenKey.Click += (_, _) => Keys[hint].RaiseEvent(new RoutedEventArgs(Button.ClickEvent));
        bubble.CloseKey.Click += (_, _) => Complete(hint, "close");
        bubble.Scale = 0;
        bubble.Sequence()
            .Append(bubble.ScaleTo(1, PopSeconds).Ease(Ease.OutBack))
            .Wait(StaySeconds)
            .Append(bubble.ScaleTo(0, PopSeconds))
            .OnComplete(bubble.Destroy);
    }

    void Complete(int hint, string how)
    {
        // The keys stay in use after their hint is done and in other modes, and such presses must
        // not be counted.
        if (!Tutorial.IsDue(hint) || _room.Info?.Mode != PokerMode.Holdem) return;
        AnalyticsEvents.EventSend($"Onboarding_{Features[hint]}_{how}");
        Tutorial.CompleteHint(hint);
        if (_markers.Remove(hint, out var marker)) marker.Destroy();
        if (_bubble is not { IsGone: false } bubble) return;
        // The pop sequence also drives the scale, so it is stopped before the bubble shrinks
        // early.
        bubble.KillTweens();
        bubble.ScaleTo(0, 0.3).OnComplete(bubble.Destroy);
    }
}
