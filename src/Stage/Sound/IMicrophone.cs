namespace Vell.Stage;

/// <summary>A microphone that listens from its opening until it is disposed.</summary>
public interface IMicrophone : IDisposable
{
    /// <summary>Samples a second, of one channel.</summary>
    const int Rate = 44_100;

    /// <summary>All that it has heard so far, as values from -1 to 1.</summary>
    float[] Heard();
}
