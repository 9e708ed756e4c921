/*
 * Shows one game in whichever state it has, and Fill is the entry for each change. An open game
 * can be joined; a complete one with seconds left runs the ring, then FlipAnimate, then
 * ShowResult; a later one goes straight to ShowResult. The winner is not read from a field but
 * computed from the seeds of the game and both players. Join doesn't fill the popup itself but
 * hands the joined game to CoinFlipScreen as an event.
 */
using Avalonia.Layout;

namespace Vell.Client;

/// <summary>
/// One coin flip: to join while it is open, then its countdown and throw, and at last how its winner follows from the
/// seeds.
/// </summary>
public sealed partial class CoinFlipDetails : PopupView
{
    /// <summary>
    /// The coin is thrown when the game's TimeLeft has fallen to 50, and a full ring stands for 10
    /// seconds.
    /// </summary>
    const int ThrownAt = 50, RingSeconds = 10;
    const double HalfTurn = 0.15;

    static readonly Point Home = new(0, 24);

    /// <summary>
    /// Kept so that Fill can stop a throw that is still running.
    /// </summary>
    Tween? _flipSequence;

    public CoinFlipDetails(CoinFlipDto game)
    {
        InitializeComponent();
        Details_JoinBtn.Bind(() => Game.Amount, "Minigames/CoinFlip/Join", Join);
        Purse.Follow(this, Details_JoinBtn.Refresh);
        Fill(game);
    }

    /// <summary>
    /// Starts as an empty game because the constructor binds the button, which reads the stake from
    /// here, before it calls Fill.
    /// </summary>
    public CoinFlipDto Game { get; private set; } = new();

    /// <summary>The side that the seeds give: 0 is left.</summary>
    public int WinnerIndex => Proof.WinnerIndex;

    /// <summary>
    /// Worked out anew at each access, so it follows the current Game.
    /// </summary>
    CoinFlipProof Proof => CoinFlipProof.Of(Game.Seed, Game.Left?.Seed, Game.Right?.Seed);
    CoinFlipSide WinnerSide => WinnerIndex == 0 ? Left : Right;

    public static bool IsOwn(CoinFlipDto game) =>
        game.Left?.UserId == Values.MyInfo.UserId || game.Right?.UserId == Values.MyInfo.UserId;

    /// <summary>
    /// With 57 left the throw is 7 seconds away. With 45 the result is -5, which callers take as
    /// already thrown, just like 0.
    /// </summary>
    public static long SecondsToThrow(CoinFlipDto game) => game.IsComplete ? game.TimeLeft - ThrownAt : 0;

    public static string PrizeText(long stake) =>
        Localization.Text("Minigames/CoinFlip/Prize", ("chips", Markup.Isolated(CoinFlipScreen.Config.Prize(stake).ToDollars())));

    /// <param name="tick">Heard with each second that is left.</param>
    public static Tween RunRing(Ring ring, TextBlock text, long seconds, SoundClip? tick = null)
    {
        text.Text = "";
        // Draws the first state at once. As the text was just emptied, the first number also
        // counts as a change and is heard.
        Show(seconds);
        return Tween.Value(seconds, 0, seconds, Show).Ease(Ease.Linear).On(ring);

        void Show(double left)
        {
            ring.Value = left / RingSeconds;
            // Rounds up, so 9.2 reads 10 and 0 appears only at the end, without a tick.
            var whole = $"{Math.Ceiling(left)}";
            if (whole != text.Text && left > 0) Audio.PlayOneShot(tick);
            text.Text = whole;
        }
    }

    public void Fill(CoinFlipDto game)
    {
        Game = game;
        // A countdown or throw left running would go on to show a result over the game that is
        // filled in now.
        _flipSequence?.Kill();
        FlipperFiller.KillTweens();
        Left.Show(game.Left);
        Right.Show(game.Right);
        LeftName.Text = Markup.Literal(game.Left?.Username ?? "");
        RightName.Text = Markup.Literal(game.Right?.Username ?? "");
        // The front of the coin is the left player and the back the right one; FlipAnimate counts
        // on this.
        Fliper_Front.Reference = game.Left?.Picture;
        Fliper_Back.Reference = game.Right?.Picture;
        Details_Amount.Amount = game.Amount;
        Commitment.Show(game.Hash);
        Outcome.Text = !game.IsComplete && IsOwn(game)
            ? Localization.Text("Minigames/CoinFlip/WaitingForOther")
            : PrizeText(game.Amount);
        // Only an outsider to an open game sees the join part; otherwise Suspense takes its place
        // until ShowResult hides it.
        Details_Join.IsVisible = !game.IsComplete && !IsOwn(game);
        Suspense.IsVisible = !Details_Join.IsVisible;
        Details_Values.IsVisible = Fliper.IsVisible = false;
        Details_JoinBtn.Refresh();

        var seconds = SecondsToThrow(game);
        Countdown.IsVisible = seconds > 0;
        Piece.IsVisible = !Countdown.IsVisible;
        if (seconds > 0) RunRing(FlipperFiller, FlipperTimeLeft, seconds, Audio.Clip("timer_tick")).OnComplete(FlipAnimate);
        else if (game.IsComplete) ShowResult();
    }

    public void Join()
    {
        Details_JoinBtn.Send<CoinFlipDto?>((reply, failed) => Api.CoinFlip.Join(Game.Id, Seeds.TakeSeed(), reply, failed), game =>
        {
            // The first sending may have been accepted, and then the push has told the joined game.
            if (ApiRequest.IsRepeated && IsOwn(Game)) game ??= Game;
            // A null that is left here means a refusal: nothing is deducted and the popup stays as
            // it is.
            if (game is null)
            {
                MiniGamePage.TellRefused("Minigames/CoinFlip/NotJoined");
                return;
            }
            Values.MyInfo.Chip -= game.Amount;
            Audio.PlayOneShot(Audio.Clip("chip_stack"));
            CoinFlipScreen.Instance?.EventTrigger(new() { Type = CoinFlipPubSubType.Join, Data = game });
        }, failed: () => CoinFlipScreen.Instance?.CatchUp());
    }

    void FlipAnimate()
    {
        // Two half turns bring one change of face. Starting from the front, 16 give 8 changes and
        // end on the front for left; 18 give 9 and end on the back for right. The throw lasts 2.4
        // or 2.7 seconds.
        var halfTurns = 16 + 2 * WinnerIndex;
        var landing = halfTurns * HalfTurn;
        Countdown.IsVisible = Fliper_Back.IsVisible = false;
        Fliper.IsVisible = true;
        // An earlier throw ends at the winner's side with scale 0, so both must be reset.
        Fliper.Position = Home;
        Fliper.Scale = 1;

        var flip = this.Sequence();
        for (var turn = 0; turn < halfTurns; turn++)
        {
            // Even turns squeeze the coin to no width and odd ones widen it again. The faces
            // change just as the width is zero, when the swap can't be seen.
            flip.Insert(turn * HalfTurn, Fliper.ScaleXTo(turn % 2, HalfTurn).Ease(Ease.Linear));
            if (turn % 2 == 0) flip.Call((turn + 1) * HalfTurn, SwapFaces);
        }
        _flipSequence = flip
            .Call(landing + 0.4, () => Audio.PlayOneShot(Audio.Clip("bonus_open")))
            .Insert(landing + 0.4, Fliper.ScaleTo(1.5, 0.4))
            .Insert(landing + 0.7, Fliper.MoveTo(WinnerSide.Position, 0.6))
            .Insert(landing + 1.1, Fliper.ScaleTo(0, 0.3))
            .Call(landing + 1.4, () =>
            {
                // ShowResult makes the values fully opaque, so the fade from 0 must come after it.
                ShowResult();
                Details_Values.FadeTo(1, 0.2).From(0);
                Ground.Add(ParticlePresets.Popper(), WinnerSide.Position).PlayOnce();
                if (IsOwn(Game)) Audio.PlayOneShot(Audio.Clip(HasWon ? "win_big" : "lose"));
            });
    }

    /// <summary>
    /// False for someone who only watches, and also when the winning side is empty.
    /// </summary>
    bool HasWon => (WinnerIndex == 0 ? Game.Left : Game.Right)?.UserId == Values.MyInfo.UserId;

    void SwapFaces()
    {
        Fliper_Back.IsVisible = !Fliper_Back.IsVisible;
        Audio.PlayOneShot(Audio.Clip("coin_single"));
    }

    void ShowResult()
    {
        var (proof, winner) = (Proof, WinnerIndex == 0 ? Game.Left : Game.Right);
        var prize = $"<{Palette.Hex("InkGold")}>{Markup.Isolated((winner?.Win ?? 0).ToDollars())}</color>";
        // The second value tells whether a win is known and above zero; a missing one counts as
        // not. Losers and onlookers share the two texts that name the winner.
        Outcome.Text = Localization.Text((HasWon, winner?.Win > 0) switch
        {
            (true, true) => "Minigames/CoinFlip/YouWin",
            (true, false) => "General/YouWin",
            (false, true) => "Minigames/CoinFlip/Wins",
            (false, false) => "Minigames/CoinFlip/Winner",
        }, ("name", Markup.Isolated(winner?.Username)), ("chips", prize));
        WinnerSide.IsWinner = Piece.IsVisible = Details_Values.IsVisible = true;
        Fliper.IsVisible = Suspense.IsVisible = false;
        Details_Values.Opacity = 1;
        // Fill can lead here more than once, and without this the rows would pile up.
        Steps.DestroyChildren();
        Step("Minigames/Fair/Commitment", Game.Hash);
        // True and false say whether the seed matches the commitment; null gives no verdict, so a
        // neutral label is used.
        Step(Use.IsKept(Game.Seed, Game.Hash) switch
        {
            true => "Minigames/CoinFlip/SeedKept",
            false => "Minigames/CoinFlip/SeedChanged",
            null => "Minigames/Fair/ServerSeed",
        }, Game.Seed);
        Step("Minigames/CoinFlip/LeftSeed", Game.Left?.Seed);
        Step("Minigames/CoinFlip/RightSeed", Game.Right?.Seed);
        Step("Minigames/CoinFlip/Hash", proof.Hash);
        Step("Minigames/CoinFlip/Hex", proof.Hex);
        Step("Minigames/CoinFlip/Decimal", $"{proof.Number}");
        Step("Minigames/CoinFlip/Result", $"{proof.WinnerIndex}");
    }

    /// <summary>
    /// Adds one row: the name takes a fixed width at the left, and the last child of the DockPanel
    /// fills what remains.
    /// </summary>
    void Step(string key, string? value)
    {
        var copy = new CopyKey { HorizontalAlignment = HorizontalAlignment.Left, VerticalAlignment = VerticalAlignment.Center };
        copy.Show(value);
        var name = new LocalizedText
        {
            Classes = { "name" }, TranslationName = key, Width = 350, MinFontSize = 18,
            VerticalAlignment = VerticalAlignment.Center,
        };
        Steps.Children.Add(new DockPanel { Height = 42, Children = { name, copy } });
    }
}
