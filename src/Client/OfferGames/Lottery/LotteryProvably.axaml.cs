/*
 * Pages through past draws and works each one out again from its seeds. Both buttons lead to
 * PageControl, which moves the index, gets the hash and the reckoned place, and builds the rows of
 * players anew. In a row the brightness comes from the server's win amount and the ticket from the
 * reckoning, so the two agree when the bright row carries the ticket.
 */
namespace Vell.Client;

/// <summary>Reckons a past draw over: the server's winner is lit, and the place that follows from the seeds carries the ticket.</summary>
public sealed partial class LotteryProvably : PopupView
{
    readonly List<LotteryInfoResponse> _draws;
    int _selected;

    public LotteryProvably(List<LotteryInfoResponse> draws, int selected)
    {
        InitializeComponent();
        _draws = draws;
        _selected = selected;
        Previous.Click += (_, _) => PageControl(-1);
        Next.Click += (_, _) => PageControl(1);
        // A step of zero draws the page that was asked for.
        PageControl(0);
    }

    public void PageControl(int step)
    {
        // Needs at least one draw, as Clamp throws when the upper bound is -1. With three draws, a
        // step forward from index 2 stays at 2 and reads "3 / 3".
        _selected = Math.Clamp(_selected + step, 0, _draws.Count - 1);
        SelectedCount.Text = $"{_selected + 1} / {_draws.Count}";
        Previous.IsEnabled = _selected > 0;
        Next.IsEnabled = _selected + 1 < _draws.Count;

        var draw = _draws[_selected];
        var hash = OfferRules.LotteryHash(draw);
        // Only the first outcome counts, and it is compared with places that start at zero.
        var reckoned = FairDraw.Outcomes(hash, draw.Players.Count)[0];
        DrawSeed.Show(draw.Seed);
        ValueHash.Show(hash);
        Steps.Child = new FairSteps(hash, draw.Players.Count);
        Players.DestroyChildren();
        foreach (var (place, player) in draw.Players.Index()) Players.Add(Entry(place, player, place == reckoned));
    }

    static Surface Entry(int place, LotteryPlayerResponse player, bool hasTicket)
    {
        var row = new DockPanel { HorizontalSpacing = 10 };
        row.Add(new TextBlock { Classes = { "title", "centred" }, Text = $"{place}", Width = 24 });
        var seat = row.Add(new LotterySeat(84));
        seat.Show(player);
        if (hasTicket) seat.Add(new Picture { Of = "🎟️", Width = 52, Height = 52 }, new(30, 30));
        row.Add(new CopyKey { Lines = 2, Foreground = LotterySeat.InkOf(player.Type), VerticalAlignment = Avalonia.Layout.VerticalAlignment.Center })
            .Show(player.Seed);
        return new() { Classes = { "well" }, Padding = new(12, 0), Opacity = player.WinAmount > 0 ? 1 : 0.5, Child = row };
    }
}
