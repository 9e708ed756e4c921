using Avalonia.Layout;

namespace Vell.Client;

/// <summary>
/// The frame that the ready-made offers share: colour, name, motto and the time left. Its children lie below the motto, in 1480 by 660.
/// </summary>
public sealed class OfferStage : Anchored
{
    readonly RichText _name = new() { Classes = { "display", "centred" }, FontSize = 68, MinFontSize = 40, Width = 900, Height = 104 };
    readonly RichText _motto = new() { Classes = { "title", "centred" }, FontSize = 28, MinFontSize = 20, Width = 1300, Height = 48 };
    readonly SaleGround _ground = Ground(default, light: new(0.5, 0.6));

    public OfferStage()
    {
        Width = 1480;
        Height = 660;
        this.Y = -110;

        _ground.Width = 1560;
        _ground.Height = 880;
        this.Add(_ground, new(0, 70));
        this.Add(_name, new(0, 438));
        this.Add(_motto, new(0, 366));
        this.Add(new Panel { Width = 400, Children = { timer } }, new(-540, 446));
    }

    public TimeLeftPill timer { get; } = new() { HorizontalAlignment = HorizontalAlignment.Left };

    /// <summary>The brightest spot, in parts of the whole frame.</summary>
    public Point Light { get => _ground.Light; set => _ground.Light = value; }

    public Color Colour { set => _ground.Colour = value; }

    public static SaleGround Ground(Color colour, Point light) => new() { Colour = colour, Light = light, Radius = 40, IsBest = true, HasRays = true };

    public void Dress(OfferScheduleResult offer)
    {
        var look = OfferLook.Of(offer);
        Colour = look.Colour;
        _name.Text = look.Name;
        _motto.Text = look.Motto;
    }

    /// <summary>For a game that has something to say from step to step.</summary>
    public void ShowInPlaceOfMotto(Control line)
    {
        _motto.IsVisible = false;
        line.Position = _motto.Position;
    }
}
