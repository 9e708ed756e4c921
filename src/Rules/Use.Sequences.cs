/*
 * Hands items to a handler with their zero-based positions, and finds maximums.
 */
namespace Vell.Rules;

public static partial class Use
{
    public static void ForEachWithIndex<T>(this IEnumerable<T> items, Action<T, int> handler)
    {
        foreach (var (index, item) in items.Index())
            handler(item, index);
    }

    /// <summary>
    /// Only emptiness gives 0: -5 and -3 give -3.
    /// </summary>
    public static long MaxOrDefault<T>(this IEnumerable<T> items, Func<T, long> selector) => items.Select(selector).DefaultIfEmpty().Max();
}
