using System.Text.Json;
using Microsoft.AspNetCore.SignalR.Client;
using Microsoft.AspNetCore.SignalR.Protocol;
using Microsoft.Extensions.DependencyInjection;
using Microsoft.Extensions.DependencyInjection.Extensions;

namespace Vell.Client;

/// <summary>
/// One connection to a game server, used once. On the main thread it tells <see cref="Connection"/>, in this order,
/// that it is open, every push, and once that it is lost. After <see cref="Close"/> it tells nothing more.
/// </summary>
public sealed class HubSocket(string url)
{
    enum Phase { Connecting, Connected, Over }

    HubConnection? _hub;
    Phase _phase;

    /// <summary>With its port.</summary>
    public string Host => Address?.Authority ?? "";

    public string HostName => Address?.Host ?? "";

    public bool IsConnected => _phase == Phase.Connected;

    Uri? Address => Uri.TryCreate(url, UriKind.Absolute, out var address) ? address : null;

    /// <summary>Calls a hub method that has no reply.</summary>
    public void Send(string method, object?[] arguments, Action<Exception>? failed = null) => _ = Call(method, failed, async open =>
    {
        await open.SendCoreAsync(method, Freeze(arguments)).ConfigureAwait(false);
        return null;
    });

    /// <summary>Calls a hub method; exactly one of the two actions runs later, on the main thread.</summary>
    public void Invoke<T>(string method, object?[] arguments, Action<T>? reply, Action<Exception>? failed = null) => _ = Call(method, failed, async open =>
    {
        var result = (PushProtocol.Answer?)await open.InvokeCoreAsync(method, typeof(JsonElement?), Freeze(arguments)).ConfigureAwait(false);
        if (reply is null) return null;
        var value = Use.Cast<T>(result?.Content)!;
        return () => Ledger.HandleReply(result?.Order ?? 0, () => reply(value));
    });

    internal async Task Open()
    {
        try
        {
            _hub = Build();
            _hub.Closed += fault =>
            {
                Connection.Enqueue(() => Lose(fault));
                return Task.CompletedTask;
            };
            await _hub.StartAsync().ConfigureAwait(false);
            Connection.Enqueue(TellOpen);
        }
        catch (Exception fault)
        {
            Connection.Enqueue(() => Lose(fault));
        }
    }

    internal HubConnection Build()
    {
        var builder = new HubConnectionBuilder().WithUrl(url);
        builder.Services.RemoveAll<IHubProtocol>().AddSingleton<IHubProtocol>(new PushProtocol(Receive, ReportDamage));
        return builder.Build();
    }

    internal void Close()
    {
        _phase = Phase.Over;
        _ = _hub?.DisposeAsync().AsTask();
    }

    internal void Receive(string name, JsonElement? payload, long order) => Connection.Enqueue(() =>
    {
        // The first push can be read before the start has returned.
        TellOpen();
        if (IsConnected) Connection.OnMessage(name, payload, order);
    });

    void TellOpen()
    {
        if (_phase != Phase.Connecting) return;
        _phase = Phase.Connected;
        Connection.OnConnected();
    }

    void Lose(Exception? fault)
    {
        if (_phase == Phase.Over) return;
        Close();
        Master.Log(fault is null ? "Hub Closed" : $"AutoReconnect:{Connection.AutoReconnect} Hub Error:{Secrets.Mask(fault.Message)}", "red");
        Connection.OnLost();
    }

    async Task Call(string method, Action<Exception>? failed, Func<HubConnection, Task<Action?>> call)
    {
        try
        {
            var open = IsConnected ? _hub : null;
            if (await call(open ?? throw new InvalidOperationException("Not connected.")).ConfigureAwait(false) is { } then) Connection.Enqueue(then);
        }
        catch (Exception fault)
        {
            Connection.Enqueue(() =>
            {
                Logger.CrashlyticsSendLog($"Hub {method} failed: {fault.Message}");
                failed?.Invoke(fault);
            });
        }
    }

    static void ReportDamage(Exception fault) => Connection.Enqueue(() => Connection.ReportPushFault("", fault));

    /// <summary>The library writes a message when its turn comes; by then the caller may have changed a bet array.</summary>
    static object?[] Freeze(object?[] arguments) => [.. arguments.Select(argument => (object)Json.ToElement(argument))];
}
