/*
 * Tests Claim and LoadingPanel with replies that the test holds in its hand. Ask only files the
 * two callbacks in _asked, so each test decides when, in which order and with what result a
 * request ends. Values.MyInfo.Chip is the booked balance and ShownChips what the page's bar
 * displays, and the two may differ while a reward is on its way.
 */
namespace Vell.Client.Tests;

public class ClaimTests : WindowTest
{
    readonly Button _key = new();
    readonly LoadingPanel _loading = new() { Children = { new RecycledList().Row<string, TextBlock>() } };
    readonly List<(Action<long> Reply, Action Failed)> _asked = [];
    readonly PageView _page;

    public ClaimTests() : base(new Size(320, 180))
    {
        Values.MyInfo.Chip = 1000;
        _page = new() { Content = new Panel { Children = { _loading, _key } } };
        _page.Open();
        Clock.Step(1);
    }

    long ShownChips => ((AmountText)_page.Bar.ChipsBalance.Content!).Amount;

    RecycledList Rows => _loading.Children.OfType<RecycledList>().Single();

    [AvaloniaFact]
    public void A_reward_is_booked_once_at_once_and_shown_when_it_lands()
    {
        Collect();
        // The second press makes a new Claim over the same key and must not send another request;
        // Assert.Single below checks that.
        Collect();
        Assert.False(_key.IsEnabled);
        Assert.Single(_asked).Reply(1025);
        Clock.Step(0.5);
        // 1000 + 1025 is booked at once, while the bar still shows 1000 until the chips land.
        Assert.Equal((2025, 1000), (Values.MyInfo.Chip, ShownChips));
        Clock.Step(3);
        Assert.Equal((2025, true), (ShownChips, _key.IsEnabled));
    }

    [AvaloniaFact]
    public void A_reply_is_booked_when_its_screen_is_gone()
    {
        Collect();
        // The screen goes before the answer comes, and the 500 chips must be booked nevertheless.
        _page.Destroy();
        _asked[0].Reply(500);
        Clock.Step(3);
        Assert.Equal((1500, 1500), (Values.MyInfo.Chip, Purse.Chips));
    }

    [AvaloniaFact]
    public void The_key_comes_back_after_a_refusal_and_after_a_failure()
    {
        Collect();
        // A reply of 0 makes Take return null, which counts as a refusal: nothing is booked and
        // the key is freed.
        _asked[0].Reply(0);
        Collect();
        _asked[1].Failed();
        Assert.Equal((1000, true), (Values.MyInfo.Chip, _key.IsEnabled));
    }

    [AvaloniaFact]
    public void A_list_shows_only_its_latest_answer_and_can_try_again()
    {
        Load("first");
        Load("second");
        // The answer to the first load comes after a second was started, so it is ignored and the
        // panel goes on waiting.
        _asked[0].Reply(1);
        Assert.True(_loading.IsWaiting);
        _asked[1].Failed();
        // Retry repeats the latest load, which files a third request; its reply of 2 gives two
        // rows of "second".
        Window.Click(_loading.Notice.Retry);
        _asked[2].Reply(2);
        Assert.Equal(["second", "second"], Rows.Items);

        Load("none");
        // An empty answer is no failure, so the notice appears without its retry key.
        _asked[3].Reply(0);
        Assert.Equal((true, false), (_loading.Notice.IsVisible, _loading.Notice.Retry.IsVisible));
    }

    void Ask(Action<long> reply, Action failed) => _asked.Add((reply, failed));

    void Load(string text) => _loading.Load<long>(Ask, count => Rows.Show(Enumerable.Repeat(text, (int)count)));

    void Collect() => new Claim<long>(_key) { Ask = Ask, Take = chips => chips > 0 ? new() { Chips = chips } : null }.Send();
}
