namespace Vell.ContentTool;

/// <summary>A line of a source file.</summary>
sealed record Place(string File, int Line)
{
    /// <summary>In the form that builds and editors show as an error.</summary>
    public string Error(string message) => $"{File}({Line}): error CONTENT: {message}";

    public string Warning(string message) => $"{File}({Line}): warning CONTENT: {message}";
}
