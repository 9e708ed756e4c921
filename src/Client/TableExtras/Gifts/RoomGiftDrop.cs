namespace Vell.Client;

/// <summary>A place that takes the gift which is being dragged. It lights up under it.</summary>
public sealed class RoomGiftDrop : Border
{
    const double Reach = 36;

    /// <summary>A ring around a face.</summary>
    public RoomGiftDrop(int targetId) => (TargetId, Width, Height) = (targetId, 124, 124);

    /// <summary>A plate that says what it does.</summary>
    public RoomGiftDrop(int targetId, string picture, string words)
    {
        (TargetId, Width, Height) = (targetId, 340, 120);
        Classes.Add("plate");
        var caption = new RichText { Text = words, Classes = { "title", "centred" }, MinFontSize = 18 };
        Child = new DockPanel { HorizontalSpacing = 16, Children = { new Picture { Of = picture, Width = 72, Height = 72 }, caption } };
    }

    public int TargetId { get; }

    public bool Takes(Point point) => Math.Abs(point.X - this.X) < Width / 2 + Reach && Math.Abs(point.Y - this.Y) < Height / 2 + Reach;
}
