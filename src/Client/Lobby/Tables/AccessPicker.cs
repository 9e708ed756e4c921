/*
 * Builds one radio tile per access type and reports presses through Picked; the owner decides and
 * calls Light to set the lit tile.
 */
using Avalonia.Controls.Primitives;

namespace Vell.Client;

/// <summary>The four kinds of door that a table can have, as tiles side by side.</summary>
public sealed class AccessPicker : UniformGrid
{
    public AccessPicker()
    {
        (Rows, ColumnSpacing) = (1, 16);
        foreach (var type in Enum.GetValues<RoomAccessType>())
        {
            var picture = new Picture { Of = PictureOf(type) };
            var face = new StackPanel { Children = { picture, new LocalizedText { Classes = { "centred" }, TranslationName = KeyOf(type) } } };
            // Click also comes from a tile that is already lit, and setting IsChecked in Light
            // does not raise it.
            this.Add(new RadioButton { Classes = { "key" }, Content = face }).Click += (_, _) =>
            {
                Use.BumpAnim(picture, 0.7, 1, 0.6);
                Picked?.Invoke(type);
            };
        }
    }

    /// <summary>The player pressed a tile, perhaps the lit one.</summary>
    public event Action<RoomAccessType>? Picked;

    public static string PictureOf(RoomAccessType type) =>
        type switch { RoomAccessType.Private => "🔒", RoomAccessType.Invite => "💌", RoomAccessType.Vip => "💎", _ => "🌍" };

    public static string NameOf(RoomAccessType type) => Localization.Text(KeyOf(type));

    /// <summary>
    /// The tiles do not ask this themselves: a press on the VIP tile raises Picked at any level.
    /// </summary>
    public static bool MayChoose(RoomAccessType type) => type != RoomAccessType.Vip || Values.MyInfo.VipInfo.VipLevel >= HouseRules.VipTableLevel;

    public void Light(RoomAccessType type)
    {
        // Tiles stand in ascending enum order, so value 2 lights the third; this needs values from
        // 0 without gaps.
        foreach (var (i, tile) in Children.Cast<RadioButton>().Index()) tile.IsChecked = i == (int)type;
    }

    static string KeyOf(RoomAccessType type) => $"CreateRoom/AccessType/{(int)type}";
}
