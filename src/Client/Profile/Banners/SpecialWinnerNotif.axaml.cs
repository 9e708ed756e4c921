/*
 * Fills the banner with one win and slides it in; it leaves after ten seconds or by its button.
 * Nothing is queued: a further Show overwrites the last win, so every field must be set each time.
 */
namespace Vell.Client;

/// <summary>Announces a special win at any table. A newer one takes its place.</summary>
public sealed partial class SpecialWinnerNotif : TopBanner
{
    const double StaySeconds = 10;

    public SpecialWinnerNotif()
    {
        InitializeComponent();
        HideButton.Click += (_, _) => Hide();
    }

    public void Show(SpecialWinnerPlayer winner)
    {
        var stakes = Markup.Isolated($"{winner.Stake.At(0).ToChipKMB()} / {winner.Stake.At(1).ToChipKMB()}");
        Clicker.UserId = winner.UserId;
        Picture.Reference = winner.Picture;
        Use.ToFlag(Flag, winner.Flag);
        Username.Text = PlayerRow.TitleOf(winner.Level, winner.Username, "#DEC45D");
        ModeStake.Text = $"{ModeLook.Name(winner.Mode)} <#8A8A8A>{stakes}</color>";
        Reward.Text = ProfileTexts.Reward(winner.Reward);
        // A win without cards passes an empty list, which clears those of the win before.
        Cards.Show([.. (winner.Cards ?? []).Take(SpecialWinnerTexts.MostCards)]);
        Audio.PlayOneShot(Audio._audio.PlayerPotWin);
        IsVisible = false; // so that it drops in anew
        SlideIn();
        LeaveAfter(StaySeconds);
    }

    public void Hide() => SlideOut();
}
