/*
 * Turns a markup string into bare characters and the styled runs that cover them, in one pass from
 * left to right. Parse copies text up to each '<' and hands what follows to ReadTag, which runs an
 * action from Opening or Closing only for a valid tag. Styles wait in _open until EndRun applies
 * them to the characters added since _runStart, so a change to _open must come after EndRun, or
 * text already read would take on the new style.
 */
using System.Globalization;
using System.Text;
using System.Text.RegularExpressions;

namespace Vell.Stage;

/// <summary>Every kind of tag has a stack of its own, so tags may overlap. What is no valid tag stays text; a closing tag too many is dropped.</summary>
sealed partial class MarkupParser(string markup)
{
    public const string SpriteMark = "\uFFFC";
    const string NoParseEnd = "</noparse>";

    readonly StringBuilder _text = new();
    readonly List<MarkupRun> _runs = [];
    readonly List<(string Name, Func<MarkupRun, MarkupRun> Apply)> _open = [];
    MarkupSize? _spacing;
    int _at;
    int _runStart;

    public MarkupText Parse()
    {
        while (_at < markup.Length)
        {
            var next = markup.IndexOf('<', _at);
            TakeUpTo(next);
            if (next < 0) break;

            // The '<' is passed first, so a refused tag costs that one character and the rest is
            // read again as text. A '<' that meets another before any '>' is text too.
            var length = markup.AsSpan(++_at).IndexOfAny('<', '>');
            if (length <= 0 || markup[_at + length] != '>' || !ReadTag(markup.Substring(_at, length))) _text.Append('<');
        }
        EndRun();
        return new(_text.ToString(), _runs, _spacing);
    }

    void TakeUpTo(int end)
    {
        if (end < 0) end = markup.Length;
        // Capitals are made while copying, as no run records them; the entry in _open only
        // switches this on.
        if (_open.Exists(open => open.Name == "uppercase")) _text.Append(markup[_at..end].ToUpper(Markup.Culture));
        else _text.Append(markup, _at, end - _at);
        _at = end;
    }

    bool ReadTag(string tag)
    {
        var action = tag[0] == '/' ? Closing(tag[1..].ToLowerInvariant()) : Opening(tag[0] == '#' ? "color=" + tag : tag.TrimEnd('/', ' '));
        if (action is null) return false;
        // Moves past the tag and its '>' before the action runs, since noparse copies from _at.
        _at += tag.Length + 1;
        action();
        return true;
    }

    Action? Closing(string name)
    {
        if (name is not ("b" or "i" or "u" or "s" or "color" or "size" or "gradient" or "font" or "link" or "cspace" or "noparse" or "uppercase")) return null;
        return () =>
        {
            // Takes out the latest tag of this name wherever it stands: if b and then i are open,
            // closing b leaves the next words italic.
            var index = _open.FindLastIndex(open => open.Name == name);
            if (index < 0) return;
            EndRun();
            _open.RemoveAt(index);
        };
    }

    Action? Opening(string tag)
    {
        if (TagForm().Match(tag) is not { Success: true } match) return null;
        // Keys and values pair by index, as the pattern captures one value per key, empty where
        // there is no '='.
        var keys = match.Groups["key"].Captures.Select(key => key.Value.ToLowerInvariant()).ToList();
        string? Value(string key) => keys.IndexOf(key) is >= 0 and var i ? match.Groups["value"].Captures[i].Value : null;
        var name = keys[0];
        var value = Value(name)!;
        Action Push(Func<MarkupRun, MarkupRun> apply) => () =>
        {
            EndRun();
            _open.Add((name, apply));
        };

        // An arm whose guard fails ends in null, so a bad colour or size shows as text. A colour
        // clears the gradient around it, while a gradient keeps the colour to fall back on.
        return name switch
        {
            "b" when tag.Length == 1 => Push(run => run with { Bold = true }),
            "i" when tag.Length == 1 => Push(run => run with { Italic = true }),
            "u" when tag.Length == 1 => Push(run => run with { Underline = true }),
            "s" when tag.Length == 1 => Push(run => run with { Strike = true }),
            "color" when ReadColor(value) is { } color => Push(run => run with { Color = color, Gradient = null }),
            "size" when ReadSize(value, signed: 1) is { } size => Push(run => run with { Size = size }),
            "gradient" => Push(run => run with { Gradient = value }),
            "font" => Push(run => run with { Font = value, Glow = Value("material") }),
            "link" => Push(run => run with { Link = value }),
            "cspace" when ReadSize(value, signed: 0) is { } spacing => () => _spacing = spacing,
            "sprite" => () => AddSprite(Value("name") ?? NumberedSprite(value), ReadColor(Value("color") ?? "")),
            "uppercase" => Push(run => run),
            "br" => () => _text.Append('\n'),
            "noparse" => () => TakeUpTo(markup.IndexOf(NoParseEnd, _at, StringComparison.OrdinalIgnoreCase)),
            _ => null,
        };
    }

    void AddSprite(string name, Color? tint)
    {
        // Ending the run on both sides gives the mark a run of its own, which is then last in
        // _runs. The tint replaces the colour of surrounding tags, even when it is null.
        EndRun();
        _text.Append(SpriteMark);
        EndRun();
        _runs[^1] = _runs[^1] with { Sprite = name, Color = tint };
    }

    void EndRun()
    {
        // Tags apply in the order they were opened, so the inner of two sizes wins; an empty
        // stretch adds no run.
        if (_text.Length > _runStart) _runs.Add(_open.Aggregate(new MarkupRun(_runStart, _text.Length - _runStart), (run, open) => open.Apply(run)));
        _runStart = _text.Length;
    }

    static string NumberedSprite(string number) => int.TryParse(number, out var index) ? Markup.SpriteNumbers.GetValueOrDefault(index, number) : number;

    static Color? ReadColor(string value)
    {
        // For example, #11223380 is turned into #80112233, and the short #1238 into #8123.
        if (Markup.ColorNames.TryGetValue(value, out var color)) return color;

        // Markup has the alpha last, the toolkit first.
        if (value is ['#', ..] && value.Length is 5 or 9) value = $"#{value[^(value.Length / 4)..]}{value[1..^(value.Length / 4)]}";
        return Color.TryParse(value, out color) ? color : null;
    }

    /// <summary>A number with a sign is added to <paramref name="signed"/> times the font size.</summary>
    static MarkupSize? ReadSize(string value, double signed)
    {
        var digits = value.TrimEnd("%empx".ToCharArray());
        if (!double.TryParse(digits, NumberStyles.Float, CultureInfo.InvariantCulture, out var number) || !double.IsFinite(number)) return null;
        // "70%" gives a factor of 0.7, "28" an amount of 28. "+4" means the font size plus 4 for
        // size, but just 4 for cspace.
        return value[digits.Length..] switch
        {
            "%" => new(number / 100, 0),
            "em" => new(number, 0),
            _ => new(value[0] is '+' or '-' ? signed : 0, number),
        };
    }

    [GeneratedRegex("""^(?>(?<key>[a-zA-Z]+)(?:="(?<value>[^"]*)"|='(?<value>[^']*)'|=(?<value>[^ ]*)|(?<value>))(?: +|$))+$""")]
    private static partial Regex TagForm();
}
