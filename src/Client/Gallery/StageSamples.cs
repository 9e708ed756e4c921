/*
 * Exercises the stage helpers and platform services by hand and eye: placement, parents, sibling
 * order, timers, lifetime, sound, settings, clipboard and links. Elements gathers exhibits that
 * run by themselves, Platform those that mostly wait for a press, and both lay them out with
 * Exhibits.Sheet. Repeating work is tied to the control it changes or to the box around it, and
 * Key builds the buttons.
 */
using Avalonia.Layout;

namespace Vell.Client;

static class StageSamples
{
    /// <summary>
    /// The name the count is stored under; another name would start another count.
    /// </summary>
    const string PressCount = "GalleryPresses";

    [Sample("stage-elements")]
    static Control Elements() => Exhibits.Sheet(3, 340,
        ("Anchors and pivots", Corners()),
        ("Another parent, the same place", HandOver()),
        ("Order among siblings", Shuffled()),
        ("A wait in game time", Counter(realTime: false)),
        ("A wait in real time", Counter(realTime: true)),
        ("Shown, hidden, gone", Life()));

    [Sample("stage-platform")]
    static Control Platform() => Exhibits.Sheet(3, 280,
        ("An effect", Key("🔔", "Play", () => Audio.PlayOneShot(Audio._audio.Notification))),
        ("Pitch", Pitches()),
        ("A source that fades", Music()),
        ("A stored setting", Presses()),
        ("The clipboard", Key("📋", "Copy", () => SystemClipboard.Copy("Vell"))),
        ("A web address", Key("🌍", "Open", () => WebLinks.Open("https://example.com"))));

    static Anchored Corners()
    {
        var box = new Anchored();
        foreach (var anchor in from x in (double[])[0, 0.5, 1] from y in (double[])[0, 0.5, 1] select new Point(x, y))
        {
            // Pivot and anchor get the same point, so a chip meets the box with its matching
            // corner, edge or centre: (0.5, 0.5) puts middle on middle, and (0, 0) puts corner on
            // corner.
            var chip = box.Add(new SpriteView { Sprite = "redChip", Width = 72, Height = 72, Pivot = anchor });
            Anchored.SetAnchor(chip, anchor);
        }
        return box;
    }

    static Anchored HandOver()
    {
        var (box, wheel) = (new Anchored(), new Anchored { Width = 300, Height = 300, Children = { new Rays { Width = 300, Height = 300 } } });
        box.Add(wheel).TurnBy(-360, 6).Ease(Ease.Linear).Forever();
        var coin = wheel.Add(new Coin { Width = 72, Height = 72 }, new(110, 0));
        // The wheel takes 6 seconds a turn, so the coin rides a quarter turn, then rests in the
        // box while the wheel makes the next. A jump at the change would mean SetParent had not
        // kept its place.
        box.Every(1.5, () => coin.SetParent(coin.Parent == wheel ? box : wheel));
        return box;
    }

    static Anchored Shuffled()
    {
        var fan = new Anchored();
        foreach (var (i, card) in "Qs Kh Ad".Split(' ').Index()) fan.Add(new PlayingCard { Of = card, Width = 150, Height = 210 }, new(70 * i - 70, 0));
        // The round relies on BringToFront moving the card to the end of Children. Then Qs Kh Ad
        // becomes Kh Ad Qs, and the third step restores the first order.
        fan.Every(1, () => fan.Children[0].BringToFront());
        return fan;
    }

    /// <summary>
    /// The two counters differ only in the clock given to Every, so they part when game time does
    /// not run at the pace of real time. Each call captures its own count.
    /// </summary>
    static TextBlock Counter(bool realTime)
    {
        var (label, seconds) = (new TextBlock { Classes = { "display", "centred" }, Text = "0" }, 0);
        label.Every(1, () => label.Text = $"{++seconds}", realTime);
        return label;
    }

    static Anchored Life()
    {
        var box = new Anchored();
        var told = box.Add(new TextBlock { Classes = { "title" } }, new(0, -120));
        Live();
        return box;

        void Live()
        {
            var egg = new Picture { Of = "🐣", Width = 160, Height = 160 };
            // The handlers are attached before the egg is added, so its first showing is reported
            // too.
            egg.WhileShown(() => told.Text = "Shown", () => told.Text = "Hidden");
            egg.WhenGone(() => told.Text = "Gone");
            box.Add(egg, new(0, 30));
            // The sequence belongs to the box, not the egg, because it must outlive the destroyed
            // egg to start the next round. Hiding comes before destroying, so that both reports
            // can be seen.
            box.Sequence().Call(3, () => egg.IsVisible = false).Call(4, egg.Destroy).Call(5, Live);
        }
    }

    static Control Pitches()
    {
        var key = Key("🪙", "Play higher");
        var source = Audio.NewSource("Sfx", key);
        key.Click += (_, _) =>
        {
            // From 1 the pitch climbs 1.25, 1.5, 1.75, 2 and then returns to 1. Quarters are exact
            // in binary, so 2 is met exactly.
            source.Pitch = source.Pitch < 2 ? source.Pitch + 0.25 : 1;
            source.PlayOneShot(Audio.Clip("coin_single"));
        };
        return key;
    }

    static Control Music()
    {
        var key = Key("🎷", "Fade in or out");
        var source = Audio.NewSource("Music", key);
        (source.Loop, source.Volume) = (true, 0);
        key.Click += (_, _) =>
        {
            source.Clip = Audio._audio.LobbyMusic;
            // Starts the clip only if it is not already playing, so a later press changes the
            // volume without going back to the offset.
            if (!source.IsPlaying) source.Play(offset: 10);
            // The current volume decides the direction, even in mid-fade: at 0.3 a press raises it
            // to 1, at 0.5 it lowers it to 0.
            source.FadeTo(source.Volume < 0.5 ? 1 : 0, 1.5);
        };
        return key;
    }

    static Control Presses()
    {
        var count = new ContentControl { Classes = { "badge", "count" }, Content = LocalSettings.GetInt(PressCount) };
        var key = Key("💾", "Count", () =>
        {
            LocalSettings.Set(PressCount, LocalSettings.GetInt(PressCount) + 1);
            // Reads the number back from the settings rather than keeping its own, so the badge
            // shows what was really stored.
            count.Content = LocalSettings.GetInt(PressCount);
        });
        return new Panel { HorizontalAlignment = HorizontalAlignment.Center, Children = { key, count } };
    }

    /// <summary>
    /// Pitches and Music pass no action, because their sound source needs the finished button
    /// first; they attach their own click handler afterwards.
    /// </summary>
    static Button Key(string picture, string words, Action? pressed = null)
    {
        var face = new StackPanel { Spacing = 16, VerticalAlignment = VerticalAlignment.Center };
        face.Add(new Picture { Of = picture, Width = 160, Height = 160 });
        face.Add(new TextBlock { Classes = { "title", "centred" }, Text = words });
        var key = new Button { Classes = { "bare", "silent" }, Content = face };
        key.Click += (_, _) => pressed?.Invoke();
        return key;
    }
}
