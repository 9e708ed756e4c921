namespace Vell.Rules;

/// <summary>What pays for a spin of the lucky wheel.</summary>
public enum SpinType { Free, Video, Mega }
