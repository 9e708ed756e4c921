/*
 * Keeps a private table's settings and its owner's earnings, and raises Changed when they are
 * updated. A PrivateInfo that is not null marks the viewer as the owner: only then do the On...
 * methods send his switches to the server. The Set... methods take in what the server tells, and
 * Set has to bring PrivateInfo before a switch has any effect.
 */
namespace Vell.Client;

/// <summary>What the owner of a private table has set, and what it earns him.</summary>
public sealed class TableHosting(Room room)
{
    /// <summary>
    /// On the scale of Clock.RealNow, so that SecondsToPayout falls by itself between messages.
    /// </summary>
    double _payoutAt;

    public event Action? Changed;

    public OwnerInfo? OwnerInfo { get; private set; }

    /// <summary>Only the owner is told this.</summary>
    public PrivateInfo? PrivateInfo { get; private set; }

    /// <summary>Null while no payout is planned.</summary>
    public long? SecondsToPayout => PrivateInfo is { TimeLeft: > 0 } ? (long)Math.Max(0, Math.Ceiling(_payoutAt - Clock.RealNow)) : null;

    /// <summary>
    /// TimeLeft counts from this call: 30 at clock 100 makes _payoutAt 130, and at 110.5
    /// SecondsToPayout is 20. Passing an old info again restarts its countdown.
    /// </summary>
    public void Set(PrivateInfo? privateInfo, OwnerInfo? ownerInfo)
    {
        (PrivateInfo, OwnerInfo, _payoutAt) = (privateInfo, ownerInfo, Clock.RealNow + privateInfo?.TimeLeft ?? 0);
        Changed?.Invoke();
    }

    public void SetAccessType(RoomAccessType type)
    {
        room.Info!.AccessType = type;
        Announce("RoomInfo/AccessChanged");
    }

    // The owner's switches are ahead of what the server tells of them.
    public void SetSpectorOff(bool isOff)
    {
        if (PrivateInfo is null) room.Info!.IsSpectorOff = isOff;
        Announce($"RoomInfo/SpectatorChanged/{!isOff}");
    }

    public void SetTopOff(bool isOn)
    {
        if (PrivateInfo is null) room.Info!.IsAutoTopOff = isOn;
        Announce($"RoomInfo/AutoTopoffChanged/{isOn}");
    }

    public void OnTopOffChange(bool isOn)
    {
        // Stored as it is sent, so a second call with the same value sends nothing.
        if (PrivateInfo is not null && isOn != room.Info!.IsAutoTopOff) Connection.SetTopOff(room.Info.IsAutoTopOff = isOn);
    }

    public void OnSpectorOffChange(bool isOff)
    {
        if (PrivateInfo is not null && isOff != room.Info!.IsSpectorOff) Connection.SetSpectorOff(room.Info.IsSpectorOff = isOff);
    }

    public void OnAutoDisposeChange(bool isOn)
    {
        if (PrivateInfo is not { } asked || isOn == asked.IsAutoDispose) return;
        // The answer overrules the value set here in advance, and goes to the info that was asked
        // about even if Set has replaced PrivateInfo since.
        Connection.SetAutoClose(asked.IsAutoDispose = isOn, stands =>
        {
            asked.IsAutoDispose = stands;
            Changed?.Invoke();
        });
    }

    /// <summary>Adds the owner's share of a pot's rake.</summary>
    public void AddTax(long rake) => SetTax((PrivateInfo?.Collectable ?? 0) + (long)(rake * Values.SettingsOrDefaults.Config.Ratios.TaxPayRatio));

    public void SetTax(long collectable)
    {
        PrivateInfo?.Collectable = collectable;
        Changed?.Invoke();
    }

    public void SetTaxPay(TaxPayResult result)
    {
        if (PrivateInfo is not { } info) return;
        (info.TimeLeft, info.IsAutoPay) = (result.Response.TimeLeft, result.Response.TimeLeft > 0);
        // A failed request still changes TimeLeft and IsAutoPay, but leaves Collectable alone; Set
        // then turns the new TimeLeft into _payoutAt.
        if (result.Response.Success) info.Collectable = result.Response.Collectable;
        Set(info, OwnerInfo);
    }

    void Announce(string key)
    {
        Changed?.Invoke();
        room.DealerTip.Text(Localization.Text(key));
    }
}
