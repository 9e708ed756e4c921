/*
 * Keeps a chosen key and a direction, and applies them to whatever countries a caller hands to
 * Sort. A press goes through Choose, which updates both, redraws the labels and raises Changed,
 * whose listener has to call Sort again to see the new order.
 */
using Avalonia.Layout;
using static Vell.Rules.Leaders;

namespace Vell.Client;

/// <summary>The keys that order the countries. A first press puts the highest on top, each further one turns the order round.</summary>
public sealed class CountrySorter : StackPanel
{
    static readonly (string Name, Func<LeadersAllCountries, IComparable> Key)[] Options =
        [("Name", country => country.Flag), ("Chips", country => country.ChipAmount), ("Players", country => country.PlayerCount)];

    int _chosen = -1;
    bool _isFalling;

    public CountrySorter()
    {
        Orientation = Orientation.Horizontal;
        Spacing = 16;
        foreach (var (index, option) in Options.Index())
            this.Add(new Button { Name = $"SortBy{option.Name}", Classes = { "small" } }).Click += (_, _) => Choose(index);
        Label();
    }

    public event Action? Changed;

    /// <summary>
    /// Countries with equal keys keep the order they came in, since LINQ's ordering is stable.
    /// </summary>
    public IEnumerable<LeadersAllCountries> Sort(IEnumerable<LeadersAllCountries> countries) =>
        _chosen < 0 ? countries : _isFalling ? countries.OrderByDescending(Options[_chosen].Key) : countries.OrderBy(Options[_chosen].Key);

    /// <summary>Back to the server's order.</summary>
    public void Forget()
    {
        // Changed is not raised here, so the caller redraws the list itself.
        _chosen = -1;
        Label();
    }

    void Choose(int option)
    {
        // Has to run before _chosen is overwritten. Pressing option 1, 1, then 2 gives falling,
        // rising, then falling again.
        _isFalling = option != _chosen || !_isFalling;
        _chosen = option;
        Label();
        Changed?.Invoke();
    }

    void Label()
    {
        foreach (var (index, key) in Children.Cast<Button>().Index())
        {
            var arrow = new Icon { Of = _isFalling ? "caret-down-bold" : "caret-up-bold", IsVisible = index == _chosen };
            var name = new TextBlock { Text = Localization.Text($"Leaderboards/Sort/{Options[index].Name}") };
            key.Content = new DockPanel { HorizontalSpacing = 6, Children = { name, arrow } };
        }
    }
}
