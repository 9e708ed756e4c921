namespace Vell.Client;

/// <summary>Starts the tutorials that the player has not finished.</summary>
public static class TutorialFactory
{
    /// <summary>What makes the controller of each tutorial. It is called with every bonus state, so a controller sees to it that there is one of it.</summary>
    public static Dictionary<UserTutorialKey, Action> tutorials { get; } = new()
    {
        [UserTutorialKey.LobyTutorial] = GameplayTutorial.Create,
    };

    public static void Init()
    {
        foreach (var tutorial in Values.BonusState.UserTutorials.ToArray()) GenerateTutorialHandler(tutorial.Key);
    }

    /// <summary>A key that this version does not know is skipped.</summary>
    public static void GenerateTutorialHandler(UserTutorialKey key) => tutorials.GetValueOrDefault(key)?.Invoke();
}
