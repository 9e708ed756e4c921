/*
 * Runs one game of the quiz on the board. StartGame resets the views and plays a timed opening,
 * DealQuestion turns up nine cards, ChoiceHand judges the answer, and EndGame closes the game
 * after a wrong answer, the last question or the end of the time. StreakCount is the score and
 * also the index of the question being asked. An answer counts only while _isPlaying and
 * _canInteractWCards are both true: the first spans the running clock, the second a question that
 * lies open.
 */
namespace Vell.Client;

// The game itself, from its countdown to the last answer.
public sealed partial class DailyBlitz
{
    const double CardFlipTime = 0.5, AnswersAway = -340;

    static readonly IBrush Calm = Brush.Parse("#249EFF"), Alarm = Brush.Parse("#FF1A00");

    /// <summary>
    /// Eleven questions of nine cards use 99 of the 104 cards in the two decks.
    /// </summary>
    readonly BlitzQuestion[] _questions = BlitzQuestion.Deal(Questions);
    readonly List<CardObj> _cards = [];
    bool _isPlaying, _canInteractWCards;

    public int StreakCount { get; private set; }
    public int TimeLeft { get; private set; }
    /// <summary>
    /// Null until the first deal. The opening deals at 5 and starts the clock at 6.5, so EndGame
    /// finds a question here.
    /// </summary>
    public BlitzQuestion Question { get; private set; } = null!;

    public bool TakesAnswer => _isPlaying && _canInteractWCards;

    /// <param name="choice">True for the right hand.</param>
    public void ChoiceHand(bool choice)
    {
        if (!_isPlaying) return;
        // The clock runs but no question is open, as while the cards turn back: the press gets a
        // warning sound and costs nothing.
        if (!_canInteractWCards)
        {
            Audio.PlayOneShot(Audio.Clip("warning"));
            return;
        }

        // Closed before the judging, so that a second press cannot count for the same question.
        _canInteractWCards = false;
        var isRight = Question.IsRight(choice);
        _cards.ForEach(card => card.WinOrUnWin(isRight));
        Audio.PlayOneShot(Audio.Clip(isRight ? "accept" : "error"));
        if (!isRight)
        {
            progressInGame.SetLevel(StreakCount, "Danger", rest: "DangerDeep");
            EndGame();
            return;
        }

        progressInGame.SetLevel(++StreakCount, _isPremiumAlready ? "Gold" : "Go");
        Board.ShakePosition(15, 15, 0.2, vibrato: 15);
        // Has to be asked before the next deal: the questions have the indices 0 to 10, and 11
        // would lie past the end.
        if (StreakCount == Questions)
        {
            Audio.PlayOneShot(Audio.Clip("win_big"));
            EndGame();
            return;
        }
        // The clock goes on during these steps and may end the game, so each step asks again
        // whether it still runs. The cards turn back at 0.2 and the next question comes at 0.7.
        this.Sequence().RealTime()
            .Call(0.2, () => WhilePlaying(() => _cards.ForEach(card => card.TurnBack(isAnimate: true))))
            .Call(0.2 + CardFlipTime, () => WhilePlaying(DealQuestion));
    }

    void WhilePlaying(Action step)
    {
        if (_isPlaying) step();
    }

    /// <summary>
    /// The views are added in the order of BlitzQuestion.Cards, five for the board, two left, two
    /// right, because DealQuestion and EndGame pair views and cards by position.
    /// </summary>
    void BuildBoard()
    {
        foreach (var row in (Panel[])[.. Enumerable.Repeat(questCards, 5), lCards, lCards, rCards, rCards])
            _cards.Add(row.Add(new CardObj { Width = 180, Height = 252 }));
        progressInGame.Build(Questions);
        LeftHand.Click += (_, _) => ChoiceHand(false);
        RightHand.Click += (_, _) => ChoiceHand(true);
        KeyDown += (_, press) =>
        {
            if (press.Key is Avalonia.Input.Key.Left or Avalonia.Input.Key.Right) ChoiceHand(press.Key == Avalonia.Input.Key.Right);
        };
    }

    void StartGame()
    {
        SetTime(DefTimeLeft);
        progressInGame.SetLevel(StreakCount = 0);
        _cards.ForEach(card => card.ResetCard());
        TimerBar.Value = 1;
        TimerText.Foreground = Calm;
        answersRect.Y = AnswersAway;
        Prompt.IsVisible = answersRect.IsVisible = TimeUp.IsVisible = false;
        TimeIndicator.IsVisible = GoodLuck.IsVisible = true;
        AddOn.Text = $"{AddOnSeconds}";
        AddOnWords.With(("seconds", AddOnSeconds));
        AddOn.Position = default;
        AddOn.Scale = 4;
        Audio.PlayOneShot(Audio.Clip("your_turn"));

        this.Sequence()
            .Append(TimeIndicator.FadeTo(0.8, Fade).From(0))
            .Call(1, () =>
            {
                GoodLuck.IsVisible = false;
                AddOn.IsVisible = AddOnWords.IsVisible = true;
            })
            .Insert(1, AddOn.FadeTo(1, 0.2).From(0))
            .Call(2, () => AddOnWords.IsVisible = false)
            .Insert(2, AddOn.MoveTo(TimerText, 0.5))
            .Insert(2, AddOn.ScaleTo(1, 0.5))
            .Call(2.5, () =>
            {
                Audio.PlayOneShot(Audio.Clip("pop_up"));
                TimerText.PunchScale(1, 0.5, vibrato: 5);
                SetTime(DefTimeLeft + AddOnSeconds);
            })
            .Insert(2.5, AddOn.FadeTo(0, Fade))
            .Insert(4, TimeIndicator.FadeTo(0, Fade))
            .Call(4 + Fade, () => TimeIndicator.IsVisible = AddOn.IsVisible = false)
            .Call(5, DealQuestion)
            .Call(6, () => Audio.PlayOneShot(Audio.Clip("bell")))
            .Call(6.5, () =>
            {
                // Answers count from here on, although the first cards have lain open since 5.
                _isPlaying = true;
                Timer.StartNew(new()
                {
                    TimerName = TimerName, TimeLeft = TimeLeft + 1, StartOnTick = true, destroyCheck = this,
                    OnTick = _ => Tick(),
                });
            });
    }

    void SetTime(int seconds) => TimerText.Text = $"{TimeLeft = seconds}";

    void Tick()
    {
        SetTime(TimeLeft - 1);
        TimerBar.FadeTo(1, 0.2).From(0.4);
        // The bar is a share of 15 + 2 = 17 seconds, so 8 seconds left stand at about 0.47.
        TimerBar.To(ProgressBar.ValueProperty, Use.ToShare(TimeLeft, DefTimeLeft + ExtraTime), 0.2);
        Audio.PlayOneShot(Audio.Clip(TimeLeft <= 5 ? "timer_tick" : "wheel_tick"));
        if (TimeLeft <= 0) EndGame();
    }

    void DealQuestion()
    {
        Question = _questions[StreakCount];
        Prompt.IsVisible = true;
        Audio.PlayOneShot(Audio.Clip("card_flip"));
        foreach (var (view, card) in _cards.Zip(Question.Cards)) view.SetCardValue(card.Value, isAnimate: true, flipInPlace: true);
        // Should the game end within this 0.3, the flag still goes up, and _isPlaying is what
        // keeps the press out.
        this.After(0.3, () => _canInteractWCards = true);
    }

    void EndGame()
    {
        Timer.StopAndRemove(TimerName);
        _isPlaying = _canInteractWCards = false;
        TimerText.Foreground = StreakCount == Questions ? Calm : Alarm;
        // When the time is up, the hands are not explained, and the next sheet comes after 3
        // instead of 4.
        if (TimeLeft <= 0)
        {
            TimeUp.Opacity = 0;
            TimeUp.FadeIn(0.5);
            ChangePanel(Sheet.Prize, 3);
            return;
        }

        // Marks the cards that make up the better hand. On a tie TrueResponse is the left hand, so
        // its cards are marked.
        foreach (var (view, card) in _cards.Zip(Question.Cards).Where(each => Question.TrueResponse.Cards.Contains(each.Second)))
            view.WinOrUnWin(true);
        LeftAnswer.Text = Answer(Question.Left);
        RightAnswer.Text = Answer(Question.Right);
        answersRect.IsVisible = StreakCount < Questions;
        answersRect.MoveYTo(0, 0.5);
        ChangePanel(StreakCount == Questions ? Sheet.BigWin : Sheet.Prize, 4);

        // On a tie both names are green; otherwise the better hand's name is yellow and the other
        // keeps its colour.
        string Answer(HandResponse hand) =>
            (Question.IsEqual ? "<#00FF00>" : hand == Question.TrueResponse ? "<#FFEB04>" : "") + PayList.HandName(hand.Id);
    }
}
