namespace Vell.Client;

/// <summary>The red badge on a button: a number or a dot, shown while something of its <see cref="Type"/> waits.</summary>
public sealed class CircleNotification : ContentControl
{
    public CircleNotification()
    {
        Classes.Add("badge");
        IsVisible = IsHitTestVisible = false;
        AttachedToLogicalTree += (_, _) => CircleNotifications.Add(this);
        DetachedFromLogicalTree += (_, _) => CircleNotifications.Remove(this);
    }

    public CircleType Type { get; set; }
    public bool ShowIfZero { get; set; }

    protected override Type StyleKeyOverride => typeof(ContentControl);

    public void Set(int value) => Show(value > 99 ? "99+" : $"{value}", value > 0);

    public void Set(bool value) => Show(null, value);

    void Show(string? number, bool waits)
    {
        Content = number;
        Classes.Set("dot", number is null);
        IsVisible = waits || ShowIfZero;
    }
}
