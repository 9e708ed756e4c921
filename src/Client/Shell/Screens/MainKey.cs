using Avalonia.Automation.Peers;

namespace Vell.Client;

/// <summary>What Enter presses in a popup: the one key that stands out, if there is just one.</summary>
static class MainKey
{
    public static Button? Of(PopupView? popup)
    {
        var keys = popup?.VisibleParts.OfType<Button>().Where(key => Prominence(key) > 0 && Sight.Aim(key) is not null);
        return keys?.GroupBy(Prominence).MaxBy(equals => equals.Key)?.ToArray() is [var main] ? main : null;
    }

    public static bool Press(PopupView popup)
    {
        if (Of(popup) is not { } main) return false;
        new ButtonAutomationPeer(main).Invoke();
        return true;
    }

    static int Prominence(Button key) =>
        (key.Classes.Contains("gold") ? 2 : key.Classes.Contains("go") ? 1 : 0) * (key.Classes.Contains("big") || key.Classes.Contains("spin") ? 3 : 1);
}
