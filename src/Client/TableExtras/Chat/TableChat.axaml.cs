using System.Globalization;

namespace Vell.Client;

/// <summary>The last few things that were said and done at the table, and the keys that open the chat, the gifts and the friends.</summary>
public partial class TableChat : View
{
    const int MostLines = 4, LongestName = 12;

    public TableChat()
    {
        InitializeComponent();
        chatButton.Click += (_, _) => Viewers.ChatBox.ShowPublicChat();
        friendsButton.Click += (_, _) => Viewers.ChatBox.ShowFriendsPage();
    }

    /// <summary>A name for a line, in the colour of its seat. It leads to the player's profile.</summary>
    public static string NameOf(string userId, string name, int sitNo) =>
        $"<b><link={Uri.EscapeDataString(userId)}><{Colors.SeatInk(sitNo)}>{Markup.Isolated(name)}</color></link></b>";

    /// <summary>This panel is narrow; the chat box writes a name out.</summary>
    static string Shortened(string name)
    {
        var letters = new StringInfo(name);
        return letters.LengthInTextElements > LongestName ? letters.SubstringByTextElements(0, LongestName - 1) + "…" : name;
    }

    public void Clear()
    {
        Lines.DestroyChildren();
        Notice(Localization.Text("Chat/Welcome"));
    }

    public void ShowButtons(bool isSeated)
    {
        ChatKey.IsVisible = chatButton.IsVisible = isSeated;
        emojiButton.IsVisible = isSeated && Values.PlayerSettings.Emoji;
    }

    public void Say(PublicMessage line) => Add($"{NameOf(line.UserId, Shortened(line.Username), line.SitNo)}  {ChatLine.Words(line)}", "name");

    public void Notice(string text) => Add(text, "caption");

    /// <summary>What a player did, in the words of a text that names him.</summary>
    public void Tell(MessageType type, string key, PlayerInfo player, int sitNo = -1, ShowCardsInfo? shown = null)
    {
        Notice(WithName(Shortened(player.Name)));
        ChatBox.NewPublicMessage(new()
        {
            Type = type,
            Message = WithName(player.Name),
            SitNo = sitNo,
            UserId = player.Id,
            Username = player.Name,
            pictureUrl = player.Picture,
            dateTime = Clock.UtcNow.ToLocalTime(),
            ShowCards = shown,
        });

        string WithName(string name) => Localization.Text(key, ("chatPlayerName", NameOf(player.Id, name, sitNo)));
    }

    public void TellCards(ShowCardsInfo shown, PlayerInfo player)
    {
        Localization.SetToken("shownCards", $"<b>{Markup.Isolated(string.Join(' ', shown.Cards.Select(Spell)))}</b>");
        Tell(MessageType.ShowCards, "Chat/ShowCards", player, shown.SitNo, shown);

        static string Spell(string card) =>
            card is [not 'X' and var rank, var suit] && "shdc".IndexOf(suit) is >= 0 and var i ? $"{(rank == 'T' ? "10" : rank)}{"♠♥♦♣"[i]}\uFE0E" : "🃏";
    }

    protected override void OnCreated() => Clear();

    void Add(string markup, string look)
    {
        if (Lines.Children.Count == MostLines) Lines.Children[0].Destroy();
        RichText line = new()
        {
            Text = markup, Classes = { look }, Background = Brushes.Transparent,
            Height = 34, LineHeight = 34, MaxLines = 1, TextTrimming = TextTrimming.CharacterEllipsis,
        };
        line.LinkClicked += player => Viewers.Profile.Show(player);
        Lines.Add(line).FadeTo(1, 0.25).From(0);
    }
}
