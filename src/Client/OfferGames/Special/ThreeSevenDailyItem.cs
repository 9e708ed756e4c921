/*
 * Shows one day of a ThreeSeven record, chosen by the index given at construction. Set writes
 * every changing property anew, so the page can call it after each change without resetting the
 * tile first.
 */
namespace Vell.Client;

/// <summary>One day of the seven-day offer: larger while it can be collected, ticked or crossed afterwards.</summary>
public sealed class ThreeSevenDailyItem : Anchored
{
    readonly int _index;
    readonly Surface _back = new() { Classes = { "card" }, Width = 180, Height = 260 };
    readonly TextBlock _chipText = new() { Classes = { "number" }, FontSize = 40 };
    readonly Picture _mark = new() { Width = 110, Height = 110 };

    public ThreeSevenDailyItem(int index)
    {
        _index = index;
        this.Add(_back);
        this.Add(new RichText { Classes = { "title" }, Text = Localization.Text("OfferGames/Days/Day", ("day", index + 1)) }, new(0, 96));
        this.Add(new ChipStack { Amount = 137_600, Width = 130, Height = 120 });
        this.Add(_chipText, new(0, -92));
        this.Add(_mark);
    }

    public void Set(ThreeSeven record)
    {
        // The index must lie within both States and ChipRewards of the record.
        var state = record.States[_index];
        var isDue = state == ThreeSevenState.Collectable;
        _chipText.Text = record.ChipRewards[_index].ToChipKMB("0.#");
        _back.Classes.Set("best", isDue);
        _mark.IsVisible = state is ThreeSevenState.Collected or ThreeSevenState.Missed;
        // For a waiting or collectable day this picks the cross too, but the mark is hidden then.
        _mark.Of = state == ThreeSevenState.Collected ? "✅" : "❌";
        _back.Opacity = _mark.IsVisible ? 0.6 : 1;
        this.ScaleTo(isDue ? 1.5 : 1, 0.3);
    }
}
