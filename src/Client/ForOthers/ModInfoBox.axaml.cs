namespace Vell.Client;

// Nothing in the game itself uses this: it is there for callers from outside.

/// <summary>The choice between a table of five seats and one of nine.</summary>
public sealed partial class ModInfoBox : View
{
    public ModInfoBox()
    {
        InitializeComponent();
        maxPlayerSelector.Chosen += SetMaxPlayer;
        Five.Click += (_, _) => SetMaxPlayerClicker(5);
        Nine.Click += (_, _) => SetMaxPlayerClicker(9);
    }

    public int MaxPlayer { get; private set; } = 5;

    public void SetMaxPlayer(int maxPlayer)
    {
        MaxPlayer = maxPlayer;
        MaxPlayer5.ColorTo(maxPlayer == 5 ? Colors.MaxPlayerBlue : Colors.MaxPlayerGray, 0.3);
        MaxPlayer9.ColorTo(maxPlayer == 9 ? Colors.MaxPlayerBlue : Colors.MaxPlayerGray, 0.3);
    }

    public void SetMaxPlayerClicker(int seats)
    {
        maxPlayerSelector.KillTweens();
        maxPlayerSelector.Sequence()
            .Append(maxPlayerSelector.MoveXTo(seats == 5 ? -MaxPlayerSelector.Reach : MaxPlayerSelector.Reach, 0.1))
            .Append(maxPlayerSelector.MoveXTo(0, 0.3));
        SetMaxPlayer(seats);
    }

    public void Close() => this.FadeOut(0.4).OnEnd(this.Destroy);

    protected override void OnCreated() => SetMaxPlayer(MaxPlayer);
}
