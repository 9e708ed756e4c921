namespace Vell.Stage;

/// <summary>An open sound device, which pulls the desk's mix while it runs.</summary>
interface ISoundDevice : IDisposable
{
    /// <summary>How often it has asked for sound. A running device whose count stands still is lost.</summary>
    long Pulls { get; }

    bool IsRunning { get; set; }
}
