namespace Vell.Client;

/// <summary>A message from the push service.</summary>
/// <param name="Title">Of the notification that comes with it, if any.</param>
public sealed record PushMessage(IReadOnlyDictionary<string, string> Data, string? Title = null, string? From = null)
{
    /// <summary>Empty for a field that is not there.</summary>
    public string this[string field] => Data.GetValueOrDefault(field, "");
}
