/*
 * RequestReview swaps the buttons for the loader and runs the service's two steps, Launch only
 * after Request has said yes. A failure of either ends in Launched(false), which opens the store
 * page and leaves the popup open with its buttons back. Success, Later and a dismissal go through
 * Hide, which tells the server whether the review was completed.
 */
namespace Vell.Client;

/// <summary>Asks the player to rate the game. Where the platform's flow fails, the game's page in the store opens instead.</summary>
public sealed partial class InAppReview : PopupView
{
    const string ApplicationId = "vell";

    public InAppReview()
    {
        InitializeComponent();
        Later.Click += (_, _) => Hide(completed: false);
        Rate.Click += (_, _) => RequestReview();
    }

    public IReviewService Service { get; init; } = new StandInReview();

    public static void DirectlyOpen() => WebLinks.Open($"{Master.Settings.StoreUrl}/store/apps/details?id={ApplicationId}");

    public void Show()
    {
        Values.BonusState.ShowReview = false;
        ShowButtons(true);
        Open();
    }

    public void RequestReview()
    {
        ShowButtons(false);
        Service.Request(isReady =>
        {
            if (isReady) Service.Launch(Launched);
            else Launched(false);
        });
    }

    public void Hide(bool completed)
    {
        // Once the popup is closed a further call ends here, so the server gets no second answer.
        if (!IsOpen) return;
        Api.User.SetReview(completed);
        Close();
    }

    protected override void OnDismissed() => Hide(completed: false);

    [Opens(ViewerType.InAppReview)]
    static void OpenNow() => new InAppReview().Show();

    void Launched(bool isDone)
    {
        if (isDone)
        {
            Hide(completed: true);
            return;
        }
        ShowButtons(true);
        DirectlyOpen();
    }

    void ShowButtons(bool show)
    {
        Buttons.IsVisible = show;
        Loader.IsVisible = !show;
    }
}
