namespace Vell.Client;

/// <summary>What a player wrote, spoke or showed, in a bubble. A press copies what is written.</summary>
public sealed class ChatLine : ChatBubble
{
    /// <summary>The sizes of emoji are those of a seat's bubble; a list is set smaller.</summary>
    const double EmojiScale = 0.56;

    ChatEntry? _entry;

    public ChatLine(Control content)
    {
        Content = content;
        if (content is RichText) content.Tapped += (_, _) => CopyText();
    }

    protected override Type StyleKeyOverride => typeof(ChatBubble);

    /// <summary>The colour of a name. At a table each seat has its own, as in the history.</summary>
    public static string InkOf(int sitNo) => Values.Scripts.Room is null ? Colors.LobbyChatColor(sitNo) : Colors.SeatInk(sitNo);

    public static string Words(PublicMessage line) =>
        line.Type == MessageType.Audio ? "<sprite name=audioblack> " + line.audioLength : Markup.Literal(line.CopyMessage);

    public void Show(ChatEntry entry)
    {
        if (entry != _entry) PopIn(entry);
        _entry = entry;
        UserId = entry.UserId;
        Header = entry.Name;
        Reference = entry.Picture;
        Time = entry.HasHeader ? Use.ToClockText(entry.Time) : null;
        Foreground = new SolidColorBrush(Color.Parse(InkOf(entry.SitNo)));
        Classes.Set("own", entry.IsMine);
        Classes.Set("continued", !entry.HasHeader);
        Classes.Set("nameless", entry.Name == "");
        if (Content is RichText words) Write(words, entry.Text);
        (Content as RecordPlayer)?.InitState(entry.Text, entry.AudioLength);
        (Content as ShownHand)?.Show(entry.ShowCards!);
    }

    void Write(RichText words, string text)
    {
        var size = ChatText.EmojiSize(text);
        Classes.Set("emoji", size is not null);
        words.Text = size is null ? Markup.Literal(text) : $"<size={(int)(size * EmojiScale)}>{Markup.Literal(text)}</size>";
    }

    void PopIn(ChatEntry entry)
    {
        this.CompleteTweens();
        if (!entry.PopsIn) return;
        entry.PopsIn = false;
        this.Pivot = new(entry.IsMine ? 1 : 0, 0.5);
        this.ScaleXTo(1, 0.2).From(0).Ease(Ease.OutSine);
    }

    void CopyText()
    {
        CopyToClipboard.Copy(_entry!.Text);
        Audio.PlayOneShot(Audio.Clip("bell"));
        Toast.Tell("📋", "General/Copied");
    }
}
