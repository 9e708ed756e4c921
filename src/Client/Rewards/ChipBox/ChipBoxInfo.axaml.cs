namespace Vell.Client;

/// <summary>A page on what the free or the super box gathers, and in which games.</summary>
public sealed partial class ChipBoxInfo : UserControl
{
    public ChipBoxInfo() : this(isSuper: false) { }

    public ChipBoxInfo(bool isSuper)
    {
        InitializeComponent();
        ChipBoxPanel.Dress(InfoPanelStorage, isSuper);
        Shine.Opacity = isSuper ? 1 : 0.4;
        InfoTitle.TranslationName = isSuper ? "ChipBox/Info/TitleSuperbox" : "ChipBox/Info/TitleFree";
        About.TranslationName = isSuper ? "ChipBox/Info/AboutSuperbox" : "ChipBox/Info/AboutFree";
        PokerMode.Tag = DealerGame.Tag = ChipBoxPanel.RateOf(isSuper);
    }
}
