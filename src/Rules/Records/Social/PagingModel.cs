namespace Vell.Rules;

/// <summary>One page of a long list.</summary>
public sealed class PagingModel<T>
{
    public long Total { get; set; }

    /// <summary>Counted from 0.</summary>
    public int Page { get; set; }

    public double TotalPage { get; set; }
    public T? Data { get; set; }
}
