namespace Vell.Client;

/// <summary>What the lucky wheel's key spins.</summary>
public enum LuckySpinMode { Free, Video, Gold, Mega }
