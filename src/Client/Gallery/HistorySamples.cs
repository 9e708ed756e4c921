/*
 * Replays recorded hands to fill the static DealerChat.Logs, then opens a DealerChat panel over
 * them. Open does this for the history samples, with the names of the hands to replay and a last
 * step that turns the panel to the wanted view; Seeds stands apart and fills Values for the seeds
 * panel instead.
 */
namespace Vell.Client;

/// <summary>The hand history after recorded rounds. Most of them were dealt from a stacked deck, and so fail the check.</summary>
static class HistorySamples
{
    [Sample("history-empty")] static Control Empty() => Open(_ => { });
    [Sample("history-street")] static Control Street() => Open(panel => panel.SelectStep(-3), "king", "holdem");
    [Sample("history-side-pots")] static Control SidePots() => Open(_ => { }, "holdem", "all-in");
    [Sample("history-omaha")] static Control Omaha() => Open(_ => { }, "omaha");
    [Sample("history-casino-holdem")] static Control CasinoHoldem() => Open(_ => { }, "casino-holdem");
    [Sample("history-trio")] static Control Trio() => Open(_ => { }, "trio");
    [Sample("history-blackjack")] static Control BlackJack() => Open(_ => { }, "blackjack-split");
    [Sample("history-insurance")] static Control Insurance() => Open(_ => { }, "blackjack-insurance");
    [Sample("history-verified")] static Control Verified() => Open(panel => panel.ShowSeeds(true), "vell");
    [Sample("history-failed")] static Control Failed() => Open(panel => panel.ShowSeeds(true), "joker");

    [Sample("history-unseen")]
    static Control Unseen() => Open(panel =>
    {
        // Takes the dealt seats out of the replayed log before the seeds are shown, so the panel
        // has to do without them.
        panel.Log!.DealtSits = null;
        panel.ShowSeeds(true);
    }, "joker");

    [Sample("history-seeds")]
    static Control Seeds()
    {
        (Values.TableState, Values.MyInfo.Seed) = (new() { SeedHash = [Use.Sha256("last"), Use.Sha256("next")] }, ["", "lucky7even"]);
        return new SidePanel { Header = Localization.Text("Seeds/Title"), Content = new FairShuffleController() };
    }

    static Panel Open(Action<DealerChat> turnTo, params string[] hands)
    {
        var (stage, panel) = (new Panel(), new DealerChat());
        // Waits until the stage is shown and then one more turn, so that the replays join a stage
        // that is already on display.
        stage.WhenShown(() => stage.After(0, () =>
        {
            // Logs are static and would otherwise still hold the hands of an earlier sample.
            DealerChat.Logs.Clear();
            foreach (var hand in hands)
            {
                // The replay joins the stage before its messages are delivered, and the delivery
                // must leave a log in DealerChat.Last for the line that changes its Id.
                var replay = new HandReplay([]);
                stage.Children.Add(replay);
                HandReplay.Read(hand).ForEach(replay.Deliver);
                DealerChat.Last!.Id += $"{DealerChat.Logs.Count}"; // all were recorded at one moment
            }
            stage.Children.Add(panel);
            panel.Show();
            // Comes last, since SelectStep and ShowSeeds act on a panel that is open and has its
            // logs.
            turnTo(panel);
        }));
        return stage;
    }
}
