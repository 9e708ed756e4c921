namespace Vell.Client.Studies;

/// <summary>A row of a board.</summary>
public record Leader(int Place, string Name, string Flag, string Face, int Level, long Amount);
