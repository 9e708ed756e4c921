/*
 * Turns a reply into timed steps on the Sequence that FillScreen passes in. FillDeal shows a fresh
 * deal with its automatic holds, FillDraw shows the hands one after another with their wins, and
 * ShowResult ends a finished packet. The fill methods read Result, so it must be set before they
 * run. The game does not count as idle while the sequence is active.
 */
namespace Vell.Client;

// How a deal and a draw are shown. Without animation the same show is run to its end at once, in silence.
public sealed partial class VideoPoker
{
    void FillDeal(Sequence show, bool animate)
    {
        Sound(show, 0, "card_shuffle", animate);
        foreach (var (place, (view, card)) in _hands[0].Cards.Zip(Result.State.Cards).Index())
        {
            var at = 0.1 * place;
            view.SetCardValue(card, animate, at, flipInPlace: true);
            if (!Result.State.AutoHold.ElementAtOrDefault(place)) continue;
            show.Call(at + 0.5, () => Hold(place, true));
            Sound(show, at + 0.5, "toggle_on", animate);
        }
        // An empty step that stretches the show: the fifth card starts at 0.4 and its automatic
        // hold falls at 0.9, so the game stays busy until 1.1.
        show.Call(1.1, () => { });
    }

    void FillDraw(Sequence show, bool animate)
    {
        var game = Result.Game;
        var (at, lastFlip, wins) = (0.0, 0.0, 0);
        ClearHolds();
        foreach (var (index, cards) in game.Cards)
        {
            if (_hands.ElementAtOrDefault(index) is not { } hand) continue;
            var replaced = 0;
            foreach (var (place, (view, card)) in hand.Cards.Zip(cards).Index())
            {
                // A true entry in Draw means the card was held, so it is set at once, while the
                // others flip 0.05 apart. Three replaced cards in the main hand flip at 0.05, 0.1
                // and 0.15, and a loss is then shown at 0.55.
                if (game.Draw.ElementAtOrDefault(place)) view.SetCardValue(card);
                else view.SetCardValue(card, animate, lastFlip = at + 0.05 * ++replaced, flipInPlace: true);
            }
            Sound(
                show, at,
                index == 0 ? "card_flip" : replaced switch { 1 => "card_deal1", 2 => "card_deal2", _ => "card_deal3" },
                animate);

            var (handId, won) = (game.HandIds.ElementAtOrDefault(index), game.Winning.ElementAtOrDefault(index));
            if (won < 1) show.Call(lastFlip + 0.4, hand.ShowLoss);
            else
            {
                // The count of wins goes up just for hands below a full house, because the
                // increment sits in that branch, so each of them takes the next step in Audio_Win.
                Sound(show, at + 0.4, handId >= HandIds.FullHouse ? "win_small" : Audio_Win.Ratio(wins++), animate);
                show.Call(at + 0.4, () =>
                {
                    hand.ShowWin(handId, won, cards);
                    // Keeps the best winning hand so far marked, whatever order the hands come in;
                    // MiniCardsReset clears the mark.
                    Pays.Select(Math.Max(handId, Pays.Selected ?? 0));
                    if (animate) TotalWinChipText.CountTo(TotalWinChipText.Amount + won, 0.3);
                });
            }
            at += index == 0 ? 1 : 0.5;
        }

        if (animate) show.Call(at, () => ShowProgress(animate));
        if (IsOver(Result)) show.Call(at + 2, ShowResult);
        else show.Call(at + 1, () => { });
    }

    static void Sound(Sequence show, double at, string clip, bool animate)
    {
        if (animate) show.Call(at, () => Audio.PlayOneShot(Audio.Clip(clip)));
    }

    void ShowResult()
    {
        var (packet, page) = (Result.State, new VideoPokerResults(Result.State));
        page.Closed += () =>
        {
            if (this.IsGone) return;
            ShowWin(packet.Payout.Sum(), TotalWinChipText);
            // The finished packet gives way to an empty state at the buying step, which FillScreen
            // then draws without asking the server again.
            Result.Step = VideoPokerStep.Buy;
            Result.State = new();
            FillScreen(Result, animate: false);
            Race.GetJackpotData();
        };
        page.Open();
    }
}
