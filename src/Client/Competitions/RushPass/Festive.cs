namespace Vell.Client;

static class Festive
{
    public static bool IsOn => Values.Config.ConceptType != ConceptType.Default;

    /// <summary>Gives a screen the classes by which the theme dresses it for the season.</summary>
    public static void Dress(Control screen)
    {
        screen.Classes.Set("festive", IsOn);
        screen.Classes.Set("noel", Values.Config.ConceptType == ConceptType.Noel);
    }
}
