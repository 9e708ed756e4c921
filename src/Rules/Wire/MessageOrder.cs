namespace Vell.Rules;

/// <summary>
/// Replies and pushes travel apart and may overtake each other, so each tells in a header when the server wrote it: the later, the larger the number.
/// </summary>
public static class MessageOrder
{
    public const string Header = "order";

    public static long Read(string? header) => long.TryParse(header, out var order) ? order : 0;
}
