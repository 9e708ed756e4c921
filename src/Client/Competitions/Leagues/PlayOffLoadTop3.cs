using static Vell.Rules.Leaders;

namespace Vell.Client;

/// <summary>Asks who leads the play-off, and shows their faces once there are three.</summary>
public sealed class PlayOffLoadTop3 : View
{
    protected override void OnCreated() => Api.User.Leaders<List<LeaderPlayer>>(new() { Type = LeadersType.PlayOff }, reply =>
    {
        if (reply.Data is not { Count: >= 3 } rows) return;
        var faces = new BestFaces();
        faces.Show(rows.ConvertAll(row => (row.UserId, row.Picture)));
        Content = faces;
    }).CancelWith(this);
}
