/*
 * Puts a text on the system clipboard by way of the current window.
 */
namespace Vell.Client;

public static class CopyToClipboard
{
    public static void Copy(string str) => SystemClipboard.Copy(str, GameWindow.Current);
}
