/*
 * Checks the life of screens: the loader's fading, the order of popups and their focus, the change
 * of scenes, what is freed after closing, the words of the error box and the waiting for
 * downloaded art. The tests call the shared Master and Viewers directly and move the clock by
 * hand, so that states halfway through an animation can be read. The steps before an assertion are
 * chosen to fall just before or after a change.
 */
using System.Runtime.CompilerServices;
using Avalonia.Headless;

namespace Vell.Client.Tests;

public class ScreenTests : ClientTest
{
    [AvaloniaFact]
    public void The_loader_acts_once_it_is_up_and_a_show_cancels_a_hide()
    {
        var (loader, acted) = (Master.Loader, 0);
        // The action waits until the loader is up: not yet after 0.05 seconds, done after 0.15.
        loader.Toggle(true, () => acted++);
        Clock.Step(0.05);
        Assert.Equal(0, acted);
        Clock.Step(0.1);
        Assert.Equal(1, acted);

        loader.Toggle(false, () => acted++);
        Clock.Step(0.3);
        // Halfway through hiding it can still be seen, but it no longer takes clicks.
        Assert.Equal((true, false), (loader.IsVisible, loader.IsHitTestVisible));
        // This show must also drop the action of the hide. The count goes from 1 to 2 and stays
        // there, where both actions would make it 3.
        loader.Toggle(true, () => acted++);
        Clock.Step(0.35);
        Assert.Equal(1, acted);
        Clock.Step(0.1);
        Assert.Equal(2, acted);
        Clock.Step(3);
        Assert.Equal((true, true, 1), (loader.IsVisible, loader.IsHitTestVisible, loader.Opacity));

        // A newer action replaces one that waits, but a call without an action leaves it in place.
        // So 1 is added, not 10, and the count ends at 3 even though a hide comes last.
        loader.Toggle(true, () => acted += 10);
        loader.Toggle(true, () => acted++);
        loader.Toggle(true);
        loader.Toggle(false);
        Clock.Step(1.8);
        Assert.Equal((3, false, false), (acted, loader.IsVisible, Clock.IsMoving));
    }

    [AvaloniaFact]
    public void Behind_a_dialog_the_loader_rests_and_a_later_popup_does_not_take_the_keys()
    {
        Master.Loader.Toggle(true);
        Viewers.ErrorBox.Show(ErrorMessageCode.LoginFailCheckConnection, reLogin: true);
        Clock.Step(1);
        Viewers.Settings.Show();
        Clock.Step(5);
        // The loader is up but shows no title, and nothing keeps the clock moving while the dialog
        // waits. The error box stays on top with the focus though Settings was opened after it.
        Assert.Equal((true, false, false), (Master.Loader.IsUp, Master.Loader.Title.IsVisible, Clock.IsMoving));
        Assert.Equal((Viewers.ErrorBox, true), (PopupView.Top, Viewers.ErrorBox.IsKeyboardFocusWithin));

        Viewers.ErrorBox.Hide();
        Clock.Step(1);
        Assert.Equal((true, true, true), (Master.Loader.Title.IsVisible, Clock.IsMoving, Viewers.Settings.IsKeyboardFocusWithin));
    }

    [AvaloniaFact]
    public void Scenes_asked_for_together_leave_only_the_last_and_take_their_screens_along()
    {
        Master.LoadScene("Login");
        Clock.Step();
        var (first, settings, errors) = (Login.Instance, Viewers.Settings, Viewers.ErrorBox);
        // Due after 1 second, which the step of 2 below runs past. The change of scene must have
        // stopped it.
        CoroutineDictionary.PlayNewCoroutine("Login_Late", () => Assert.Fail("Its scene is gone."), 1);
        Master.LoadScene("Login");
        Master.LoadScene("Login");
        Clock.Step(2);
        // Settings goes with its scene, while the error box outlives the change.
        Assert.Equal((true, true, false), (first.IsGone, settings.IsGone, errors.IsGone));
        // Asking twice must not leave two scenes: the root has one panel, and in it is only the
        // current login.
        Assert.Same(Login.Instance, Assert.Single(Assert.Single(Window.Root.Children.OfType<Panel>()).Children));
        Assert.Empty(Reports);
    }

    [AvaloniaFact]
    public void A_closed_screen_leaves_the_memory_though_the_popup_that_lay_over_it_is_kept()
    {
        var closed = OpenAndClose();
        Assert.True(SpinWait.SpinUntil(HasGone, TimeSpan.FromMinutes(1))); // other threads may still be painting for it

        bool HasGone()
        {
            Window.CaptureRenderedFrame()!.Dispose();
            // The second collection frees what only the finalizers have let go of.
            GC.Collect();
            GC.WaitForPendingFinalizers();
            GC.Collect();
            return !closed.IsAlive;
        }

        // Must not be inlined, or a local variable left in the frame of the test could keep the
        // screen alive. Only a weak reference comes out.
        [MethodImpl(MethodImplOptions.NoInlining)]
        static WeakReference OpenAndClose()
        {
            Viewers.HandRankTable.Open();
            Clock.Step(1);
            Viewers.ErrorBox.Show(ErrorMessageCode.LoginFailCheckConnection);
            Clock.Step(1);
            Viewers.ErrorBox.Hide();
            Clock.Step(1);
            var screen = Viewers.HandRankTable;
            screen.Close();
            Clock.Step(1);
            Assert.True(screen.IsGone);
            return new(screen);
        }
    }

    [AvaloniaFact]
    public void Every_error_code_has_words_of_its_own()
    {
        foreach (var code in Enum.GetValues<ErrorMessageCode>().Where(code => code != ErrorMessageCode.None))
        {
            Viewers.ErrorBox.Show(code);
            // Some codes share a title but not a message: 205 has the title of 201 and the message
            // of 205, and 103 has title 1. The code stands in both tuples so that a failure names
            // it.
            var title = (int)code switch { 103 or 105 or 110 or 111 => 1, >= 204 and <= 206 => 201, var own => own };
            Assert.Equal((code, Localization.Text($"ErrorBox/Title/{title}", "?", Style.ToUpper), Localization.Text($"ErrorBox/Message/{(int)code}", "?")),
                (code, ErrorBox.Title, ErrorBox.Message));
        }
        Viewers.ErrorBox.Show((ErrorMessageCode)999);
        Assert.NotEmpty(ErrorBox.Message);
    }

    [AvaloniaFact]
    public void Screens_wait_in_turn_for_their_art_and_a_closed_download_opens_nothing()
    {
        using var site = new ContentSite();
        // Downloads of these two keys fail until Withhold is called again without any.
        site.Withhold("Avatar", "ProfileItems");
        (Values.EndPoints, AManager.CacheFolder) = (new() { Addressables = site.Address }, DataFolder.PathOf(Use.NewGuid));
        Values.ShowLoginScene = true;
        AManager.LoadAddressables();
        RunUntil(() => !AManager.IsBusy && Master.ActiveScene == "Login");

        List<string> opened = [];
        Ask(ViewerType.Album, "Avatar");
        RunUntil(() => Card() is { failPanel.IsVisible: true });
        // Dismissing the failed card also gives up what was to open, so this "Avatar" must not
        // turn up in the list later.
        PopupView.Top!.Dismiss();
        Assert.True(Viewers.IsNull(ViewerType.Downloader));

        // The first request fails and holds up the second, so nothing opens. After the retry both
        // open in the order in which they were asked for.
        Ask(ViewerType.Album, "Avatar");
        Ask(ViewerType.VipCenter, "ProfileItems");
        RunUntil(() => Card() is { failPanel.IsVisible: true });
        Assert.Empty(opened);
        site.Withhold();
        ((DownloadAddressablePrefab)PopupView.Top!).ReTryDownload();
        RunUntil(() => Viewers.IsNull(ViewerType.Downloader));
        // The art is there by now, so the action runs at once, without any waiting.
        Ask(ViewerType.Album, "Avatar");
        Assert.Equal(["Avatar", "ProfileItems", "Avatar"], opened);

        void Ask(ViewerType type, string key) => Viewers.Download<Border>(type, key, _ => opened.Add(key));
        static DownloadProgress? Card() => PopupView.Top?.Content as DownloadProgress;
    }

    /// <summary>
    /// Looks at the count and at both ends, so an entry added or removed means changing 242 here.
    /// </summary>
    [AvaloniaFact]
    public void The_dial_codes_go_from_A_to_Z() => Assert.Equal((242, "+93", "ZW"), (DialModel.All.Count, DialModel.All[0].Code, DialModel.All[^1].FlagCode));
}
