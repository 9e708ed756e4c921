/*
 * Fills one step from a line, or gives each part its empty form when the line is null, so that
 * nothing of an earlier player stays in view.
 */
namespace Vell.Client;

/// <summary>Who stands on one step of the podium.</summary>
public sealed partial class PodiumPlace : View
{
    public PodiumPlace() => InitializeComponent();

    /// <summary>
    /// Sets width and height together, which keeps the face square.
    /// </summary>
    public double FaceSize { get => Face.Width; set => Face.Width = Face.Height = value; }

    /// <summary>None leaves the step empty.</summary>
    public void Show(LeaderLine? line)
    {
        Clicker.IsHitTestVisible = Country.IsVisible = line is not null;
        Clicker.UserId = line?.UserId ?? "";
        Face.Face = line is null ? "❔" : "🙂";
        Face.Reference = line?.Picture;
        Country.Of = line?.Flag;
        Badge.IsVisible = line?.Badge is not null;
        line?.Badge?.Invoke(Badge);
        PlayerName.Text = line?.Title ?? Localization.Text("Leaderboards/EmptyPlace");
        Chips.IsVisible = line?.Amount is not null;
        Chips.Amount = line?.Amount ?? 0;
        Figure.IsVisible = line?.Figure is not null;
        Figure.Text = line?.Figure;
        // On an empty step the comparison is with null, which is not true, so the plain rim is
        // used.
        Plate.BorderBrush = Palette.Brush(line?.IsOwn == true ? "RimGold" : "Rim");
    }
}
