/*
 * Draws the cells of one bingo card. Show makes the cells on its first call and reuses them later,
 * switching three state classes on each, and a cell that gains a state while the grid is shown
 * gets a punch.
 */
using Avalonia.Controls.Primitives;

namespace Vell.Client;

/// <summary>The 25 cells of a bingo card: with their playing cards, or as the dots of a miniature.</summary>
public sealed class BingoGrid : UniformGrid
{
    public BingoGrid() => Columns = BingoRules.Side;

    public bool IsMiniature { get; set; }

    protected override bool BypassFlowDirectionPolicies => true;

    /// <param name="cards">None for a card that lies face down.</param>
    public void Show(string[] cards, HashSet<string>? hits = null)
    {
        while (Children.Count < BingoRules.Cells) Children.Add(new Plaque { Classes = { "bingoCell" }, Child = IsMiniature ? null : NewFace() });
        HashSet<int> inLine = [.. BingoRules.FullLines(cards).SelectMany(line => line)];
        foreach (var (index, cell) in Children.Cast<Plaque>().Index())
        {
            // Null past the end of the array, so an empty card turns the faces down.
            var code = cards.ElementAtOrDefault(index);
            // Building an array runs Set for all three states; a short-circuiting "or" would leave
            // the later classes stale.
            bool[] news = [Set("hit", hits?.Contains(code ?? "") == true), Set("covered", code == BingoRules.Covered), Set("line", inLine.Contains(index))];
            // A covered cell keeps the face it had, because its code no longer names a card.
            if (cell.Child is Panel { Children: [PlayingCard face, ..] } && code != BingoRules.Covered) face.Of = code;
            if (!news.Contains(true) || !this.IsShown) continue;
            cell.CompleteTweens();
            cell.PunchScale(IsMiniature ? 0.6 : 0.16, 0.4, vibrato: 3);

            bool Set(string state, bool isOn)
            {
                var isNew = isOn && !cell.Classes.Contains(state);
                cell.Classes.Set(state, isOn);
                return isNew;
            }
        }
    }

    static Panel NewFace() => new() { Children = { new PlayingCard(), new Border { Classes = { "tint" } }, new Picture { Of = "⭐" } } };
}
