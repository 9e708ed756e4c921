namespace Vell.Client;

/// <summary>How many achievements of one metal a player has.</summary>
public sealed partial class MedalKey : Button
{
    public MedalKey(int group)
    {
        InitializeComponent();
        Medal.Of = Medals.Of(group).Picture;
        Metal.TranslationName = Medals.Of(group).NameKey;
    }

    protected override Type StyleKeyOverride => typeof(Button);

    /// <param name="counts">How many there are, and how many are achieved.</param>
    public void Show(int[]? counts)
    {
        var (all, achieved) = counts is [var first, var second, ..] ? (first, second) : (ProfileRules.AchievementsPerGroup, 0);
        Count.Text = $"{achieved}/{all}";
        Filler.Value = Use.ToShare(achieved, all);
    }
}
