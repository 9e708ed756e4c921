namespace Vell.Client;

// Nothing in the game itself uses this: it is there for callers from outside.

/// <summary>A picture with words in it, drawn once in Turkish and once in English.</summary>
public sealed class LocalizedImageComponent : Image
{
    public IImage? tr { get; set; }
    public IImage? en { get; set; }

    protected override void OnInitialized() => Source = Values.PlayerSettings.Language == "tr-TR" ? tr : en;
}
