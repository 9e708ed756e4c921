namespace Vell.Client;

/// <summary>What lies over what on the window's canvas.</summary>
static class Depth
{
    public const int Logo = -20, Scene = -10, Rewards = 400, Loader = 500, Dialogs = 600, Quit = 700;
}
