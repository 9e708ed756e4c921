/*
 * Holds the entries of a chat in order and draws each with a row chosen by its type. The
 * constructor registers the kinds of row; Fill then replaces everything and goes to the end, while
 * Append adds a single entry. Both use Add, which compares an entry with the one before it to
 * decide on a header, so entries must come in reading order. Voice rows share one Playback, which
 * stops when the list is hidden.
 */
using Avalonia.Layout;

namespace Vell.Client;

/// <summary>The rows of a chat. It follows new ones while the player is at its end, and leaves one who reads older ones alone.</summary>
public class ChatList : RecycledList
{
    readonly List<ChatEntry> _entries = [];

    public ChatList()
    {
        SticksToEnd = true;
        Spacing = 10;
        Padding = new(16);
        Playback = new(this);
        this.WhenHidden(Playback.StopPlaying);
        Row<ChatEntry, Border>(NewBanner, (row, entry) => ((RichText)row.Child!).Text = entry.Text, when: entry => entry.IsBanner);
        // Without a background, only the painted letters would receive the tap that copies the
        // text.
        Bubble(MessageType.Text, () => new RichText { Background = Brushes.Transparent });
        Bubble(MessageType.Audio, () => new RecordPlayer(Playback));
        Bubble(MessageType.ShowCards, () => new ShownHand());
        Row<ChatEntry, Border>(NewHouseNotice,
            (row, entry) => ((RichText)row.Child!).Text = $"<b>{Markup.Isolated(entry.Name)}</b>\n{entry.Text}",
            when: entry => entry.Type == MessageType.DefaultNotice);
        // With no condition of its own, this kind serves the entries that none of the kinds above
        // takes.
        Row<ChatEntry, RichText>(NewNotice,
            (row, entry) => row.Text = $"<{Palette.Hex("InkFaint")}>{Markup.Isolated(Use.ToClockText(entry.Time))} -</color> {entry.Text}");
    }

    public IReadOnlyList<ChatEntry> Entries => _entries;

    internal VoicePlayback Playback { get; }

    /// <summary>Shows these in place of all others, from the end.</summary>
    public void Fill(IEnumerable<ChatEntry> entries)
    {
        // Copied before the clearing, since the sequence may be lazy or read from _entries itself.
        ChatEntry[] all = [.. entries];
        _entries.Clear();
        Array.ForEach(all, Add);
        Show(_entries, keepPlace: false);
    }

    public void Append(ChatEntry entry)
    {
        // Judged before the entry is added. Besides the very end, it is enough that the
        // next-to-last row still exists: with 10 entries, that is index 8. PopsIn must be set
        // before Show, because the row reads it when it is drawn.
        var isAtBottom = _entries.Count < 2 || IsAtEnd || RowOf(_entries.Count - 2) is not null;
        entry.PopsIn = isAtBottom;
        Add(entry);
        if (isAtBottom) ScrollTo(_entries.Count - 1, align: 1, seconds: 0.2);
        Show(_entries);
    }

    static Border NewBanner() => new()
    {
        Classes = { "pill" },
        HorizontalAlignment = HorizontalAlignment.Center,
        Child = new RichText { Classes = { "caption", "centred" } },
    };

    static Border NewHouseNotice() => new()
    {
        Classes = { "stripe" },
        Child = new RichText { Classes = { "centred" }, TextWrapping = TextWrapping.Wrap },
    };

    static RichText NewNotice()
    {
        var notice = new RichText { Classes = { "caption" }, TextWrapping = TextWrapping.Wrap, Background = Brushes.Transparent };
        notice.LinkClicked += player => Viewers.Profile.Show(player);
        // Rows are reused for other entries, so the player is looked up at the press and not when
        // the row is made.
        notice.Tapped += (_, _) => Viewers.Profile.Show(((ChatEntry)notice.DataContext!).UserId);
        return notice;
    }

    void Bubble(MessageType type, Func<Control> content) =>
        Row<ChatEntry, ChatLine>(() => new(content()), (row, entry) => row.Show(entry), when: entry => entry.Type == type);

    void Add(ChatEntry entry)
    {
        // The first entry has none before it and so gets a header.
        entry.HasHeader = _entries is not [.., var before] || !entry.Continues(before);
        _entries.Add(entry);
    }
}
