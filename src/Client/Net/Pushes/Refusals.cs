/*
 * Turns the game server's refusal of a join, a new table or a seat into what the player sees. Join
 * and Create both go through Refuse, which hides the loader, fills in the amounts of a shortage
 * and picks a panel; their own way of telling is used only for codes that Refuse does not settle
 * itself. Sit fills the same amounts but goes straight to the error box. Amounts and names reach
 * the texts through Localization tokens, so these are set before a box is shown.
 */
using static Vell.Rules.ErrorMessageCode;

namespace Vell.Client;

/// <summary>The game server refuses a table or a seat.</summary>
static class Refusals
{
    public static void Join(ErrorInfo refusal) => Refuse(refusal, code => Viewers.ErrorBox.Show(code));

    public static void Create(ErrorInfo refusal) => Refuse(refusal, code => ShowCreateError(Localization.Text($"ErrorBox/Message/{(int)code}")));

    public static void Sit(ErrorInfo refusal)
    {
        SetShortageTokens(refusal);
        if (refusal.ErrorMessageCode == SitBlocked)
        {
            // Data that casts to null counts as an empty list, so the token is set anew even when
            // no names have come.
            var names = (Use.Cast<List<RoomInfoSits>>(refusal.Data) ?? []).Select(player => Markup.Literal(player.Name));
            Localization.SetToken("sitBlockedData", "\n" + Localization.List(names));
        }

        Viewers.ErrorBox.Show(refusal.ErrorMessageCode);
    }

    public static void ShowCreateError(string message)
    {
        ErrorBox.Title = Localization.Text("ErrorBox/Title/301");
        ErrorBox.Message = message;
        Values.Scripts.Loader.Toggle(false);
        Viewers.ErrorBox.Show(None);
    }

    public static void SetShortageTokens(string currency, long needed, long available)
    {
        Localization.SetToken($"Available{currency}", available.ToChipKMB());
        Localization.SetToken($"Need{currency}Amount", needed.ToChipKMB());
    }

    static void Refuse(ErrorInfo refusal, Action<ErrorMessageCode> tell)
    {
        var code = refusal.ErrorMessageCode;
        Connection.canHyperJoin = true;
        Values.Scripts.Loader.Toggle(false);
        var shortage = SetShortageTokens(refusal);

        // The order of the branches matters: a lack of chips opens the panel with the amounts only
        // while the lobby is there, and otherwise falls through to the plain box below. A create
        // refused for lack of gold also ends there, not in the create box.
        if (code == NotEnoughChips && Values.Scripts.Lobby is not null)
        {
            Viewers.NeedChips.Show(shortage.NeedChip, shortage.AvailableChip);
        }
        else if (code is NotEnoughChips or NotEnoughGold or YouAreAlreadySitting or GameStarted or SitsTaken)
        {
            Viewers.ErrorBox.Show(code);
        }
        else
        {
            if (code == KickedFromRoom) Connection.ShowKickError(refusal);
            tell(code);
            if (Values.Scripts.Lobby is null) Connection.StopHolding();
        }
    }

    /// <summary>Fills the amounts into the texts of a refusal for lack of chips or gold, and gives them.</summary>
    static NeedAndAvailableChip SetShortageTokens(ErrorInfo refusal)
    {
        // Other codes leave the tokens as they were and give an empty record, so a caller needs no
        // null check.
        if (refusal.ErrorMessageCode is not (NotEnoughChips or NotEnoughGold)) return new();
        var shortage = Use.Cast<NeedAndAvailableChip>(refusal.Data) ?? new();
        SetShortageTokens(refusal.ErrorMessageCode == NotEnoughChips ? "Chip" : "Gold", shortage.NeedChip, shortage.AvailableChip);
        return shortage;
    }
}
