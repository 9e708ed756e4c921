/*
 * Fills a grid with avatars or flags, as IsAvatar says, and keeps the marked name apart from the
 * entries. A click only raises Chosen; the mark moves when the owner calls Mark, which refreshes
 * the cells. Fill runs when the grid is shown and again when sprites change while it is shown.
 */
namespace Vell.Client;

/// <summary>The grid of the built-in avatars, or that of the flags. One entry is marked, or none.</summary>
public sealed class FlagsVAV : RecycledList
{
    static readonly string[] BlankFlags = ["--", "xx"];
    string? _marked;

    public FlagsVAV()
    {
        Spacing = 10;
        Row<FlagModel, FlagHolder>(NewCell, (cell, model) => cell.Show(model, IsMarked(model)));
        // Unsubscribing when hidden keeps the event from holding on to a grid no longer in use.
        this.WhileShown(() => Sprites.Changed += Fill, () => Sprites.Changed -= Fill);
        this.WhenShown(Fill);
    }

    /// <summary>With the avatar's name or the country's code.</summary>
    public event Action<string>? Chosen;

    public bool IsAvatar { get; set; }

    /// <summary>
    /// "x_12" gives 12. Without an underscore IndexOf is -1, so the whole name is parsed; what is
    /// no number gives 0.
    /// </summary>
    public static int AvatarNumber(string name) => int.TryParse(name.AsSpan(name.IndexOf('_') + 1), out var number) ? number : 0;

    public void Mark(string? name)
    {
        _marked = name;
        Refresh();
    }

    static StringComparer Alphabet => StringComparer.Create(Localization.CurrentLanguage.Culture, ignoreCase: false);

    static IEnumerable<FlagModel> Avatars() =>
        AManager.Avatar.OrderBy(sprite => AvatarNumber(sprite.Name)).Select(sprite => new FlagModel(sprite.Name, sprite));

    /// <summary>
    /// Keeps the part of the sprite's name after the last slash. False sorts before true, so flags
    /// of no known country come first, then the rest by name in the current language's order.
    /// </summary>
    static IEnumerable<FlagModel> Flags() =>
        (General.Flag_Circle?.Sprites ?? []).Select(sprite => new FlagModel(sprite.Name.Split('/')[^1], sprite))
            .Where(flag => !BlankFlags.Contains(flag.Name))
            .Select(flag => flag with { EnglishName = General.CountryNames.GetValueOrDefault(flag.Name.ToUpperInvariant(), "") })
            .OrderBy(flag => flag.EnglishName != "").ThenBy(flag => Use.ToCountryName(flag.Name), Alphabet);

    bool IsMarked(FlagModel model) => model.Name.Equals(_marked, StringComparison.OrdinalIgnoreCase);

    /// <summary>The pictures may arrive after the grid was opened.</summary>
    void Fill()
    {
        // Only an empty grid is filled, so IsAvatar must be set before the first entries arrive.
        if (Items.Count == 0) Show(IsAvatar ? Avatars() : Flags());
    }

    FlagHolder NewCell()
    {
        var cell = new FlagHolder();
        cell.Click += (_, _) =>
        {
            // The model is read at the click, not when the cell is made, because a recycled cell
            // changes its entry.
            if (cell.DataContext is FlagModel model && !IsMarked(model)) Chosen?.Invoke(model.Name);
        };
        return cell;
    }
}
