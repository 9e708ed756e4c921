using Avalonia.Input;

namespace Vell.Client;

/// <summary>What the server has announced of its next seed, and the player's own, to type or to draw anew. At a table with a shoe: its hashes.</summary>
public partial class FairShuffleController : View
{
    const int SeedLength = 10;

    /// <summary>What the input held before the player's edit.</summary>
    string? _filled;

    public FairShuffleController()
    {
        InitializeComponent();
        Generate.Click += (_, _) => GenerateSeed();
        ProfileClicker.Click += (_, _) => Viewers.Profile.Show(Values.MyInfo.UserId);
        ClientNextSeed.LostFocus += (_, _) => OnEditEndSeed();
        ClientNextSeed.KeyDown += (_, press) =>
        {
            if (press.Key == Key.Enter) OnEditEndSeed();
        };
        this.WhileShown(() => TableSeedsChanged += Fill, () => TableSeedsChanged -= Fill);
    }

    static event Action? TableSeedsChanged;

    public enum FairArea { Room, MiniSlot, Lottery, CoinFlip, SpinPoker, TrioWheel }

    public FairArea fairArea { get; set; }

    /// <summary>For a game that sends the seed along with its bet.</summary>
    public string Seed => ClientNextSeed.Text ?? "";

    static bool AtShoe => Values.TableState?.RoomInfo.Mode is PokerMode.BlackJack or PokerMode.Baccarat or PokerMode.DragonTiger;

    bool IsEdited => Seed != (_filled ?? "");

    /// <summary>The table's seeds have moved on. A seed of the player's serves one deal only, and then a new one is drawn.</summary>
    public static void FillSeeds(bool isGenerateSeed)
    {
        TableSeedsChanged?.Invoke();
        if (isGenerateSeed && !AtShoe) SeedPair.Of(FairArea.Room).Send!(Use.RndmStr(SeedLength), () => TableSeedsChanged?.Invoke());
    }

    public void GenerateSeed()
    {
        ClientNextSeed.Text = Use.RndmStr(SeedLength);
        OnEditEndSeed();
    }

    /// <summary>The seed for a bet that takes it along. The next bet gets a new one.</summary>
    public string TakeSeed()
    {
        var seed = Use.UsableSeed(Seed);
        GenerateSeed();
        return seed;
    }

    protected override void OnShown()
    {
        PlayerPicture.Reference = Values.MyInfo.PictureUrl;
        Fill();
    }

    /// <summary>Whatever was typed, the input ends with the seed that counts.</summary>
    void OnEditEndSeed()
    {
        if (!IsEdited || SeedPair.Of(fairArea).Send is not { } send) return;
        _filled = Seed;
        SeedSetLoading.IsVisible = true;
        send(Use.UsableSeed(Seed), () =>
        {
            SeedSetLoading.IsVisible = false;
            Fill();
        });
    }

    void Fill()
    {
        var (seeds, isShoe) = (SeedPair.Of(fairArea), fairArea == FairArea.Room && AtShoe);
        (DeckControl.IsVisible, RoomControl.IsVisible, ServerControl.IsVisible) = (isShoe, !isShoe, seeds.Send is not null);
        (Advice.TranslationName, ServerTitle.TranslationName) = isShoe ? ("Seeds/ShoeAdvice", "Seeds/Shoe") : ("Seeds/Advice", "Seeds/Server");
        Deck_Old_Seed.Show(Values.TableState?.SeedHash.FirstOrDefault());
        RoomNextSeed.Show(seeds.Server);
        if (seeds.Send is null && Seed == "") GenerateSeed();
        else if (seeds.Send is not null && !IsEdited) ClientNextSeed.Text = _filled = seeds.Player ?? "-";
    }
}
