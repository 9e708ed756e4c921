/*
 * Opens or closes the quit question through Toggle, and ends the game only when Leave is clicked.
 */
namespace Vell.Client;

/// <summary>Asks before the game ends.</summary>
public sealed partial class QuitGame : PopupView
{
    public QuitGame()
    {
        InitializeComponent();
        ZIndex = Depth.Quit;
        Leave.Click += (_, _) => Master.ApplicationQuit();
        Stay.Click += (_, _) => Close();
    }

    public bool IsShow => IsOpen;

    public void Toggle()
    {
        // Chosen at each toggle, since the player may have joined or left a table meanwhile.
        Message.TranslationName = Values.Scripts.Room is null ? "QuitGame/Message" : "QuitGame/AtTable";
        if (IsShow) Close();
        else Open();
    }
}
