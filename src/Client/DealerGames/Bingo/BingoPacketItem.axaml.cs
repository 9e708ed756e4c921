/*
 * Shows one bingo offer, chosen by Set, and the cards drawn for it by NewCard. Hash always belongs
 * to the cards on show. NextBingo swaps the offer for a waiting clock, both when Set calls it and
 * on each tick of the free-bingo countdown.
 */
namespace Vell.Client;

/// <summary>A bingo card on offer: its cells, its price and what it can win. Packet 0 is free, once in a while.</summary>
public sealed partial class BingoPacketItem : View
{
    public BingoPacketItem()
    {
        InitializeComponent();
        Reflesh.Click += (_, _) => NewCard();
        // Subscribed only while on show, so the static event does not keep a closed view alive.
        this.WhileShown(() => VellEventHandler.OnNextFreeBingoTimeTick += NextBingo, () => VellEventHandler.OnNextFreeBingoTimeTick -= NextBingo);
    }

    public int Index { get; private set; }

    /// <summary>What the cards on show were drawn from.</summary>
    public string Hash { get; private set; } = "";

    /// <summary>In gold.</summary>
    public int Price => Index == 0 ? 0 : Config.Golds[Index];

    static BingoConfig Config => Values.SettingsOrDefaults.Mini.Bingo;

    public void Set(int packet)
    {
        // A packet out of range becomes the nearest one: -1 gives 0.
        Index = Math.Clamp(packet, 0, Config.Golds.Length - 1);
        var reward = Config.CardReward(Index);
        (Btn_Dec.IsEnabled, Btn_Inc.IsEnabled) = (Index > 0, Index < Config.Golds.Length - 1);
        (Max.Amount, Min.Amount, WinUpTo.Amount) = (BingoRules.MostRewards * reward, BingoRules.LeastRewards * reward, reward);
        HandCount.Content = $"{Config.Life[Index]}";
        BuyWithGoldBtn.Content = Index == 0 ? Localization.Text("ModernLobby/VidText2") : Benefit.Gold(Price).Line;
        // Puts the right half on show at once instead of at the next tick.
        NextBingo(Values.BonusState.FreeBingo);
    }

    /// <summary>Wild card stud is dealt without twos.</summary>
    public void NewCard()
    {
        string[] cards;
        // Hash is assigned anew on each try, so it ends as the source of the accepted draw.
        do cards = BingoRules.Draw(Hash = Use.Sha256(Use.RndmStr(10)));
        while (Values.Scripts.Room?.Info?.Mode == PokerMode.WildCardStud && cards.Any(code => new Card(code).Rank == 2));
        Sheet.Cards.Show(cards);
        // Stops a pop still running from an earlier draw before the next one sets the scale.
        Sheet.Cards.KillTweens();
        Sheet.Cards.ScaleTo(1, 0.5).From(0.83).Ease(Ease.OutElastic);
        Audio.PlayOneShot(Audio._audio.Shuffle_Cards);
    }

    void NextBingo(float seconds)
    {
        // Only the free packet waits, and less than a full second counts as ready.
        var waits = Index == 0 && seconds >= 1;
        (Wait.IsVisible, Offer.IsVisible, Sheet.Cards.Opacity) = (waits, !waits, waits ? 0.5 : 1);
        NextDailyTimeTxt.Text = $"{TimeSpan.FromSeconds(seconds):hh':'mm':'ss}";
    }
}
