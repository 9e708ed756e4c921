namespace Vell.Client;

/// <summary>The ready-made screens of offers, by the <see cref="ScreenAddressAttribute"/> or the type that the server names.</summary>
static class PartialOffers
{
    /// <summary>Otherwise the content is an element tree.</summary>
    public static bool IsMeant(DynamicOfferResponse content) => !string.IsNullOrEmpty(content.Prefab)
        || content.OfferType is OfferType.LuckyStrike or OfferType.Series or OfferType.RandomReward or OfferType.BarSlot;

    public static Type? KindOf(DynamicOfferResponse content) => content switch
    {
        { Prefab: { Length: > 0 } address } => Viewers.KindAt<DynamicPartialOffer>(address),
        { OfferType: OfferType.LuckyStrike } => typeof(SpecialOfferLuckyStrike),
        { OfferType: OfferType.Series } => typeof(WeeklyOffer),
        { OfferType: OfferType.RandomReward } => typeof(RandomRewardOffer),
        { OfferType: OfferType.BarSlot } => typeof(SpecialMagicSlot),
        _ => null,
    };

    public static DynamicPartialOffer? Create(DynamicOfferResponse content) =>
        KindOf(content) is { } kind ? (DynamicPartialOffer)Activator.CreateInstance(kind)! : null;
}
