namespace Vell.Server;

/// <summary>A player's place in the daily calendar.</summary>
sealed class CalendarPlace
{
    /// <summary>Days claimed in all.</summary>
    public int Claims { get; set; }

    /// <summary>The <see cref="GiftClock.Today"/> of the last claim.</summary>
    public int ClaimedOn { get; set; }
}
