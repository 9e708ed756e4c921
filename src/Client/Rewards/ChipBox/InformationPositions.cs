namespace Vell.Client;

/// <summary>On which side of its subject a tutorial's box stands.</summary>
public enum InformationPositions { Left, Right, Up, Down }
