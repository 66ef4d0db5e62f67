using System.Globalization;

namespace Engine.Text;

internal enum ClusterKind : byte
{
    Letters,
    Blank,
    NewLine,
    Picture,
}

/// <summary>The smallest unit of text layout: characters that share glyphs, or one emoji.</summary>
internal record struct TextCluster
{
    public ClusterKind Kind;

    /// <summary>The level of the text direction; odd if the text runs from right to left.</summary>
    public byte Level;

    /// <summary>Whether a line may begin with this cluster.</summary>
    public bool MayBegin;

    public int Character;
    public int CharacterCount;
    public int Style;
    public FontFace Face;
    public ShapedText? Shape;
    public int Glyph;
    public int GlyphCount;

    /// <summary>The width in ems.</summary>
    public float Advance;

    public EmojiPicture Picture;

    /// <summary>The left edge. Like the width, it is only known after the text is laid out.</summary>
    public float X;

    public float Width;

    public readonly int End => Character + CharacterCount;

    public readonly bool IsRightToLeft => (Level & 1) != 0;

    /// <summary>Whether a character belongs to the one before it, such as an accent, a joiner or the second half of a surrogate pair.</summary>
    public static bool Extends(char character) => character >= '\u0300' && (char.IsLowSurrogate(character)
        || char.GetUnicodeCategory(character) is UnicodeCategory.NonSpacingMark or UnicodeCategory.EnclosingMark
            or UnicodeCategory.SpacingCombiningMark or UnicodeCategory.Format);
}
