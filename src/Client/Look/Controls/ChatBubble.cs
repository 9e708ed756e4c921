using Avalonia.Controls.Primitives;

namespace Vell.Client;

/// <summary>One message of a chat: Face and Header say who, Time when, the content what; class "own" for the player's.</summary>
public class ChatBubble : HeaderedContentControl
{
    public static readonly StyledProperty<string?> FaceProperty = Avatar.FaceProperty.AddOwner<ChatBubble>();
    public static readonly StyledProperty<string?> ReferenceProperty = Avatar.ReferenceProperty.AddOwner<ChatBubble>();
    public static readonly StyledProperty<string?> UserIdProperty = UserProfileClicker.UserIdProperty.AddOwner<ChatBubble>();
    public static readonly StyledProperty<string?> TimeProperty = AvaloniaProperty.Register<ChatBubble, string?>(nameof(Time));
    public static readonly StyledProperty<Dock> TimeSideProperty = AvaloniaProperty.Register<ChatBubble, Dock>(nameof(TimeSide), Dock.Right);

    public string? Face { get => GetValue(FaceProperty); set => SetValue(FaceProperty, value); }
    public string? Reference { get => GetValue(ReferenceProperty); set => SetValue(ReferenceProperty, value); }

    /// <summary>Whose profile a press on the face opens.</summary>
    public string? UserId { get => GetValue(UserIdProperty); set => SetValue(UserIdProperty, value); }
    public string? Time { get => GetValue(TimeProperty); set => SetValue(TimeProperty, value); }
    public Dock TimeSide { get => GetValue(TimeSideProperty); set => SetValue(TimeSideProperty, value); }
}
