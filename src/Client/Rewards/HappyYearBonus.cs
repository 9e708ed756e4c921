namespace Vell.Client;

/// <summary>The lobby's seasonal bonus.</summary>
public sealed class HappyYearBonus
{
    public void ShowAgain() { }
}
