/*
 * Fills the controls of one conversation line, either from a private channel through Show or from
 * the last public message through ShowPublic. ChannelHolder calls Show again whenever its row is
 * refreshed, so Show sets each control it uses anew rather than relying on what stood there.
 */
namespace Vell.Client;

/// <summary>A conversation at a glance: with whom, its last message and when, and how many are unread.</summary>
public sealed partial class ChannelFace : Border
{
    const string Sent = "arrow-right", Received = "arrow-left";

    public ChannelFace() => InitializeComponent();

    protected override Type StyleKeyOverride => typeof(Border);

    public void Show(ChannelListReponse channel)
    {
        Clicker.UserId = channel.UserId;
        Face.Reference = channel.Picture;
        Country.Of = channel.Flag;
        // A flag of dashes alone counts as no country: "--", which ChannelVAV gives a conversation
        // it makes itself, trims to "" and hides the picture.
        Country.IsVisible = channel.Flag.Trim('-') != "";
        Title.Text = Markup.Literal(channel.Username);
        isOnlineImage.IsVisible = true;
        isOnlineImage.Fill = Palette.Brush(channel.IsOnline ? "InkGain" : "InkLoss");
        Arrow.Of = channel.SendUserId == Values.MyInfo.UserId ? Sent : Received;
        lastMessageText.Text = ChatText.Preview(channel.Type, channel.Message, channel.lastMessageAudioLength);
        lastMessageDate.Text = Use.FormatDateTimeAgoText(Use.TimeToDateTime(channel.UpdatedDate));
        // The count is capped before the cast, so a larger badge shows as int.MaxValue instead of
        // wrapping round to a wrong number.
        UnreadCount.Set((int)Math.Min(channel.Badge, int.MaxValue));
    }

    /// <param name="last">None before anything was said.</param>
    public void ShowPublic(PublicMessage? last)
    {
        var isLobby = Values.Scripts.Room is null;
        Title.Text = Localization.Text(isLobby ? "Chat/LobbyChat" : "Chat/RoomChat");
        PublicPicture.IsVisible = true;
        Clicker.IsVisible = false;
        Arrow.IsVisible = last is not null;
        Arrow.Of = last?.IsMine == true ? Received : Sent;
        lastMessageDate.Text = last is null ? null : Use.ToClockText(last.dateTime);
        lastMessageText.Text = last is null ? Localization.Text(isLobby ? "Chat/StartLobbyChat" : "Chat/StartRoomChat")
            : ChatText.Preview(last.Type, last.CopyMessage, last.audioLength);
    }
}
