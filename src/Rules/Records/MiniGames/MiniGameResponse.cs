namespace Vell.Rules;

/// <summary>The envelope of every lucky-hand reply.</summary>
public sealed class MiniGameResponse<T>
{
    public bool Success { get; set; }
    public object? Reason { get; set; }
    public T? Result { get; set; }
}
