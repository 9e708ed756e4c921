/*
 * Switches a profile's statistics between a single view, where a game is picked from a list, and a
 * comparison with the viewer's own record. ShowSingle stores the profile, which ShowMulti later
 * compares against, so it has to come first. The comparison fetches the viewer's own profile and
 * shows a loader until the answer arrives. Turn sets up either view and numbers the visit, which
 * lets a late answer be told from a current one.
 */
namespace Vell.Client;

/// <summary>The statistics of a profile: game by game, or all of them beside the viewer's own.</summary>
public sealed partial class ProfileStatisticsViewer : ProfilePanel
{
    PlayerProfile _profile = new();
    int _visit;

    public ProfileStatisticsViewer()
    {
        InitializeComponent();
        ModeList.Modes = Tally.Games;
        // Taken from the view itself, so that the list and the statistics start on the same game.
        ModeList.Mode = SingleStatistics.SelectedMode;
        ModeList.Picked += SingleStatistics.SelectMode;
        CompareButton.Click += (_, _) => ShowMulti();
    }

    public void ShowSingle(PlayerProfile profile)
    {
        _profile = profile;
        SingleStatistics.Set(profile.Played);
        Turn(isComparing: false);
    }

    public void ShowMulti()
    {
        var visit = Turn(isComparing: true);
        Api.User.Profile(Values.MyInfo.UserId, Arrive, () => Arrive(null));

        void Arrive(PlayerProfile? own)
        {
            // Drops an answer once the view has been turned again or closed. If visit 3 asks and
            // the user goes back, _visit becomes 4 and the answer for 3 no longer matches.
            if (visit != _visit || !IsOpen) return;
            if (own is not null) Compare(own);
            else Viewer.Leave(() => Toast.Tell("📡", "UserProfile/Failed"));
        }
    }

    /// <summary>
    /// Expects Turn to have opened the comparison already, as it only swaps the loader for the
    /// rows. The viewer's own profile goes first, which puts it in the left column.
    /// </summary>
    internal void Compare(PlayerProfile own)
    {
        CompareLoader.IsVisible = false;
        MultiScrollView.Show(ProfileMultiStatistics.Set(own, _profile), keepPlace: false);
        MultiScrollView.IsVisible = true;
    }

    internal int Turn(bool isComparing)
    {
        Heading.TranslationName = isComparing ? "UserProfile/Comparison" : "UserProfile/Statistics";
        MultiStatistics.IsVisible = CompareLoader.IsVisible = isComparing;
        SingleStatistics.IsVisible = ModeList.IsVisible = !isComparing;
        // The viewer's own profile offers no comparison, as both columns would be the same player.
        CompareButton.IsVisible = !isComparing && !_profile.IsCurrentUser();
        MultiScrollView.IsVisible = false;
        OwnPicture.Reference = Values.MyInfo.PictureUrl;
        OtherPicture.Reference = _profile.Picture;
        OtherName.Text = Markup.Literal(_profile.Username);
        return ++_visit;
    }
}
