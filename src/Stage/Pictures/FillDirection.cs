namespace Vell.Stage;

/// <summary>Where a filling picture grows to. The round ones start at twelve o'clock.</summary>
public enum FillDirection { Right, Left, Up, Down, Clockwise, CounterClockwise }
