/*
 * Pairs a dictionary for lookup with a linked list ordered from least to most recently used. Both,
 * and the total weight, change together under one lock.
 */
namespace Vell.Client;

/// <summary>Keeps what was asked for last, up to a total weight; what falls out lives on only while someone holds it.</summary>
sealed class RecentCache<TKey, TValue>(long capacity) where TKey : notnull
{
    readonly Dictionary<TKey, LinkedListNode<(TKey Key, TValue Value, long Weight)>> _known = [];
    readonly LinkedList<(TKey Key, TValue Value, long Weight)> _byAge = [];
    long _weight;

    public void Forget(Func<TKey, bool> which)
    {
        lock (_known)
        {
            // The matches are copied first, so nothing is removed during the search.
            foreach (var (key, entry) in _known.Where(known => which(known.Key)).ToArray())
            {
                _known.Remove(key);
                _byAge.Remove(entry);
                _weight -= entry.Value.Weight;
            }
        }
    }

    public TValue Get(TKey key, long weight, Func<TValue> make)
    {
        lock (_known)
        {
            if (_known.TryGetValue(key, out var entry))
            {
                _byAge.Remove(entry);
                _byAge.AddLast(entry);
                return entry.Value.Value;
            }
            // Runs inside the lock, so other callers wait and a key is not made twice at once. If
            // it throws, nothing has been stored.
            var value = make();
            _known[key] = _byAge.AddLast((key, value, weight));
            // With a capacity of 100, adding 40 to 60 and 30 drops the oldest, 60, and leaves 70.
            // A value heavier than the capacity pushes out everything, itself included, but is
            // still returned.
            for (_weight += weight; _weight > capacity; _byAge.RemoveFirst())
            {
                _known.Remove(_byAge.First!.Value.Key);
                _weight -= _byAge.First.Value.Weight;
            }
            return value;
        }
    }
}
