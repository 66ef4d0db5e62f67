/*
 * Splits styled text into runs, has a font face shape each run, and turns the result into clusters
 * that carry width, style and break marks. Shape walks the characters once: a line break or emoji
 * picture becomes a cluster of its own, and other characters are gathered while Continues allows
 * it, then go through AddShaped. MarkBreaks runs last because it looks at up to three clusters
 * before the current one. The level list is shared state that each call to Shape refills, so one
 * instance can't shape two texts at once.
 */
using System.Text;

namespace Engine.Text;

/// <summary>Converts styled text to clusters. Each stretch with the same font and direction is shaped as a whole.</summary>
internal sealed class TextShaper(FontTable fonts)
{
    /// <summary>
    /// Applies only to breaks next to wide characters or pictures; after a space, even these signs
    /// may begin a line.
    /// </summary>
    private const string NeverFirst = "、。，．：；！？)]}」』】〕〉》）］｝ーぁぃぅぇぉっゃゅょゎァィゥェォッャュョヮ々…‥,.!?:;%";
    private const string NeverLast = "([{「『【〔〈《（［｛";

    /// <summary>
    /// Holds one direction level per character, and is read only if TryFindLevels returned true;
    /// otherwise every level counts as 0.
    /// </summary>
    private readonly List<byte> levels = [];

    public void Shape(StyledText text, in TextFormat format, List<TextCluster> clusters)
    {
        clusters.Clear();
        var font = format.Font ?? fonts.Default;
        var characters = text.Characters;
        var isMixed = TextDirection.TryFindLevels(characters, levels);
        for (var i = 0; i < characters.Length;)
        {
            var number = text.StyleNumber(i);
            ref readonly var style = ref text.Styles[number];
            var face = FaceFor(font, style.Style, characters[i..]);
            var level = isMixed ? levels[i] : (byte)0;
            if (characters[i] == '\n')
            {
                clusters.Add(new TextCluster { Kind = ClusterKind.NewLine, Character = i, CharacterCount = 1, Style = number, Face = face, Level = level });
                i++;
                continue;
            }

            // Pictures are looked for before a run starts, and Continues stops a run in front of
            // one, so a picture never ends up inside shaped letters. The width keeps the picture's
            // proportions: an area of 64 by 32 is twice as wide as EmojiHeight.
            if (TryFindPicture(characters[i..], face, out var picture, out var length))
            {
                clusters.Add(new TextCluster
                {
                    Kind = ClusterKind.Picture,
                    Character = i,
                    CharacterCount = length,
                    Style = number,
                    Face = face,
                    Level = level,
                    Picture = picture,
                    Advance = TextLayout.EmojiHeight * picture.Area.Width / Math.Max(1f, picture.Area.Height),
                });
                i += length;
                continue;
            }

            var hasLigatures = HasLigatures(style, format);
            var end = i + 1;
            while (end < characters.Length && characters[end] != '\n' && (!isMixed || levels[end] == level) && Continues(text, end, font, face, hasLigatures, format))
                end++;

            AddShaped(text, i, end, face, level, hasLigatures, clusters);
            i = end;
        }

        MarkBreaks(characters, clusters);
    }

    /// <summary>
    /// A ligature joins letters into one glyph, which leaves no place for a fixed pitch or extra
    /// spacing between them, so any of these turns ligatures off.
    /// </summary>
    private static bool HasLigatures(in CharacterStyle style, in TextFormat format) =>
        style.Pitch is null && style.Spacing == default && format.CharacterSpacing == 0f;

    private static bool IsWide(char character) =>
        character is >= '\u2E80' and <= '\uA4CF' or >= '\uAC00' and <= '\uD7A3' or >= '\uF900' and <= '\uFAFF'
            or >= '\uFE30' and <= '\uFE4F' or >= '\uFF00' and <= '\uFFEF' or >= '\uD840' and <= '\uD87F';

    private void AddShaped(StyledText text, int start, int end, FontFace face, byte level, bool ligatures, List<TextCluster> clusters)
    {
        var characters = text.Characters[start..end];
        var shape = face.Shape(characters, (level & 1) != 0, ligatures);
        foreach (ref readonly var shaped in shape.Clusters)
        {
            // Glyph 0 is the font's sign for a missing character. It gets here when FaceFor found
            // no face that covers the character and fell back to the text's own.
            if (shape.Glyphs[shaped.Glyph] == 0)
            {
                AddUnknown(text, start + shaped.Character, shaped.CharacterCount, level, clusters);
                continue;
            }

            // Shaped positions count from the start of the run, so start is added to get positions
            // in the text. The style is looked up per cluster because a run may span several
            // styles.
            clusters.Add(new TextCluster
            {
                Kind = characters[shaped.Character] is ' ' or '\u3000' or '\u200B' ? ClusterKind.Blank : ClusterKind.Letters,
                Character = start + shaped.Character,
                CharacterCount = shaped.CharacterCount,
                Style = text.StyleNumber(start + shaped.Character),
                Face = face,
                Level = level,
                Shape = shape,
                Glyph = shaped.Glyph,
                GlyphCount = shaped.GlyphCount,
                Advance = shaped.Advance,
            });
        }
    }

    /// <summary>Adds a replacement sign for a character that no font has, so that there is no gap.</summary>
    private void AddUnknown(StyledText text, int character, int count, byte level, List<TextCluster> clusters)
    {
        var style = text.StyleNumber(character);
        var face = fonts.Default.Face(text.Styles[style].Style);
        var sign = face.Shape("\uFFFD", rightToLeft: false, ligatures: true);
        clusters.Add(new TextCluster
        {
            Character = character,
            CharacterCount = count,
            Style = style,
            Face = face,
            Level = level,
            Shape = sign,
            GlyphCount = 1,
            Advance = sign.Clusters[0].Advance,
        });
    }

    /// <summary>
    /// Marks where a line may begin: after spaces and hyphens, and between characters of scripts that use no spaces. A single letter stays with what
    /// follows its hyphen, as in "e-mail".
    /// </summary>
    private static void MarkBreaks(ReadOnlySpan<char> characters, List<TextCluster> clusters)
    {
        // The span gives access to the structs inside the list, so MayBegin is set in place. The
        // list must not grow or shrink while the span is in use.
        var all = System.Runtime.InteropServices.CollectionsMarshal.AsSpan(clusters);
        for (var i = 1; i < all.Length; i++)
        {
            ref readonly var before = ref all[i - 1];
            ref var cluster = ref all[i];
            // Spaces and line breaks are never marked, so they stay with the line before them.
            if (cluster.Kind is ClusterKind.Blank or ClusterKind.NewLine)
                continue;

            var first = characters[cluster.Character];
            var last = characters[before.End - 1];
            // The hyphen rule needs two letter clusters before the hyphen and a letter after it.
            // In "well-known" a line may begin at "k"; in "e-mail" the "m" has index 2, so i > 2
            // fails. The last rule covers wide characters and pictures, except beside a no-break
            // space or where the two sign lists forbid it.
            cluster.MayBegin = before.Kind == ClusterKind.Blank
                || (last is '-' or '\u2010' or '\u2013' or '\u2014' && i > 2 && all[i - 2].Kind == ClusterKind.Letters && all[i - 3].Kind == ClusterKind.Letters && char.IsLetter(first))
                || ((IsWide(first) || IsWide(last) || cluster.Kind == ClusterKind.Picture || before.Kind == ClusterKind.Picture)
                    && !NeverFirst.Contains(first) && !NeverLast.Contains(last) && last != '\u00A0' && first != '\u00A0');
        }
    }

    /// <summary>
    /// Combining characters stay in the run whatever their style. Otherwise only the face, the use
    /// of ligatures or a picture ends it, so a change of colour alone does not break up the
    /// shaping.
    /// </summary>
    private bool Continues(StyledText text, int at, Font font, FontFace face, bool hasLigatures, in TextFormat format)
    {
        var characters = text.Characters;
        if (TextCluster.Extends(characters[at]))
            return true;

        ref readonly var style = ref text.Styles[text.StyleNumber(at)];
        var rest = characters[at..];
        return FaceFor(font, style.Style, rest) == face && HasLigatures(style, format) == hasLigatures && !TryFindPicture(rest, face, out _, out _);
    }

    /// <summary>
    /// Returns the font face for the next character: the text's own font, the first fallback that
    /// has the character, or the emoji font.
    /// </summary>
    private FontFace FaceFor(Font font, FontStyle style, ReadOnlySpan<char> text)
    {
        var face = font.Face(style);
        // Control characters and broken surrogate pairs can't be looked up in a font, so they keep
        // the text's own face.
        if (text[0] < ' ' || !TryReadRune(text, out var rune) || face.Covers(rune))
            return face;

        foreach (var fallback in fonts.Fallbacks)
        {
            if (fallback.Face(style) is var other && other.Covers(rune))
                return other;
        }

        return fonts.Emojis.Face is { } emojis && emojis.Covers(rune) ? emojis : face;
    }

    private bool TryFindPicture(ReadOnlySpan<char> text, FontFace face, out EmojiPicture picture, out int length)
    {
        picture = default;
        length = 0;
        var isPictureWanted = text.Length > 1 && text[1] == '\uFE0F';
        if (fonts.Emojis.IsEmpty || (text[0] < '\u2000' && !isPictureWanted) || !TryReadRune(text, out var rune))
            return false;

        // A picture is used if the variation selector U+FE0F asks for it, if the face is the emoji
        // font's own, or if the face lacks the character. Without the selector, characters below
        // U+2000, such as digits, have already been turned down.
        return (isPictureWanted || fonts.Emojis.Owns(face) || !face.Covers(rune)) && fonts.Emojis.TryFind(text, out picture, out length);
    }

    private static bool TryReadRune(ReadOnlySpan<char> text, out Rune rune) =>
        Rune.DecodeFromUtf16(text, out rune, out _) == System.Buffers.OperationStatus.Done;
}
