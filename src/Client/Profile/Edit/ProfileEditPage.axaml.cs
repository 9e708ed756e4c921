/*
 * Edits the user's own profile on several tabs. Show copies the record into the controls, and each
 * edit is sent by itself. A new name or flag enters the record through Changed once the server has
 * replied, whereas a gender is entered at once and taken back on failure. Name changes and uploads
 * first pass CanPay, which opens the gold store when the gold is short.
 */
using Avalonia.Input;

namespace Vell.Client;

/// <summary>The player's own name, gender, picture and flag. Every change goes to the server at once, and shows on the card when it has agreed.</summary>
public sealed partial class ProfileEditPage : ProfilePanel
{
    public ProfileEditPage()
    {
        InitializeComponent();
        TopButtons.SelectionChanged += (_, _) => TopButtonClick(TopButtons.SelectedIndex);
        InputUsername.MaxLength = ProfileRules.LongestName;
        InputUsername.TextChanged += (_, _) => CheckInputName();
        InputUsername.KeyDown += (_, press) =>
        {
            if (press.Key == Key.Enter) SetName();
        };
        NameUpdateButton.Click += (_, _) => SetName();
        Gender.Selected += SelectGender;
        Flags.Chosen += SetFlag;
        Purse.Follow(this, () => GoldBalance.Text = $"<sprite name=gold> {Purse.Gold.ToGrouped()}");
        ConnectPictures();
    }

    static Limits Prices => Values.SettingsOrDefaults.Config.Limits;

    public void Show(int page)
    {
        // Called directly as well, because setting the index it already has raises no
        // SelectionChanged.
        TopButtonClick(TopButtons.SelectedIndex = page);
        NameChangePrice.Text = $"{Prices.NameUpdateGoldAmount}<sprite name=gold>";
        InputUsername.Text = Shown.Username;
        // The name may be the text already there, which raises no TextChanged, so the button is
        // checked here too.
        CheckInputName();
        Gender.Show(Shown.Gender);
        Flags.Mark(Shown.Flag);
        ShowPictures();
    }

    public void SetName()
    {
        var name = InputUsername.Text?.Trim() ?? "";
        // Enter leads here even while the button is hidden, so an unchanged name must be stopped.
        // It is tested before the gold, or pressing Enter on the old name could open the store.
        if (name == Values.MyInfo.Username || !CanPay(Prices.NameUpdateGoldAmount, InputUsername)) return;
        if (name.Length < ProfileRules.ShortestName)
        {
            Flash(InputUsername, isGood: false);
            ShowError(Localization.Text("UserProfile/NameRule", ("least", ProfileRules.ShortestName), ("most", ProfileRules.LongestName)));
            return;
        }
        NameUpdateButton.Send<bool>((reply, failed) => Api.User.NameUpdate(name, reply, failed), isChanged => Renamed(name, isChanged));
    }

    public void SelectGender(int gender)
    {
        // Held for the failure, which may come when another profile is on view.
        var profile = Shown;
        var before = profile.Gender;
        if (gender == before) return;
        Take(gender);
        Api.User.SetGender(gender, () =>
        {
            ProfileTexts.TellFailure();
            // Taken back only if this choice still stands. After 0 to 1 and quickly back to 0, a
            // late failure of the first finds 0 and leaves it.
            if (profile.Gender == gender) Take(before);
        });

        void Take(int value)
        {
            profile.Gender = value;
            // The record changes in any case, but the controls only while they show this profile.
            if (!Viewer.Page.Shows(profile)) return;
            Gender.Show(value);
            PlayerCard.ShowGender(value, seconds: 0.25);
        }
    }

    public void SetFlag(string code)
    {
        // Marked before the answer; on failure the mark returns to the flag in the record.
        Flags.Mark(code);
        Flags.Send<string>((reply, failed) => Api.User.FlagUpdate(code, reply, failed),
            _ => Changed(profile => profile.Flag = code), () => Flags.Mark(Shown.Flag));
    }

    public void ShowError(string phrase)
    {
        Audio.PlayOneShot(Audio._audio.Error);
        ErrorText.Text = phrase;
        ErrorBox.Show();
    }

    static void Flash(Control text, bool isGood) => Use.FlashColor(text, Palette.Color(isGood ? "InkGain" : "InkLoss"), Palette.Color("Ink"));

    static void OpenGoldStore() => Viewers.ChipStore.Show(StoreType.Gold, "AutoGoldShopView");

    /// <summary>Who cannot is led to the store.</summary>
    static bool CanPay(int gold, Control price)
    {
        // Only compares and takes nothing. On false the store is already opening, so callers just
        // return.
        if (Values.MyInfo.Gold >= gold) return true;
        Flash(price, isGood: false);
        OpenGoldStore();
        return false;
    }

    void TopButtonClick(int tab)
    {
        // Pages are matched to tabs by position, so both must be in the same order.
        foreach (var (index, page) in Pages.Children.Index()) page.IsVisible = index == tab;
    }

    /// <summary>
    /// Trimmed as in SetName, so added spaces alone do not count as a new name.
    /// </summary>
    void CheckInputName() => NameUpdateButton.IsVisible = InputUsername.Text?.Trim() != Values.MyInfo.Username;

    void Renamed(string name, bool isChanged)
    {
        if (isChanged)
        {
            // Name and gold are settled before IsGone is asked, so they are right even if the page
            // closed during the wait.
            Values.MyInfo.Username = name;
            Values.MyInfo.Gold -= Prices.NameUpdateGoldAmount;
        }
        else
        {
            Toast.Tell("✏️", "UserProfile/NameRefused");
        }
        if (this.IsGone) return;
        Flash(NameChangePrice, isChanged);
        Flash(InputUsername, isChanged);
        // The user's name may have just changed to the one typed, which hides the button again.
        CheckInputName();
        if (isChanged) Changed(profile => profile.Username = name);
        else if (IsOpen) OpenGoldStore();
    }

    void Changed(Action<PlayerProfile> change)
    {
        Audio.PlayOneShot(Audio._audio.Inbox_Accept);
        Viewer.ChangeOwn(change);
    }
}
