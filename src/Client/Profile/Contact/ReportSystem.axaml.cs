/*
 * Holds two tabs about one player: a report with reasons and a message, and a switch for each kind
 * of contact. Show fills both and picks the tab, and Turn resets what is visible whenever the tab
 * changes. Report checks the entries before sending, and Reported thanks the user and closes the
 * panels after a pause. ToUserId ties the draft and the answer to the player they are about.
 */
using Avalonia.Layout;

namespace Vell.Client;

/// <summary>Reports a player to the house, and blocks single kinds of contact from him.</summary>
public sealed partial class ReportSystem : ProfilePanel
{
    public const int ReportPage = 0, BlockPage = 1;
    const double FadeSeconds = 0.3, ThanksSeconds = 1;
    /// <summary>
    /// The closing that waits after the thanks. Turn cancels it, so that a panel shown again for
    /// someone else is not shut by the report before.
    /// </summary>
    Job? _leaving;

    public ReportSystem()
    {
        InitializeComponent();
        // Reasons count from 1, and Report derives the number from the place in ReportToggles, so
        // the boxes must stay in this order with nothing between them.
        for (var reason = 1; reason <= ProfileRules.ReportReasons; reason++)
        {
            var words = new LocalizedText { TranslationName = $"Report/Reason/{reason}", FontSize = 24 };
            ReportToggles.Add(new CheckBox { Name = $"Reason{reason}", Content = words, VerticalAlignment = VerticalAlignment.Center });
        }
        foreach (var kind in Enum.GetValues<BlockType>()) BlockToggles.Add(new BlockToggle(kind));
        InputTxtField.MaxLength = ProfileRules.LongestReport;
        InputTxtField.TextChanged += (_, _) => MessageTxtChange();
        SendButton.Click += (_, _) => Report();
        Tabs.SelectionChanged += (_, _) => Turn();
        MessageTxtChange();
    }

    public string? ToUserId { get; private set; }

    IEnumerable<CheckBox> Reasons => ReportToggles.Children.Cast<CheckBox>();

    /// <summary>What was typed stays for as long as it is about the same player.</summary>
    public void Show(int ShowPage)
    {
        if (Shown.UserId != ToUserId) Clear();
        ToUserId = Shown.UserId;
        Title.With(("name", Markup.Isolated(Shown.Username)));
        BlockTitle.With(("name", Markup.Isolated(Shown.Username)));
        foreach (var toggle in BlockToggles.Children.Cast<BlockToggle>()) toggle.Show(Shown);
        Tabs.SelectedIndex = ShowPage;
        // Setting the index it already has raises no SelectionChanged, so the reset is also called
        // directly.
        Turn();
    }

    public void Report()
    {
        var userId = ToUserId!;
        // The shortest length is tested on the cleaned text, while the counter shows the length as
        // typed, so the two can differ.
        var message = Use.ClearChar8203(InputTxtField.Text) ?? "";
        // Ticking the first and the third box gives 1 and 3.
        int[] reasons = [.. Reasons.Index().Where(toggle => toggle.Item.IsChecked == true).Select(toggle => toggle.Index + 1)];
        if (MuteList.PlayerIsReported(userId))
        {
            ShowError("Report/TextArea/Error/-1");
        }
        else if (reasons is [])
        {
            Point(Title);
        }
        else if (message.Length < ProfileRules.ShortestReport)
        {
            Point(Prompt);
            ShowError("Report/TextArea/Error/-2");
        }
        else
        {
            var (server, room) = (Connection.Socket.HostName, Values.Scripts.Room?.Info);
            var form = new ReportForm { UserId = userId, Reasons = reasons, Message = message, SocketUrl = server, Room = room };
            SendButton.Send<string>((reply, failed) => Api.User.Report(form, reply, failed), _ => Reported(userId));
        }
    }

    public void Clear()
    {
        InputTxtField.Text = "";
        foreach (var toggle in Reasons) toggle.IsChecked = false;
    }

    static void Point(Control missing)
    {
        Audio.PlayOneShot(Audio._audio.Error);
        Use.FlashColor(missing, Palette.Color("InkLoss"), Palette.Color("Ink"));
        missing.ShakePosition(12, 0, 0.4);
    }

    void MessageTxtChange() => CharCount.Text = $"{InputTxtField.Text?.Length ?? 0}/{ProfileRules.LongestReport}";

    void Turn()
    {
        _leaving?.Cancel();
        ErrorBox.Hide();
        // Running fades are ended before the visibility is set, so that they do not go on changing
        // what is hidden here.
        ReportCg.CompleteTweens();
        SendedCg.CompleteTweens();
        SendedCg.IsVisible = ReportCg.IsVisible = false;
        Block.IsVisible = Tabs.SelectedIndex == BlockPage;
        if (!Block.IsVisible) ReportCg.FadeIn(0.1);
    }

    void ShowError(string key)
    {
        ErrorText.TranslationName = key;
        ErrorBox.Show();
    }

    void Reported(string userId)
    {
        // Noted even when the panel is gone or about another player, because Report relies on it
        // to refuse a second report.
        if (!MuteList.PlayerIsReported(userId)) MuteList.ReportPlayer(userId);
        if (this.IsGone || userId != ToUserId) return;
        Clear();
        // The draft has done its work and is cleared, but the thanks would be out of place on the
        // block page or in a closed panel.
        if (!IsOpen || Block.IsVisible) return;
        Audio.PlayOneShot(Audio._audio.Inbox_Accept);
        ReportCg.FadeOut(FadeSeconds);
        SendedCg.FadeIn(FadeSeconds);
        SendenCheckmark.ScaleTo(1, FadeSeconds).From(0).Ease(Ease.OutBack);
        // 0.3 seconds of fading and 1 of reading. The panel may have been closed in that time, so
        // IsOpen is asked again.
        _leaving = this.After(FadeSeconds + ThanksSeconds, () =>
        {
            if (IsOpen) Viewer.HidePanels();
        });
    }
}
