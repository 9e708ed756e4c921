namespace Vell.Client;

/// <summary>The chosen game as a poster, with the key that changes it.</summary>
public sealed partial class ModeCard : Panel
{
    public ModeCard() => InitializeComponent();

    /// <summary>What stands at its lower edge.</summary>
    public Control? Footer { get => Foot.Child; set => Foot.Child = value; }

    public void Show(PokerMode mode)
    {
        if (Game.TranslationName == ModeLook.NameKey(mode)) return;
        var look = ModeLook.Of(mode);
        Colour.Background = new SolidColorBrush(look.Colour);
        (Game.TranslationName, Motto.TranslationName) = (ModeLook.NameKey(mode), ModeLook.MottoKey(mode));
        Art.Show(look);
        if (this.IsShown) Art.Flourish();
    }
}
