namespace Vell.Client;

/// <summary>Stays over the chat for as long as the player is at a table whose game has closed.</summary>
sealed class ClosedModeNotice : Border
{
    public ClosedModeNotice(PokerMode mode)
    {
        Classes.Add("pill");
        Localization.SetToken("ClosedModeName", ModeLook.Name(mode));
        Child = new RichText { Classes = { "caption", "centred" }, Text = "🚧 " + Localization.Text("Room/ModeClosed") };
        (this.Pivot, this.Position) = (new(0, 0.5), new(-820, -324));
        this.ScaleTo(1, 0.4).From(0).Ease(Ease.OutBack);
    }

    protected override Type StyleKeyOverride => typeof(Border);
}
