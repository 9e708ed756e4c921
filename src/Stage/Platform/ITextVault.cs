namespace Vell.Stage;

/// <summary>A place that keeps one text between runs.</summary>
interface ITextVault
{
    /// <summary>The text, or null when none is kept.</summary>
    string? Read();

    void Write(string text);

    /// <summary>Keeps a text that cannot be read from being written over.</summary>
    void SetAside() { }
}
