/*
 * Combines as bits in TextData.fontStyle: 3 is Bold with Italic.
 */
namespace Vell.Rules;

[Flags]
public enum TextStyles
{
    Normal = 0,
    Bold = 1,
    Italic = 2,
    Underline = 4,
    LowerCase = 8,
    UpperCase = 16,
    SmallCaps = 32,
    Strikethrough = 64,
    Superscript = 128,
    Subscript = 256,
    Highlight = 512,
}
