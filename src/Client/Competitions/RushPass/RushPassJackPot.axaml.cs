/*
 * Draws the jackpot card, which is premium only.
 */
namespace Vell.Client;

/// <summary>The end of the track.</summary>
public sealed partial class RushPassJackPot : View
{
    public RushPassJackPot()
    {
        InitializeComponent();
        Tile.RewardText.FontSize = 52;
    }

    public void SetJackPot(RushPassItemModel model)
    {
        var (pass, level) = (Values.RushInfo, model.ItemId);
        Tile.ShowJackpot(level, inFull: true);
        progressBar.Show(pass);
        progressBar.IsVisible = pass.IsActive && level == pass.Level + 1;
        // Premium is the highest level claimed on that track, so the key shows once the jackpot
        // level is reached but not yet claimed.
        collectButton.IsVisible = pass.IsActive && pass.Level >= level && pass.Premium < level;
    }
}
