/*
 * Shows place, medal and reward of a finished tournament, set once in the constructor, with
 * TournamentExit handling the way on.
 */
namespace Vell.Client;

/// <summary>The result of a tournament that counts for no ring, such as one at a private table.</summary>
public sealed partial class TournamentResult : PopupView
{
    readonly bool _hasWon;

    public TournamentResult(RoomInfo table, OverArenaResult result)
    {
        InitializeComponent();
        // The reward decides, not the place: a paid second place gets the winning texts, colour
        // and sound.
        _hasWon = result.Reward > 0;
        Header = Localization.Text(_hasWon ? "General/Congratulations" : "General/TryAgain", style: Style.ToUpper);
        ArenaPosText.Text = Localization.Text("SitNGo/Ranking", ("ranking", $"<{(_hasWon ? "#10AE33" : "#E02E40")}>{result.Position}.</color>"));
        YouWin.TranslationName = _hasWon ? "General/YouWin" : "General/YouLost";
        (Medal.Of, Shine.IsVisible, Reward.Amount) = (MedalOf(result.Position), _hasWon, result.Reward);
        Exit.LeadOn(this, table);
    }

    /// <summary>
    /// SitNGoResult uses it too; places from the fourth on share one picture.
    /// </summary>
    public static string MedalOf(int place) => place switch { 1 => "🏆", 2 => "🥈", 3 => "🥉", _ => "🍀" };

    protected override void OnCreated() => Audio.PlayOneShot(Audio.Clip(_hasWon ? "win_big" : "lose"));
}
