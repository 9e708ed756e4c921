namespace Vell.Client;

/// <summary>Remembers which screens have been open since the start, so that the tour can name those that nobody has looked at.</summary>
static class SeenScreens
{
    static readonly HashSet<Type> Seen = [];

    static IEnumerable<Type> All
    {
        get
        {
            Type[] types = typeof(SeenScreens).Assembly.GetTypes();
            var managed = typeof(Viewers).GetProperties().Select(screen => screen.PropertyType).Where(type => type.IsAssignableTo(typeof(Control)));
            return types.Where(type => type.IsAssignableTo(typeof(PopupView)) && !types.Any(other => other.BaseType == type)).Union(managed);
        }
    }

    public static void Follow() => PopupView.TopChanged += () => Seen.UnionWith(PopupView.Opened.Select(popup => popup.GetType()));

    public static void Add(Control screen) => Seen.Add(screen.GetType());

    [ConsoleCommand("unseen", "", "the screens that have not been open since the start")]
    static string Unseen(string[] words) => string.Join('\n', All.Except(Seen).Select(type => type.Name).Order(StringComparer.Ordinal));
}
