/*
 * Shows the sit-and-go tournaments as one card whose city, ring, race and figures all follow from
 * _level. Initialize and StakeChanged set the level, and Write draws everything from it; ShowRace
 * draws again once the race counts are there. A press on the selected card turns the page of rules
 * on or off, while PlayNow joins a game at the level's stake.
 */
namespace Vell.Client;

/// <summary>The sit-and-go tournaments: a city and a ring for each buy-in, and a page that tells how they are played.</summary>
public sealed class SitNGoItem : LobbyButtonItem
{

    static readonly (uint Colour, string Emblem)[] Cities =
        [(0xFFD8701A, "🌴"), (0xFFC21F3A, "🏮"), (0xFF1E55C8, "💂"), (0xFF4A4468, "🐪"), (0xFF8E2FD0, "🎰")];

    readonly SitNGoTrim _trim = new();
    StakeItem _level = new();

    public SitNGoItem(ModernLobbyGroupsVAV list) : base(list)
    {
        LeftCaption.TranslationName = "General/Buyin";
        RightCaption.TranslationName = "Lobby/FirstPrize";
        LiveDot.IsVisible = false;
        Status.IsVisible = true;
        Face.Add(_trim);
    }

    public bool sitInfoOpen { get; private set; }

    public override void Initialize(LobbyGroupModel model, int index)
    {
        // Keeps the level chosen before if the new model still has its group, or else takes the
        // first, so Levels must not be empty. It is set before the base call because that runs
        // Write.
        _level = model.Levels.FirstOrDefault(level => level.GroupId == _level.GroupId) ?? model.Levels[0];
        base.Initialize(model, index);
    }

    public override void StakeChanged(StakeItem level)
    {
        _level = level;
        Write();
    }

    /// <summary>The races have arrived.</summary>
    public void ShowRace() => Write();

    public override void PressedAction() => TriggerSitInfo();

    public void TriggerSitInfo() => ShowInfo(!sitInfoOpen);

    public override void PlayNow()
    {
        Connection.HyperJoin(PokerMode.SitNGo, _level.Stake, false, -1, -1);
        base.PlayNow();
    }

    protected override void OnDeselected()
    {
        base.OnDeselected();
        // Closes the rules, so that the card shows its figures when it is next selected.
        if (sitInfoOpen) ShowInfo(false);
    }

    protected override void Write()
    {
        // There are five cities, so the ring is held to 0 to 4: a GroupId of 7 gets the last city.
        var (ring, buyIn) = (Math.Clamp(_level.GroupId, 0, Cities.Length - 1), _level.MinBuy.ToChipKMB());
        Dress(new(Cities[ring].Colour, "", Cities[ring].Emblem, "", "🏆"));
        Use.ToRing(_trim.Jewel, ring);
        Use.ToRing(_trim.InfoJewel, ring);

        // Matches on the GroupId itself, not on the clamped ring. Until a race is found the count
        // reads 0.
        var race = List.TopCandiditeList.Find(race => race.JackpotLevel == _level.GroupId);
        Localization.SetToken("SitRace", $"{race?.Current ?? 0}/{Values.SettingsOrDefaults.Mini.SitNGo.Target}");
        Localization.SetToken("SitPlayerCount", $"{_level.MaxPlayers.FirstOrDefault()}");
        // Last of the three tokens, so that the update it asks for finds them all set. The texts
        // below come after it for the same reason.
        Localization.SetToken("SitStart", buyIn, updateTranslations: true);
        (Title.Text, Motto.Text) = (ModeLook.Name(PokerMode.SitNGo), Localization.Text($"Lobby/SitNGoCity/{ring}"));
        StatusText.Text = Localization.Text("Lobby/SitNGoRace");
        ShowFigures(buyIn, HouseRules.FirstPrize(_level.MinBuy).ToDollars());
    }

    void ShowInfo(bool open)
    {
        sitInfoOpen = open;
        _trim.infoPage.KillTweens();
        _trim.infoPage.ScaleTo(open ? 1 : 0, 0.3);
    }
}
