/*
 * Lists the exchanges for spare stars and carries out the one that is chosen. Set fills the offers
 * from the album's prices and the player's spare stars, on opening and again on AlbumPacks.Changed
 * while shown. An exchange runs as a Claim: the server is asked, AlbumPacks takes the reply, and a
 * prize panel reveals it.
 */
namespace Vell.Client;

/// <summary>Trades the stars of spare cards for chips and packs, one exchange at a time.</summary>
public sealed partial class DuplicateCenter : PageView
{
    public DuplicateCenter()
    {
        InitializeComponent();
        ScreenMusic.Play(this, ScreenMusic.Source(this, "music_swap"), seconds: 0.25);
        // The loop variable is new in each round, so each handler keeps the index of its own
        // offer.
        foreach (var offer in Enumerable.Range(0, AlbumRules.ExchangeProducts.Length))
            Offers.Add(new ExchangeOffer()).ExchangeKey.Click += (_, _) => ExchangeDuplicateItem(offer);
        this.WhileShown(() => AlbumPacks.Changed += Set, () => AlbumPacks.Changed -= Set);
    }

    public void Show()
    {
        Open();
        Set();
        AnalyticsEvents.EventSend("a_dc_click");
    }

    /// <summary>The chips fly, then the pack opens, then the wheel.</summary>
    public void ExchangeDuplicateItem(int offer)
    {
        // Carries the answer from Reveal to Done, which gets no reply of its own.
        var hasSpins = false;
        new Claim<BonusResponse>(Offers)
        {
            Ask = (reply, failed) => Api.Bonus.ExchangeAlbumItem(offer, reply, failed),
            Ring = ClaimRing,
            Take = AlbumPacks.Take,
            Reveal = (reply, fly) =>
            {
                hasSpins = reply.FreeSpin > 0;
                AnalyticsEvents.EventSend("a_dc_collect");
                // Takes the part of the product id after its last underscore: an id ending in _5
                // sends a_dc5_click.
                AnalyticsEvents.EventSend($"a_dc{AlbumRules.ExchangeProducts[offer].Split('_')[^1]}_click");
                new AlbumPrizePanel().Show("🤝", Localization.Text("Album/DuplicateCenter/Done"), Reward.Of(reply)!, fly);
            },
            Done = () =>
            {
                if (hasSpins) Values.Scripts.Lobby?.OpenLuckyBonus();
            },
        }.Send();
    }

    [Opens("DuplicateCenter")]
    static void OpenCenter() => new DuplicateCenter().Show();

    void Set()
    {
        if (Values.Album is not { } album || Values.AlbumUser is not { } mine) return;
        var spare = mine.SpareStars(album);
        SpareText.CountTo(spare);
        foreach (var (view, product, price) in Offers.Children.Cast<ExchangeOffer>().Zip(AlbumRules.ExchangeProducts, album.ExchangePrice))
            view.Set(product, price, spare);
    }
}
