/*
 * Shows a super spin whose result is already known. Show fills the wheel and the reward panel from
 * the reply and opens the popup, and the spin key turns the wheel to the slice of _won before the
 * reward fades in. The collected action hangs on Closed, so it does not depend on the wheel having
 * been spun.
 */
namespace Vell.Client;

/// <summary>The wheel of a super spin cell, made of that roll's prizes. The prize is booked already, so leaving collects it too.</summary>
public sealed partial class SuperSpinPanel : PopupView
{
    const double SpinSeconds = 3;

    int _won;

    public SuperSpinPanel()
    {
        InitializeComponent();
        SuperSpinButton.Click += (_, _) => SpinSuperSpinWheel();
        GetPrizeButton.Click += (_, _) => Close();
    }

    public void Show(EventJumpResponse reply, Action collected)
    {
        var (prizes, theme) = (reply.SuperSpinReward, EventTheme.Of(PokerEventType.Step));
        var best = prizes.MaxBy(prize => prize.Amount());
        // Holds the index within the list. The list must not be empty, as Math.Clamp throws on an
        // upper bound of -1; Land checks the count before it calls this.
        _won = Math.Clamp(reply.SuperSpinRewardIndex, 0, prizes.Count - 1);
        Wheel.Of = string.Join(", ", prizes.Select(prize => $"{TextOf(prize)} {PictureOf(prize, theme)}{(prize == best ? "!" : "")}"));
        RewardIcon.Sprite = PictureOf(prizes[_won], theme);
        if (prizes[_won].Type == EventRewardType.ProfileItem) Use.ToItemTypeImg(RewardIcon, (int)prizes[_won].Amount());
        RewardValue.Text = TextOf(prizes[_won]);
        Closed += collected;
        Open();
        Audio.PlayOneShot(Audio.Clip("bonus_open"));
    }

    public void SpinSuperSpinWheel()
    {
        // Never enabled again here, so a panel spins once.
        SuperSpinButton.IsEnabled = false;
        Wheel.Spinner.Whirl();
        Wheel.Spinner.StopOn(_won, SpinSeconds).OnComplete(() =>
        {
            Audio.PlayOneShot(Audio.Clip("win_small"));
            this.Sequence().Wait(1).Call(() =>
            {
                Wheel.FadeOut(0.3);
                SuperSpinButton.FadeOut(0.3);
            }).Wait(0.3).Call(() => RewardPanel.FadeIn(0.3));
        });
    }

    /// <summary>A wheel's slices take emoji only.</summary>
    static string PictureOf(EventLevelReward prize, EventTheme theme) =>
        EventPrizes.Sprite(prize.Type, theme, prize.Amount()) is var sprite && !char.IsAscii(sprite[0])
            ? sprite
            : prize.Type.IsChips() ? "💵" : "🎁";

    static string TextOf(EventLevelReward prize) => prize.Type == EventRewardType.ProfileItem
        ? ""
        : (prize.Type.IsChips() ? "$" : "") + EventPage.RaisedChips(prize.Amount()).ToChipKMB();
}
