/*
 * Keeps a short feed of one-line messages at the table. Say, Notice and Tell all end in Add, which
 * removes the oldest line before a fifth would join. Tell also hands its finished text to ChatBox
 * as a public message.
 */
using System.Globalization;

namespace Vell.Client;

/// <summary>The last few things that were said and done at the table.</summary>
public partial class TableChat : View
{
    const int MostLines = 4, LongestName = 12;

    static readonly string[] Inks = ["InkSky", "InkPeach", "InkRose", "InkGain"];

    public TableChat()
    {
        InitializeComponent();
        Clear();
        chatButton.Click += (_, _) => ComingSoon.Show(Localization.Text("Room/Chat"), "💬");
        emojiButton.Click += (_, _) => ComingSoon.Show(Localization.Text("Room/Gifts"), "🎁");
    }

    public void Clear()
    {
        Lines.DestroyChildren();
        Notice(Localization.Text("Chat/Welcome"));
    }

    public void ShowButtons(bool isSeated) => (chatButton.IsVisible, emojiButton.IsVisible) = (isSeated, isSeated && Values.PlayerSettings.Emoji);

    /// <summary>
    /// The text goes into the line as markup, just as the caller gives it; only the name is
    /// isolated here.
    /// </summary>
    public void Say(PublicMessage line, string text)
    {
        // A negative seat number has no ink of its own. Seats share four inks in turn, so seat 5
        // takes the one at index 1.
        var ink = line.SitNo < 0 ? Colors.SitColor(-1) : Palette.Hex(Inks[line.SitNo % Inks.Length]);
        var name = new StringInfo(line.Username);
        // Counted in text elements, so that an emoji or accented letter is not cut in half. A name
        // of 13 becomes 11 and the ellipsis, 12 in all.
        var shortName = name.LengthInTextElements > LongestName ? name.SubstringByTextElements(0, LongestName - 1) + "…" : name.String;
        Add($"<b><{ink}>{Markup.Isolated(shortName)}</color></b>  {text}", "name");
    }

    public void Notice(string text) => Add(text, "caption");

    /// <summary>Somebody came, went, sat down or stood up.</summary>
    public void Tell(MessageType type, string key, PlayerInfo player)
    {
        var name = $"<b><{Colors.SitColor(-1)}>{Markup.Isolated(player.Name)}</color></b>";
        // The token has to be set before the text is looked up below, since the text names the
        // player through it. The id is escaped to keep its characters from ending the link tag.
        Localization.SetToken("chatPlayerName", $"<link={Uri.EscapeDataString(player.Id)}>{name}</link>");
        var text = Localization.Text(key);
        Notice(text);
        ChatBox.NewPublicMessage(new()
        {
            Type = type, Message = text, UserId = player.Id, Username = player.Name, pictureUrl = player.Picture, dateTime = DateTime.Now,
        });
    }

    void Add(string markup, string look)
    {
        if (Lines.Children.Count == MostLines) Lines.Children[0].Destroy();
        RichText line = new() { Text = markup, Classes = { look }, Height = 34, LineHeight = 34, MaxLines = 1, TextTrimming = TextTrimming.CharacterEllipsis };
        Lines.Add(line).FadeTo(1, 0.25).From(0);
    }
}
