using Avalonia.Input;

namespace Vell.Client;

/// <summary>Makes its content, a face or a name, lead to a player's profile. Without a player it lets presses through.</summary>
public sealed class UserProfileClicker : Button
{
    public static readonly StyledProperty<string?> UserIdProperty = AvaloniaProperty.Register<UserProfileClicker, string?>(nameof(UserId));

    const double HoverOpacity = 0.9;

    public UserProfileClicker()
    {
        Classes.AddRange(["bare", "silent"]);
        Focusable = false;
        IsHitTestVisible = false;
        Click += (_, click) =>
        {
            click.Handled = true; // the row round it may be a key too
            ManualClickTrigger();
        };
    }

    public string? UserId { get => GetValue(UserIdProperty); set => SetValue(UserIdProperty, value); }

    public bool clickAllowed { get; set; } = true;

    /// <summary>The seat whose face this is: there a neighbour is first offered the seat's keys.</summary>
    public Sit? Sit { get; set; }

    protected override Type StyleKeyOverride => typeof(Button);

    public void ManualClickTrigger()
    {
        if (!clickAllowed || string.IsNullOrEmpty(UserId)) return;
        if (Sit is not null && Values.Scripts.Room is { } room) room.ProfileAction.Press(Sit);
        else Viewers.Profile.Show(UserId);
    }

    protected override void OnPropertyChanged(AvaloniaPropertyChangedEventArgs change)
    {
        base.OnPropertyChanged(change);
        if (change.Property == UserIdProperty) IsHitTestVisible = !string.IsNullOrEmpty(UserId);
        if (change.Property == InputElement.IsPointerOverProperty && Content is Control face) face.Opacity = IsPointerOver ? HoverOpacity : 1;
    }
}
