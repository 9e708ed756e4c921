namespace Vell.Stage;

/// <summary>What particles without a picture look like.</summary>
public enum ParticleShape { Glow, Star, Paper }
