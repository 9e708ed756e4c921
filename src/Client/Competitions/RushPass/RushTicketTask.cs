namespace Vell.Client;

/// <summary>A task of the premium rush pass. It is listed under every game, and locked until the pass is bought.</summary>
public sealed class RushTicketTask : ChallengeTaskBase
{
    public RushTicketTask() => Ground.Classes.Add("rush");

    protected override string[] Captions =>
    [
        Localization.Text("RushPassInfo/Premium"),
        .. GameName,
        SeriesText,
    ];

    /// <summary>Videos belong to no game.</summary>
    string[] GameName => Task.Mode >= 0 ? [ModeLook.Name(Task.Mode)]
        : Task.Type == ChallengeTargetType.Video ? [] : [Localization.Text("Challenges/AnyGame")];

    public override void Init(Challenge c)
    {
        base.Init(c);
        LockPanel.IsVisible = !Values.RushInfo.IsActive;
        Words.Opacity = LockPanel.IsVisible ? 0.7 : 1;
        Arrow.IsVisible &= !LockPanel.IsVisible;
    }

    public override void ShowStartButton()
    {
        if (LockPanel.IsVisible) Viewers.BuyRushPassReward.Show();
        else base.ShowStartButton();
    }
}
