namespace Vell.Client;

/// <summary>A surface that stands on a backdrop.</summary>
public class Pane : Surface;
