namespace Vell.Client;

/// <summary>The places of the seven cards. Under them a bracket spans the cards of each stage, and names what they make.</summary>
public sealed class StageMarks : Anchored
{
    const double CardWidth = 94, CardHeight = 132, FirstLine = 132, LinePitch = 32;

    readonly Border[] _slots;
    readonly HandLabel[] _labels;

    public StageMarks()
    {
        IsHitTestVisible = false;
        Point[] places = [.. Enumerable.Range(0, 7).Select(index => TablePlaces.BoardCard(PokerMode.Holdem357, index).Place)];
        _slots = [.. places.Select(place => this.Add(new Border { Classes = { "slot" }, Width = CardWidth, Height = CardHeight }, place))];
        _labels = [.. Enumerable.Range(0, Holdem357Rules.Stages).Select(stage =>
        {
            var (size, y) = (Holdem357Rules.Size(stage), FirstLine - stage * LinePitch);
            var (left, right, margin) = (places[0].X, places[size - 1].X, 8 * (stage + 1));
            var height = places[0].Y - CardHeight / 2 - y + 16;
            this.Add(new Plaque { Classes = { "bracket" }, Width = right - left + CardWidth + margin + 8, Height = height },
                new Point((left + right - margin + 8) / 2, y + height / 2));
            return this.Add(new HandLabel(), new Point((places[stage == 0 ? 0 : size - 2].X + right) / 2, y));
        })];
        Clear();
    }

    public IReadOnlyList<HandLabel> Labels => _labels;

    /// <summary>The marks lie above the cards, so a place goes when its card comes.</summary>
    public void Fill(int cards)
    {
        foreach (var (index, slot) in _slots.Index()) slot.IsVisible = index >= cards;
    }

    /// <summary>What a hand has paid stands beside the chips, as the server has paid it.</summary>
    public void Show(int stage, HandResponse hand, bool hasWon) =>
        _labels[stage].Show(HandEvaluate.HandNameLocalization(hand.Id, PokerMode.Holdem, isMini: stage == 0), hasWon);

    public void Clear()
    {
        Fill(0);
        foreach (var (stage, label) in _labels.Index()) label.Show(Localization.Text($"History/Name/{Holdem357Controller.SpotName(stage)}"));
    }
}
