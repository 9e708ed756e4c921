namespace Vell.Client;

/// <summary>The player's place in a tournament and what it brought. All of that is booked before it is shown.</summary>
public sealed partial class SitNGoResult : PopupView
{
    const double CountSeconds = 1, Lead = 0.3;

    readonly OverArenaResult _result;
    readonly RingPoint? _ring;

    public SitNGoResult(RoomInfo table, OverArenaResult result)
    {
        (_result, _ring) = (result, table.IsPrivate ? null : Values.MyInfo.GetRing((RingPointType)table.GroupId));
        InitializeComponent();
        Header = result.Reward > 0 ? Localization.Text("SitNGo/Congratulations") : Localization.Text("SitNGo/TryAgain");
        Medal.Of = result.Position switch { 1 => "🏆", 2 => "🥈", 3 => "🥉", _ => "🍀" };
        Localization.SetToken("ranking", $"{result.Position}");
        ArenaPosText.Text = result.Position == 1 ? Localization.Text("SitNGo/Won") : Localization.Text("SitNGo/Place");
        Shine.IsVisible = RewardChips.IsVisible = result.Reward > 0;
        (ExpReward.IsVisible, ExpReward.Text) = (result.XpEarned?.XpEarned > 0, $"+{result.XpEarned?.XpEarned} XP");
        (Rings.IsVisible, PointsWon.Text) = (_ring is not null, result.Point > 0 ? $"+{result.Point}" : "");
        Use.ToRing(ringIcon, table.GroupId);
        ToLobby.Click += (_, _) => Leave(Connection.ToLobby);
        PlayAgain.Click += (_, _) => Leave(() => Connection.HyperJoin(table.Mode, table.Stake, atTable: true, maxPlayers: -1, jackpotRatio: -1));
    }

    public static void Show(Room room, OverArenaResult result) => new SitNGoResult(room.Info!, result).Open(room.Back);

    protected override void OnCreated()
    {
        Audio.PlayOneShot(_result.Reward > 0 ? Audio.Clip("win_big") : Audio.Clip("lose"));
        Medal.ScaleTo(1, 0.5).From(0).Ease(Ease.OutBack);
        RewardChips.CountTo(_result.Reward, CountSeconds).Delay(Lead);
        if (_result.Position == 1) Honour.Add(ParticlePresets.Popper()).Play();
        if (_ring is not { TargetPoint: > 0 }) return;
        var points = _ring.Ring * _ring.TargetPoint + _ring.CurrentPoint;
        ShowPoints(points - _result.Point);
        Tween.Count(points - _result.Point, points, CountSeconds, ShowPoints).Delay(Lead).On(this);
    }

    void ShowPoints(long total)
    {
        var (rings, held) = Math.DivRem(Math.Max(0, total), _ring!.TargetPoint);
        (HowManyRings.IsVisible, HowManyRings.Content) = (rings > 0, $"x{rings}");
        (PointsText.Text, Filler.Value) = ($"{held.ToGrouped()} / {_ring.TargetPoint.ToGrouped()}", Use.ToRatioFill(held, _ring.TargetPoint));
    }

    void Leave(Action request)
    {
        if (!IsOpen) return;
        Close();
        request();
    }
}
