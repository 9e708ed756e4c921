/*
 * Opens and closes the menu of mini games. The bar's key toggles it, and a game's key opens its
 * game and then toggles it shut; a press elsewhere in the window or hiding the view closes it too.
 * All of these go through ToggleMenu, which alone changes isOpen.
 */
using Avalonia.Input;
using Avalonia.Interactivity;
using Avalonia.VisualTree;

namespace Vell.Client;

/// <summary>The bottom bar's key that the menu of mini games springs out of.</summary>
public sealed partial class LobbyMiniGameExtender : View
{
    public LobbyMiniGameExtender()
    {
        InitializeComponent();
        eventButton.Click += (_, _) =>
        {
            Audio.PlayOneShot(Audio._audio.panelOpen);
            ToggleMenu();
        };
        // Paired with the keys in Games by position, so both must keep the same order; Zip
        // silently leaves out whatever is over on either side.
        Action[] doors = [.. MiniGameDoors.Cards.Select(card => card.Open), MiniGameDoors.OpenDailyBlitz, MiniGameDoors.OpenDailyGames];
        foreach (var (game, open) in Games.Children.Cast<LobbyKey>().Zip(doors))
        {
            game.Click += (_, _) =>
            {
                open();
                ToggleMenu();
            };
        }
        // Tunnelling brings the press here before the control under the pointer can handle it.
        this.WhileShown(() => TopLevel.GetTopLevel(this)!.AddDisposableHandler(PointerPressedEvent, OnWindowPress, RoutingStrategies.Tunnel));
    }

    public bool isOpen { get; private set; }

    public void ToggleMenu()
    {
        isOpen = !isOpen;
        miniGamesMenu.KillTweens();
        (miniGamesMenu.IsVisible, miniGamesMenu.IsHitTestVisible) = (true, isOpen);
        miniGamesMenu.ScaleTo(isOpen ? 1 : 0, isOpen ? 0.5 : 0.3).Ease(isOpen ? Ease.OutBounce : Ease.Linear);
        // The menu stays visible until it has faded, though it stops taking presses at once.
        miniGamesMenu.FadeTo(isOpen ? 1 : 0, 0.5).OnComplete(() => miniGamesMenu.IsVisible = isOpen);
    }

    protected override void OnHidden()
    {
        if (isOpen) ToggleMenu();
    }

    void OnWindowPress(object? sender, PointerPressedEventArgs press)
    {
        // Presses inside this view are left alone: closing on a press of the bar's key would let
        // its click open the menu again.
        if (isOpen && !this.IsVisualAncestorOf(press.Source as Visual)) ToggleMenu();
    }
}
