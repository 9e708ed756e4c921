/*
 * Builds a strip with one page of rows per metal and a last one with the cases, and a row of keys
 * in the same order, so that one index serves both. Init hands an owner to all rows and cases and
 * updates the counts and badges. The keys, the strip's own movement and GoToPage all keep key and
 * page in step. A row opens the explanation, which fades in while the strip's content fades out.
 */
using Avalonia.Controls.Primitives;
using Avalonia.Layout;
using Avalonia.VisualTree;
using static Vell.Rules.ProfileRules;

namespace Vell.Client;

/// <summary>A player's achievements on a strip of four pages, one for each metal and one for the cases, and the explanation of a single one.</summary>
public sealed partial class AchievementPage : View
{
    const double FadeSeconds = 0.3;
    /// <summary>
    /// Indexed by group, so the order must be that of the metals.
    /// </summary>
    static readonly CircleType[] Badges = [CircleType.ProfileAchievementBronze, CircleType.ProfileAchievementSilver, CircleType.ProfileAchievementGold];

    readonly List<AchievementItem> _items = [];
    readonly List<AchievementCase> _cases = [];
    readonly List<(RadioButton Key, TextBlock Count)> _buttons = [];
    readonly CircleNotification _caseBadge = new() { Type = CircleType.Any };

    public AchievementPage()
    {
        InitializeComponent();
        var cases = new UniformGrid { Rows = 1, ColumnSpacing = 24, Margin = new(32, 56) };
        for (var group = 0; group < AchievementGroups; group++)
        {
            var rows = Strip.Add(new UniformGrid { Columns = 2, RowSpacing = 10, ColumnSpacing = 12, Margin = new(16, 0) });
            // The id is the running number over all metals: with ten to a metal, the fourth row of
            // silver gets 13. Medals.GroupOf divides it back.
            for (var place = 0; place < AchievementsPerGroup; place++) _items.Add(rows.Add(new AchievementItem(this, _items.Count)));
            _cases.Add(cases.Add(new AchievementCase(this, group)));
            AddButton(Medals.Of(group).Picture, Medals.Of(group).NameKey, new() { Type = Badges[group] });
        }
        // The cases come after the metals, in the strip as among the keys; otherwise a key would
        // open the wrong page.
        Strip.Add(cases);
        AddButton("🧰", "Ach/Cases", _caseBadge);

        Strip.IndexChanged += ShowButton;
        Strip.Moved += HideFarPages;
        CloseExplanation.Click += (_, _) => HideExplanationPanel();
        // With no time to fade, the explanation is gone when the page is next shown.
        this.WhenHidden(() => HideExplanationPanel(seconds: 0));
    }

    /// <summary>Whose achievements were shown last. The badges of the metals count by it.</summary>
    public static AchievementOwner? AchievementOwner
    {
        get => AccountState.Of<ShownProfile>().Achievements;
        set => AccountState.Of<ShownProfile>().Achievements = value;
    }

    /// <summary>
    /// A panel that is visible but no longer takes clicks does not count as open.
    /// </summary>
    public bool IsExplaining => Explanation.IsVisible && Explanation.IsHitTestVisible;

    internal ProfileViewer Viewer => this.FindAncestorOfType<ProfileViewer>()!;

    internal IReadOnlyList<AchievementItem> Items => _items;

    internal IReadOnlyList<AchievementCase> Cases => _cases;

    public void Init(AchievementOwner owner)
    {
        // The badges of the metals read this owner, so he is set before anything is counted.
        AchievementOwner = owner;
        _items.ForEach(item => item.Set(owner));
        ShowCases(owner);
        for (var group = 0; group < AchievementGroups; group++) _buttons[group].Count.Text = $"{owner.Complete(group)}/{AchievementsPerGroup}";
        // Assigned in any case, since that recounts the badges.
        Values.CollectableAchievement = owner.IsCurrentUser ? Enumerable.Range(0, AchievementGroups).Sum(owner.Collectable) : Values.CollectableAchievement;
    }

    /// <summary>
    /// Also called by a case after collecting, since the badge counts the cases that are left. For
    /// another player it shows 0.
    /// </summary>
    public void ShowCases(AchievementOwner owner)
    {
        _cases.ForEach(each => each.Init(owner));
        _caseBadge.Set(owner.IsCurrentUser ? owner.Achievement.Cases().Count(state => state == AchievementState.Collectable) : 0);
    }

    public void GoToPage(int page, bool instant = false)
    {
        Strip.GoTo(page, instant);
        // Read back from the strip, so the key marks the page where the strip stands and not
        // merely the one asked for.
        ShowButton(Strip.Index);
    }

    public void BringExplanationPanel(int id)
    {
        ExplanationIcon.ShowSparkling(id);
        AchName.Text = Medals.Name(id, "Achievement_name:NOTFOUND");
        AchDesc.Text = Medals.Description(id);
        Reward.Text = $"{Localization.Text("Ach/Reward")}: <color=#48CD8D>{Markup.Isolated(Medals.Reward(id).ToDollars())}";
        // Without an owner the comparison with null is false, and the mark stays hidden.
        AchComplete.IsVisible = AchievementOwner?.Achievement.State.ElementAtOrDefault(id) > AchievementState.UnCollectable;
        Cg.FadeOut(FadeSeconds);
        Explanation.FadeIn(FadeSeconds);
    }

    public void HideExplanationPanel(double seconds = FadeSeconds)
    {
        // Called at every hiding of the page, mostly with nothing open; then no fade is started.
        if (!Explanation.IsVisible) return;
        Explanation.FadeOut(seconds);
        Cg.FadeIn(seconds);
    }

    void ShowButton(int page) => _buttons[page].Key.IsChecked = true;

    // What is out of sight is neither laid out nor reached by the keyboard.
    void HideFarPages()
    {
        // Place may lie between two pages: at 1.4 pages 1 and 2 are visible, at exactly 1 only
        // page 1.
        foreach (var (index, page) in Strip.Children.Index()) page.IsVisible = Math.Abs(index - Strip.Place) < 1;
    }

    void AddButton(string picture, string nameKey, CircleNotification badge)
    {
        // Taken before the key is added, the count is the key's own index, and the click keeps it.
        var page = _buttons.Count;
        var face = new StackPanel { Orientation = Orientation.Horizontal, Spacing = 10 };
        face.Add(new Picture { Of = picture, Width = 44, Height = 44 });
        face.Add(new LocalizedText { TranslationName = nameKey, VerticalAlignment = VerticalAlignment.Center });
        // Init fills this for the metals; on the key of the cases it stays empty.
        var count = face.Add(new TextBlock { Classes = { "number", "centred" }, FontSize = 24 });
        // The common group name lets only one key be checked at a time.
        var key = new RadioButton { Name = $"Page{page}", Classes = { "key" }, GroupName = nameof(AchievementPage), Height = 72, Content = face };
        key.HorizontalAlignment = HorizontalAlignment.Stretch;
        key.Click += (_, _) => GoToPage(page);
        badge.Margin = new(-6);
        PageButtons.Add(new Panel { Children = { key, badge } });
        _buttons.Add((key, count));
    }
}
