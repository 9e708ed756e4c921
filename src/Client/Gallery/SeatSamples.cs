/*
 * Poses a table of nine guests for the gallery. Table builds the room and, once it has been
 * returned, fills each seat and its pot and hands both to the sample's pose callback, which plays
 * the state on show. Guests and Hands are matched by seat number, as are the lists of actions and
 * extras, so they must stay equally long. Open and Win are steps that several poses share.
 */
namespace Vell.Client;

/// <summary>Seats and stacks in all their states, on a bare table.</summary>
static class SeatSamples
{
    static readonly (string Name, string Flag, long Chips)[] Guests =
    [
        ("Otto", "DE", 612_350), ("ليلى الخطيب", "AE", 845_200), ("Dmitri", "GR", 45_123_456_789_000),
        ("Lola", "ES", 230_800), ("Isabella", "BR", 1_284_000), ("Big Tom", "US", 310_000_000),
        ("Yuki", "JP", 76_900), ("Bartholomew the Magnificent", "NL", 2_415_750), ("<size=90>Priya", "IN", 98_700),
    ];

    /// <summary>
    /// Has one hand per guest, each of four cards, so Open can show up to four.
    /// </summary>
    static readonly string[] Hands =
        ["Ah,Kd,7s,7c", "Qs,Qh,2d,Jc", "Tc,9c,Ad,3h", "8d,8s,Kh,4c", "As,Ks,5h,5d", "Jh,Td,6c,2s", "6h,6s,Qd,9h", "Ac,4d,3s,Th", "Kc,Js,8h,2c"];

    [Sample("seats-betting")]
    static Control Betting() => Table((sit, pot) =>
    {
        // One action per seat, indexed by the seat number.
        ActionType[] actions =
        [
            ActionType.Call, ActionType.Fold, ActionType.Raise, ActionType.Check, ActionType.BigBlind,
            ActionType.Allin, ActionType.Raise, ActionType.Fold, ActionType.SmallBlind,
        ];
        var action = actions[sit.SitNo];
        // Bets a seventh of the stack, rounded down: Otto calls with 87,478 of 612,350 and keeps
        // 524,872. Checks and folds bet nothing.
        var bet = action is ActionType.Check or ActionType.Fold ? 0 : sit.SitChip / 7;
        sit.DealCards(sit.SitNo * 0.075, 0.3, 2);
        pot.SetPot(bet, action);
        sit.SetAction(new() { Action = action, SitInChip = action == ActionType.Allin ? 0 : sit.SitChip - bet });
        // The fold waits, so that the cards dealt above are seen first.
        if (action == ActionType.Fold) sit.After(1.4, sit.Fold);
    });

    [Sample("seats-showdown")]
    static Control Showdown() => Table((sit, _) =>
    {
        Values.PlayerSettings.HandMeter = true;
        Open(sit, 2);
        sit.Allin();
        sit.SetSitChip(0);
        sit.OpenHandName(HandEvaluate.HandNameLocalization(sit.SitNo + 1, PokerMode.Holdem));
        // The meter rises with the seat from 0 to 0.9872, and only seat 8 is marked best.
        sit.PlayerHandMeter.SetValues(sit.SitNo * 0.1234, isBest: sit.SitNo == 8);
        // Seats 1, 4 and 7 show no possible hand; the others alternate between a short and a long
        // list of cards.
        if (sit.SitNo % 3 != 1) sit.PlayerPossibleHand.Show(sit.SitNo + 1, sit.SitNo % 2 == 0 ? "Ah,Ad" : "2h,3h,5h,7h,9h,Th,Jh,Qh");
    });

    [Sample("seats-winners")]
    static Control Winners() => Table((sit, pot) =>
    {
        // Seats 4 and 5 keep their cards closed. Seats 2, 5 and 8 win, so seat 5 shows a win
        // without open cards.
        if (sit.SitNo is not (4 or 5)) Open(sit, 4);
        if (sit.SitNo % 3 == 2) sit.After(0.6, () => Win(sit, pot));
        // Losers show a ninth of their stack as the loss, so Otto shows -68,038.
        sit.ShowProfitOrLoss(sit.SitNo % 3 == 2 ? 366_500 : -sit.SitChip / 9, isCurrentPlayer: false);
    });

    [Sample("seats-extras")]
    static Control Extras() => Table((sit, _) =>
    {
        var vip = new PlayerInfo { Id = "priya", Name = "Priya", Level = 140, VipLevel = 5, IsBlueTick = true, Picture = "avatar_9" };
        // Holds one action per seat; only the one at the seat's own number runs, and a shorter
        // list would fail on the last seats.
        Action[] extras =
        [
            () => sit.Msg.Set("Not again! That river is going to be the end of me one of these days 😅"),
            () => sit.ShowCard.Show(2, PokerMode.Omaha, Hands[1].Split(',')),
            () => sit.After(1.4, () => sit.AutoReBuy(40_000_000, isTopOff: false)),
            () =>
            {
                sit.SitOut();
                sit.SitButtonToggle(true);
            },
            () => sit.SetLeagueProgress(900),
            () => sit.SpecialCardCollected.Show(2, SpecialCard.Gold),
            () =>
            {
                sit.Player!.IsDisconnect = true;
                sit.WifiState();
                sit.ChatBan(60);
                sit.ToggleMultiplier(5);
            },
            () =>
            {
                sit.SetKing(true);
                sit.RoomGiftItemObj.SetMove(sit, new() { GiftType = RoomGiftType.Event, GiftId = 1002 });
                sit.UpdateLeagueObj(12);
                sit.DealCards(0, 0.1, 4);
            },
            () => sit.After(1.2, () => sit.SitJoin(new() { PlayerInfo = vip, Chip = 5_000 })),
        ];
        // The settings are in place before the seat's action runs. They are set anew for each
        // seat, with equal values.
        Values.Config = new() { VipSpecialShader = true };
        Values.GameSettings = new() { League = { Leagues = [new() { Target = 1000, SafeZone = 300 }] } };
        extras[sit.SitNo]();
    });

    /// <summary>All nine do everything at once, hand after hand: more than any real table asks.</summary>
    [Sample("seats-motion")]
    static Control Motion() => Table((sit, pot) =>
    {
        Values.PlayerSettings.HandMeter = true;
        // The times count from the start of a hand. Bets start between 1.2 and 1.6 seconds,
        // depending on the seat, and so come before the pots are gathered at 2. Clear at 6 empties
        // the seat before the sequence starts over.
        sit.Sequence()
            .Call(0, () => sit.DealCards(sit.SitNo * 0.075, 0.675, 2))
            .Call(1.2 + sit.SitNo * 0.05, () =>
            {
                pot.SetPot(sit.SitChip, ActionType.Allin);
                sit.SetAction(new() { Action = ActionType.Allin });
            })
            .Call(2, pot.MakePot)
            .Call(2.4, () => sit.OpenCard(Hands[sit.SitNo].Split(',')[..2], animate: true, HandEvaluate.HandNameLocalization(1, PokerMode.Holdem)))
            .Call(2.6, () => sit.PlayerHandMeter.SetValues(Random.Shared.NextDouble(), isBest: sit.SitNo == 2))
            .Call(3.6, () =>
            {
                sit.ShowProfitOrLoss(sit.SitNo % 3 == 2 ? 366_500 : -120_000, isCurrentPlayer: false);
                // Losers get their starting stack back, so that they have chips to bet in the next
                // hand.
                if (sit.SitNo % 3 != 2) sit.SetSitChip(Guests[sit.SitNo].Chips);
                else Win(sit, pot);
            })
            .Call(6, sit.Clear)
            .Forever();
    });

    /// <summary>
    /// Pays the same 486,500 on both sides: the seat's new stack includes it, and the pot sends it
    /// from the middle to the seat.
    /// </summary>
    static void Win(Sit sit, Pot pot)
    {
        sit.Winner(sit.SitChip + 486_500);
        pot.WinPot(486_500, TablePlaces.TablePot, sit.Position);
    }

    /// <summary>
    /// Deals without animation first, as the cards must be there before they can be turned over.
    /// Count may be at most 4, the length of a hand.
    /// </summary>
    static void Open(Sit sit, int count)
    {
        sit.DealCards(0, 0, count, animate: false);
        sit.OpenCard(Hands[sit.SitNo].Split(',')[..count], animate: true, HandEvaluate.HandNameLocalization(sit.SitNo + 1, PokerMode.Holdem));
    }

    /// <summary>
    /// Returns the room at once and poses it in a later callback. Values.MyInfo must be set by
    /// then, because the current user's seat takes its id.
    /// </summary>
    internal static Room Table(Action<Sit, Pot> pose)
    {
        var room = new Room { CurrentUserSitNo = 4, Canvas_Room_HUD = { IsVisible = false } };
        room.Scenery.Show(new RoomInfo());
        room.After(0, () =>
        {
            foreach (var (sitNo, (name, flag, chips)) in Guests.Index())
            {
                var (sit, pot, place) = (room.Sits[sitNo], room.Canvas_Pots.Add(new Pot()), TablePlaces.Seat(PokerMode.Holdem, sitNo, Guests.Length));
                // Seat 4 gets the signed-in user's id but keeps the guest's name, so it is that
                // user's own seat.
                var id = sitNo == room.CurrentUserSitNo ? Values.MyInfo.UserId : name;
                var player = new PlayerInfo { Id = id, Name = name, Flag = flag, Level = 3 + sitNo * 17, Picture = $"avatar_{sitNo * 6 + 1}" };
                sit.IsVisible = true;
                sit.SetPosition(place.Sit, scale: sitNo == room.CurrentUserSitNo ? room.Facts.FrontScale : 1);
                pot.SetPosition(place.Pot, place.Sit);
                // The seat is filled before pose runs, since poses work out bets and losses from
                // its chips.
                sit.SitFill(new() { UInfo = player, SitChip = chips });
                pose(sit, pot);
            }
            // Five cards go to the board places 0 to 4, whichever pose is shown.
            foreach (var (index, card) in "As 9c Kd 4h 2h".Split(' ').Index())
                room.Content_TableCards.Add(new CardObj(), TablePlaces.BoardCard(PokerMode.Holdem, index).Place).SetCardValue(card);
            // The middle pot holds the same 486,500 that Win pays out.
            var middle = room.Canvas_Pots.Add(new Pot());
            middle.SetPosition(TablePlaces.TablePot);
            middle.SetPot(486_500, ActionType.Pot);
        });
        return room;
    }
}
