namespace Vell.Client;

/// <summary>The result of a tournament that counts for no ring, such as one at a private table.</summary>
public sealed partial class TournamentResult : PopupView
{
    public TournamentResult(RoomInfo table, OverArenaResult result)
    {
        InitializeComponent();
        var hasWon = result.Reward > 0;
        Header = Localization.Text(hasWon ? "General/Congratulations" : "General/TryAgain", style: Style.ToUpper);
        ArenaPosText.Text = Localization.Text("SitNGo/Ranking", ("ranking", $"<{(hasWon ? "#10AE33" : "#E02E40")}>{result.Position}.</color>"));
        YouWin.TranslationName = hasWon ? "General/YouWin" : "General/YouLost";
        (Medal.Of, Shine.IsVisible, Reward.Amount) = (MedalOf(result.Position), hasWon, result.Reward);
        Exit.LeadOn(this, table);
    }

    public static string MedalOf(int place) => place switch { 1 => "🏆", 2 => "🥈", 3 => "🥉", _ => "🍀" };
}
