/*
 * Shows one packet's jackpot race, for hi-lo or video poker depending on JackpotType.
 * GetJackpotData fetches the races and Show stores them; Select only changes the packet. Both end
 * in SetJackpotData, which redraws everything from those two fields and the settings. Once a race
 * has reached its target a countdown runs, and its end fetches the races again, which closes the
 * loop.
 */
namespace Vell.Client;

/// <summary>The global jackpot of the chosen packet: its amount, who leads the race for it, and how near its end is.</summary>
public sealed partial class JackpotRacePanel : UserControl
{
    const double FadeSeconds = 0.3, Grace = 5;

    List<GlobalJackPotCandidateResponse> _jackpotData = [];
    int _packet;

    public JackpotRacePanel()
    {
        InitializeComponent();
        JackpotInfoButton.Click += (_, _) => ToggleJackpotInfo();
        WinnersButton.Click += (_, _) => new JackpotWinnersVAV(JackpotType).Open();
    }

    public JackpotType JackpotType { get; set; }

    bool IsHilo => JackpotType == JackpotType.Hilo;
    /// <summary>
    /// Carries the game's type, so that the panels of different games don't stop each other's
    /// timers.
    /// </summary>
    string TimerName => $"JackpotTimer_{JackpotType}";

    public void GetJackpotData() => Api.Bonus.GlobalJackpot(JackpotType, Show).CancelWith(this);

    /// <summary>
    /// Sends no request: the races already held cover the other packets too.
    /// </summary>
    public void Select(int packet)
    {
        _packet = packet;
        SetJackpotData();
    }

    internal void Show(List<GlobalJackPotCandidateResponse> races)
    {
        _jackpotData = races;
        SetJackpotData();
    }

    void SetJackpotData()
    {
        var mini = Values.SettingsOrDefaults.Mini;
        // A packet beyond the configured list gives a target of zero instead of throwing.
        var target = (IsHilo ? mini.Hilo.JackpotTarget : mini.VideoPoker.JackpotTarget).ElementAtOrDefault(_packet);
        var race = _jackpotData.Find(race => race.JackpotLevel == _packet);
        JackpotPacketTitle.Text = Localization.Text("Minigames/Jackpot/Title", ("packet", Metal.Packets.Ratio(_packet).Name));
        JackpotValue.Text = (IsHilo ? mini.Hilo.Jackpot : mini.VideoPoker.Jackpot).ElementAtOrDefault(_packet).ToShortDollars();
        JackpotInfo.Text = IsHilo
            ? Localization.Text("Minigames/Jackpot/HiloInfo", ("HiloJackpotRiskPoint", mini.Hilo.MinRiskPoint.ToGrouped()))
            : Localization.Text(
                "Minigames/Jackpot/VideoPokerInfo",
                ("VPJackpotHand", PayList.HandName((int)mini.VideoPoker.MinHandId)));
        // The first user listed counts as the leader; with no race, no users or a blank id the
        // waiting view is shown.
        ShowLeader(race?.Users is [{ UserId.Length: > 0 } leader, ..] ? leader : null);
        Filler.Value = Use.ToShare(race?.Current ?? 0, target);

        // Stopped on every redraw, or the countdown of the packet shown before would go on writing
        // its time here.
        Timer.StopAndRemove(TimerName);
        // Without a race the comparison with null is false, so the method returns below and race
        // is not null where the timer reads it.
        Countdown.IsVisible = race?.Current >= target;
        if (!Countdown.IsVisible) return;
        // Grace is added to the time left: a race with 60 seconds to go counts down from 00:01:05
        // before the races are asked for again.
        Timer.StartNew(new()
        {
            TimerName = TimerName, TimeLeft = race!.EndDate - Use.GetTime + Grace, StartOnTick = true, destroyCheck = this,
            OnTick = left => JackpotTimeLeft.Text = TimeSpan.FromSeconds((long)left).ToString("hh':'mm':'ss"),
            OnEnd = _ => GetJackpotData(),
        });
    }

    void ShowLeader(GlobalJackPotWinnerResponseBase? leader)
    {
        Waiting.IsVisible = leader is null;
        Player.IsVisible = leader is not null;
        if (leader is null) return;
        JackpotFlag.Of = leader.Flag;
        JackpotPicture.Reference = leader.PictureUrl;
        JackpotProfileClicker.UserId = leader.UserId;
        JackpotUserName.Text = Markup.Literal(leader.Username);
        JackpotCards.IsVisible = !IsHilo;
        JackpotCards.Show(leader.Cards);
        JackpotHandTitle.Text = IsHilo
            ? $"{Localization.Text("Minigames/RiskPoint")}: {leader.RiskPoint}"
            : PayList.HandName(leader.HandId);
    }

    void ToggleJackpotInfo()
    {
        // Whether the content takes hits tells which side is up, so it is read before either fade
        // begins.
        var opens = JackpotContent.IsHitTestVisible;
        (opens ? JackpotContent : (Control)JackpotInfo).FadeOut(FadeSeconds);
        (opens ? JackpotInfo : (Control)JackpotContent).FadeIn(FadeSeconds);
        InfoSign.Of = opens ? "x-bold" : "info";
    }
}
