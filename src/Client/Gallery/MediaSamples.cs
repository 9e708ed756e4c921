/*
 * Lays out picture effects and small animated widgets on captioned sheets. The helpers build
 * exhibits that need more than an initializer, and With lets them call methods on a control in the
 * middle of an expression. Exhibits that would play once are restarted by timers on the control
 * itself, so they keep moving while the sheet is open.
 */
using Avalonia.Layout;
using Avalonia.Platform;

namespace Vell.Client;

static class MediaSamples
{
    [Sample("media-text")] static Control Text() => new TextSheet();

    /// <summary>
    /// The frames are looked up by name and taken to exist, so a card name without a sprite would
    /// put a null among them.
    /// </summary>
    [Sample("media-pictures")]
    static Control Pictures() => Exhibits.Sheet(4, 150,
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
        ("Frames", new FlipBook { Frames = [.. "As Kh Qd Jc Xs".Split(' ').Select(card => Sprites.Find(card)!)], FramesPerSecond = 2.2 }),
        ("Clip", Clip("moon")));

    [Sample("media-rewards")] static Control Rewards() => new RewardsSheet();

    /// <summary>
    /// Several exhibits must be set in motion or switched by a call after they are built, such as
    /// PlayAnim and Set, and go through With for that.
    /// </summary>
    [Sample("media-widgets")]
    static Control Widgets() => Exhibits.Sheet(4, 150,
        ("Carousel", Carousel("🍒", "🍋", "💎", "🔔", "🍀")),
        ("Notice", Notice()),
        ("Circle slider", new CircleSlider { Value = 0.65, Width = 140, Height = 140 }),
        ("Hold to step", Stepper()),
        ("Glow", new GlowLoop { Child = new SpriteView { Sprite = "👑", Glow = Color.Parse("#FFC737") } }),
        ("Turn", new Rotate { ySpeed = 170, Child = new SpriteView { Sprite = "gold" } }),
        ("Pulse", new Scale { scalerVec = new(1.1, 1.1), repeatRate = 0.6, Child = new SpriteView { Sprite = "🎁" } }),
        ("Trail", new Surface { Classes = { "card", "best" }, Width = 260, Padding = default, Child = Trophy() }),
        ("Connection lost", With(new WifiAnim(), mark => mark.PlayAnim(true))),
        ("Waiting", Centred(new Button { Classes = { "go" }, Width = 200, Content = new LoadRingColor() })),
        ("Looks off, still works", Centred(With(new ButtonExtended { Classes = { "gold" }, Content = "Claim" }, button => button.Set(false, false)))),
        ("Slide away", Slider()));

    /// <summary>
    /// Returns the same control it was given, with its own type, so calls can be nested.
    /// </summary>
    static T With<T>(T control, Action<T> setUp)
    {
        setUp(control);
        return control;
    }

    /// <summary>
    /// The return type is Control, so put type-specific set-up inside, as the "Claim" button does.
    /// </summary>
    static Control Centred(Control control) => With(control, _ => control.HorizontalAlignment = HorizontalAlignment.Center);

    static ScrollScalerSimple Carousel(params string[] pictures)
    {
        var carousel = new ScrollScalerSimple { ItemSizeX = 120, ScaleAnimAmount = 0.7, PositionAnimY = 6 };
        // The pictures have to be in place before GoTo; index 2 of the five is the third, 💎.
        carousel.Initialize([.. pictures.Select(picture => new SpriteView { Sprite = picture, Width = 80 })]);
        carousel.GoTo(2);
        return carousel;
    }

    static PopupShow Notice() => With(new PopupShow { Child = new RichText { Text = "✅ Copied" } }, notice =>
    {
        notice.Show();
        // Every repeats the call at 4-second intervals; the call above it shows the notice without
        // waiting for the first one.
        notice.Every(4, notice.Show);
    });

    /// <summary>
    /// The trail comes second and so is drawn over the picture.
    /// </summary>
    static Panel Trophy() => new() { Children = { new Picture { Of = "🏆" }, new TrailMover { hasTrailBorder = true } } };

    static Control Stepper()
    {
        // Both keys capture this one variable, so they count on the same amount and the text only
        // mirrors it.
        var bet = 5;
        var amount = new RichText { Classes = { "number", "centred" }, Text = "$5K", Width = 120, VerticalAlignment = VerticalAlignment.Center };
        // The click assigns the new bet inside the text it writes. Clamp holds it within 1 to 999:
        // at 1 the minus key leaves $1K, and from 5 the plus key gives $6K.
        Button Key(string icon, int step) => With(new OnPointerPressedConverter { Classes = { "round" }, Content = new Icon { Of = icon } },
            key => key.Click += (_, _) => amount.Text = $"${bet = Math.Clamp(bet + step, 1, 999)}K");
        return Centred(new StackPanel { Orientation = Orientation.Horizontal, Children = { Key("minus-bold", -1), amount, Key("plus-bold", 1) } });
    }

    static MovablePiece Slider()
    {
        var piece = new MovablePiece { hidePosition = new(0, 60), Child = Centred(new Balance { Picture = "🪙", Content = "250" }) };
        // A round lasts 3 seconds and the piece is called back 1 second into it. The inner delay
        // must stay below 3, or the next Hide would come before Show.
        piece.Every(3, () =>
        {
            piece.Hide();
            piece.After(1, () => piece.Show());
        });
        return piece;
    }

    /// <summary>
    /// Both streams are disposed when the method returns, so the clip gets an array of its own and
    /// never reads from them. The name must match a .webp among the art assets, since Open throws
    /// for a missing one.
    /// </summary>
    static ClipView Clip(string name)
    {
        using var file = AssetLoader.Open(new($"avares://Vell.Art/clips/{name}.webp"));
        using var bytes = new MemoryStream();
        file.CopyTo(bytes);
        return With(new ClipView(), clip => clip.Open(bytes.ToArray()));
    }

    /// <summary>
    /// A faint grey copy lies beneath and the same sprite filled to 0.65 on top, so the unfilled
    /// part stays visible.
    /// </summary>
    static Panel Filling(string sprite, FillDirection direction) => new()
    {
        Children = { new SpriteView { Sprite = sprite, Grey = 1, Opacity = 0.3 }, new SpriteView { Sprite = sprite, Fill = 0.65, FillDirection = direction } },
    };
}
