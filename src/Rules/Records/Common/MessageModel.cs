namespace Vell.Rules;

/// <summary>A pushed message held back, still unconverted, while a table is being set up.</summary>
public sealed class MessageModel
{
    public string Method { get; set; } = "";
    public object? O { get; set; }

    /// <summary>Of <see cref="MessageOrder"/>.</summary>
    public long Order { get; set; }
}
