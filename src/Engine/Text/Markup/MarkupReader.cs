/*
 * Turns a source string into characters that each carry a complete style and their index in the
 * source. Read goes through the string once; at each "<" of a rich text it calls TryReadTag, which
 * passes the tag to Open or Close. These change the stacks and flag counters, and RefreshStyle
 * then rebuilds the current style from them for the characters that follow. A tag that can't be
 * read changes no state, and its "<" is shown as text. The stacks are fields that Read resets, so
 * an instance can be used again but reads one text at a time.
 */
using System.Globalization;
using System.Numerics;

namespace Engine.Text;

/// <summary>
/// Converts a source text with tags to styled characters. Each kind of tag has its own stack,
/// because texts may close their tags in any order and leave some open.
/// </summary>
internal sealed class MarkupReader
{
    /// <summary>
    /// Counts both brackets. If no "&gt;" is found within this many characters, the "&lt;" is plain
    /// text, which also keeps the search short for each stray "&lt;".
    /// </summary>
    private const int LongestTag = 128;
    private const float SmallCapitals = 0.8f;
    private static readonly Color Marker = new(1f, 1f, 0f, 0.25f);

    /// <summary>
    /// One counter per FontStyle bit, at the index of that bit. Counting lets equal tags nest: in
    /// "&lt;b&gt;&lt;b&gt;x&lt;/b&gt;y" the "y" is still bold. A flag at bit 10 or above would need
    /// a longer array.
    /// </summary>
    private readonly int[] flagCounts = new int[10];
    private readonly Stack<TextLength> sizes = new();
    private readonly Stack<Color> colors = new();
    private readonly Stack<float> alphas = new();
    private readonly Stack<TextLength> pitches = new();
    private readonly Stack<TextLength> spacings = new();
    private readonly Stack<string> materials = new();
    private readonly Stack<Color?> underlines = new();
    private readonly Stack<Color?> strikes = new();
    private readonly Stack<Color> markers = new();
    private FontStyle baseStyle;
    /// <summary>
    /// The style for the next character, derived from baseStyle, the counters and the stacks. Call
    /// RefreshStyle after changing any of them.
    /// </summary>
    private CharacterStyle style;

    public void Read(string source, bool isRich, FontStyle wholeStyle, StyledText into)
    {
        into.Begin(source.Length);
        // Must be set before Reset, which builds the first style from it.
        baseStyle = wholeStyle;
        Reset();
        for (var i = 0; i < source.Length; i++)
        {
            var character = source[i];
            if (isRich && character == '<')
            {
                if (TryReadTag(source, i, into, out var end))
                {
                    // Moves to the ">", and the loop then steps past it.
                    i = end;
                    continue;
                }

                into.Add(character, i, style);
                // A guard directly after a "<" that stays text is left out of the result. It lets
                // a source show something that would otherwise be read as a tag.
                if (i + 1 < source.Length && source[i + 1] == RichText.Guard)
                    i++;
                continue;
            }

            if (character == '\r')
            {
                // Of the pair "\r\n" only the "\n" is added, so it makes one line break; a lone
                // "\r" becomes a line break itself.
                if (i + 1 < source.Length && source[i + 1] == '\n')
                    continue;
                character = '\n';
            }

            Add(character == '\t' ? ' ' : character, i, into);
        }
    }

    private void Add(char character, int source, StyledText into)
    {
        // Upper case wins over the other two. Small capitals change only lower-case letters, so
        // real capitals keep their full size.
        if (style.Has(FontStyle.UpperCase))
        {
            into.Add(char.ToUpperInvariant(character), source, style);
        }
        else if (style.Has(FontStyle.SmallCaps) && char.IsLower(character))
        {
            // Both parts shrink, so the result is 0.8 times the size whatever the unit: 1 em plus
            // 10 units becomes 0.8 em plus 8 units.
            var small = new TextLength(style.Size.Ems * SmallCapitals, style.Size.Units * SmallCapitals);
            into.Add(char.ToUpperInvariant(character), source, style with { Size = small });
        }
        else
        {
            into.Add(style.Has(FontStyle.LowerCase) ? char.ToLowerInvariant(character) : character, source, style);
        }
    }

    private void Reset()
    {
        Array.Clear(flagCounts);
        sizes.Clear();
        colors.Clear();
        alphas.Clear();
        pitches.Clear();
        spacings.Clear();
        materials.Clear();
        underlines.Clear();
        strikes.Clear();
        markers.Clear();
        RefreshStyle();
    }

    private void RefreshStyle()
    {
        // Tags can only add to the flags of the whole text; "</b>" does not end bold that comes
        // from baseStyle.
        var flags = baseStyle;
        for (var bit = 0; bit < flagCounts.Length; bit++)
        {
            if (flagCounts[bit] > 0)
                flags |= (FontStyle)(1 << bit);
        }

        // The innermost open tag of each kind decides alone and nothing is multiplied, so a size
        // of 50% inside another of 50% is still half the text's size. With an empty stack the
        // default applies.
        style = new CharacterStyle
        {
            Style = flags,
            Size = Top(sizes, new TextLength(1f, 0f)),
            Color = colors.TryPeek(out var color) ? color : null,
            Alpha = Top(alphas, 1f),
            Pitch = pitches.TryPeek(out var pitch) ? pitch : null,
            Spacing = Top(spacings, default),
            Material = Top(materials, null!),
            UnderlineColor = Top(underlines, null),
            StrikeColor = Top(strikes, null),
            HighlightColor = Top(markers, Marker),
        };
    }

    private bool TryReadTag(string source, int start, StyledText into, out int end)
    {
        end = source.IndexOf('>', start, Math.Min(LongestTag, source.Length - start));
        // Covers both a missing ">", where end is -1, and the empty "<>". After this the body has
        // at least one character, so body[0] exists.
        if (end < start + 2)
            return false;

        var body = source.AsSpan(start + 1, end - start - 1);
        if (body.Equals("br", StringComparison.OrdinalIgnoreCase))
        {
            into.Add('\n', start, style);
            return true;
        }

        // The short form "<#...>" shares the stack of the color tag, so "</color>" ends it.
        if (body[0] == '#')
        {
            if (!Color.TryParse(body.ToString(), out var color))
                return false;
            colors.Push(color);
        }
        else if (!(body[0] == '/' ? Close(body[1..]) : Open(body)))
        {
            return false;
        }

        RefreshStyle();
        return true;
    }

    /// <summary>
    /// Each case checks its value before it pushes or counts, so a result of false leaves the
    /// stacks and counters as they were.
    /// </summary>
    private bool Open(ReadOnlySpan<char> body)
    {
        // The name ends at the first "=" or space: "color=red" gives "color" and "red", while "u
        // color=red" gives "u" and "color=red".
        var split = body.IndexOfAny('=', ' ');
        var value = split < 0 ? default : body[(split + 1)..].Trim();
        Span<char> name = stackalloc char[12];
        if (!TryLower(split < 0 ? body : body[..split], ref name))
            return false;

        switch (name)
        {
            case "b" or "i" or "lowercase" or "uppercase" or "allcaps" or "smallcaps" or "sup" or "sub":
                // These tags take no value, so "<b x>" stays text.
                return split < 0 && Count(name, 1);
            case "u":
                return TryReadLineColor(value, underlines) && Count(name, 1);
            case "s":
                return TryReadLineColor(value, strikes) && Count(name, 1);
            case "mark":
                var marker = Marker;
                if (!value.IsEmpty && !TryReadColor(value, out marker))
                    return false;
                markers.Push(marker);
                return Count(name, 1);
            case "color":
                return TryReadColor(value, out var color) && Push(colors, color);
            case "alpha":
                return TryReadAlpha(value, out var alpha) && Push(alphas, alpha);
            case "size":
                return TryReadLength(value, isSize: true, out var size) && Push(sizes, size);
            case "mspace":
                return TryReadLength(value, isSize: false, out var pitch) && Push(pitches, pitch);
            case "cspace":
                return TryReadLength(value, isSize: false, out var spacing) && Push(spacings, spacing);
            case "material":
                return !Unquote(value).IsEmpty && Push(materials, Unquote(value).ToString());
            default:
                return false;
        }
    }

    /// <summary>
    /// Accepts only names that Open knows. Underline, strikethrough and mark have both a stack and
    /// a counter, which must change together.
    /// </summary>
    private bool Close(ReadOnlySpan<char> body)
    {
        Span<char> name = stackalloc char[12];
        if (!TryLower(body, ref name))
            return false;

        return name switch
        {
            "b" or "i" or "lowercase" or "uppercase" or "allcaps" or "smallcaps" or "sup" or "sub" => Count(name, -1),
            "u" => Pop(underlines) && Count(name, -1),
            "s" => Pop(strikes) && Count(name, -1),
            "mark" => Pop(markers) && Count(name, -1),
            "color" => Pop(colors),
            "alpha" => Pop(alphas),
            "size" => Pop(sizes),
            "mspace" => Pop(pitches),
            "cspace" => Pop(spacings),
            "material" => Pop(materials),
            _ => false,
        };
    }

    private bool Count(ReadOnlySpan<char> name, int change)
    {
        var flag = name switch
        {
            "b" => FontStyle.Bold,
            "i" => FontStyle.Italic,
            "u" => FontStyle.Underline,
            "s" => FontStyle.Strikethrough,
            "lowercase" => FontStyle.LowerCase,
            "smallcaps" => FontStyle.SmallCaps,
            "sup" => FontStyle.Superscript,
            "sub" => FontStyle.Subscript,
            "mark" => FontStyle.Highlight,
            _ => FontStyle.UpperCase,
        };
        // Each flag must be a single bit, whose position is the index: a flag with the value 4
        // uses counter 2.
        ref var count = ref flagCounts[BitOperations.Log2((uint)flag)];
        // Stops at zero, as a stray "</b>" would otherwise cancel the next "<b>".
        count = Math.Max(0, count + change);
        return true;
    }

    private static T Top<T>(Stack<T> stack, T otherwise) => stack.TryPeek(out var top) ? top : otherwise;

    private static bool Push<T>(Stack<T> stack, T value)
    {
        stack.Push(value);
        return true;
    }

    /// <summary>Ends the last open tag of a kind. A closing tag without an opening one has no effect but is hidden as well.</summary>
    private static bool Pop<T>(Stack<T> stack)
    {
        stack.TryPop(out _);
        return true;
    }

    /// <summary>
    /// Writes into the caller's buffer and narrows the span to the text written, so it can be
    /// compared with whole names. Text longer than the buffer is refused, as no known name is that
    /// long.
    /// </summary>
    private static bool TryLower(ReadOnlySpan<char> text, ref Span<char> lower)
    {
        if (text.Length > lower.Length)
            return false;

        lower = lower[..text.ToLowerInvariant(lower)];
        return true;
    }

    private static ReadOnlySpan<char> Unquote(ReadOnlySpan<char> value) => value.Trim().Trim('"');

    /// <summary>Reads the colour of an underline or strikethrough line. If none is given, the line has the colour of the letters.</summary>
    private static bool TryReadLineColor(ReadOnlySpan<char> value, Stack<Color?> into)
    {
        // Pushes null instead of nothing, so that each closing tag removes the entry of its own
        // opening tag, also when a plain underline is inside a coloured one.
        if (value.IsEmpty)
            return Push(into, null);

        if (value.StartsWith("color=", StringComparison.OrdinalIgnoreCase))
            value = value[6..];
        return TryReadColor(value, out var color) && Push(into, color);
    }

    private static bool TryReadColor(ReadOnlySpan<char> value, out Color color)
    {
        value = Unquote(value);
        if (value.StartsWith("#"))
            return Color.TryParse(value.ToString(), out color);

        Span<char> name = stackalloc char[12];
        color = Color.White;
        if (!TryLower(value, ref name))
            return false;

        Color? named = name switch
        {
            "white" => Color.White,
            "black" => Color.Black,
            "grey" or "gray" => Color.Grey,
            "red" => Color.Red,
            "green" => Color.Green,
            "blue" => Color.Blue,
            "yellow" => new Color(1f, 0.92f, 0.02f),
            "orange" => new Color(1f, 0.5f, 0f),
            "purple" => new Color(0.63f, 0.13f, 0.94f),
            "lightblue" => new Color(0.68f, 0.85f, 0.9f),
            "cyan" => new Color(0f, 1f, 1f),
            "magenta" => new Color(1f, 0f, 1f),
            _ => null,
        };
        color = named ?? Color.White;
        return named is not null;
    }

    private static bool TryReadAlpha(ReadOnlySpan<char> value, out float alpha)
    {
        // Reads hexadecimal digits with or without "#": "#80" is 128, which gives about 0.5.
        // Values above FF do not fit a byte and fail.
        var isRead = byte.TryParse(Unquote(value).TrimStart('#'), NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture, out var part);
        alpha = part / 255f;
        return isRead;
    }

    private static bool TryReadLength(ReadOnlySpan<char> value, bool isSize, out TextLength length)
    {
        length = default;
        value = Unquote(value);
        if (value.IsEmpty)
            return false;

        // In a size, a sign means a change to the text's size: "+4" becomes 1 em plus 4 units, but
        // "24" is 24 units. In other lengths a minus is just a negative number.
        var isChange = isSize && value[0] is '+' or '-';
        var ems = value.EndsWith("%") ? 0.01f : value.EndsWith("em") ? 1f : 0f;
        // The number of characters to cut off as the unit: one for "%", two for "em" or "px". A
        // plain number is in the same units as "px".
        var unit = ems == 0.01f ? 1 : ems == 1f || value.EndsWith("px") ? 2 : 0;
        value = value[..^unit];
        // The parser also accepts "NaN" and can return infinity for huge numbers, either of which
        // would spoil every width computed from it.
        if (!float.TryParse(value, NumberStyles.Float, CultureInfo.InvariantCulture, out var number) || !float.IsFinite(number))
            return false;

        // "50%" gives 0.5 em and "2em" gives 2 em, both without a fixed part.
        length = ems > 0f ? new TextLength(number * ems, 0f) : new TextLength(isSize && isChange ? 1f : 0f, number);
        return true;
    }
}
