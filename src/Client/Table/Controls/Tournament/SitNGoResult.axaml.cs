namespace Vell.Client;

/// <summary>The player's place in a tournament and what it brought. All of that is booked before it is shown.</summary>
public sealed partial class SitNGoResult : PopupView
{
    const double CountSeconds = 1, Lead = 0.3;

    readonly OverArenaResult result;
    readonly RingPoint? ring;

    public SitNGoResult(RoomInfo table, OverArenaResult result)
    {
        (this.result, ring) = (result, table.IsPrivate ? null : Values.MyInfo.GetRing((RingPointType)table.GroupId));
        InitializeComponent();
        Header = result.Reward > 0 ? Localization.Text("SitNGo/Congratulations") : Localization.Text("SitNGo/TryAgain");
        Medal.Of = result.Position switch { 1 => "🏆", 2 => "🥈", 3 => "🥉", _ => "🍀" };
        Localization.SetToken("ranking", $"{result.Position}");
        ArenaPosText.Text = result.Position == 1 ? Localization.Text("SitNGo/Won") : Localization.Text("SitNGo/Place");
        Shine.IsVisible = RewardChips.IsVisible = result.Reward > 0;
        (ExpReward.IsVisible, ExpReward.Text) = (result.XpEarned?.XpEarned > 0, $"+{result.XpEarned?.XpEarned} XP");
        (Rings.IsVisible, PointsWon.Text) = (ring is not null, result.Point > 0 ? $"+{result.Point}" : "");
        Use.ToRing(ringIcon, table.GroupId);
        ToLobby.Click += (_, _) => Leave(Connection.ToLobby);
        PlayAgain.Click += (_, _) => Leave(() => Connection.HyperJoin(table.Mode, table.Stake, atTable: true, maxPlayers: -1, jackpotRatio: -1));
    }

    public static void Show(Room room, OverArenaResult result) => new SitNGoResult(room.Info!, result).Open(room.Back);

    protected override void OnCreated()
    {
        Audio.PlayOneShot(result.Reward > 0 ? Audio.Clip("win_big") : Audio.Clip("lose"));
        Medal.ScaleTo(1, 0.5).From(0).Ease(Ease.OutBack);
        RewardChips.CountTo(result.Reward, CountSeconds).Delay(Lead);
        if (result.Position == 1) Honour.Add(ParticlePresets.Popper()).Play();
        if (ring is not { TargetPoint: > 0 }) return;
        var points = ring.Ring * ring.TargetPoint + ring.CurrentPoint;
        ShowPoints(points - result.Point);
        Tween.Count(points - result.Point, points, CountSeconds, ShowPoints).Delay(Lead).On(this);
    }

    void ShowPoints(long total)
    {
        var (rings, held) = Math.DivRem(Math.Max(0, total), ring!.TargetPoint);
        (HowManyRings.IsVisible, HowManyRings.Content) = (rings > 0, $"x{rings}");
        (PointsText.Text, Filler.Value) = ($"{held.ToGrouped()} / {ring.TargetPoint.ToGrouped()}", Use.ToRatioFill(held, ring.TargetPoint));
    }

    void Leave(Action request)
    {
        if (!IsOpen) return;
        Close();
        request();
    }
}
