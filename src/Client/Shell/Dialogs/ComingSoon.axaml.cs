namespace Vell.Client;

/// <summary>What every entry answers whose screen does not exist yet.</summary>
public sealed partial class ComingSoon : PopupView
{
    public ComingSoon()
    {
        InitializeComponent();
        Ok.Click += (_, _) => Close();
    }

    /// <param name="feature">What the player asked for, translated.</param>
    /// <param name="picture">An emoji that stands for it.</param>
    public static void Show(string? feature = null, string picture = "🎁")
    {
        if (Top is not ComingSoon) For(feature, picture).Open();
    }

    internal static ComingSoon For(string? feature, string picture) =>
        new() { Subject = { Of = picture }, Feature = { Text = feature, IsVisible = !string.IsNullOrEmpty(feature) } };
}
