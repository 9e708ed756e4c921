/*
 * Lets the player ask for the account's deletion or withdraw it. Load asks the server what is
 * scheduled, and SelectPage shows the request form for null or the cancel page for a date. Post
 * sends either wish and, a second later, loads again, so the page follows the server's answer and
 * not its own guess.
 */
using Avalonia.Layout;

namespace Vell.Client;

/// <summary>Schedules the deletion of the account, or calls it off. After either it shows what the server then holds.</summary>
public sealed partial class DeleteAccountPage : PopupView
{
    const int LongestMessage = 255, ShortestOtherReason = 20;
    const double AskAgainAfter = 1;
    readonly List<DeleteAccountReasonType> _reasons = [];

    public DeleteAccountPage()
    {
        InitializeComponent();
        foreach (var reason in Enum.GetValues<DeleteAccountReasonType>())
        {
            var words = new LocalizedText { TranslationName = $"DeleteAccount/Reason/{reason}", FontSize = 24 };
            var toggle = ReasonToggles.Add(new CheckBox { Name = $"{reason}", Content = words, VerticalAlignment = VerticalAlignment.Center });
            toggle.IsCheckedChanged += (_, _) =>
            {
                // Removed first in either case, so a reason cannot stand in the list twice.
                _reasons.Remove(reason);
                if (toggle.IsChecked == true) _reasons.Add(reason);
            };
        }
        InputTxtField.MaxLength = LongestMessage;
        InputTxtField.TextChanged += (_, _) => MessageTxtChange();
        SendButton.Click += (_, _) => SendDeleteRequest();
        CancelButton.Click += (_, _) => Post(new(), isDelete: false);
    }

    public void Show()
    {
        Open();
        Load();
    }

    public void SendDeleteRequest()
    {
        var message = InputTxtField.Text ?? "";
        // Checked in order: at least one reason, then, for Other, 20 characters once zero-width
        // spaces are stripped, so that invisible ones do not count.
        if (_reasons is []) Point(Title, ReasonToggles.Children);
        else if (_reasons.Contains(DeleteAccountReasonType.Other) && Use.ClearChar8203(message)!.Length < ShortestOtherReason)
            Point(InputTxtField, [InputTxtField, ReasonToggles.Children[^1]]);
        else Post(new() { Message = message, Type = [.. _reasons] }, isDelete: true);
    }

    internal void SelectPage(DeleteAccountDto? scheduled)
    {
        if (scheduled is not null)
            Remained.With(("accountDeleteRemained", Use.ToReadableTimeSingle(scheduled.DeletionTime, isShort: false)));
        LoadRing.IsVisible = false;
        // Load and Post leave the page waiting; a loaded answer makes the keys usable again.
        SendButton.IsEnabled = CancelButton.IsEnabled = true;
        MessageTxtChange();
        (scheduled is null ? (Control)ReqPage : CancelPage).FadeIn(0.5);
    }

    static void Point(Control text, IEnumerable<Control> missing)
    {
        Audio.PlayOneShot(Audio._audio.Error);
        Use.FlashColor(text, Palette.Color("InkLoss"), Palette.Color("Ink"));
        foreach (var part in missing) Use.BumpAnim(part, 0.8, 1, 0.5);
    }

    [Opens(ViewerType.DeleteAccount)]
    static void OpenNow() => new DeleteAccountPage().Show();

    void Post(DeleteAccountDto request, bool isDelete)
    {
        // Locked until SelectPage, so one press sends one request.
        SendButton.IsEnabled = CancelButton.IsEnabled = false;
        LoadRing.IsVisible = true;
        Api.User.SetAccountDelete(request, isDelete, () => Toast.Tell("📡", "Request/Failed"));
        // Runs after a failure too, as the callback above merely tells of it.
        this.After(AskAgainAfter, Load);
    }

    void Load()
    {
        ResetPage();
        Api.User.GetAccountDelete(scheduled =>
        {
            // The answer may come after the page was closed.
            if (!this.IsGone) SelectPage(scheduled);
        }, () =>
        {
            Toast.Tell("📡", "Request/NotLoaded");
            Close();
        });
    }

    void ResetPage()
    {
        // A fade still running is brought to its end first, so that it cannot go on over the
        // hidden pages.
        ReqPage.CompleteTweens();
        CancelPage.CompleteTweens();
        ReqPage.IsVisible = CancelPage.IsVisible = false;
        LoadRing.IsVisible = true;
        InputTxtField.Text = "";
        // Unticking raises IsCheckedChanged, which empties _reasons as well.
        foreach (var toggle in ReasonToggles.Children.Cast<CheckBox>()) toggle.IsChecked = false;
    }

    void MessageTxtChange() => CharCount.Text = $"{InputTxtField.Text?.Length ?? 0}/{LongestMessage}";
}
