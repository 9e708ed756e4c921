namespace Vell.Client;

/// <summary>A row of the settings: a switch, or the way to something else.</summary>
public sealed partial class SettingsToggle : Button
{
    readonly SettingsSwitch? _switch;

    public SettingsToggle(string picture, string name, Action pressed)
    {
        InitializeComponent();
        Name = name;
        Emblem.Of = picture;
        Label.TranslationName = $"Settings/{name}";
        Knob.IsVisible = false;
        Click += (_, _) => pressed();
    }

    public SettingsToggle(SettingsSwitch bound) : this(bound.Picture, bound.Name, () => bound.Turn(!bound.IsOn()))
    {
        _switch = bound;
        Classes.Add("silent");
        Knob.IsVisible = true;
        Arrow.IsVisible = Flag.IsVisible = false;
        Click += (_, _) =>
        {
            Refresh();
            Audio.PlayOneShot(bound.IsOn() ? Audio._audio.settingsToggleOn : Audio._audio.settingsToggleOff);
        };
    }

    protected override Type StyleKeyOverride => typeof(Button);

    public void Refresh() => Knob.IsChecked = _switch?.IsOn() == true;

    /// <summary>For a row that folds a group open below it.</summary>
    public void Fold(bool isOpen) => Arrow.TurnTo(isOpen ? -90 : 0, 0.3);
}
