namespace Vell.Client;

/// <summary>How an action shows: the word under the seat, the sign beside its bet, and the colour of both.</summary>
sealed record ActionLook(string? Word, string Sign, string Colour)
{
    public IBrush Brush => Palette.Brush(Colour);

    /// <summary>None for what is no player's action.</summary>
    public static ActionLook? Of(ActionType action) => action switch
    {
        ActionType.Check => new(Localization.Text("Seat/Check"), "check-bold", "ActionCheck"),
        ActionType.Call => new(Localization.Text("Seat/Call"), "coins", "ActionCall"),
        ActionType.Raise => new(Localization.Text("Seat/Raise"), "caret-up-bold", "ActionRaise"),
        ActionType.Allin => new(Localization.Text("Seat/AllIn"), "fire", "ActionAllIn"),
        ActionType.Fold => new(Localization.Text("Seat/Fold"), "x-bold", "ActionFold"),
        ActionType.SmallBlind => new(null, "coin", "ActionBlind"),
        ActionType.BigBlind or ActionType.NewSitBigBlind => new(null, "poker-chip", "ActionBlind"),
        _ => null,
    };
}
