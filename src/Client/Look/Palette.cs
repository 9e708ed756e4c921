namespace Vell.Client;

/// <summary>The theme's palette by key, for what code colours or fades.</summary>
public static class Palette
{
    public static IBrush Brush(string key) => (IBrush)Application.Current!.FindResource(key)!;

    public static Color Color(string key) => ((ISolidColorBrush)Brush(key)).Color;

    /// <summary>"#RRGGBB", for a colour tag.</summary>
    public static string Hex(string key) => $"#{Color(key).ToUInt32() & 0xFFFFFF:X6}";
}
