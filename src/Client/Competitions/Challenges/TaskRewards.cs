/*
 * Shows a task's chips, rush points, tickets and gold in a grid of two columns, hiding what it
 * does not bring.
 */
using Avalonia.Controls.Primitives;

namespace Vell.Client;

/// <summary>What a task brings, two things a line.</summary>
public sealed class TaskRewards : UniformGrid
{
    /// <summary>
    /// Made once and refilled by Show; the index is the place, from 0 for chips to 3 for gold.
    /// </summary>
    readonly RichText[] _amounts = [.. Enumerable.Range(0, 4).Select(_ => new RichText
    {
        Classes = { "number" },
        FontSize = 24,
        MinFontSize = 18,
        MaxLines = 1,
        Margin = new(0, 0, 8, 0),
    })];

    public TaskRewards()
    {
        Columns = 2;
        Children.AddRange(_amounts);
    }

    public void Show(Challenge task)
    {
        Show(0, "redChip", task.Reward_Chip, task.Reward_Chip.ToChipKMB());
        Show(1, "target", task.Reward_RushPoint, $"{task.Reward_RushPoint}");
        Show(2, "ticket", task.Reward_Ticket, $"{task.Reward_Ticket}");
        Show(3, "gold", task.Reward_Gold, $"{task.Reward_Gold}");
    }

    void Show(int place, string sprite, long amount, string text)
    {
        // The grid gives hidden children no cell, so the remaining rewards close up.
        _amounts[place].IsVisible = amount > 0;
        _amounts[place].Text = $"<sprite name={sprite}> {text}";
    }
}
