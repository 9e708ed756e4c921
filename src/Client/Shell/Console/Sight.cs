using Avalonia.Input;
using Avalonia.VisualTree;

namespace Vell.Client;

/// <summary>
/// Finds on the screen what a player would see or press, by a path of steps that lie inside each other: "Inbox/Rows/CollectKey#2".
/// A step is the name of a control, its class, ".style" or "~words of its text", where a whole text may also stand in English, whatever the language.
/// "#2" takes the second of all that are found, in reading order.
/// </summary>
public static class Sight
{
    static readonly Point[] Aims = [new(0.5, 0.5), new(0.5, 0.25), new(0.5, 0.75), new(0.25, 0.5), new(0.75, 0.5)];

    static GameWindow Window => GameWindow.Current!;

    /// <summary>What is in sight and lies under no popup.</summary>
    public static Control? Find(string path) => Pick(path, IsInSight);

    /// <summary>The point of the window at which a press reaches it; none while it is hidden, covered or disabled.</summary>
    public static Point? Aim(string path) => Pick(path, control => Aim(control) is not null) is { } found ? Aim(found) : null;

    public static Point? Aim(Control control)
    {
        if (!control.IsEffectivelyEnabled || !IsInSight(control)) return null;
        var key = control.FindAncestorOfType<Button>(includeSelf: true) ?? (control as TextBlock)?.FindAncestorOfType<UserControl>() ?? control;
        foreach (var aim in Aims)
        {
            var point = control.TranslatePoint(new(control.Bounds.Width * aim.X, control.Bounds.Height * aim.Y), Window);
            if (point is not null && Window.InputHitTest(point.Value) is Visual hit && (hit == key || key.IsVisualAncestorOf(hit))
                && Window.Presses.Reach(hit, point.Value)) return point;
        }
        return null;
    }

    [ConsoleCommand("where", "PATH", "the place on the desktop at which a key can be pressed: \"Inbox/CollectKey#2\"")]
    static string Where(string[] words) => Aim(string.Join(' ', words)) is { } point && Window.PointToScreen(point) is var at ? $"{at.X} {at.Y}" : "Nowhere.";

    [ConsoleCommand("see", "PATH", "whether something is in sight, and what it says")]
    static string See(string[] words) => Find(string.Join(' ', words)) is { } found ? $"Seen: {TextOf(found)}" : "Not seen.";

    [ConsoleCommand("keys", "", "the keys that can be pressed now")]
    static string Keys(string[] words) => string.Join('\n', Window.VisibleParts.OfType<Button>().Where(key => Aim(key) is not null)
        .Select(key => $"{key.FindAncestorOfType<View>()?.GetType().Name}/{key.Name ?? key.GetType().Name}  {TextOf(key)}"));

    [ConsoleCommand("balances", "", "chips, gold and tickets as the game has them")]
    static string Balances(string[] words) => $"{Values.MyInfo.Chip} {Values.MyInfo.Gold} {Values.BonusState.Ticket}";

    static Control? Pick(string path, Func<Control, bool> fits)
    {
        var place = 1;
        if (path.Split('#') is [var steps, var number] && int.TryParse(number, out place)) path = steps;
        return path.Split('/').Select(Test)
            .Aggregate<Func<Control, bool>, IEnumerable<Control>>(
                [Window], (holders, fits) => holders.SelectMany(holder => holder.VisibleParts).Where(fits))
            .Distinct().Where(fits).OrderBy(part => Math.Round(MiddleOf(part).Y / 20)).ThenBy(part => MiddleOf(part).X).ElementAtOrDefault(place - 1);
    }

    static Func<Control, bool> Test(string step)
    {
        if (step is ['.', .. var style]) return part => part.Classes.Contains(style);
        if (step is not ['~', .. var words]) return part => part.Name == step || Kinds(part.GetType()).Contains(step);
        string[] wanted = [words, .. Localization.FromEnglish(words)];
        return part => part is TextBlock label && Markup.Plain(label.Text) is var text
            && wanted.Any(some => text.Contains(some, StringComparison.OrdinalIgnoreCase));
    }

    static IEnumerable<string> Kinds(Type? type) => type is null ? [] : Kinds(type.BaseType).Prepend(type.Name);

    static bool IsInSight(Control part)
    {
        if (!part.IsShown || !new Rect(Window.ClientSize).Contains(MiddleOf(part))) return false;
        var owner = part.GetSelfAndVisualAncestors().FirstOrDefault(holder => holder is PopupView || holder == Window.Scene?.Children.FirstOrDefault());
        return owner is null || Presses.HasCome((Control)owner) && (PopupView.Top is not { } top || owner == top || top is SidePanel);
    }

    static Point MiddleOf(Control part) => part.TranslatePoint(new Rect(part.Bounds.Size).Center, Window) ?? new(-1, -1);

    static string TextOf(Control part) =>
        string.Join(' ', part.VisibleParts.Prepend(part).OfType<TextBlock>().Select(label => Markup.Plain(label.Text)).Where(text => text.Length > 0).Take(12));
}
