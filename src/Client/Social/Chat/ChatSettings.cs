namespace Vell.Client;

/// <summary>The four kinds of notice that the player can hide in a table's chat.</summary>
public sealed class ChatSettings : StackPanel
{
    public const string Key = "ChatSettings";

    static readonly string[] Captions = ["Chat/Hide/Visits", "Chat/Hide/Seats", "Chat/Hide/Cards", "Chat/Hide/Gifts"];

    static string? _stored;
    static bool[] _conf = new bool[Captions.Length];

    public ChatSettings()
    {
        Spacing = 12;
        foreach (var (index, caption) in Captions.Index())
        {
            var mark = new CheckBox { Content = new LocalizedText { TranslationName = caption }, IsChecked = Conf[index] };
            mark.IsCheckedChanged += (_, _) => Click(index);
            Children.Add(mark);
        }
    }

    public event Action? Changed;

    /// <summary>True hides; in the order of <see cref="PublicMessage.IsEnable"/>. What cannot be read hides nothing.</summary>
    public static IReadOnlyList<bool> Conf
    {
        get
        {
            var stored = LocalSettings.GetString(Key);
            if (stored == _stored) return _conf;
            _stored = stored;
            return _conf = Json.TryRead<bool[]>(stored, out var flags, out _) && flags?.Length == Captions.Length ? flags : new bool[Captions.Length];
        }
    }

    void Click(int index)
    {
        LocalSettings.Set(Key, Json.Write(Conf.Select((hides, place) => hides != (place == index)).ToArray()));
        Changed?.Invoke();
    }
}
