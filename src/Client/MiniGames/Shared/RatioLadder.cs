using Avalonia.Controls.Primitives;

namespace Vell.Client;

/// <summary>
/// The multipliers that a run climbs: those behind it are grey, the one that counts is large. Set its Columns; it fills
/// them from the bottom.
/// </summary>
public sealed class RatioLadder : UniformGrid
{
    const double Seconds = 0.3, HighlightScale = 2;

    readonly List<(Plaque Rung, TextBlock Label)> _rungs = [];

    public double LabelSize { get; set; } = 22;

    /// <summary>The label that stands out, if any.</summary>
    public TextBlock? Current { get; private set; }

    protected override bool BypassFlowDirectionPolicies => true;

    public void Build(int rungs)
    {
        for (var i = 0; i < rungs; i++)
        {
            var label = new TextBlock { Classes = { "number", "centred" }, FontSize = LabelSize, Foreground = Brushes.White };
            _rungs.Add((new Plaque { Classes = { "rung", "step" }, Child = label }, label));
        }
        var rows = Math.Max(1, (rungs + Columns - 1) / Columns);
        Children.AddRange(_rungs.Index().OrderByDescending(step => step.Index % rows).Select(step => step.Item.Rung));
    }

    /// <summary>Rungs without a label are hidden.</summary>
    public void Show(IReadOnlyList<string> labels, int current)
    {
        Current = null;
        foreach (var (index, (rung, label)) in _rungs.Index())
        {
            var isCurrent = index == current && index < labels.Count;
            if (isCurrent) Current = label;
            rung.Opacity = index < labels.Count ? 1 : 0;
            rung.ZIndex = isCurrent ? 1 : 0;
            rung.Classes.Set("here", isCurrent);
            label.Text = labels.ElementAtOrDefault(index);
            label.Foreground = Palette.Brush(isCurrent ? "InkGold" : index < current ? "InkFaint" : "Ink");
            label.KillTweens();
            if (isCurrent) label.ScaleTo(HighlightScale, Seconds).Ease(Ease.InOutElastic);
            else if (label.Scale != 1) label.ScaleTo(1, Seconds);
        }
    }
}
