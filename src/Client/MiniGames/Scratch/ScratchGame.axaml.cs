/*
 * Leads through one round: State loads the modes, GameStart buys one, Deal lays out seven cards,
 * and Choose brings one to the middle, where it can be scratched. All seven carry the same result,
 * so the choice doesn't change the outcome. Pointer moves and the Reveal button go to Chosen,
 * which is null until a card is picked. When it reports Finished, the page tells the outcome and
 * offers Again, which loads the modes anew.
 */
namespace Vell.Client;

/// <summary>
/// Scratch cards: the player buys a mode, picks one of seven cards, and scratches for three equal amounts. The server
/// has decided the card.
/// </summary>
public sealed partial class ScratchGame : MiniGamePage
{
    const int Dealt = 7;
    const double Slide = 0.3, FanScale = 0.62;

    /// <summary>The cards fan out about a point far below them.</summary>
    static readonly Point WaitPosition =
        new(0, -1300), DownPosition = new(0, -2300), FanPivot = new(0.5, -1.9), ChosenPosition = new(0, -80);

    readonly List<ScratchCard> _scratchCards = [];

    public ScratchGame()
    {
        InitializeComponent();
        SetUp(MiniGameLook.Scratch, null);
        Reveal.Click += (_, _) => Chosen?.ScratchAll();
        Again.Click += (_, _) => State();
        // Nobody keeps the pointer, so that a stroke reaches all that it crosses, wherever it began.
        PointerPressed += (_, press) => press.Pointer.Capture(null);
        PointerMoved += (_, stroke) => Chosen?.Scratch(stroke);
        this.WhenGone(Settle);
    }

    public ScratchCard? Chosen { get; private set; }

    public void GameStart(MiniGameMode mode)
    {
        if (!HasGold(mode.Price)) return;
        Exchange<ScratchResult>((reply, failed) => Api.Scratch.Start(mode.PayType, reply, failed), book: result =>
        {
            // A reply without values is a refusal, and the price is then not taken.
            if (result.Values is not null) Values.MyInfo.Gold -= mode.Price;
        }, show: result =>
        {
            if (result.Values is not null)
            {
                Deal(mode, result);
                return;
            }
            Logger.CrashlyticsSendLog("goldun yok");
            TellRefused();
            Reload();
        });
    }

    public void Choose(int index)
    {
        if (Chosen is not null) return;
        // Set at once and not after the motion, so that a second click finds a card chosen and
        // does nothing.
        var chosen = Chosen = _scratchCards[index];
        Audio.PlayOneShot(Audio.Clip("swipe_out"));
        // The others leave one after another, 0.05 s apart. They stay in _scratchCards until the
        // next deal, though destroyed.
        foreach (var (order, card) in _scratchCards.Where(card => card != chosen).Index())
            card.MoveTo(DownPosition, Slide).Delay(0.05 * order).OnComplete(card.Destroy);
        chosen.Sequence().Wait(0.5).Append(chosen.TurnTo(0, Slide)).Call(() =>
        {
            // The middle is taken while the card still turns about the far pivot: 0.5 + 1.9 = 2.4
            // card heights away from it. Position then makes up for the new pivot, so the card
            // doesn't jump. Without this order it would.
            var middle = chosen.ToWorld(new(0, (0.5 - FanPivot.Y) * chosen.Height));
            chosen.Pivot = new(0.5, 0.5);
            chosen.Position = middle;
            chosen.ScaleTo(1, Slide);
            chosen.MoveTo(ChosenPosition, Slide).OnComplete(() =>
            {
                // Scratching is let in when the card has arrived, not while it is moving.
                chosen.Begin();
                Reveal.IsVisible = true;
                Advice.Text = Localization.Text("Minigames/Scratch/Motto");
            });
        });
    }

    internal void ShowModes(MiniGameModeResult modes)
    {
        ModeItem.Fill(ModPanel, modes, "ScratchDailyFree", GameStart);
        ModPanel.IsVisible = true;
        GamePanel.IsVisible = false;
    }

    internal void Deal(MiniGameMode mode, ScratchResult result)
    {
        Cards.DestroyChildren();
        ModPanel.DestroyChildren();
        _scratchCards.Clear();
        Chosen = null;
        // The cards take no clicks until the deal is done, 0.9 s later.
        ModPanel.IsVisible = Reveal.IsVisible = Again.IsVisible = Cards.IsHitTestVisible = false;
        GamePanel.IsVisible = true;
        Advice.Text = Localization.Text("Minigames/Scratch/Choose");

        var deal = this.Sequence().Call(0.6, () => Audio.PlayOneShot(Audio.Clip("cards_split")))
            .Call(0.9, () => Cards.IsHitTestVisible = true);
        foreach (var index in Enumerable.Range(0, Dealt))
        {
            var card = Cards.Add(new ScratchCard(mode, result) { Pivot = FanPivot, Scale = FanScale }, DownPosition);
            card.scratchChooser.Click += (_, _) => Choose(index);
            // Strokes and Reveal reach the chosen card alone, so the others never finish.
            card.Finished += won => Finish(won, result.Reward);
            _scratchCards.Add(card);
            // All cards rise together, then fan out from 0.6 s on: the first turns to 30 degrees,
            // the fourth to 0 and the last to -30.
            deal.Insert(0, card.MoveTo(WaitPosition, Slide)).Insert(0.6, card.TurnTo(30 - 10 * index, Slide));
        }
    }

    protected override void State() => Load<MiniGameModeResult>((reply, failed) => Api.Scratch.State(reply, failed), ShowModes);

    /// <summary>
    /// Keeps a second mode from being bought while a reply is awaited.
    /// </summary>
    protected override void Refresh() => ModPanel.IsEnabled = !IsWaitResponse;

    void Finish(bool hasWon, long reward)
    {
        Reveal.IsVisible = false;
        Again.IsVisible = true;
        Advice.Text = hasWon
            ? $"{Localization.Text("Minigames/YouWon")} <{Palette.Hex("InkGold")}>{Markup.Isolated(reward.ToDollars())}"
            : Localization.Text("Minigames/Scratch/Lost");
        Use.BumpAnim(Advice, 1.4, 1, 0.6);
        if (!hasWon)
        {
            Audio.PlayOneShot(Audio.Clip("loss"));
            return;
        }
        Celebrate();
        // After the celebration, when there is nothing left to give away. A loss waits for Again
        // or for the page to close, which both ask for the modes too.
        Settle();
    }

    /// <summary>The server holds a win back until the modes are asked for, so that nothing gives it away.</summary>
    void Settle()
    {
        // An empty list means that nothing has been dealt on this page. The reply isn't needed, so
        // no callback is passed.
        if (_scratchCards.Count > 0) Api.Scratch.State(null);
    }
}
