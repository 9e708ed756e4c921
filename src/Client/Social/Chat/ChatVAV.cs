/*
 * Fills itself from ChatBox.PublicMessages whenever it is shown and appends new lines while it
 * stays visible.
 */
namespace Vell.Client;

/// <summary>The public chat of a table, under the house's notice.</summary>
public sealed class ChatVAV : ChatList
{
    const int MostAtFill = 100;

    public ChatVAV() => this.WhenShown(Fill);

    public void Fill()
    {
        var greeting = $"<{Palette.Hex("InkGold")}>{Localization.Text("Chat/DefaultChatMessage")}";
        var notice = new ChatEntry(MessageType.DefaultNotice, "", greeting, default) { Name = "Tindarel - " + Localization.Text("Chat/Notice") };
        // The notice counts towards the limit: 99 passing lines keep it, while with 100 the last
        // cut drops it.
        Fill(ChatBox.PublicMessages.Where(Passes).TakeLast(MostAtFill).Select(ChatEntry.Of).Prepend(notice).TakeLast(MostAtFill));
        Values.ChatPublicUnread = 0;
    }

    public void NewMessage(PublicMessage line)
    {
        // A line that comes while hidden can be skipped, as the next Fill reads the stored
        // messages again.
        if (this.IsShown && Passes(line)) Append(ChatEntry.Of(line));
    }

    static bool Passes(PublicMessage line) => line.IsEnable(ChatSettings.Conf) && !(line.IsSpoken() && MuteList.PlayerIsMute(line.UserId));
}
