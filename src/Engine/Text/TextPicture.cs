/*
 * Splits a laid-out text into parts that share colour, alpha and material, joins the letters of
 * each part into one text blob, and draws the parts with few canvas calls. Build must run again
 * when the text, layout, format or character colours change; the colour and material of the whole
 * text are passed to Draw, so changing them needs no rebuild. Sort gives each cluster and line
 * tail its part number, from which Join collects letters and AddBars places lines. Highlights and
 * emoji bypass the parts and are drawn below and above them.
 */
using System.Runtime.InteropServices;
using Engine.Drawing;
using SkiaSharp;

namespace Engine.Text;

/// <summary>Keeps a laid-out text as a few prepared parts, so that drawing it again costs almost nothing.</summary>
internal sealed class TextPicture : IDisposable
{
    private static readonly SKSamplingOptions Smooth = new(SKFilterMode.Linear, SKMipmapMode.Linear);

    private readonly List<TextPart> parts = [];
    /// <summary>
    /// The part number of each cluster of the layout, or -1 if the cluster is hidden or an emoji.
    /// </summary>
    private readonly List<int> partOfCluster = [];
    /// <summary>
    /// One entry per line, in the order of the lines: the part of the line's tail, or -1 without
    /// one.
    /// </summary>
    private readonly List<int> partOfTail = [];
    private readonly List<(SKRect Area, Color Color)> markers = [];
    private readonly List<(EmojiPicture Picture, SKRect Area, float Alpha)> emojis = [];
    private readonly List<(EmojiDrawing Drawing, SKPoint Place, float Size, float Alpha)> drawings = [];
    /// <summary>
    /// The glyphs of the run being collected, with their points at the same indexes. Add fills both
    /// lists and Flush empties them.
    /// </summary>
    private readonly List<ushort> glyphs = [];
    private readonly List<SKPoint> points = [];
    private readonly SKPaint paint = new() { IsAntialias = true };
    private GradientPaint? gradient;
    private float size;

    /// <summary>Increases each time the picture is built.</summary>
    public int Version { get; private set; }

    public void Build(StyledText text, TextLayout layout, in TextFormat format, IReadOnlyDictionary<int, Color>? characterColors)
    {
        Clear();
        Version++;
        size = layout.Size;
        gradient = format.Gradient is { } corners ? new GradientPaint(corners, layout) : null;
        // The order matters: Join reads the part numbers that Sort assigns. AddBars comes last
        // because it can append parts that hold only bars, which need no Join and are drawn after
        // the parts with letters.
        Sort(text, layout, characterColors);
        for (var i = 0; i < parts.Count; i++)
            parts[i].Letters = Join(text, layout, i);
        foreach (ref readonly var line in layout.Lines)
            AddBars(text, layout, line);
    }

    /// <summary>Tells the draw context which materials and textures the picture uses, so that it is drawn again if they change.</summary>
    public void Sign(DrawContext context, Material? material)
    {
        foreach (var part in parts)
        {
            // Finds the material in the same way as Draw, so that materials named by a style are
            // watched too.
            if (MaterialOf(part, material) is { } inked)
                context.Sign(inked);
        }

        foreach (var (picture, _, _) in emojis)
        {
            if (picture.Texture.IsAlive())
                context.Sign(picture.Texture);
        }
    }

    /// <summary>Draws the text. The origin of the canvas must be the upper-left corner of the text's box, with y pointing down.</summary>
    public void Draw(SKCanvas canvas, Color color, Material? material)
    {
        foreach (var (area, marker) in markers)
            Fill(canvas, area, marker.WithAlpha(marker.A * color.A));

        foreach (var part in parts)
        {
            var shown = part.Look.On(color);
            if (shown.A <= 0f)
                continue;

            // The gradient stands in for the colour of the whole text, so parts with a colour of
            // their own are drawn without it.
            var shader = part.Look.Color is null ? gradient?.ShaderFor(color) : null;
            // Without a material, the shared paint is enough. Otherwise the part keeps its own
            // TextInk, because that remembers its paints for just one material and size.
            if (MaterialOf(part, material) is { } inked)
            {
                (part.Ink ??= new TextInk()).Draw(canvas, part, shown, shader, inked, size);
                continue;
            }

            paint.Color = shown.ToSkia();
            paint.Shader = shader;
            part.Draw(canvas, paint);
            // Highlights and emoji use the same paint and must not pick up the gradient.
            paint.Shader = null;
        }

        foreach (var (drawing, place, its, alpha) in drawings)
            drawing.Draw(canvas, place, its, paint, App.Fonts.Emojis.Font!, alpha * color.A);

        foreach (var (picture, area, alpha) in emojis)
        {
            if (!picture.Texture.IsAlive() || alpha * color.A <= 0f)
                continue;

            var source = picture.Area;
            // Picture areas count y from the bottom of the texture, image rows from the top. In a
            // texture 256 high, an area from y 192 to 256 starts at row 0.
            var top = picture.Texture.Height - source.YMax;
            paint.Color = Color.White.WithAlpha(alpha * color.A).ToSkia();
            canvas.DrawImage(picture.Texture.Image, new SKRect(source.XMin, top, source.XMax, top + source.Height), area, Smooth, paint);
        }
    }

    public void Dispose()
    {
        Clear();
        paint.Dispose();
    }

    private static TextLook LookOf(StyledText text, in TextCluster cluster, IReadOnlyDictionary<int, Color>? characterColors)
    {
        ref readonly var style = ref text.Styles[cluster.Style];
        // A colour set for a single character, found by its index in the source text, wins over
        // the colour of the style. If both are missing, null lets the part follow the whole text.
        var color = characterColors is not null && characterColors.TryGetValue(text.Source(cluster.Character), out var own) ? own : style.Color;
        return new TextLook(color, style.Alpha, style.Material);
    }

    /// <summary>
    /// A name that is not found falls back to the material of the whole text, which may be null as
    /// well.
    /// </summary>
    private static Material? MaterialOf(TextPart part, Material? material) =>
        (part.Look.Material is { } name ? App.Fonts.FindMaterial(name) : null) ?? material;

    private void Clear()
    {
        foreach (var part in parts)
            part.Dispose();
        parts.Clear();
        partOfCluster.Clear();
        partOfTail.Clear();
        markers.Clear();
        emojis.Clear();
        drawings.Clear();
        gradient?.Dispose();
    }

    private void Fill(SKCanvas canvas, SKRect area, Color color)
    {
        paint.Color = color.ToSkia();
        canvas.DrawRect(area, paint);
    }

    /// <summary>
    /// Returns the part with an equal look or appends a new one. Font face and size are not
    /// compared, because Join separates those into runs within a part.
    /// </summary>
    private int PartFor(in TextLook look)
    {
        for (var i = parts.Count - 1; i >= 0; i--)
        {
            if (parts[i].Look == look)
                return i;
        }

        parts.Add(new TextPart(look));
        return parts.Count - 1;
    }

    /// <summary>Assigns each visible cluster to a part. Emoji are collected in lists of their own.</summary>
    private void Sort(StyledText text, TextLayout layout, IReadOnlyDictionary<int, Color>? characterColors)
    {
        CollectionsMarshal.SetCount(partOfCluster, layout.Clusters.Length);
        // SetCount does not initialise the entries it adds, so each must be set to -1 before the
        // visible clusters get their numbers.
        CollectionsMarshal.AsSpan(partOfCluster).Fill(-1);
        foreach (ref readonly var line in layout.Lines)
        {
            for (var i = line.First; i < line.ShownEnd; i++)
            {
                ref readonly var cluster = ref layout.Clusters[i];
                if (cluster.Kind == ClusterKind.Picture)
                    AddEmoji(text, layout, line, cluster);
                else if (App.Fonts.Emojis.Owns(cluster.Face) && cluster.Shape is { } shape)
                    AddDrawings(text, layout, line, cluster, shape);
                else
                    partOfCluster[i] = PartFor(LookOf(text, cluster, characterColors));
            }

            // The tail takes its look from the cluster at TailModel, so without such a cluster it
            // is not drawn.
            var hasTail = line.HasTail && line.TailModel < layout.Clusters.Length;
            partOfTail.Add(hasTail ? PartFor(LookOf(text, layout.Clusters[line.TailModel], characterColors)) : -1);
        }
    }

    private void AddEmoji(StyledText text, TextLayout layout, in TextLine line, in TextCluster cluster)
    {
        ref readonly var style = ref text.Styles[cluster.Style];
        var size = TextLayout.SizeOf(style, layout.Size);
        var height = TextLayout.EmojiHeight * size;
        var width = cluster.Advance * size;
        // With a pitch, the picture is centred in the width reserved for it: a picture 20 wide in
        // a cluster 30 wide moves right by 5.
        var left = cluster.X + (style.Pitch is null ? 0f : (cluster.Width - width) / 2f);

        // The picture is centred on the middle of the capital letters.
        var middle = line.Baseline - TextLayout.RiseOf(style, layout.Size) - cluster.Face.CapHeight * size / 2f;
        emojis.Add((cluster.Picture, new SKRect(left, middle - height / 2f, left + width, middle + height / 2f), style.Alpha));
    }

    private void AddDrawings(StyledText text, TextLayout layout, in TextLine line, in TextCluster cluster, ShapedText shape)
    {
        ref readonly var style = ref text.Styles[cluster.Style];
        var size = TextLayout.SizeOf(style, layout.Size);
        var baseline = line.Baseline - TextLayout.RiseOf(style, layout.Size);
        var left = cluster.X + (style.Pitch is { } pitch ? (pitch.At(size) - cluster.Advance * size) / 2f : 0f);
        for (var g = cluster.Glyph; g < cluster.Glyph + cluster.GlyphCount; g++)
        {
            // Places are stored for a text size of 1 and count from the start of the cluster, so
            // they are scaled before the position is added.
            var place = shape.Places[g] * size;
            drawings.Add((App.Fonts.Emojis.DrawingOf(shape.Glyphs[g]), new SKPoint(left + place.X, baseline + place.Y), size, style.Alpha));
        }
    }

    private SKTextBlob? Join(StyledText text, TextLayout layout, int part)
    {
        using var builder = new SKTextBlobBuilder();
        FontFace? face = null;
        var size = 0f;
        for (var number = 0; number < layout.Lines.Length; number++)
        {
            ref readonly var line = ref layout.Lines[number];
            for (var i = line.First; i < line.ShownEnd; i++)
            {
                ref readonly var cluster = ref layout.Clusters[i];
                // Blanks have a part number only so that underlines run on through spaces; they
                // add no glyphs.
                if (partOfCluster[i] != part || cluster.Shape is null || cluster.Kind == ClusterKind.Blank)
                    continue;

                ref readonly var style = ref text.Styles[cluster.Style];
                var own = TextLayout.SizeOf(style, layout.Size);
                // A run has a single font and size, so the glyphs collected so far are written
                // with the old values before the new ones are taken over.
                if (cluster.Face != face || own != size)
                    Flush(builder, face, size);
                (face, size) = (cluster.Face, own);

                // The natural width is the advance times the size. With a pitch, half of the
                // difference is added on the left: a pitch of 30 and an advance of 0.5 at size 40
                // give 5.
                var x = cluster.X + (style.Pitch is { } pitch ? (pitch.At(own) - cluster.Advance * own) / 2f : 0f);
                Add(cluster.Shape, cluster.Glyph, cluster.GlyphCount, x, line.Baseline - TextLayout.RiseOf(style, layout.Size), own);
            }

            if (partOfTail[number] == part)
            {
                var model = layout.Clusters[line.TailModel];
                var own = TextLayout.SizeOf(text.Styles[model.Style], layout.Size);
                if (model.Face != face || own != size)
                    Flush(builder, face, size);
                (face, size) = (model.Face, own);
                var tail = line.TailIn(model.Face);
                // The width of the line includes the tail, so the tail starts one advance before
                // the line's right end.
                Add(tail, 0, tail.Glyphs.Length, line.X + line.Width - tail.Clusters[0].Advance * own, line.Baseline, own);
            }
        }

        // The last run has no successor that would trigger its writing. If no run was written at
        // all, the blob is null and the part draws only its bars.
        Flush(builder, face, size);
        return builder.Build();
    }

    private void Add(ShapedText shape, int first, int count, float x, float y, float size)
    {
        for (var g = first; g < first + count; g++)
        {
            glyphs.Add(shape.Glyphs[g]);
            points.Add(new SKPoint(x + shape.Places[g].X * size, y + shape.Places[g].Y * size));
        }
    }

    private void Flush(SKTextBlobBuilder builder, FontFace? face, float size)
    {
        if (face is not null && glyphs.Count > 0 && size > 0f)
        {
            // The pen belongs to the font face and keeps the size of its last use, so the size is
            // set anew for each run.
            face.Pen.Size = size;
            builder.AddPositionedRun(CollectionsMarshal.AsSpan(glyphs), face.Pen, CollectionsMarshal.AsSpan(points));
        }

        glyphs.Clear();
        points.Clear();
    }

    /// <summary>Adds highlights, underlines and strikethrough lines. Neighbouring characters that look alike share one bar.</summary>
    private void AddBars(StyledText text, TextLayout layout, in TextLine line)
    {
        for (var i = line.First; i < line.ShownEnd;)
        {
            var number = layout.Clusters[i].Style;
            var left = float.PositiveInfinity;
            var right = float.NegativeInfinity;
            var first = layout.Clusters[i];
            var part = partOfCluster[i];
            // Equal styles share one number, so comparing numbers is enough. The first cluster
            // always matches itself, which moves i forward and lets the outer loop end. A change
            // of part also ends the bar, for instance where a single character has its own colour.
            for (; i < line.ShownEnd && layout.Clusters[i].Style == number && partOfCluster[i] == part; i++)
            {
                left = Math.Min(left, layout.Clusters[i].X);
                right = Math.Max(right, layout.Clusters[i].X + layout.Clusters[i].Width);
            }

            ref readonly var style = ref text.Styles[number];
            var size = TextLayout.SizeOf(style, layout.Size);
            var baseline = line.Baseline - TextLayout.RiseOf(style, layout.Size);
            // Highlights span the full height of the line and go into a separate list, which Draw
            // paints before any letters.
            if (style.Has(FontStyle.Highlight))
                markers.Add((new SKRect(left, line.Top, right, line.Bottom), style.HighlightColor * new Color(1f, 1f, 1f, style.Alpha)));
            if (style.Has(FontStyle.Underline))
                AddBar(first.Face.UnderlinePlace, style.UnderlineColor, style, part);
            if (style.Has(FontStyle.Strikethrough))
                AddBar(first.Face.StrikePlace, style.StrikeColor, style, part);

            void AddBar(float place, Color? color, in CharacterStyle its, int lettersPart)
            {
                // Place and line width are relative to the text size, and positive places lie
                // below the baseline. At size 40, a place of 0.1 and a width of 0.05 give a bar
                // from 3 to 5 below it.
                var thickness = first.Face.LineWidth * size;
                var middle = baseline + place * size;
                // A bar without its own colour joins the part of its letters and so shares their
                // colour, gradient and material effects. Emoji have no part, so their bars, like
                // coloured ones, go to a part found by look.
                var target = color is null && lettersPart >= 0 ? lettersPart : PartFor(new TextLook(color ?? its.Color, its.Alpha, its.Material));
                parts[target].Bars.Add(new SKRect(left, middle - thickness / 2f, right, middle + thickness / 2f));
            }
        }
    }
}
