namespace Vell.Server;

static class Lots
{
    /// <summary>One of the items, each as likely as its weight.</summary>
    public static T Draw<T>(IReadOnlyList<T> items, Func<T, double> weight)
    {
        var left = Random.Shared.NextDouble() * items.Sum(weight);
        return items.FirstOrDefault(item => (left -= weight(item)) < 0, items[^1]);
    }
}
