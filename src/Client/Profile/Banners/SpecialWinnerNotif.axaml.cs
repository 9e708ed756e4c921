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
        Username.Text = $"<#DEC45D>{winner.Level}</color> {Markup.Isolated(winner.Username)}";
        ModeStake.Text = $"{ModeLook.Name(winner.Mode)} <{Palette.Hex("InkFaint")}>{stakes}</color>";
        Reward.Text = ProfileTexts.Reward(winner.Reward);
        Cards.Show([.. (winner.Cards ?? []).Take(SpecialWinnerTexts.MostCards)]);
        Audio.PlayOneShot(Audio._audio.PlayerPotWin);
        IsVisible = false; // so that it drops in anew
        SlideIn();
        LeaveAfter(StaySeconds);
    }

    public void Hide() => SlideOut();
}
