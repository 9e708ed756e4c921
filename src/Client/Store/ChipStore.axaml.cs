namespace Vell.Client;

/// <summary>The store. It sells nothing yet, so it tells a player of the local server how else to come by chips and gold.</summary>
public sealed partial class ChipStore : PopupView
{
    StoreType _tab;

    public ChipStore()
    {
        InitializeComponent();
        Ok.Click += (_, _) => Close();
        this.WhileShown(() => VellEventHandler.OnAmountChanged += Write, () => VellEventHandler.OnAmountChanged -= Write);
    }

    static long SmallestBuyIn =>
        (Values.LoginOk?.LobbyItems ?? []).Where(game => game.IsEnable).SelectMany(game => game.Stakes).Min(level => (long?)level.MinBuy) ?? 0;

    public void Show(StoreType tab, string eventName, bool forceOffers = false)
    {
        _tab = tab;
        Write();
        Open();
    }

    void Write()
    {
        var wantsGold = _tab == StoreType.Gold;
        var isBroke = !wantsGold && Values.MyInfo.Chip < SmallestBuyIn;
        (Verdict.TranslationName, Advice.TranslationName) = isBroke ? ("Store/Broke", "Store/BrokeAdvice") : ("ComingSoon/Title", "Store/Closed");
        ConsoleHint.IsVisible = Master.LocalConsole is not null;
        Localization.SetToken("SmallestBuyIn", SmallestBuyIn.ToChipKMB());
        Localization.SetToken("ConsoleCommand", wantsGold ? $"gold {Values.MyInfo.Gold + 100}" : $"chips {Values.MyInfo.Chip / 1_000_000_000 + 1}b");
        Localization.SetToken("ConsoleUrl", Master.LocalConsole, updateTranslations: true);
    }
}
