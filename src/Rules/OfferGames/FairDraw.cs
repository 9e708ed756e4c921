namespace Vell.Rules;

/// <summary>How the outcomes of a fair game follow from the hash of its seeds: five digits each, modulo the number of ways it can end.</summary>
public static class FairDraw
{
    const int Digits = 5;

    public static string Chunk(string hash, int place) => hash.Substring(place * Digits, Digits);

    public static int Number(string hash, int place) => Convert.ToInt32(Chunk(hash, place), 16);

    public static int[] Outcomes(string hash, params int[] ways) => [.. ways.Select((count, place) => Number(hash, place) % count)];
}
