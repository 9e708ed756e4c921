/*
 * Drives the profile viewer of a signed-in client against a live server world and checks what the
 * card shows against what the server holds. Each test signs in first, opens a profile through Open
 * and then works the panels as a player would. Command steers how the server answers (slowly, with
 * a refusal, with a failure), and Until waits for the sign that an answer has come. The viewer and
 * its card are static, so the tests speak to whatever the viewer shows at that moment, not to an
 * object of their own.
 */
using Avalonia.Interactivity;
using Avalonia.Media.Imaging;
using Vell.Server;

namespace Vell.Client.Tests;

public class ProfileOnlineTests : OnlineTest
{
    static ProfileViewer Viewer => Viewers.Profile;

    static ProfileUi Card => Viewer.Page.ProfileUi;

    [AvaloniaFact]
    public void Only_the_answer_to_the_last_question_is_shown()
    {
        // Two questions are put while answers are slow, and a third after the delay is lifted, so
        // late answers to the first two have a chance to overwrite the profile of Bot(1).
        SignIn();
        Command("slow 2000");
        Viewer.Show(Bot(0));
        Viewer.Show("nobody");
        CatchUp();
        Command("slow 0");
        Open(Bot(1));
        Clock.Step(3);
        // This question goes straight to the API, past the viewer. Its answer must not touch the
        // open profile either, which is why Bot(1) is still expected below and not Bot(2).
        Ask<PlayerProfile>((reply, failed) => Api.User.Profile(Bot(2), reply, failed));

        Assert.Equal((true, Bot(1)), (Viewer.IsOpen, ProfileViewer.PProfile.UserId));
        // An unknown id closes the viewer even though a profile was open.
        Viewer.Show("nobody");
        Until(() => !Viewer.IsOpen);
        Reports.Clear();
    }

    [AvaloniaFact]
    public void A_claim_is_booked_when_the_profile_has_closed_and_a_refused_case_stays_shut()
    {
        SignIn();
        Command("achieve 0 9");
        Open(Values.MyInfo.UserId);
        Viewer.Page.ShowAchievementsPanel(3);
        Until(() => Viewer.AchRewards.AchievementOwner is not null);
        var (page, start) = (Viewer.AchRewards.AchPage, Values.MyInfo.Chip);

        Command("refuse");
        page.Cases[0].Collect();
        // The button is locked while the request is under way, so its unlocking is the sign that
        // the refusal has arrived. Only then does it mean anything that the case is still shut and
        // the chips are unchanged.
        Until(() => !page.Cases[0].CollectButton.IsLocked);
        Assert.Equal((true, start), (page.Cases[0].Case.IsShut, Values.MyInfo.Chip));

        page.Cases[0].Collect();
        Until(() => Values.MyInfo.Chip > start);
        // The booked chips rise first, while the card still shows the old amount. It catches up
        // only after the clock has been stepped, so checking it without the step would fail.
        Assert.Equal(start, Card.TxtChipAmount.Amount);
        Clock.Step(2);
        Assert.Equal(ChipsOnServer, Card.TxtChipAmount.Amount);

        page.Items[2].Claim();
        // The profile is hidden right after the claim, before its answer is awaited. The chips
        // must therefore be booked without the help of an open card, both in MyInfo and in the
        // purse.
        Viewer.HideProfile();
        Until(() => Values.CollectableAchievement == 9);
        Clock.Step(3);
        Assert.Equal((ChipsOnServer, ChipsOnServer), (Values.MyInfo.Chip, Purse.Chips));
    }

    [AvaloniaFact]
    public void An_open_profile_hears_of_a_new_name_and_of_the_end_of_a_friendship()
    {
        SignIn();
        var world = Server.World;
        var friend = world.Accounts.Bots[0];
        world.Run(() => world.Friends.Befriend(world.Accounts.Find(Values.MyInfo.UserId)!, friend));
        Open(friend.Id);
        Assert.True(ProfileViewer.PProfile.IsFriend);

        friend.Info.Username = "Marguerite";
        // The profile is not reopened after this. The new name has to reach the open card through
        // what Publish sends, and the end of the friendship likewise through Forget.
        world.Run(() => world.Get<Profiles>().Publish(friend));
        Until(() => Card.TxtUsername.Text!.Contains("Marguerite"));
        world.Run(() => world.Friends.Forget(friend));
        Until(() => Card.FriendButtonIcon.Of == "user-plus");
    }

    [AvaloniaFact]
    public void Edits_reach_the_server_and_a_refused_one_is_taken_back()
    {
        SignIn();
        Open(Values.MyInfo.UserId);
        Viewer.Show_Edit();
        var (edit, first) = (Viewer.Edit, Values.MyInfo.PictureUrl);
        // The picture is taken from the button's face, which is cast and used without a null
        // check, so it must have been loaded first.
        Until(() => edit.RandomPicture.IsEnabled);
        var random = (Bitmap)edit.RandomPicture.Face.Source!;

        Command("refuse");
        edit.OnImageUpload(isFree: false, random);
        // The new picture is shown at once, without waiting for the server. After the refusal both
        // the image and its reference must be back to what they were.
        Assert.Same(random, Card.ProfileImage.Source);
        Until(() => !edit.DiskPicture.IsLocked);
        Assert.NotSame(random, Card.ProfileImage.Source);
        Assert.Equal(first, Card.ProfileImage.Reference);
        Reports.Clear();

        edit.OnImageUpload(isFree: true, random);
        Until(() => edit.UploadPicture is { IsVisible: true, Green.IsVisible: true });
        // Gold is read only after the free upload has finished, so that just the two paid edits
        // below separate it from the final balance.
        var (gold, prices) = (Values.MyInfo.Gold, Values.SettingsOrDefaults.Config.Limits);
        edit.InputUsername.Text = "Marguerite";
        edit.SetName();
        Until(() => !edit.NameUpdateButton.IsVisible);
        Until(() => Values.MyInfo.Gold == gold - prices.NameUpdateGoldAmount);
        edit.OnImageUpload(isFree: false, random);
        Until(() => !edit.DiskPicture.IsLocked);
        CatchUp();
        // The leading space keeps a longer number from passing. With 100 gold and prices of 10 and
        // 20 the text must end in " 70", which "170" would not.
        Assert.EndsWith($" {gold - prices.NameUpdateGoldAmount - prices.PictureUploadGoldAmount}", edit.GoldBalance.Text);

        var me = Values.MyInfo;
        Assert.Equal(OnServer(account => (account.Info.Username, account.Info.PictureUrl, account.Info.Gold)), (me.Username, me.PictureUrl, me.Gold));
        Assert.Equal(("Marguerite", me.PictureUrl), (me.Username, Card.ProfileImage.Reference));
    }

    [AvaloniaFact]
    public void A_block_that_fails_is_turned_back_and_a_report_marks_the_player_it_was_about()
    {
        SignIn();
        Open(Bot(0));
        Viewer.Show_Report(ReportSystem.BlockPage);
        var panel = Viewer.ReportSystem;
        // The toggle is found by the number of its block type, so the order of the children has to
        // follow the enum.
        var toggle = (BlockToggle)panel.BlockToggles.Children[(int)BlockType.Message];
        // One failure is ordered, so the first pass of the loop is turned back and the second goes
        // through.
        Command("failweb 1 Block");
        foreach (var isTaken in (bool[])[false, true])
        {
            // Raising the click event runs the handlers but does not flip the box, so the state
            // that a real click would leave is set by hand beforehand.
            toggle.Toggle.IsChecked = false;
            toggle.Toggle.RaiseEvent(new RoutedEventArgs(Button.ClickEvent));
            Until(() => !toggle.Toggle.IsLocked);
            // A checked box means not blocked. The failed pass must end as (true, false), the
            // accepted one as (false, true).
            Assert.Equal((!isTaken, isTaken), (toggle.Toggle.IsChecked, ProfileViewer.PProfile.Blocks.Contains((int)BlockType.Message)));
        }
        Reports.Clear();

        ((CheckBox)panel.ReportToggles.Children[2]).IsChecked = true;
        // The text has 21 characters, but the tab and the line break at its end do not count. The
        // remaining 19 are refused, while 20 are enough.
        panel.InputTxtField.Text = new string('x', 19) + "\t\n";
        panel.Report();
        Assert.Equal("Report/TextArea/Error/-2", panel.ErrorText.TranslationName);
        panel.InputTxtField.Text = new string('x', 20);
        panel.Report();
        // The viewer moves on to another player before the answer to the report is awaited. The
        // mark must land on Bot(0), whom the report was about, and not on the player now shown.
        Viewer.Set(new() { UserId = Bot(1) });
        Viewer.Show_Report(ReportSystem.ReportPage);
        Until(() => !panel.SendButton.IsLocked);
        Assert.Equal((true, false), (MuteList.PlayerIsReported(Bot(0)), MuteList.PlayerIsReported(Bot(1))));
    }

    string Bot(int number) => Server.World.Accounts.Bots[number].Id;

    /// <summary>
    /// Returns once the card is visible, so the caller can use its controls straight away. Needs a
    /// signed-in client, since the profile is fetched from the server.
    /// </summary>
    void Open(string userId)
    {
        Viewer.Show(userId);
        Until(() => Card.IsVisible);
    }
}
