/*
 * Keeps the colours of table felts as sets of four opaque ARGB values, from the brightest to the
 * darkest.
 */
namespace Vell.Client;

/// <summary>The colour of a felt: under the lamp, around it, towards the rail and at the rail.</summary>
public sealed record Cloth(uint Lit, uint Middle, uint Outer, uint Edge)
{
    /// <summary>
    /// All four parts are plain uints, so the compiler won't notice swapped ones: keep the order
    /// Lit, Middle, Outer, Edge in each set.
    /// </summary>
    public static readonly Cloth Green = new(0xFF2FC288, 0xFF169566, 0xFF0A6247, 0xFF043528);
    public static readonly Cloth Blue = new(0xFF3A9BE8, 0xFF1C68BC, 0xFF103F86, 0xFF07204E);
    public static readonly Cloth Teal = new(0xFF27BCC8, 0xFF108A9E, 0xFF085A72, 0xFF043042);
    public static readonly Cloth Red = new(0xFFD8434E, 0xFFA52238, 0xFF6E1228, 0xFF3C0818);
    public static readonly Cloth Indigo = new(0xFF7470F0, 0xFF4A42BE, 0xFF2C2682, 0xFF16124A);
    public static readonly Cloth Magenta = new(0xFFC851C0, 0xFF942E98, 0xFF601A6C, 0xFF340C40);
    public static readonly Cloth Amber = new(0xFFCB8A34, 0xFF9A5A1C, 0xFF653410, 0xFF381A08);
    public static readonly Cloth Slate = new(0xFF5C86A8, 0xFF38587E, 0xFF213654, 0xFF101B30);
}
