namespace Vell.Client;

/// <summary>What the lobby asks of a running offer.</summary>
public static class OfferSchedules
{
    /// <summary>An offer has gone, or has nothing to collect any more.</summary>
    public static event Action? Changed;

    public static void Announce() => Changed?.Invoke();

    /// <summary>The offer has nothing more for the player.</summary>
    public static void Remove(string? scheduleId)
    {
        Values.BonusState.Offers = Values.BonusState.Offers.FindAll(offer => offer.ScheduleId != scheduleId);
        VellEventHandler.OnGamesChanged?.Invoke();
        Announce();
    }

    extension(OfferScheduleResult offer)
    {
        /// <summary>Its screen is described by the server.</summary>
        public bool IsDynamic => offer.Type is >= ProductType.Offer1 and <= ProductType.Offer3;

        public DynamicOfferBonusResponse? Model => offer.O is null ? null : Use.Cast<DynamicOfferBonusResponse>(offer.O);

        public bool IsShownIn(OfferShowArea area) => offer.Model?.ShowArea.Contains(area) == true;

        /// <summary>Whether it lights the offers button.</summary>
        public bool IsOnSale => offer.IsShownIn(OfferShowArea.ChipStore) && offer.HasTile;

        /// <summary>It runs, or something that was bought in it still waits.</summary>
        public bool IsOpen => offer.TimeLeft > 0 || (offer.IsDynamic
            ? offer.Model?.IsCollectable == true
            : offer.Type == ProductType.TrioWheel && Values.BonusState.TrioWheel.IsSpinable);

        /// <summary>The player has seen it lately, whoever opened it, so it does not show itself.</summary>
        public bool IsResting => Values.OfferShowSequence.Exists(entry => entry.Id == offer.OfferId && entry.ShowTime > Use.GetTime);

        /// <summary>Whether the store shows it on the tabs that it names.</summary>
        public bool HasTile => offer.IsOpen
            && (offer.IsDynamic || offer.Type is ProductType.Multi or ProductType.Slot or ProductType.Lottery or ProductType.TrioWheel);

        public void Rest()
        {
            var entry = Values.OfferShowSequence.Find(known => known.Id == offer.OfferId);
            if (entry is null) Values.OfferShowSequence.Add(entry = new() { Id = offer.OfferId });
            (entry.ShowTime, entry.AutoShow) = (Use.GetTime + offer.RepeatTime, offer.AutoShow);
            StoredList.Write(Values.OfferShowSequenceKey, Values.OfferShowSequence);
        }
    }
}
