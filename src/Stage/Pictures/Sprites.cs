namespace Vell.Stage;

/// <summary>All pictures by name, for the main thread. Whatever shows a name that is not here yet picks it up when its atlas arrives.</summary>
public static class Sprites
{
    static readonly List<Atlas> Atlases = [];

    public static event Action? Changed;

    /// <summary>Asked for the names that no atlas has: the art that is built in.</summary>
    public static Func<string, IImage?> Fallback { get; set; } = _ => null;

    /// <summary>The picture of that name; of two atlases the later one counts.</summary>
    public static IImage? Find(string? name)
    {
        if (string.IsNullOrEmpty(name)) return null;
        for (var i = Atlases.Count - 1; i >= 0; i--)
        {
            if (Atlases[i][name] is { } sprite) return sprite;
        }
        return Fallback(name);
    }

    public static void Add(Atlas atlas)
    {
        Atlases.Remove(atlas);
        Atlases.Add(atlas);
        Changed?.Invoke();
    }

    /// <summary>Has every view look again, after <see cref="Fallback"/> has learned new names.</summary>
    public static void Refresh() => Changed?.Invoke();

    public static void Remove(Atlas atlas)
    {
        if (Atlases.Remove(atlas)) Changed?.Invoke();
    }
}
