/*
 * Plays a fixed script of three hands as one lazy chain of steps, which TutorialGuide pulls one at
 * a time. A bare number is a wait in seconds, and a step with a text waits for the player. The
 * code between two yields runs when the guide moves on, so PracticeTable changes in exactly the
 * order written here. PracticeTable keeps the bets and sends the messages that show them in the
 * room.
 */
using static Vell.Client.PracticeTable;

namespace Vell.Client;

/// <summary>Three hands of hold'em with fixed cards: one that is raised, one that is folded, and one that is won with a quick raise.</summary>
sealed class PracticeLesson(Room room)
{
    /// <summary>
    /// Seconds to wait. Street is longer than the 1 s of HandTimeline.StreetShown, so new cards can
    /// be read before the lesson goes on.
    /// </summary>
    const double Deal = 2.2, Beat = 0.6, Street = 1.4, Win = 3;
    readonly PracticeTable _table = new();

    /// <summary>
    /// Not an iterator itself: the seats are filled as soon as the guide asks for the lesson, while
    /// the hands wait until they are pulled.
    /// </summary>
    public IEnumerable<TutorialStep> Steps(TutorialGuide guide)
    {
        room.ActionController.IsVisible = false;
        _table.SitAll();
        return Introduction().Concat(FirstHand(guide.Keys)).Concat(SecondHand()).Concat(ThirdHand(guide.Keys));
    }

    static IEnumerable<TutorialStep> Introduction() =>
    [
        1,
        new("Tutorial/Info/Aim") { Cards = "Ad 8c" },
        new("Tutorial/Info/Ranks") { Cards = "8c 8d 8h Ad Ac" },
    ];

    IEnumerable<TutorialStep> FirstHand(GameTutorialActionButtonHandler keys)
    {
        foreach (var step in CallToFlop("Ad,8c", "Tutorial/First/Call", "8d,3c,7h")) yield return step;
        yield return new("Tutorial/First/Slider") { ShowsSlider = true };
        yield return new("Tutorial/First/Raise") { ShowsSlider = true, Move = PlayerActionType.Raise };
        // The slider is read only after the raise key was pressed, so the bet is the player's own
        // choice. With the 8h here and the Ac on the river, the player gets the full house that
        // the introduction showed.
        foreach (var step in RaiseAndDeal(keys.Slider.SelectedChip, "8h")) yield return step;
        _table.Act(BigBlind, ActionType.Check);
        yield return new("Tutorial/First/Check") { Move = PlayerActionType.Check };
        _table.Act(Own, ActionType.Check);
        foreach (var step in NextStreet("Ac").Concat(OwnWin("Ad,8c", against: "Kd,7d"))) yield return step;
        yield return new("Tutorial/First/Won");
    }

    IEnumerable<TutorialStep> SecondHand()
    {
        room.Clear();
        yield return Beat;
        _table.DealHoles("9s,5d");
        yield return Deal;
        yield return new("Tutorial/Second/Fold") { Move = PlayerActionType.Fold };
        _table.Act(Own, ActionType.Fold);
        foreach (var step in BlindsFollow().Concat(NextStreet("4h,5c,Qh")).Concat(NextStreet("Ah")).Concat(NextStreet("7d"))) yield return step;
        _table.ShowDown((SmallBlind, "As,Qd"), (BigBlind, "Kc,Jd"));
        yield return Street;
        // The cards must be given, as the table would otherwise rate the player's folded 9s 5d.
        // Here aces and queens beat the big blind's ace high.
        _table.MakeWinner(SmallBlind, "As,Qd");
        yield return Street;
        yield return new("Tutorial/Second/Saved");
    }

    IEnumerable<TutorialStep> ThirdHand(GameTutorialActionButtonHandler keys)
    {
        room.Clear();
        yield return Beat;
        foreach (var step in CallToFlop("Ah,Qs", "Tutorial/Third/Call", "Tc,Jd,3h")) yield return step;
        yield return new("Tutorial/Third/Check") { Move = PlayerActionType.Check };
        _table.Act(Own, ActionType.Check);
        foreach (var step in NextStreet("Kc").Concat(BlindsCheck())) yield return step;
        yield return new("Tutorial/Third/Pot") { Move = PlayerActionType.Raise2 };
        // Pot and share are read after the press. Three seats have paid 10,000 each, so the
        // half-pot key bets 15,000 and the other one 30,000.
        foreach (var step in RaiseAndDeal((long)(_table.Pot * keys.PotShare), "6h").Concat(OwnWin("Ah,Qs", against: "Ks,Js"))) yield return step;
        yield return new("Tutorial/End") { NextKey = "Tutorial/Finish", QuitKey = null };
        // Runs when the last box is left by its finish key. The chain then ends and the guide
        // closes without calling onQuit.
        Connection.ToLobby();
    }

    IEnumerable<TutorialStep> CallToFlop(string holes, string advice, string flop)
    {
        _table.DealHoles(holes);
        yield return Deal;
        yield return new(advice) { Move = PlayerActionType.Call };
        _table.Act(Own, ActionType.Call);
        foreach (var step in BlindsFollow().Concat(NextStreet(flop)).Concat(BlindsCheck())) yield return step;
    }

    IEnumerable<TutorialStep> BlindsFollow() => InTurn(ActionType.Call, ActionType.Check);

    IEnumerable<TutorialStep> BlindsCheck() => InTurn(ActionType.Check, ActionType.Check);

    IEnumerable<TutorialStep> InTurn(ActionType smallBlind, ActionType bigBlind)
    {
        yield return Beat;
        _table.Act(SmallBlind, smallBlind);
        yield return Beat;
        _table.Act(BigBlind, bigBlind);
        yield return Beat;
    }

    /// <summary>
    /// The raise has to come first, because the big blind's call copies the highest bet of the
    /// street.
    /// </summary>
    IEnumerable<TutorialStep> RaiseAndDeal(long bet, string card)
    {
        _table.Act(Own, ActionType.Raise, bet);
        foreach (var step in InTurn(ActionType.Fold, ActionType.Call).Concat(NextStreet(card))) yield return step;
    }

    /// <summary>
    /// The old bets are gathered before the new cards lie, so that each street starts with bets of
    /// zero.
    /// </summary>
    IEnumerable<TutorialStep> NextStreet(string cards)
    {
        _table.MakePot();
        yield return Beat;
        _table.SetTableCards(cards);
        yield return Street;
    }

    IEnumerable<TutorialStep> OwnWin(string holes, string against)
    {
        _table.ShowDown((BigBlind, against), (Own, holes));
        yield return Street;
        _table.MakeWinner(Own);
        yield return Win;
    }
}
