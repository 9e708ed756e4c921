using Avalonia.Data.Converters;

namespace Vell.Client;

/// <summary>
/// A player in a list: place, face, name over flag and caption, amount, and the content, such as a button, at the end. What is not set takes no room.
/// Class "stacked" puts the amount under the name, for narrow panels.
/// </summary>
public class PlayerRow : ContentControl
{
    public static readonly StyledProperty<int?> PlaceProperty = AvaloniaProperty.Register<PlayerRow, int?>(nameof(Place));
    public static readonly StyledProperty<string?> FaceProperty = Avatar.FaceProperty.AddOwner<PlayerRow>();
    public static readonly StyledProperty<string?> ReferenceProperty = Avatar.ReferenceProperty.AddOwner<PlayerRow>();
    public static readonly StyledProperty<string?> UserIdProperty = UserProfileClicker.UserIdProperty.AddOwner<PlayerRow>();
    public static readonly StyledProperty<string?> TitleProperty = AvaloniaProperty.Register<PlayerRow, string?>(nameof(Title));
    public static readonly StyledProperty<string?> CountryProperty = AvaloniaProperty.Register<PlayerRow, string?>(nameof(Country));
    public static readonly StyledProperty<string?> CaptionProperty = AvaloniaProperty.Register<PlayerRow, string?>(nameof(Caption));
    public static readonly StyledProperty<long?> AmountProperty = AvaloniaProperty.Register<PlayerRow, long?>(nameof(Amount));
    public static readonly StyledProperty<string> PrefixProperty = AmountText.PrefixProperty.AddOwner<PlayerRow>();
    public static readonly StyledProperty<bool> IsOnlineProperty = AvaloniaProperty.Register<PlayerRow, bool>(nameof(IsOnline));

    public static readonly FuncValueConverter<long?, long> OrZero = new(amount => amount ?? 0);

    public int? Place { get => GetValue(PlaceProperty); set => SetValue(PlaceProperty, value); }
    public string? Face { get => GetValue(FaceProperty); set => SetValue(FaceProperty, value); }
    /// <inheritdoc cref="Avatar.Reference"/>
    public string? Reference { get => GetValue(ReferenceProperty); set => SetValue(ReferenceProperty, value); }

    /// <summary>Whose profile a press on the face opens.</summary>
    public string? UserId { get => GetValue(UserIdProperty); set => SetValue(UserIdProperty, value); }
    /// <summary>As it came: the row shows it literally.</summary>
    public string? PlayerName { set => Title = Markup.Literal(value); }
    /// <summary>Markup, in place of the mere name.</summary>
    public string? Title { get => GetValue(TitleProperty); set => SetValue(TitleProperty, value); }
    public string? Country { get => GetValue(CountryProperty); set => SetValue(CountryProperty, value); }
    /// <summary>Markup.</summary>
    public string? Caption { get => GetValue(CaptionProperty); set => SetValue(CaptionProperty, value); }
    public long? Amount { get => GetValue(AmountProperty); set => SetValue(AmountProperty, value); }
    public string Prefix { get => GetValue(PrefixProperty); set => SetValue(PrefixProperty, value); }
    public bool IsOnline { get => GetValue(IsOnlineProperty); set => SetValue(IsOnlineProperty, value); }

    /// <summary>The level in its screen's own colour, then the name.</summary>
    public static string TitleOf(int level, string name, string colour) => $"<{colour}>{level}</color> {Markup.Isolated(name)}";

    protected override Type StyleKeyOverride => typeof(PlayerRow);
}
