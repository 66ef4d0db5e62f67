using System.Numerics;
using System.Text;
using HarfBuzzSharp;
using SkiaSharp;
using SkiaSharp.HarfBuzz;

namespace Engine.Text;

/// <summary>One cut of a font. It knows the measures of the font, converts text to glyphs and draws them.</summary>
internal sealed class FontFace : IDisposable
{
    /// <summary>The total length of cached texts at which the newer half of the cache replaces the older half.</summary>
    private const int CharactersInHalf = 60_000;

    private const float LeastLineWidth = 0.07f;

    private static readonly Feature[] NoLigatures = [Feature.Parse("-liga"), Feature.Parse("-clig")];

    private readonly SKTypeface typeface;
    private readonly HarfBuzzSharp.Font shaper;
    private readonly HarfBuzzSharp.Buffer buffer = new();
    private readonly float unitsPerEm;
    private readonly byte[] coverage = new byte[char.MaxValue + 1];
    private readonly ShapeCache[] caches = [new(), new(), new(), new()];

    private FontFace(SKTypeface typeface, bool embolden, bool slant)
    {
        this.typeface = typeface;
        unitsPerEm = typeface.UnitsPerEm;
        using var stream = typeface.OpenStream(out var index);
        using var blob = stream.ToHarfBuzzBlob();
        using var face = new Face(blob, index);
        shaper = new HarfBuzzSharp.Font(face);
        shaper.SetScale(typeface.UnitsPerEm, typeface.UnitsPerEm);
        shaper.SetFunctionsOpenType();

        Pen = new SKFont(typeface, 1f)
        {
            Hinting = SKFontHinting.None,
            Subpixel = true,
            LinearMetrics = true,
            Edging = SKFontEdging.Antialias,
            Embolden = embolden,
            SkewX = slant ? -0.2f : 0f,
        };
        var metrics = Pen.Metrics;
        Ascent = -metrics.Ascent;
        Descent = metrics.Descent + metrics.Leading;
        CapHeight = metrics.CapHeight > 0f ? metrics.CapHeight : Ascent * 0.7f;
        UnderlinePlace = metrics.UnderlinePosition ?? Descent / 2f;
        StrikePlace = metrics.StrikeoutPosition ?? -CapHeight / 2f;
        LineWidth = Math.Max(LeastLineWidth, metrics.UnderlineThickness ?? 0f);
    }

    /// <summary>The font object for drawing. Set its size before each use.</summary>
    public SKFont Pen { get; }

    /// <summary>The height above the baseline. This and all other measures of the class are in ems.</summary>
    public float Ascent { get; }

    public float Descent { get; }

    public float CapHeight { get; }

    /// <summary>The distance of the underline below the baseline.</summary>
    public float UnderlinePlace { get; }

    /// <summary>The distance of the strikethrough line below the baseline. It is negative, because the line is above.</summary>
    public float StrikePlace { get; }

    public float LineWidth { get; }

    /// <summary>The ellipsis that ends a shortened text.</summary>
    public ShapedText Dots => Shape("…", rightToLeft: false, ligatures: true);

    /// <summary>The hyphen for a line that ends inside a word.</summary>
    public ShapedText Hyphen => Shape("-", rightToLeft: false, ligatures: true);

    public static FontFace Load(string path, bool embolden = false, bool slant = false)
    {
        if (!File.Exists(path))
            throw new FileNotFoundException("The file does not exist.", path);

        var typeface = SKTypeface.FromFile(path);
        if (typeface is null || typeface.GlyphCount == 0)
            throw new InvalidDataException("The file is no font or is damaged.");
        return new FontFace(typeface, embolden, slant);
    }

    public bool Covers(Rune rune)
    {
        if (!rune.IsBmp)
            return Pen.ContainsGlyph(rune.Value);

        ref var known = ref coverage[rune.Value];
        if (known == 0)
            known = Pen.ContainsGlyph(rune.Value) ? (byte)1 : (byte)2;
        return known == 1;
    }

    public ShapedText Shape(ReadOnlySpan<char> text, bool rightToLeft, bool ligatures)
    {
        var cache = caches[(rightToLeft ? 1 : 0) + (ligatures ? 2 : 0)];
        return cache.Find(text) ?? cache.Add(text, ShapeAnew(text, rightToLeft, ligatures));
    }

    /// <summary>The box around the visible part of a glyph, with y pointing down.</summary>
    public SKRect InkOf(ushort glyph) => shaper.TryGetGlyphExtents(glyph, out var extents)
        ? new SKRect(
            extents.XBearing / unitsPerEm, -extents.YBearing / unitsPerEm,
            (extents.XBearing + extents.Width) / unitsPerEm, -(extents.YBearing + extents.Height) / unitsPerEm)
        : SKRect.Empty;

    public void Dispose()
    {
        Pen.Dispose();
        buffer.Dispose();
        shaper.Dispose();
        typeface.Dispose();
    }

    private ShapedText ShapeAnew(ReadOnlySpan<char> text, bool rightToLeft, bool ligatures)
    {
        buffer.ClearContents();
        buffer.AddUtf16(text);
        buffer.GuessSegmentProperties();
        buffer.Direction = rightToLeft ? Direction.RightToLeft : Direction.LeftToRight;
        shaper.Shape(buffer, ligatures ? [] : NoLigatures);

        var infos = buffer.GetGlyphInfoSpan();
        var positions = buffer.GetGlyphPositionSpan();
        var glyphs = new ushort[infos.Length];
        var places = new Vector2[infos.Length];
        var clusters = new List<ShapedCluster>(infos.Length);
        for (var first = 0; first < infos.Length;)
        {
            var pen = 0f;
            var next = first;
            for (; next < infos.Length && infos[next].Cluster == infos[first].Cluster; next++)
            {
                glyphs[next] = (ushort)infos[next].Codepoint;
                places[next] = new Vector2(pen + positions[next].XOffset / unitsPerEm, -positions[next].YOffset / unitsPerEm);
                pen += positions[next].XAdvance / unitsPerEm;
            }

            clusters.Add(new ShapedCluster((int)infos[first].Cluster, 0, first, next - first, pen));
            first = next;
        }

        if (rightToLeft)
            clusters.Reverse();
        for (var i = 0; i < clusters.Count; i++)
        {
            var end = i + 1 < clusters.Count ? clusters[i + 1].Character : text.Length;
            clusters[i] = clusters[i] with { CharacterCount = end - clusters[i].Character };
        }

        return new ShapedText(glyphs, places, [.. clusters]);
    }

    /// <summary>Keeps recently used texts in two halves. When the newer half is full, it replaces the older one.</summary>
    private sealed class ShapeCache
    {
        private Dictionary<string, ShapedText> newer = [];
        private Dictionary<string, ShapedText> older = [];
        private int characters;

        public ShapedText? Find(ReadOnlySpan<char> text)
        {
            if (newer.GetAlternateLookup<ReadOnlySpan<char>>().TryGetValue(text, out var shaped))
                return shaped;

            return older.GetAlternateLookup<ReadOnlySpan<char>>().TryGetValue(text, out shaped) ? Add(text, shaped) : null;
        }

        public ShapedText Add(ReadOnlySpan<char> text, ShapedText shaped)
        {
            if (characters > CharactersInHalf)
            {
                older = newer;
                newer = [];
                characters = 0;
            }

            newer[text.ToString()] = shaped;
            characters += text.Length;
            return shaped;
        }
    }
}
