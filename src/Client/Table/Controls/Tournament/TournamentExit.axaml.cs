/*
 * Wires a result view's two buttons so that either closes the result and then sends its request.
 */
namespace Vell.Client;

/// <summary>The two ways on from a tournament's result.</summary>
public sealed partial class TournamentExit : View
{
    public TournamentExit() => InitializeComponent();

    public void LeadOn(PopupView result, RoomInfo table)
    {
        ToLobby.Click += (_, _) => Leave(Connection.ToLobby);
        PlayAgain.Click += (_, _) => Leave(() => Connection.HyperJoin(table.Mode, table.Stake, atTable: true, maxPlayers: -1, jackpotRatio: -1));

        void Leave(Action request)
        {
            // The open result is the guard: after the first click neither button sends another
            // request.
            if (!result.IsOpen) return;
            result.Close();
            request();
        }
    }
}
