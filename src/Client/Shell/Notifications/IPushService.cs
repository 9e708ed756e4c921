namespace Vell.Client;

/// <summary>Brings messages from the house to this device.</summary>
public interface IPushService
{
    event Action<string>? TokenReceived;
    event Action<PushMessage>? MessageReceived;

    /// <summary>Registers the device; the token follows as an event.</summary>
    void Start();

    void Subscribe(string topic);
}
