/*
 * Fills a chat bubble from a public message, with the sender's name in the ink of the seat, a mark
 * on the viewer's own lines, and short emoji messages enlarged.
 */
namespace Vell.Client;

/// <summary>What a player said, in the open chat.</summary>
public sealed class ChatLine : ChatBubble
{
    /// <summary>
    /// Counts UTF-16 units, not visible signs: an emoji that takes two units fits four times.
    /// </summary>
    const int MostLargeUnits = 8;

    static readonly string[] Inks = ["InkSky", "InkPeach", "InkRose", "InkGain"];

    readonly RichText _text = new();

    public ChatLine() => Content = _text;

    protected override Type StyleKeyOverride => typeof(ChatBubble);

    /// <summary>The palette key of a seat's name.</summary>
    public static string InkOf(int sitNo) => sitNo < 0 ? "InkSoft" : Inks[sitNo % Inks.Length];

    public static string Words(PublicMessage line) =>
        line.Type == MessageType.Audio ? "<sprite name=audioblack> " + line.audioLength : Markup.Literal(line.CopyMessage);

    public void Show(PublicMessage line)
    {
        // Letters are ruled out separately, so a short word in another script is not enlarged even
        // when IsOnlyUniCode is set.
        var isLarge = line.IsOnlyUniCode && line.CopyMessage.Length <= MostLargeUnits && !line.CopyMessage.Any(char.IsLetter);
        (Header, Reference, Time, Foreground) = (line.Username, line.pictureUrl, line.dateTime.ToString("t"), Palette.Brush(InkOf(line.SitNo)));
        UserId = line.UserId;
        Classes.Set("own", line.UserId == Values.MyInfo.UserId);
        Classes.Set("emoji", isLarge);
        _text.Text = isLarge ? $"<size=56>{Words(line)}</size>" : Words(line);
    }
}
