/*
 * Keeps at most five stripes in a list that runs as they stand on the screen, index 0 on top. An
 * addition first sends off the fifth, then moves the rest down, and last puts the new stripe in
 * the freed place.
 */
namespace Vell.Client;

/// <summary>The last five wins, the newest on top and in gold.</summary>
public sealed class TrioWheelHistory : Anchored
{
    const int Most = 5;
    const double Pitch = 90, Top = 180, Seconds = 0.3;

    readonly List<(Surface Stripe, TextBlock Value)> _items = [];

    public void AddItem(string text)
    {
        if (_items.Count == Most)
        {
            var oldest = _items[^1].Stripe;
            oldest.MoveYTo(Top - Most * Pitch, Seconds);
            oldest.FadeTo(0, Seconds).OnComplete(oldest.Destroy);
            _items.RemoveAt(Most - 1);
        }
        // The new stripe is not in the list yet: place 0 goes to 180 - 90 = 90, place 3 to -180.
        foreach (var (place, item) in _items.Index()) item.Stripe.MoveYTo(Top - (place + 1) * Pitch, Seconds);
        if (_items is [var newest, ..]) newest.Value.ColorTo(Palette.Color("InkSoft"), 0.5);

        var value = new TextBlock { Classes = { "number", "centred" }, FontSize = 36, Text = text };
        var stripe = this.Add(new Surface { Classes = { "well" }, Width = 330, Height = 78, Child = value }, new(0, Top));
        stripe.ScaleTo(1, 1, Seconds).From(new Vector(0.7, 0)).Ease(Ease.OutBack);
        stripe.FadeTo(1, Seconds).From(0);
        _items.Insert(0, (stripe, value));
    }
}
