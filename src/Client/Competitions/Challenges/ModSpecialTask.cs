namespace Vell.Client;

/// <summary>A game's special task: a series of fifteen, which lasts from day to day and then begins again on the next level.</summary>
public sealed class ModSpecialTask : ChallengeTaskBase
{
    public ModSpecialTask()
    {
        Ground.Classes.Add("special");
        generalFiller.IsVisible = true;
    }

    protected override string[] Captions =>
    [
        Localization.Text("Challenges/Special"),
        SeriesText,
        $"{Localization.Text("Challenges/NextLevel")} <#FFEB76><b>{Task.Level + 1}</b></color>",
    ];

    public override void Init(Challenge c)
    {
        base.Init(c);
        FillSeries();
    }

    public override void UpdateTask(Challenge c, Action<bool> callback)
    {
        base.UpdateTask(c, callback);
        FillSeries();
    }

    void FillSeries()
    {
        generalFiller.KillTweens();
        generalFiller.To(Ring.ValueProperty, Use.ToShare(SeriesPosition, SeriesLength), 0.5);
    }
}
