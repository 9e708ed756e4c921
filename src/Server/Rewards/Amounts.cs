namespace Vell.Server;

/// <summary>Units for the numbers of the bonuses.</summary>
static class Amounts
{
    public const long Million = 1_000_000;
    public const int Minute = 60, Hour = 60 * Minute, Day = 24 * Hour;
}
