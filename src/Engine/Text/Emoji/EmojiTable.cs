using System.Globalization;
using Engine.Drawing;

namespace Engine.Text;

/// <summary>Finds pictures for emoji that the fonts lack, in the registered sheets.</summary>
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

    /// <summary>The font for emoji that no sheet contains.</summary>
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

    /// <summary>The font face for emoji without a picture. Bold and italic texts use the same one.</summary>
    internal FontFace? Face => face ??= Font?.Font.Face(FontStyle.Normal);

    /// <summary>Increases when the available emoji change, so that texts know that they must be shaped again.</summary>
    internal int Version { get; private set; }

    /// <summary>Registers a sheet. If several sheets contain the same emoji, the earliest is used.</summary>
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
    /// Finds a picture for the emoji at the start of a text: first for the exact emoji, then without its skin tones.
    /// If there is no emoji font that may have the whole emoji, it finally tries only the part before a joiner.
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

/// <summary>The picture of one emoji in a sheet.</summary>
internal readonly record struct EmojiPicture(Texture Texture, Rect Area);
