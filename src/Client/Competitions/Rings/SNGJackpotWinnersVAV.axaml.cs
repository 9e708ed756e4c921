/*
 * Lists jackpot winners in a side panel, with a row of rings as the filter. A press goes to
 * ViewRing, which changes the chosen ring, marks it and has GetList ask again; showing the panel
 * asks too. LineOf turns each winner into the line that LeaderItem draws.
 */
namespace Vell.Client;

/// <summary>Who has won the sit-and-go jackpots, of all rings or of one.</summary>
public sealed partial class SNGJackpotWinnersVAV : SidePanel
{
    /// <summary>
    /// Null stands for all rings.
    /// </summary>
    int? _requestedJackpotLevel;

    public SNGJackpotWinnersVAV()
    {
        InitializeComponent();
        KeepWhenClosed = false;
        Rows.Row<GlobalJackPotWinnerResponse, LeaderItem>((row, winner) => row.Show(LineOf(winner)));
        RingButtonIcons.Pressed += ViewRing;
    }

    /// <summary>The ring that is chosen already gives way to all.</summary>
    public void ViewRing(int ring)
    {
        // Pressing ring 3 chooses it, and pressing it again goes back to null.
        _requestedJackpotLevel = ring == _requestedJackpotLevel ? null : ring;
        RingButtonIcons.Show(_requestedJackpotLevel);
        GetList();
    }

    protected override void OnShown() => GetList();

    static LeaderLine LineOf(GlobalJackPotWinnerResponse w)
    {
        var points = Localization.Text("PointsShort", ("count", $"<color=yellow>{w.RingPoint.ToGrouped()}</color>"));
        var ago = Use.ToTimeAgo(w.Time);
        // Winners have no standing here, so the rank is 0 and the ring's jewel is given as the
        // badge.
        return LeaderLine.Of(w, rank: 0) with
        {
            Colour = "#F9C944",
            Amount = w.WinningJackpot,
            Badge = ring => Use.ToRing(ring, w.JackpotLevel),
            Note = $"{Markup.Isolated(Use.ToRingName(w.JackpotLevel))} · {points} · {ago}",
        };
    }

    void GetList()
    {
        // Copied, so that the request keeps the ring it was made for even if another is chosen
        // before it runs.
        var ring = _requestedJackpotLevel;
        // The discard turns the choice between two calls into a statement the lambda can hold.
        Loading.Load<List<GlobalJackPotWinnerResponse>>((reply, failed) => _ = ring is null
                ? Api.Bonus.GlobalJackpotWinner(JackpotType.SitNGo, reply, failed)
                : Api.Bonus.GlobalJackpotWinner(JackpotType.SitNGo, ring.Value, reply, failed),
            winners => Rows.Show(winners, keepPlace: false));
    }
}
