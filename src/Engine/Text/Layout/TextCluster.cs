using System.Globalization;

namespace Engine.Text;

internal enum ClusterKind : byte
{
    Letters,
    Blank,
    NewLine,
    Picture,
}

/// <summary>The smallest piece that layout moves: characters that share glyphs, or one emoji.</summary>
internal record struct TextCluster
{
    public ClusterKind Kind;

    /// <summary>Odd where the text runs from right to left.</summary>
    public byte Level;

    /// <summary>Whether a line may begin here.</summary>
    public bool MayBegin;

    public int Character;
    public int CharacterCount;
    public int Style;
    public FontFace Face;
    public ShapedText? Shape;
    public int Glyph;
    public int GlyphCount;

    /// <summary>The room it takes, in ems.</summary>
    public float Advance;

    public EmojiPicture Picture;

    /// <summary>The left edge and the room taken, once the text is laid out.</summary>
    public float X;

    public float Width;

    public readonly int End => Character + CharacterCount;

    public readonly bool IsRightToLeft => (Level & 1) != 0;

    /// <summary>Whether a character belongs to the one before it: accents, joiners, second halves.</summary>
    public static bool Extends(char character) => character >= '\u0300' && (char.IsLowSurrogate(character)
        || char.GetUnicodeCategory(character) is UnicodeCategory.NonSpacingMark or UnicodeCategory.EnclosingMark
            or UnicodeCategory.SpacingCombiningMark or UnicodeCategory.Format);
}
