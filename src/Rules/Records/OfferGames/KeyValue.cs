/*
 * Pairs an id with a value; where a type argument is a value type, an unset property holds its
 * default, not null.
 */
namespace Vell.Rules;

public sealed class KeyValue<TId, TValue>
{
    public TId? Id { get; set; }
    public TValue? Value { get; set; }
}
