/*
 * The constructor builds the keys and keeps each star with its sparks in _stars, in the order of
 * their places. A press calls Like with the place counted from 0, which sets Score and repaints
 * the whole row.
 */
using Avalonia.Layout;

namespace Vell.Client;

/// <summary>A rating of one to five stars.</summary>
public sealed class StarRow : StackPanel
{
    const int Stars = 5;
    readonly List<(SpriteView Star, ParticleView Sparks)> _stars = [];

    public StarRow()
    {
        Orientation = Orientation.Horizontal;
        HorizontalAlignment = HorizontalAlignment.Center;
        Spacing = 12;
        foreach (var index in Enumerable.Range(0, Stars))
        {
            var star = new SpriteView { Sprite = "⭐", Width = 104, Height = 104, Grey = 1, Opacity = 0.4 };
            var sparks = ParticlePresets.Flash();
            var key = new Button { Name = $"Star{index + 1}", Classes = { "bare", "silent" }, Content = new Panel { Children = { star, sparks } } };
            this.Add(key).Click += (_, _) => Like(index);
            _stars.Add((star, sparks));
        }
    }

    /// <summary>0 while none is chosen.</summary>
    public int Score { get; private set; }

    public void Like(int index)
    {
        // Pressing the chosen star again plays no sound, throws no sparks and does not take the
        // score back.
        if (Score == index + 1) return;
        Score = index + 1;
        Audio.PlayOneShot(Audio._audio.HandmeterPos[index]);
        foreach (var (place, (star, sparks)) in _stars.Index())
        {
            // Like(2) makes Score 3: places 0 to 2 light up and 3 and 4 turn grey, also when 5 was
            // chosen before.
            star.Grey = place < Score ? 0 : 1;
            star.Opacity = place < Score ? 1 : 0.4;
            if (place < Score) sparks.Emit(6);
        }
    }
}
