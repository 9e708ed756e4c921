using Avalonia.Layout;

namespace Vell.Client;

/// <summary>
/// Holds what has to be asked for before it can be shown, most often a <see cref="RecycledList"/>, and stands in for it while it is awaited,
/// empty or could not be had. Only the answer to the latest question is shown.
/// <code>Loading.Load&lt;List&lt;Friend&gt;&gt;((reply, failed) => Api.Friends.Get(reply, failed), friends => Rows.Show(friends));</code>
/// </summary>
public sealed class LoadingPanel : Panel
{
    readonly LoadingRing _ring = new() { IsVisible = false, ZIndex = 1 };
    Action? _ask;
    int _asked;
    bool _hasContent;

    public LoadingPanel()
    {
        Children.AddRange([_ring, Notice]);
        Notice.Retry.Click += (_, _) => Reload();
    }

    /// <summary>An emoji, and the keys of the texts that are shown when there is nothing.</summary>
    public string EmptyPicture { get; set; } = "🔍";
    public string EmptyTitle { get; set; } = "Request/Empty";
    public string? EmptyAdvice { get; set; }
    public string FailedTitle { get; set; } = "Request/NotLoaded";

    public bool IsWaiting => _ring.IsVisible;

    public EmptyNotice Notice { get; } = new() { IsVisible = false, ZIndex = 1, VerticalAlignment = VerticalAlignment.Center };

    /// <summary>Asks for something new: what is shown goes at once.</summary>
    public void Load<T>(Question<T> question, Action<T> show)
    {
        Clear();
        _ask = () =>
        {
            var asked = ++_asked;
            question(reply => IfLatest(() => Show(() => show(reply))), () => IfLatest(Fail));

            void IfLatest(Action answer)
            {
                if (asked == _asked && !this.IsGone) answer();
            }
        };
        Reload();
    }

    /// <summary>Shows nothing, and waits for no answer any more.</summary>
    public void Clear()
    {
        _asked++;
        Uncover(false);
    }

    /// <summary>Asks the same again; what is shown stays meanwhile.</summary>
    public void Reload()
    {
        if (_ask is null) return;
        _ring.IsVisible = true;
        Notice.IsVisible = false;
        _ask();
    }

    /// <summary>Shows what needs no question, or what a filter has made of the answer. A list without items counts as empty.</summary>
    public void Show(Action fill)
    {
        _asked++;
        _ring.IsVisible = Notice.IsVisible = false;
        Uncover(true);
        fill();
        if (Children.OfType<RecycledList>().FirstOrDefault() is { Items.Count: 0 }) ShowEmpty();
    }

    /// <summary>For content that is no list.</summary>
    public void ShowEmpty()
    {
        Uncover(false);
        Notice.Show(EmptyPicture, EmptyTitle, EmptyAdvice, canRetry: false);
    }

    void Fail()
    {
        _ring.IsVisible = false;
        if (_hasContent) Toast.Tell("📡", FailedTitle);
        else Notice.Show("📡", FailedTitle, "Request/Advice", canRetry: true);
    }

    // Not by IsVisible: a list is laid out, and can be scrolled, before it is seen.
    void Uncover(bool hasContent)
    {
        _hasContent = hasContent;
        foreach (var part in Children.Where(part => part != _ring && part != Notice))
        {
            part.Opacity = hasContent ? 1 : 0;
            part.IsHitTestVisible = hasContent;
        }
    }
}
