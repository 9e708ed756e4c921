namespace Vell.Client;

/// <summary>The marker of a task over the stake at which it counts. Pressed, it tells what the task is.</summary>
public sealed class ChallengePointer : Button
{
    public const double Side = 34;

    public ChallengePointer(Challenge challenge)
    {
        this.challenge = challenge;
        Classes.Add("bare");
        Focusable = false;
        var icon = new SpriteView();
        Use.ToChallengeIcon(icon, (int)challenge.Type);
        Content = new Plaque { Classes = { "marker" }, Width = Side, Height = Side, Child = icon };
        Click += (_, _) => ShowInfoBox();
    }

    public Challenge challenge { get; }

    protected override Type StyleKeyOverride => typeof(Button);

    public void ShowInfoBox(bool setDouble = false) => Viewers.ChallengePointerBox.Show(this, setDouble);
}
