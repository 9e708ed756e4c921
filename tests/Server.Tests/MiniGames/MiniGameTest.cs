/*
 * Gives the mini game tests a signed-in player and one typed helper for each game's endpoint.
 * Enter must run first, as Client is null until then and all the other members use it. Books and
 * Me are read straight from the server's world and not from an answer, so a test can compare what
 * a game says with what the account really holds.
 */
namespace Vell.Server.Tests;

/// <summary>A rich player, on a server that keeps its world over a restart.</summary>
public abstract class MiniGameTest : ServerTest
{
    protected const long Stake = 10_000_000;

    private protected TestClient Client { get; set; } = null!;

    /// <summary>
    /// Read anew at each use, so a test has to keep a copy before the steps it wants to measure.
    /// </summary>
    protected (long Chips, long Gold) Books => World.Run(() => (Me.Info.Chip, Me.Info.Gold));

    private protected Account Me => World.Accounts.Find(Client.Me.UserId)!;

    protected async Task Enter()
    {
        Client = await Player();
        Server.Command("chips 1t");
        Server.Command("gold 100000");
    }

    protected Task<MineGame> Mines(MineRequest request) => Client.Ask<MineGame>("/mine/Game", request);

    protected Task<Hilo2Game> Ladder(Hilo2Request request) => Client.Ask<Hilo2Game>("/hilo2/Game", request);

    protected Task<HiloGame> Slots(HiloRequest request) => Client.Ask<HiloGame>("/hilo/Game", request);

    protected Task<VideoPokerResult> Video(VideoPokerRequest request) => Client.Ask<VideoPokerResult>("/videopoker/Game", request);

    protected Task<SpinPokerResponse> Spin(SpinPokerRequest request) => Client.Ask<SpinPokerResponse>("/spinpoker/Spin", request);

    protected Task<MiniGameResponse<T>> Lucky<T>(string step) => Client.Ask<MiniGameResponse<T>>($"/luckyhand/{step}");

    /// <summary>
    /// Sends and reads the answer itself, so a refusal can come back as null, while an HTTP error
    /// status still throws.
    /// </summary>
    protected async Task<CoinFlipDto?> Flip(string step) =>
        Json.Read<CoinFlipDto>(await (await Client.Send(Client.Signed($"/coinflip/{step}"))).EnsureSuccessStatusCode().Content.ReadAsStringAsync());

    /// <summary>Collects the prizes that wait in the inbox, and gives their sum.</summary>
    protected async Task<long> Collect(PlayerRequestType type)
    {
        // The result is the change of the balance, not the sum the letters name, so a letter that
        // pays nothing adds nothing. Letters of other types stay in the inbox.
        var before = Books.Chips;
        foreach (var row in (await Client.Ask<List<PlayerRequest>>("/friend/Requests")).Where(row => row.Type == type))
            await Client.Ask<AcceptGiftResponse>($"/bonus/AcceptVellGift/{row.Id}");
        return Books.Chips - before;
    }
}
