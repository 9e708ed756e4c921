namespace Vell.Rules;

public static partial class Use
{
    public static void ForEachWithIndex<T>(this IEnumerable<T> items, Action<T, int> handler)
    {
        foreach (var (index, item) in items.Index())
            handler(item, index);
    }

    public static long MaxOrDefault<T>(this IEnumerable<T> items, Func<T, long> selector) => items.Select(selector).DefaultIfEmpty().Max();

    public static IEnumerable<T> TakeLast<T>(IEnumerable<T> items, int n) => items.TakeLast(n);

    public static IEnumerable<IReadOnlyList<T>> Page<T>(this IEnumerable<T> items, int pageSize) => items.Chunk(pageSize);
}
