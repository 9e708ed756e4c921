/*
 * Shows a mini game as a card: the model's modType picks its entry in MiniGameDoors.Cards, which
 * gives both the look and the action that PlayNow runs.
 */
namespace Vell.Client;

/// <summary>The card of a mini game.</summary>
public sealed class MiniGameItem(ModernLobbyGroupsVAV list) : LobbyButtonItem(list)
{
    (MiniGameLook Look, Action Open) Game => MiniGameDoors.Cards[((SideGroupModel)Model).modType];

    public override void PlayNow()
    {
        Game.Open();
        base.PlayNow();
    }

    protected override void Write()
    {
        Dress(Game.Look.Card);
        Title.Text = Localization.Text(Game.Look.NameKey);
        Motto.Text = Localization.Text(Game.Look.MottoKey);
    }
}
