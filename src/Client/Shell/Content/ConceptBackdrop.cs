namespace Vell.Client;

/// <summary>Behind the start-up screens: the stage, dressed for the season.</summary>
public sealed class ConceptBackdrop : Panel
{
    public ConceptBackdrop()
    {
        Children.Add(new StageBackdrop());
        Children.Add(new ConceptDecoration());
    }
}
