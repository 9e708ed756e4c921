namespace Vell.Client;

/// <summary>The game's particle effects. Add one to a panel where it is to come from, and play it.</summary>
public static class ParticlePresets
{
    static readonly Color[] Papers = Tints(0xFFFF4D6D, 0xFFFFC93C, 0xFF3DDC97, 0xFF4CC9F0, 0xFFB517FF), Lights = Tints(0xFFFFFFFF, 0xFFFFF2B0, 0xFFFFD45E);

    /// <summary>Paper that falls over the whole screen; it belongs in the middle of the canvas.</summary>
    public static ParticleView Confetti() => new()
    {
        Shape = ParticleShape.Paper, Tints = Papers, Size = (16, 26), Spin = (-240, 240), Flutter = 40,
        Y = 560, Area = new Size(1920, 0), Rate = 200, Duration = 1, Lifetime = (2.2, 3), Direction = (260, 280), Speed = (250, 650), Gravity = 200, Drag = 0.6,
    };

    /// <summary>Paper shot upwards from one point.</summary>
    public static ParticleView Popper() => new()
    {
        Shape = ParticleShape.Paper, Tints = Papers, Size = (14, 24), Spin = (-300, 300), Flutter = 24,
        Count = 80, Lifetime = (1.6, 2.4), Direction = (55, 125), Speed = (500, 1700), Gravity = 700, Drag = 3,
    };

    /// <summary>Stars that twinkle over something precious for as long as it is shown.</summary>
    public static ParticleView Sparkles(double width, double height) => new()
    {
        Shape = ParticleShape.Star, Tints = Lights, Size = (24, 60), EndScale = 0.2, PlaysWhenShown = true,
        Area = new Size(width, height), Rate = 4 + width * height / 8000, Lifetime = (0.6, 1.2), Direction = 90, Speed = (5, 30),
    };

    /// <summary>A ring of stars, where something lands or opens.</summary>
    public static ParticleView Flash() => new()
    {
        Shape = ParticleShape.Star, Tints = Lights, Size = (28, 64), EndScale = 0.2, Count = 20, Lifetime = (0.5, 0.9), Speed = (200, 700), Drag = 4,
    };

    /// <summary>Pictures thrown up that fall again.</summary>
    public static ParticleView Fountain(string pictures) => new()
    {
        Pictures = pictures, Size = (44, 68), Spin = (-200, 200), Rate = 24, Duration = 1.5,
        Lifetime = 1.4, Direction = (70, 110), Speed = (700, 1100), Gravity = 1600,
    };

    /// <summary>Pictures that scatter and then fly into a counter, one after the other.</summary>
    public static ParticleView Collect(string pictures, Control counter, int count = 10) => new()
    {
        Pictures = pictures, Size = (52, 68), EndScale = 0.7, Spin = (-120, 120), Count = count,
        Lifetime = (0.9, 1.4), Speed = (400, 1100), Drag = 4, Attractor = counter,
    };

    static Color[] Tints(params uint[] colours) => Array.ConvertAll(colours, Color.FromUInt32);
}
