/*
 * Keeps one icon per running booster in a strip that slides open and shut. Boosters already
 * running are added on creation, and later ticks add or remove icons. Each icon's Tag holds its
 * kind, and the number of icons decides whether the view is visible and how wide the strip opens.
 */
namespace Vell.Client;

/// <summary>At the table, a key that draws out a strip with the boosters that run. Without any it is not there.</summary>
public sealed partial class RoomBoosterHandler : View
{
    const double IconWidth = 60, Beside = 90, Seconds = 0.5;

    public RoomBoosterHandler()
    {
        InitializeComponent();
        BoostersButton.Click += (_, _) => TriggerButton();
    }

    public bool isOpen { get; private set; }

    public int CalcEnabledBoosters() => boosterIcons.Children.Count;

    public void TriggerButton()
    {
        // With no icon the strip stays shut.
        isOpen = !isOpen && CalcEnabledBoosters() > 0;
        SetMaskSize();
    }

    protected override void OnCreated()
    {
        VellEventHandler.OnBoosterTimeTick += SetValues;
        foreach (var type in Enum.GetValues<BoostType>().Where(Values.MyInfo.Boost.IsActive)) SetValues(type, "", isEnd: false);
    }

    protected override void OnGone() => VellEventHandler.OnBoosterTimeTick -= SetValues;

    void SetValues(BoostType type, string left, bool isEnd)
    {
        var icon = boosterIcons.Children.FirstOrDefault(shown => type.Equals(shown.Tag));
        // Most ticks change nothing: a running booster that has its icon, or an ended one without,
        // stops here.
        if (isEnd == icon is null) return;
        if (isEnd) icon!.Destroy();
        else boosterIcons.Add(NewIcon(type));

        IsVisible = CalcEnabledBoosters() > 0;
        isOpen &= IsVisible;
        SetMaskSize();
    }

    static SpriteView NewIcon(BoostType type) => new()
    {
        Sprite = Benefit.IconOf(new() { Type = type }),
        Width = IconWidth,
        Height = 52,
        Tag = type,
        [ToolTip.TipProperty] = Localization.Text($"BoostPanel/Doubles/{type}"),
    };

    void SetMaskSize()
    {
        mask.KillTweens();
        // Three icons open to 60 * 3 + 90 = 270.
        mask.To(WidthProperty, isOpen ? IconWidth * CalcEnabledBoosters() + Beside : 0, Seconds);
    }
}
