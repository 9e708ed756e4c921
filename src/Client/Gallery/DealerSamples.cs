namespace Vell.Client;

/// <summary>Recorded rounds against the dealer, which play in real time: choose the moment of a picture with --at.</summary>
static class DealerSamples
{
    [Sample("dealer-casino-holdem")] static Control CasinoHoldem() => new HandReplay(HandReplay.Read("casino-holdem"));
}
