namespace Vell.Client;

// What the lobby shows of the player around the game list.
public sealed partial class Lobby
{
    const int Day = 86_400;

    /// <summary>None until the server has told, and while the last day is counted down.</summary>
    long? _playOffSeconds;

    static CurrentUserInfo Me => Values.MyInfo;

    /// <summary>Whether any offer is on sale, and whether more than one is.</summary>
    public static (bool Any, bool Several) CheckOffers()
    {
        var count = Values.BonusState.Offers.Count(offer => offer.IsOnSale);
        return (count > 0, count > 1);
    }

    public void SetChipText(bool playAnim)
    {
        Gold.Amount = Purse.Gold;
        if (Chip.Amount == Purse.Chips) return;
        if (playAnim) Use.BumpAnim(Chip, 0, 1, 0.5);
        Chip.Amount = Purse.Chips;
    }

    public void SetProfileValues(string username, string flag, string picture)
    {
        (Me.Username, Me.Flag, Me.PictureUrl) = (username, flag, picture);
        Player.ShowProfile();
    }

    public void ExpUpdate()
    {
        Localization.SetToken("Level", $"<color=#FFC104>{Me.LevelInfo.Level}</color>");
        Player.ShowLevel();
    }

    public void TicketUpdate()
    {
        if (Values.BonusState.IsReady) ExpUpdate();
    }

    public void SetBonus() => TicketUpdate();

    public void SetVip() => Player.ShowVip();

    public void SetLeftSideElements()
    {
        SetChipBox();
        var (mine, leagues) = (Me.League, Values.SettingsOrDefaults.League.Leagues);
        Use.ToLeagueObj(currentLeageIcon, mine.Id);
        Use.ToLeagueObj(nextLeagueIcon, mine.Id + 1);
        nextLeagueIcon.IsVisible = leagues.Exists(league => league.Id > mine.Id);
        LeagueKey.Progress = Use.ToShare(mine.CurrentChip, leagues.ElementAtOrDefault(mine.Id)?.Target ?? 0);
    }

    public void SetChipBox()
    {
        if (Me.ChipBox is not { } box) return;
        superBoxActiveBgObj.IsVisible = box.IsSuperBox;
        ChipBoxPanel.Dress(ChipBoxChest, box.IsSuperBox);
        ChipBoxKey.Note = box.Target == 0 ? null : $"{box.Current.ToChipKMB()} / {box.Target.ToChipKMB()}";
        ChipBoxKey.Progress = Use.ToShare(box.Current, box.Target);
        chipboxTurns.Text = Localization.Text("ChipBox/HandsLeft", ("count", box.Hands.ToGrouped()));
    }

    /// <summary>Asks how long the play-off still runs, and counts its last day down.</summary>
    public void LeadersTimeLeft() => Api.User.Leaders(new Leaders.LeadersData<object> { Type = Leaders.LeadersType.PlayOff }, board =>
    {
        _playOffSeconds = board.TimeLeftPlayOff > Day ? board.TimeLeftPlayOff : null;
        ShowPlayOffTime();
        Timer.StopAndRemove("PlayOffRefresher");
        if (board.TimeLeftPlayOff > Day) return;
        Timer.StartNew(new()
        {
            TimerName = "PlayOffRefresher",
            TimeLeft = board.TimeLeftPlayOff + 1,
            StartOnTick = true,
            destroyCheck = this,
            OnTick = left => LeagueKey.Note = $"{TimeSpan.FromSeconds((long)left):mm':'ss}",
            OnEnd = _ => LeadersTimeLeft(),
        });
    }).CancelWith(this);

    void ShowPlayOffTime()
    {
        if (_playOffSeconds is { } left) LeagueKey.Note = Use.ToReadableTime(left, isShort: true, take: 3);
    }

    void ShowBalances()
    {
        if (topMid.isHide) return;
        Chip.CountTo(Purse.Chips);
        Gold.Amount = Purse.Gold;
    }

    public void SetOffersButton()
    {
        var (any, several) = Values.BonusState.IsReady ? CheckOffers() : default;
        offersButton.Caption = several ? "General/Offers" : "General/Offer";
        offersButton.Classes.Set("off", !any);
    }
}
