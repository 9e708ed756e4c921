namespace Vell.Stage;

/// <summary>A place that keeps a text between runs.</summary>
interface ITextVault
{
    /// <summary>All that is kept, the oldest first: each text changes the ones before it.</summary>
    IReadOnlyList<string> Read();

    void Write(string text);

    /// <summary>Keeps a text that cannot be read from being written over.</summary>
    void SetAside();
}
