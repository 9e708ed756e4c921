namespace Vell.Rules;

public sealed class VersionDto
{
    public double CurrentVersion { get; set; }

    /// <summary>The versions still allowed; any other has to update.</summary>
    public List<double> Versions { get; set; } = [];

    public string? IosUrl { get; set; }
    public string? AndroidUrl { get; set; }
    public string? DefaultUrl { get; set; }
}
