namespace Vell.Client;

/// <summary>The theme's palette by key, for what code colours or fades.</summary>
public static class Palette
{
    public static IBrush Brush(string key) => (IBrush)Application.Current!.FindResource(key)!;

    public static Color Color(string key) => ((ISolidColorBrush)Brush(key)).Color;
}
