namespace Vell.Client.Studies;

/// <summary>A row of the list of conversations; New counts what is unread.</summary>
public record Talk(string Name, string Face, string Last, string Time, string? New = null);
