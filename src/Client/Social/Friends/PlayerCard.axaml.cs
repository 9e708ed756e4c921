namespace Vell.Client;

/// <summary>A player in any of the social lists: face, flag, level and name, chips and presence, and the keys that the list adds.</summary>
public sealed partial class PlayerCard : Border
{
    public PlayerCard()
    {
        InitializeComponent();
        Presence.joinButton.Detach();
        JoinPlace.Child = Presence.joinButton;
    }

    /// <summary>The first of its keys.</summary>
    public Button Key => (Button)Keys.Children[0];

    public Icon KeyIcon => (Icon)Key.Content!;

    protected override Type StyleKeyOverride => typeof(Border);

    public void Show(PlayerFriend player)
    {
        Show(new PlayerRequestUser
        {
            UserId = player.UserId,
            Username = player.Username,
            Picture = player.PictureUrl,
            Flag = player.Flag,
            Level = player.Level,
        });
        ChipText.Amount = player.ChipAmount;
        Presence.Show(player.PlayerOnline);
        JoinPlace.IsVisible = Presence.IsVisible && Presence.joinButton.IsVisible;
    }

    public void Show(PlayerRequestUser player)
    {
        Clicker.UserId = player.UserId;
        Face.Reference = player.Picture;
        Country.Of = player.Flag;
        Level.Text = $"{player.Level}";
        PlayerName.Text = Markup.Literal(player.Username);
    }

    /// <summary>What was asked for on this card has been done.</summary>
    public void Cheer(bool sparkles)
    {
        Use.BumpAnim(Keys, 0.6, 1, 0.5);
        if (!sparkles) return;
        var burst = Portrait.Add(ParticlePresets.Flash());
        burst.Emit(burst.Count);
        burst.Destroy(1);
    }

    /// <summary>A key at the card's end. Its action learns the item that the card shows when it is pressed.</summary>
    public Button AddKey<T>(string icon, string tip, Action<T> pressed, string look = "") =>
        AddKey(new Icon { Of = icon }, tip, pressed, $"round small {look}");

    public Button AddKey<T>(Control face, string tip, Action<T> pressed, string look)
    {
        var key = Keys.Add(new Button { Content = face });
        key.Classes.AddRange(look.Split(' ', StringSplitOptions.RemoveEmptyEntries));
        ToolTip.SetTip(key, new LocalizedText { TranslationName = tip });
        key.Click += (_, _) => pressed((T)DataContext!);
        return key;
    }
}
