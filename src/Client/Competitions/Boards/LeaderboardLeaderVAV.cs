using Avalonia.Layout;

namespace Vell.Client;

/// <summary>The players of a board. The player's own row can ride along: in its place while that is in sight, else at the nearer edge.</summary>
public sealed class LeaderboardLeaderVAV : Panel
{
    const double BarRoom = 22;

    int _ownIndex = -1;

    public LeaderboardLeaderVAV()
    {
        Rows.Key = line => ((LeaderLine)line).UserId;
        Rows.Row<LeaderLine, LeaderItem>((row, line) =>
        {
            row.Show(line);
            row.Opacity = line.IsOwn && _ownIndex >= 0 ? 0 : 1;
        });
        // Whole rows only, so that at either end the own one hides no part of another.
        SizeChanged += (_, _) => Rows.Height = Math.Floor(Bounds.Height / Riding.Height) * Riding.Height;
        Rows.Scrolled += SetCurrentPlayerPosition;
        Rows.SizeChanged += (_, _) => SetCurrentPlayerPosition();
        Riding.Ground.Classes.Add("riding");
        Riding.Ground.Margin = default;
        Scaled.KeepAsBitmap(Riding);
        Riding.PointerWheelChanged += (_, wheel) => Rows.RaiseEvent(wheel);
        Children.AddRange([Rows, Riding]);
    }

    public RecycledList Rows { get; } = new() { VerticalAlignment = VerticalAlignment.Top };

    public LeaderItem Riding { get; } = new() { IsVisible = false, VerticalAlignment = VerticalAlignment.Top, Margin = new(0, 0, BarRoom, 0) };

    public void SetContent(List<LeaderLine> lines, bool ownRowRides, bool keepPlace = false)
    {
        _ownIndex = ownRowRides ? lines.FindIndex(line => line.IsOwn) : -1;
        Riding.IsVisible = _ownIndex >= 0;
        if (_ownIndex >= 0) Riding.Show(lines[_ownIndex]);
        Rows.Show(lines, keepPlace);
        SetCurrentPlayerPosition();
    }

    void SetCurrentPlayerPosition()
    {
        if (_ownIndex >= 0) Riding.Y = -Math.Clamp(_ownIndex * Riding.Height - Rows.Offset, 0, Math.Max(0, Rows.Bounds.Height - Riding.Height));
    }
}
