using Avalonia.Controls.Primitives;

namespace Vell.Client;

/// <summary>The steps of a streak, each with the share that it adds.</summary>
public sealed partial class StreakStrip : UserControl
{
    const double Inner = 1012;

    public StreakStrip() => InitializeComponent();

    /// <param name="name">Of a step, by its number from 1.</param>
    /// <param name="ticksPast">Steps that are behind the player show a tick instead of their share.</param>
    public void Fill(double[] ratios, int current, Func<int, string> name, bool ticksPast)
    {
        Steps.DestroyChildren();
        foreach (var (step, ratio) in ratios.Index())
        {
            var share = new TextBlock { Text = Use.ToPercentText(ratio), FontSize = 22, FlowDirection = FlowDirection.LeftToRight };
            var item = Steps.Add(new HeaderedContentControl
            {
                Classes = { "step" },
                Header = name(step + 1),
                Content = ticksPast && step < current ? new Icon { Of = "check-bold" } : share,
            });
            item.Classes.Set("done", step < current);
            item.Classes.Set("now", step == current);
        }
        var edge = Inner / Math.Max(1, ratios.Length) / 2;
        Line.Margin = new(edge, 0, edge, 18);
        Line.Value = Use.ToShare(current, ratios.Length - 1);
    }
}
