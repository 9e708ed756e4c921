/*
 * Checks the client's web operations against the server after a sign-in. One test finds the
 * operations by reflection and calls them blindly, reading failures from the breadcrumbs; the
 * others use Ask to wait for a typed answer and compare it with what the server holds or with a
 * second operation.
 */
using static Vell.Rules.Leaders;

namespace Vell.Client.Tests;

public class OfferedOperationTests : OnlineTest
{
    [AvaloniaFact]
    public void The_server_offers_every_operation_that_the_client_knows()
    {
        SignIn();
        Values.Config.ApiGetError = false;
        // Face and Remote are nested in Api too but are left out of the families of operations.
        var families = typeof(Api).GetNestedTypes().Except([typeof(Api.Face), typeof(Api.Remote)]);
        var operations = families.SelectMany(BlindCall.Entries).Where(entry => entry.ReturnType == typeof(ApiRequest)).ToList();
        Assert.NotEmpty(operations);

        foreach (var operation in operations)
        {
            BlindCall.Make(operation);
            // The operations run one at a time, so none starts while an earlier one is still under
            // way.
            Until(() => ApiRequest.UnderWay == 0);
        }

        // Plain arguments may be turned down. With any other failure the request has not reached its operation.
        string[] turnedDown = ["Sc:400", "Sc:404", "Sc:409"];
        var failed = Breadcrumbs.Where(line => line.StartsWith("Api Error:") && !turnedDown.Any(line.Contains)).ToList();
        Assert.True(failed is [], string.Join('\n', failed));
    }

    [AvaloniaFact]
    public void Closed_operations_say_no_and_pay_nothing()
    {
        SignIn();
        var chips = ChipsOnServer;
        var other = Server.World.Run(() => Server.World.Accounts.All.First(account => account.IsBot).Id);

        Assert.False(Ask<SendChipInfo>((reply, failed) => Api.User.SendChipInfo(reply, failed)).IsAvailable);
        // Half of the player's own chips is an amount that he could pay, so the refusal cannot
        // come from an empty purse.
        Assert.False(Ask<bool>((reply, failed) => Api.User.SendChip(other, chips / 2, reply, failed)));
        Assert.Null(Reward.Of(Ask<BonusResponse>((reply, failed) => Api.Bonus.WheelSpin(reply, failed))));
        Assert.Equal(chips, ChipsOnServer);
    }

    [AvaloniaFact]
    public void The_winner_of_each_ring_group_heads_its_board()
    {
        SignIn();
        var winners = Ask<ArenaWinnerDto[]>((reply, failed) => Api.User.GroupsWinner(reply, failed));
        var query = new LeadersData<List<RingsMainResult>> { Type = LeadersType.RingsMain };
        var boards = Ask<LeadersData<List<RingsMainResult>>>((reply, failed) => Api.User.Leaders(query, reply, failed)).Data!;

        Assert.NotEmpty(winners);
        // Both sides are compared as sequences, so the groups must also come in the same order.
        // The winner has to be the first player of the board with the same points.
        Assert.Equal(
            boards.Select(board => ((int)board.GroupId, board.Players[0].UserId, board.Players[0].TotalWinPoint)),
            winners.Select(winner => (winner.GroupId, winner.UserId, winner.WinRingPoint)));
    }
}
