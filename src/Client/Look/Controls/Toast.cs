/*
 * Shows short messages in one stack that the calls share and that is added to the current window
 * when first needed. Tell builds the marked-up text from a key and passes it to Show, which adds
 * the toast, places the stack, slides the toast in and sets the timer that removes it. A toast
 * still fading out counts as part of the stack.
 */
using Avalonia.Controls.Primitives;
using Avalonia.Layout;

namespace Vell.Client;

/// <summary>A line of news that slides in at the upper right and leaves by itself. Several stand below each other.</summary>
public static class Toast
{
    const double StaySeconds = 4, SlideSeconds = 0.35;
    const int MostAtOnce = 3;
    /// <summary>
    /// Right serves as the stack's margin and in the search for a free place, so both mean the same
    /// spot.
    /// </summary>
    const double Highest = 132, Right = 40, Reach = 240;

    static StackPanel? _stack;

    /// <summary>The text under <paramref name="key"/> may use the tokens {noticeName} and {noticeChips}.</summary>
    public static void Tell(string picture, string key, string? name = null, long chips = 0)
    {
        Show(picture, Localization.Text(key, ("noticeName", Bold(name)), ("noticeChips", Bold(chips.ToShortDollars()))));

        static string Bold(string? text) => $"<b>{Markup.Isolated(text)}</b>";
    }

    public static void Show(string picture, string markup)
    {
        // With no window the message is dropped, not kept for later.
        if (GameWindow.Current is not { } window) return;
        // A missing stack has no parent either, so this covers the first toast as well as a new
        // window root.
        if (_stack?.Parent != window.Root) window.Root.Children.Add(_stack = NewStack());
        if (_stack.Children.Count == MostAtOnce) _stack.Children[0].Destroy();

        var toast = new HeaderedContentControl
        {
            Classes = { "toast" },
            HorizontalAlignment = HorizontalAlignment.Right,
            IsVisible = false,
            Header = new Picture { Of = picture, Width = 56, Height = 56 },
            Content = new RichText
            {
                Text = markup, MaxWidth = 420, MaxLines = 3, TextWrapping = TextWrapping.Wrap, TextAlignment = TextAlignment.DetectFromContent,
            },
        };
        _stack.Children.Add(toast);
        FreePlace.KeepFree(toast);
        toast.FadeIn(SlideSeconds);
        // Only a toast that stands alone sets the height; later ones join below, so those being
        // read do not jump.
        if (_stack.Children.Count == 1) _stack.Margin = new(0, TopFor(toast, window), Right, 0);
        toast.MoveXTo(0, SlideSeconds).From(160).Ease(Ease.OutBack);
        toast.After(StaySeconds, () => toast.FadeOut().OnEnd(toast.Destroy));
    }

    /// <summary>It is gone soon, so it spares only keys and what else tells something.</summary>
    static double TopFor(Control toast, GameWindow window)
    {
        // The toast has no size before a layout pass, and the search needs one, so it must already
        // be in the stack.
        toast.UpdateLayout();
        var best = new Point(Scaled.CanvasSize.Width - Right - toast.Bounds.Width, Highest);
        var taken = FreePlace.TakenIn(window, [toast]).FindAll(other => other.Weight >= FreePlace.Key);
        // The reach has no width, as the stack's alignment settles the horizontal place and only Y
        // is used.
        return FreePlace.Find(toast.Bounds.Size, best, new(0, Reach), null, taken).Y;
    }

    static StackPanel NewStack() => new()
    {
        Spacing = 16,
        HorizontalAlignment = HorizontalAlignment.Right,
        VerticalAlignment = VerticalAlignment.Top,
        IsHitTestVisible = false,
        ZIndex = 900,
    };
}
