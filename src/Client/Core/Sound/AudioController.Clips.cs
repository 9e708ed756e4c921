/*
 * Binds the moments of the game that make a sound to the recordings played for them. The
 * properties are filled once, by initializers that run in the order written and before the
 * constructor body that builds the groups and sources, so a new controller calls Audio.Clip for
 * the whole list. Most entries hold one clip; Turns joins several recordings behind one clip, and
 * Steps builds a numbered scale as an array. BlackJackValue then picks from such a scale by the
 * total of a hand.
 */
namespace Vell.Client;

public sealed partial class AudioController
{
    /// <summary>
    /// HandMeterSteps is both the length of the two meter scales and the upper bound in
    /// BlackJackValue. Raising it makes Steps ask for further numbered recordings, such as
    /// meter_up8, and moves the total at which the highest note is reached.
    /// </summary>
    const int AlbumCollections = 30, HandMeterSteps = 8;

    /// <summary>
    /// Several properties may name the same recording: "accept" serves Inbox_Accept, PlayNowButton,
    /// BetWinSound and BlackJackDealerDoesNotHas_BJ. Replacing that recording is heard in all four
    /// places, while changing the name here affects a single one.
    /// </summary>
    public SoundClip settingsToggleOn { get; } = Audio.Clip("toggle_on");
    public SoundClip settingsToggleOff { get; } = Audio.Clip("toggle_off");
    public SoundClip panelOpen { get; } = Audio.Clip("panel_open");
    public SoundClip panelClose { get; } = Audio.Clip("panel_close");
    public SoundClip panelSwipeIn { get; } = Audio.Clip("swipe_in");
    public SoundClip panelSwipeOut { get; } = Audio.Clip("swipe_out");
    public SoundClip swipeClose { get; } = Audio.Clip("pop_down");
    public SoundClip levelUp { get; } = Audio.Clip("win_big");
    public SoundClip Common_ChipIncrement { get; } = Audio.Clip("coins_short");
    public SoundClip Common_PurchaseSuccess { get; } = Audio.Clip("bonus_open");
    public SoundClip Inbox_Accept { get; } = Audio.Clip("accept");
    public SoundClip VipSpecialIcon { get; } = Audio.Clip("sparkle");
    public SoundClip LeagueUp { get; } = Audio.Clip("win_big");
    public SoundClip JackpotShow { get; } = Audio.Clip("notify");
    public SoundClip JackpotWin { get; } = Audio.Clip("jackpot");
    public SoundClip PlayNowButton { get; } = Audio.Clip("accept");
    public SoundClip SitJoin { get; } = Audio.Clip("sit_down");
    public SoundClip SitLeave { get; } = Audio.Clip("stand_up");
    public SoundClip MissedHand { get; } = Audio.Clip("warning");
    public SoundClip SitAfk { get; } = Audio.Clip("chip_stack");
    public SoundClip PlayerPotWin { get; } = Audio.Clip("win_small");
    public SoundClip CardPackSend { get; } = Audio.Clip("whoosh_gift");
    public SoundClip ProfileActionShow { get; } = Audio.Clip("pop_up");
    public SoundClip ProfileActionHide { get; } = Audio.Clip("pop_down");
    public SoundClip BidSliderIncrease { get; } = Audio.Clip("slider_up");
    public SoundClip BidSliderDecrease { get; } = Audio.Clip("slider_down");
    public SoundClip Check { get; } = Audio.Clip("check_knock");
    public SoundClip PlayerFold { get; } = Audio.Clip("fold");
    /// <summary>
    /// Folds and small raises of other players have two takes, whereas PlayerFold and Raise2x have
    /// a single recording.
    /// </summary>
    public SoundClip OtherFold { get; } = Turns("fold_other", "fold_other2");
    public SoundClip Raise2x { get; } = Audio.Clip("bet_raise");
    public SoundClip Raise4x { get; } = Audio.Clip("bet_raise_big");
    public SoundClip OtherRaise2x { get; } = Turns("bet_raise_other", "bet_raise_other2");
    public SoundClip OtherRaise4x { get; } = Audio.Clip("bet_raise_big_other");
    public SoundClip Call { get; } = Turns("bet_call", "bet_call2");
    public SoundClip CardFlip { get; } = Audio.Clip("card_flip");
    public SoundClip Deal { get; } = Turns("card_deal1", "card_deal2", "card_deal3");
    public SoundClip Winner { get; } = Audio.Clip("chip_slide");
    public SoundClip Clear { get; } = Audio.Clip("cards_clear");
    public SoundClip MakePot { get; } = Turns("chip_slide", "chip_slide2");
    public SoundClip MarkTurn { get; } = Audio.Clip("your_turn");
    public SoundClip ChallengeProgress { get; } = Audio.Clip("progress");
    public SoundClip ChallengeComplete { get; } = Audio.Clip("complete");
    public SoundClip BetWinSound { get; } = Audio.Clip("accept");
    public SoundClip BetPlayerWinSound { get; } = Audio.Clip("win_small");
    public SoundClip BetPlayerFoldSound { get; } = Audio.Clip("fold");
    public SoundClip ApplsClubBarLight { get; } = Audio.Clip("applause");
    public SoundClip CrowdApplause { get; } = Audio.Clip("applause");
    public SoundClip BetTimeCircle { get; } = Audio.Clip("timer_tick");
    public SoundClip Allin { get; } = Audio.Clip("all_in");
    public SoundClip ProfitAnimation { get; } = Audio.Clip("swipe_in");
    public SoundClip ShowProfitSound { get; } = Audio.Clip("coins_short");
    public SoundClip ShowLossSound { get; } = Audio.Clip("loss");
    public SoundClip ChipIncrementSound { get; } = Audio.Clip("coins_short");
    public SoundClip BlackJackPlaceYourBets { get; } = Audio.Clip("bell");
    public SoundClip BlackJackGoodLuck { get; } = Audio.Clip("progress");
    public SoundClip BlackJackPerfect { get; } = Audio.Clip("complete");
    /// <summary>
    /// Names one of the three recordings in Deal directly, so a moved card has no alternation;
    /// BlackJackHit does the same with card_deal3.
    /// </summary>
    public SoundClip BlackJackCardMove { get; } = Audio.Clip("card_deal2");
    public SoundClip BlackJack_21 { get; } = Audio.Clip("complete");
    public SoundClip BlackJack_BJ { get; } = Audio.Clip("win_small");
    public SoundClip BlackJackDealerHas_BJ { get; } = Audio.Clip("lose");
    public SoundClip BlackJackDealerDoesNotHas_BJ { get; } = Audio.Clip("accept");
    /// <summary>
    /// Shares its recording with Raise2x, as BlackJackStand does with Check, so changes to those
    /// recordings reach both games.
    /// </summary>
    public SoundClip BlackJackDoubleDown { get; } = Audio.Clip("bet_raise");
    public SoundClip BlackJackSplit { get; } = Audio.Clip("cards_split");
    public SoundClip BlackJackHit { get; } = Audio.Clip("card_deal3");
    public SoundClip BlackJackStand { get; } = Audio.Clip("check_knock");
    public SoundClip BlackJackBust { get; } = Audio.Clip("loss");
    public SoundClip BlackJackAces { get; } = Audio.Clip("sparkle");
    /// <summary>
    /// Audio.Clip is called once and its result is repeated, so the 30 places hold the same clip. A
    /// collection gets a sound of its own only if its place is filled separately.
    /// </summary>
    public SoundClip[] AlbumLegendaryCards { get; } = [.. Enumerable.Repeat(Audio.Clip("legendary"), AlbumCollections)];
    public SoundClip[] LegendarySparkles { get; } = [Audio.Clip("sparkle"), Audio.Clip("sparkle_high")];
    public SoundClip CardSound { get; } = Audio.Clip("card_flip");
    public SoundClip SayBingo { get; } = Audio.Clip("win_big");
    public SoundClip Shuffle_Cards { get; } = Audio.Clip("card_shuffle");
    public SoundClip LuckyRewardOpen { get; } = Audio.Clip("bonus_open");
    public SoundClip LuckyRewardSwoosh { get; } = Audio.Clip("swoosh");

    /// <summary>
    /// These tunes are held here as long as the controller lives, unlike those that
    /// ScreenMusic.Source reads for one screen.
    /// </summary>
    public SoundClip LobbyMusic { get; } = Audio.Clip("music_lounge");
    public SoundClip NoelSound { get; } = Audio.Clip("music_pop");
    public SoundClip LoaderMusic { get; } = Audio.Clip("music_loader");
    public SoundClip ButtonClick { get; } = Audio.Clip("button_click");
    public SoundClip ButtonBack { get; } = Audio.Clip("button_back");
    public SoundClip Notification { get; } = Audio.Clip("notify");
    public SoundClip Error { get; } = Audio.Clip("error");
    public SoundClip tipSent { get; } = Audio.Clip("coin_single");
    public SoundClip TurnTicking { get; } = Audio.Clip("timer_ticking");
    public SoundClip AllInSuspense { get; } = Audio.Clip("suspense");
    public SoundClip HandMeterOpenClip { get; } = Audio.Clip("pop_up");
    /// <summary>
    /// Also the scale for BlackJackValue, which subtracts 14 from the total and clamps to 0 to 7: a
    /// total of 17 gives place 3, meter_up3, while 14 or less gives meter_up0 and 21 or more
    /// meter_up7. New recordings for the meter therefore change blackjack too.
    /// </summary>
    public SoundClip[] HandmeterPos { get; } = Steps("meter_up");
    public SoundClip[] HandmeterNeg { get; } = Steps("meter_down");

    /// <summary>The higher the total, the higher the note.</summary>
    public SoundClip BlackJackValue(int total) => HandmeterPos[Math.Clamp(total - 14, 0, HandMeterSteps - 1)];

    /// <summary>
    /// Returns the clip of the first name, with the whole set, itself included, attached as its
    /// Takes. Callers can so hold several recordings as one SoundClip. At least one name is needed,
    /// since an empty list fails at takes[0].
    /// </summary>
    static SoundClip Turns(params string[] names)
    {
        var takes = Array.ConvertAll(names, Audio.Clip);
        takes[0].Takes = takes;
        return takes[0];
    }

    /// <summary>
    /// Appends the step to the name, counting from 0, so "meter_up" gives meter_up0 to meter_up7
    /// and the place in the array equals the number in the name.
    /// </summary>
    static SoundClip[] Steps(string name) => [.. Enumerable.Range(0, HandMeterSteps).Select(step => Audio.Clip(name + step))];
}
