namespace Vell.Client;

/// <summary>Stands in for a push service: its messages are typed into the console.</summary>
public sealed class ConsolePushes : IPushService
{
    const string TokenKey = "PushToken";

    public event Action<string>? TokenReceived;
    public event Action<PushMessage>? MessageReceived;

    public HashSet<string> Topics { get; } = [];

    public void Start()
    {
        if (!LocalSettings.Has(TokenKey)) LocalSettings.Set(TokenKey, Use.NewGuid);
        TokenReceived?.Invoke(LocalSettings.GetString(TokenKey));
    }

    public void Subscribe(string topic) => Topics.Add(topic);

    public void Deliver(PushMessage message) => MessageReceived?.Invoke(message);
}
