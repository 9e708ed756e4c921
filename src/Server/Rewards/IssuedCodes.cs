namespace Vell.Server;

/// <summary>The codes that were made at the console.</summary>
sealed class IssuedCodes
{
    public Dictionary<string, BonusCode> ByName { get; set; } = [];
}
