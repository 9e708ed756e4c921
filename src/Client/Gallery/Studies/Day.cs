namespace Vell.Client.Studies;

/// <summary>What a day of the calendar brings: chips or something else with a picture.</summary>
public record Day(int Number, string? Picture = null, string Text = "", long Chips = 0, bool Claimed = false, bool Today = false, bool Special = false);
