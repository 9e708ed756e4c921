/*
 * Settles the form of ComponentData.Data, so read it before converting that value.
 */
namespace Vell.Rules;

public enum ComponentType
{
    Rect,
    Image,
    RichText,
    RawImage,
    Localized,
    Button,
    StoreBuyButton,
    TweenAnimation,
    SideProductIcon,
    PanelProvider,
    Slider,
    SoftEdgeMask,
}
