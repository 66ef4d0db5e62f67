using System.Globalization;
using Engine.Drawing;

namespace Engine.Text;

/// <summary>Finds the picture of an emoji that fonts lack, in the sheets that were registered.</summary>
public sealed class EmojiTable
{
    private const char PictureSelector = '\uFE0F';
    private const char Joiner = '\u200D';
    private const int LongestEmoji = 40;

    private readonly List<EmojiSheet> sheets = [];
    private readonly Dictionary<string, EmojiPicture> pictures = [];
    private readonly Dictionary<ushort, EmojiDrawing> drawings = [];
    private FontFace? face;

    public IReadOnlyList<EmojiSheet> Sheets => sheets;

    /// <summary>Has the emoji that no sheet shows.</summary>
    public EmojiFont? Font
    {
        get;
        set
        {
            field = value;
            face = null;
            ForgetDrawings();
            MarkChanged();
        }
    }

    internal bool IsEmpty => pictures.Count == 0;

    /// <summary>Draws what has no picture; the same in bold and italic texts.</summary>
    internal FontFace? Face => face ??= Font?.Font.Face(FontStyle.Normal);

    /// <summary>Grows when texts have to be looked through again.</summary>
    internal int Version { get; private set; }

    /// <summary>Registers a sheet; where two show the same emoji, the earlier one counts.</summary>
    public void Add(EmojiSheet sheet)
    {
        sheets.Add(sheet);
        foreach (var (emoji, area) in sheet.Areas)
            pictures.TryAdd(emoji.Replace(PictureSelector.ToString(), ""), new EmojiPicture(sheet.Texture, area));
        MarkChanged();
    }

    public void Clear()
    {
        sheets.Clear();
        pictures.Clear();
        MarkChanged();
    }

    internal bool Owns(FontFace other) => face == other;

    internal EmojiDrawing DrawingOf(ushort glyph)
    {
        if (!drawings.TryGetValue(glyph, out var drawing))
            drawings[glyph] = drawing = new EmojiDrawing(Face!, glyph);
        return drawing;
    }

    internal void ForgetDrawings()
    {
        foreach (var drawing in drawings.Values)
            drawing.Dispose();
        drawings.Clear();
    }

    /// <summary>
    /// Looks for the emoji at the start of a text: as it is, then without its skin tones, then only what stands before
    /// a joiner, unless a font may have the whole.
    /// </summary>
    internal bool TryFind(ReadOnlySpan<char> text, out EmojiPicture picture, out int length)
    {
        length = StringInfo.GetNextTextElementLength(text);
        picture = default;
        if (IsEmpty || length > LongestEmoji)
            return false;

        var emoji = text[..length];
        if (TryFindPlain(emoji, keepTones: true, out picture) || TryFindPlain(emoji, keepTones: false, out picture))
            return true;

        for (var joint = emoji.LastIndexOf(Joiner); joint > 0 && Font is null; joint = emoji.LastIndexOf(Joiner))
        {
            emoji = emoji[..joint];
            length = joint + 1;
            if (TryFindPlain(emoji, keepTones: true, out picture) || TryFindPlain(emoji, keepTones: false, out picture))
                return true;
        }

        return false;
    }

    private bool TryFindPlain(ReadOnlySpan<char> emoji, bool keepTones, out EmojiPicture picture)
    {
        Span<char> plain = stackalloc char[LongestEmoji];
        var length = 0;
        foreach (var rune in emoji.EnumerateRunes())
        {
            if (rune.Value != PictureSelector && (keepTones || rune.Value is < 0x1F3FB or > 0x1F3FF))
                length += rune.EncodeToUtf16(plain[length..]);
        }

        return pictures.GetAlternateLookup<ReadOnlySpan<char>>().TryGetValue(plain[..length], out picture);
    }

    private void MarkChanged()
    {
        Version++;
        App.Current?.Stage.MarkChanged();
    }
}

/// <summary>One emoji of a sheet.</summary>
internal readonly record struct EmojiPicture(Texture Texture, Rect Area);
