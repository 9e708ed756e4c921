/*
 * Shows a round button and a plate with the number of other seated players, which is counted anew
 * whenever the room's player list changes while the control is shown.
 */
namespace Vell.Client;

/// <summary>Stands for the other players of hold'em bet: their chips come from here, and a press lists them.</summary>
public sealed class Crowd : Anchored
{
    public Crowd(Room room)
    {
        var (face, count) = (new Button { Classes = { "bare" }, Focusable = false }, new TextBlock { Classes = { "number", "centred" }, Margin = new(0, -6) });
        var picture = new Border
        {
            Margin = new(11), CornerRadius = new(57), Background = Palette.Brush("Quiet"), BorderBrush = Palette.Brush("RimGold"), BorderThickness = new(4),
            Child = new Icon { Of = "users-three", Width = 72, Height = 72 },
        };
        face.Content = new Plaque { Classes = { "seatDisc" }, Child = picture };
        face.Click += (_, _) => room.muteKickBox.Show();
        var name = new LocalizedText { TranslationName = "HoldemBet/Others", Classes = { "name", "centred" }, FontSize = 19, MinFontSize = 14 };
        this.Add(face);
        var lettering = new StackPanel { Children = { name, count } };
        this.Add(new Pane { Classes = { "seatPlate" }, Padding = new(8, 4), Child = lettering }, new Point(0, -84));
        // Both lambdas name the same local function, so the handler that was added is the one that
        // comes off again.
        this.WhileShown(() => room.Players.Changed += Count, () => room.Players.Changed -= Count);

        // Leaves out the viewer and whoever is not sitting. With five players, of whom one only
        // watches and one is the viewer, it reads 3.
        void Count() => count.Text = $"{room.Players.Data.Count(player => player.IsSit && player.Id != Values.MyInfo.UserId)}";
    }
}
