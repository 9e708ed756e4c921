namespace Vell.Client;

/// <summary>Starts the tutorials that the player has not finished.</summary>
public static class TutorialFactory
{
    public static void Init() { }
}
