namespace Vell.Stage;

/// <summary>One sort of row of a <see cref="RecycledList"/>, with the rows of that sort that are not in use.</summary>
sealed record RowKind(Func<object, bool> Takes, Func<Control> Make, Action<Control, object> Fill, bool IsHeader)
{
    public Stack<Control> Spare { get; } = [];
}
