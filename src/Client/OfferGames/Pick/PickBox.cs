namespace Vell.Client;

/// <summary>A box or a cup, and the place of the prize under it.</summary>
public sealed class PickBox : Anchored
{
    readonly Anchored _slot = new();

    public PickBox(Control cover)
    {
        Cover = cover;
        Key = new() { Name = "Box", Classes = { "bare", "silent" }, Content = cover };
        this.Add(new Surface { Classes = { "well" }, Width = 190, Height = 36, CornerRadius = new(100) }, new(0, -96));
        Children.AddRange([_slot, Key]);
    }

    public Button Key { get; }
    public Control Cover { get; }
    public bool IsEmpty => _slot.Children.Count == 0;

    /// <summary>In place of what lay there; none empties it.</summary>
    public RandomPrizeItem? Lay(RandomPrizeItem? prize)
    {
        _slot.DestroyChildren();
        return prize is null ? null : _slot.Add(prize);
    }
}
