/*
 * Holds the caller's retry and runs it from the key; without one the key just closes the box.
 */
namespace Vell.Client;

/// <summary>A rewarded video could not be played.</summary>
public sealed partial class VideoErrorBox : PopupView
{
    Action? _onAgainAction;

    public VideoErrorBox()
    {
        InitializeComponent();
        AgainButton.Click += (_, _) => Again();
    }

    public void Show(Action? again)
    {
        _onAgainAction = again;
        Open();
    }

    public void Again()
    {
        // Closed first, as the retry may itself fail and show the error again.
        Close();
        _onAgainAction?.Invoke();
    }
}
