namespace Vell.Client.Studies;

/// <summary>Still screens with made-up content that show what the look aims at.</summary>
static class StudySamples
{
    [Sample("study-dealer")] static Control Dealer() => new DealerScreen();
}
