namespace Vell.Client;

/// <summary>One seat of the table: a button while it is free, else a player with all that hangs on him. Its position is the middle of the face.</summary>
public partial class Sit : View
{
    const double GlideSeconds = 0.5, FaceRadius = 48;

    readonly Room _room;
    Tween? _glide;

    public Sit(Room room, int sitNo)
    {
        InitializeComponent();
        (_room, SitNo) = (room, sitNo);
        SitButton.PointerEntered += (_, _) => Hover(true);
        SitButton.PointerExited += (_, _) => Hover(false);
        SitButton.Click += (_, _) =>
        {
            Hover(false);
            SitAsked?.Invoke(SitNo);
        };
        Face.Sit = this;
        SetPosition(default);
    }

    /// <summary>The button of the free seat was pressed.</summary>
    public event Action<int>? SitAsked;

    /// <summary>The server's number of the seat.</summary>
    public int SitNo { get; }

    public PlayerInfo? Player { get; private set; }

    public bool IsFree => Player is null;

    bool IsOwn => _room.CurrentUserSitNo == SitNo;

    /// <summary>Cards and odds lie towards the middle of the table, badges towards its edge.</summary>
    /// <param name="scale">Above 1 only the face grows, upwards: the plate keeps clear of the keys.</param>
    public void SetPosition(Point place, bool animate = false, double scale = 1)
    {
        var face = Math.Max(1, scale);
        this.Scale = Math.Min(1, scale);
        _glide?.Kill();
        _glide = this.Sequence().Append(this.MoveTo(place, GlideSeconds).Ease(Ease.InOutCubic))
            .Join(Portrait.ScaleTo(face, GlideSeconds)).Join(Portrait.MoveYTo((face - 1) * FaceRadius, GlideSeconds));
        if (!animate) _glide.Complete();

        var inwards = place.X > 0 ? -1 : 1;
        CardsPanel.Face(inwards);
        leagueImg.Position = new(-56 * inwards, 50);
        LeagueImage.Position = new(-112 * inwards, -84);
        RoomGiftItemObj.Home = new(-104 * face * inwards, 2);
        ChatBanIcon.Position = new(52 * inwards, -26);
        Ready.Position = new(48 * inwards, 46);
        PlayerHandMeter.Position = new(128 * face * inwards, 4);
        PlayerPossibleHand.Position = new(204 * face * inwards, -58); // below the meter, clear of the neighbours' labels
        Msg.Y = 54 + 2 * (face - 1) * FaceRadius;
    }

    /// <summary>A free seat that cannot be taken shows as an empty chair.</summary>
    public void SitButtonToggle(bool show)
    {
        Vacancy.IsVisible = IsFree && !show;
        if (show == SitButton.IsVisible) return;
        SitButton.IsVisible = show;
        SitButton.Scale = 0.6;
        if (show) Hover(false);
    }

    /// <summary>A player who was there before the viewer came.</summary>
    public void SitFill(SitInfo info)
    {
        Seat(info.UInfo, info.SitChip);
        if (info.IsFold) ShowFolded();
        else if (info.IsAllIn) Allin();
    }

    public void SitJoin(SitJoinedInfo info)
    {
        Seat(info.PlayerInfo, info.Chip);
        SpecialCardCollected.Stop();
        User.ScaleTo(1, 0.35).From(0.5).Ease(Ease.OutBack);
        if (Values.Config?.VipSpecialShader == true && info.PlayerInfo.VipLevel > 0) Play(new VipEntrance(info.PlayerInfo.VipLevel));
    }

    public void SetValues(string username, string flagCode, string picture, int itemType)
    {
        if (Player is null) return;
        Player.Name = username;
        Player.Flag = flagCode;
        Player.Picture = picture;
        Player.ItemType = itemType;
        ShowLeague();
        (flag.Of, flag.IsVisible, Picture.Reference) = (flagCode, flagCode != "", picture);
        leagueImg.IsVisible = itemType != 0;
        if (itemType != 0) Use.ToItemTypeImg(leagueImg, itemType);
        LevelUp(Player.Level);
        ChatBan(Player.ChatBannedTimeLeft);
        WifiState();
        User.IsVisible = true;
    }

    public void LevelUp(int level)
    {
        if (Player is null) return;
        Player.Level = level;
        NameText.Text = $"<#FDE887>{level}</color> {Use.CheckBlueTick(Markup.Isolated(Player.Name), Player.IsBlueTick)}";
    }

    public void WifiState()
    {
        var isLost = Player?.IsDisconnect == true;
        wifiAnim.PlayAnim(isLost);
        Picture.Opacity = isLost ? 0.35 : 1;
    }

    public void ChatBan(long timeLeft)
    {
        Player?.ChatBannedTimeLeft = timeLeft;
        ChatBanIcon.IsVisible = timeLeft > 0;
    }

    /// <summary>Books what the viewer has won towards the next league, and shows it.</summary>
    public void SetLeagueProgress(long profit)
    {
        LeagueProgressPanel.Earn(profit);
        ShowLeague();
    }

    /// <summary>The viewer's own seat may also show how far the next league is.</summary>
    public void ShowLeague()
    {
        if (Player is null) return;
        var isViewer = Player.Id == Values.MyInfo.UserId;
        if (isViewer) Player.LeagueId = Values.MyInfo.League.Id;
        var showsProgress = isViewer && Values.PlayerSettings.MiniLeague;
        (LeagueProgressPanel.IsVisible, LeagueImage.IsVisible) = (showsProgress, !showsProgress);
        if (!showsProgress) Use.ToLeagueObj(LeagueImage, Player.LeagueId);
    }

    public void UpdateLeagueObj(int leagueId)
    {
        if (Player is null) return;
        Player.LeagueId = leagueId;
        Use.ToLeagueItemType(leagueImg, leagueId);
        leagueImg.IsVisible = true;
    }

    /// <summary>The end of a hand.</summary>
    public void Clear()
    {
        CardsPanel.Hide();
        Label.Hide();
        SecondLabel?.Hide();
        ShowReady(false);
        Aura.Hide();
        HideOdds();
        WifiState();
        UnFold();
    }

    /// <summary>The player has left, and nothing of him stays.</summary>
    public void SitOut()
    {
        Player = null;
        Face.UserId = null;
        Clear();
        foreach (var part in (Control[])[User, ActionRing, PlayerHandMeter, PlayerPossibleHand]) part.CompleteTweens();
        User.IsVisible = false;
        SetKing(false);
        RoomGiftItemObj.Stop();
        (NameText.Text, Picture.Reference) = ("", null);
        Chip.Reset();
        Effects.DestroyChildren();
        Notes.DestroyChildren();
        Msg.Hide();
        ShowCard.Stop();
        SpecialCardCollected.Stop();
    }

    /// <summary>The table is set up anew.</summary>
    public void ResetAll()
    {
        _glide?.Complete();
        SitOut();
    }

    void Seat(PlayerInfo player, long chips)
    {
        Player = player;
        Face.UserId = player.Id;
        SitButtonToggle(false);
        SetSitChip(chips);
        SetValues(player.Name, player.Flag, player.Picture, player.ItemType);
    }

    void Hover(bool isOver)
    {
        SitButton.KillTweens();
        SitButton.ScaleTo(isOver ? 1.1 : 1, 0.3);
        SitButton.FadeTo(isOver ? 1 : 0.8, 0.3);
    }

    /// <summary>Shows a passing effect in the place of any other of its kind.</summary>
    T Play<T>(T effect) where T : Control
    {
        Effects.Children.OfType<T>().FirstOrDefault()?.Destroy();
        return Effects.Add(effect);
    }
}
