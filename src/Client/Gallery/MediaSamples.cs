namespace Vell.Client;

static class MediaSamples
{
    [Sample("media-text")] static Control Text() => new TextSheet();

    [Sample("media-pictures")]
    static Control Pictures() => Exhibits.Sheet(4, 150,
        ("By name", new SpriteView { Sprite = "gold" }),
        ("Tint", new SpriteView { Sprite = "As", Tint = Color.Parse("#A5E0FF") }),
        ("Grey", new SpriteView { Sprite = "🏆", Grey = 1 }),
        ("Glow", new SpriteView { Sprite = "💎", Glow = Color.Parse("#5FE0FF") }),
        ("Nine slices", new SpriteView { Sprite = "back1", Slice = new(20), Width = 260 }),
        ("Linear fill", Filling("⭐", FillDirection.Up)),
        ("Radial fill", Filling("redChip", FillDirection.Clockwise)),
        ("Corners", new SpriteView { Sprite = "back1", CornerRadius = new(28), Stretch = Stretch.UniformToFill, Width = 240 }),
        ("Round", new SpriteView { Sprite = "back1", IsRound = true, Stretch = Stretch.UniformToFill, Width = 150 }),
        ("Soft edge", new SpriteView { Sprite = "🌃", IsRound = true, SoftEdge = 40 }),
        ("Endless strip", new EndlessStrip { Sprite = "🍒", Speed = -120, SoftEdge = 24, Width = 280 }),
        ("Frames", new FlipBook { Frames = [.. "🌑🌒🌓🌔🌕🌖🌗🌘".EnumerateRunes().Select(moon => Sprites.Find($"{moon}")!)], FramesPerSecond = 8 }));

    static Panel Filling(string sprite, FillDirection direction) => new()
    {
        Children = { new SpriteView { Sprite = sprite, Grey = 1, Opacity = 0.3 }, new SpriteView { Sprite = sprite, Fill = 0.65, FillDirection = direction } },
    };
}
