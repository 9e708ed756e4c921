namespace Vell.Rules;

/// <summary>The addresses of the ready-made screens that an offer may name.</summary>
public static class OfferScreens
{
    public const string Packets = "OfferPackets", Swappable = "SwappableOffer", Club = "WeeklySubscriptionPanel", ShellGame = "ShellGameOffer";
}
