/*
 * Loads the past draws once and shows one row for each that has a winner. NewRow builds a row with
 * its check button, and Fill puts a draw's winner into it. The button opens LotteryProvably on the
 * same list, so the player can page on from there.
 */
namespace Vell.Client;

/// <summary>The past draws by their winners, each with the way to its check, beside the seed of the player's next ticket.</summary>
public sealed partial class LotteryWinnersList : PopupView
{
    List<LotteryInfoResponse> _draws = [];

    public LotteryWinnersList()
    {
        InitializeComponent();
        Rows.Row<LotteryInfoResponse, PlayerRow>(NewRow, Fill);
        // Leaving out draws without a winner is what lets Fill use First, which would throw on
        // them. Rows and _draws hold the same list, so IndexOf finds the draw of a clicked row.
        Loading.Load<List<LotteryInfoResponse>>((reply, failed) => Api.Bonus.GetLotteryWinners(reply, failed),
            draws => Rows.Show(_draws = draws.FindAll(draw => draw.Players.Exists(player => player.WinAmount > 0))));
    }

    static void Fill(PlayerRow row, LotteryInfoResponse draw)
    {
        var winner = draw.Players.First(player => player.WinAmount > 0);
        row.UserId = winner.UserId;
        row.Reference = winner.Picture;
        row.Title = PlayerRow.TitleOf(winner.Level, winner.UserName, "#F9C944");
        row.Country = winner.Flag;
        row.Amount = winner.WinAmount;
        row.Caption = $"{Localization.Text($"OfferGames/Lottery/Ticket/{winner.Type}")} · {Use.ToTimeAgo(draw.EndTime)}";
    }

    PlayerRow NewRow()
    {
        var fair = new Button { Name = "Fair", Classes = { "round", "small" }, Content = new Icon { Of = "shield-check" } };
        var row = new PlayerRow { Height = 92, Content = fair };
        // The draw is read at the click, since the row has none yet when it is built.
        fair.Click += (_, _) => Ask(new LotteryProvably(_draws, _draws.IndexOf((LotteryInfoResponse)row.DataContext!)));
        return row;
    }
}
