using SkiaSharp;

namespace Engine.Text;

/// <summary>A glyph of an emoji font as a figure with a body. In hundredths of an em, y down from the baseline.</summary>
internal sealed class EmojiDrawing : IDisposable
{
    private const float UnitsPerEm = 100f;

    /// <summary>Outlines have gaps up to this width.</summary>
    private const float Gap = 14f;

    private readonly SKPath lines;
    private readonly SKPath body;

    public EmojiDrawing(FontFace face, ushort glyph)
    {
        face.Pen.Size = UnitsPerEm;
        lines = face.Pen.GetGlyphPath(glyph) ?? new SKPath();
        body = BodyOf(lines);
    }

    public void Draw(SKCanvas canvas, SKPoint place, float size, SKPaint paint, EmojiFont look, float alpha)
    {
        canvas.Save();
        canvas.Translate(place);
        canvas.Scale(size / UnitsPerEm);
        paint.Color = look.Body.WithAlpha(look.Body.A * alpha).ToSkia();
        canvas.DrawPath(body, paint);
        paint.Color = look.Line.WithAlpha(look.Line.A * alpha).ToSkia();
        canvas.DrawPath(lines, paint);
        canvas.Restore();
    }

    public void Dispose()
    {
        lines.Dispose();
        body.Dispose();
    }

    /// <summary>All that the lines enclose: they are made so broad that no gap is left, filled, and what they have grown is cut off again.</summary>
    private static SKPath BodyOf(SKPath lines)
    {
        using var brush = new SKPaint { Style = SKPaintStyle.StrokeAndFill, StrokeWidth = Gap, StrokeJoin = SKStrokeJoin.Round };
        using var broad = brush.GetFillPath(lines)!;
        using var union = broad.Simplify();
        using var filled = Fill(union);
        using var whole = filled.Simplify();
        brush.Style = SKPaintStyle.Stroke;
        using var edge = brush.GetFillPath(whole)!;
        return whole.Op(edge, SKPathOp.Difference);
    }

    /// <summary>Its edge will lie below the lines, so corners in place of curves are not seen.</summary>
    private static SKPath Fill(SKPath lines)
    {
        using var filled = new SKPathBuilder();
        using var steps = lines.CreateIterator(forceClose: true);
        var contour = new List<SKPoint>();
        var points = new SKPoint[4];
        for (var step = steps.Next(points); step != SKPathVerb.Done; step = steps.Next(points))
        {
            switch (step)
            {
                case SKPathVerb.Move:
                    contour.Clear();
                    contour.Add(points[0]);
                    break;
                case SKPathVerb.Line:
                    contour.Add(points[1]);
                    break;
                case SKPathVerb.Quad or SKPathVerb.Conic:
                    contour.Add(new SKPoint((points[0].X + 2f * points[1].X + points[2].X) / 4f, (points[0].Y + 2f * points[1].Y + points[2].Y) / 4f));
                    contour.Add(points[2]);
                    break;
                case SKPathVerb.Close:
                    // A hole runs the other way round.
                    if (AreaOf(contour) < 0f)
                        contour.Reverse();
                    filled.AddPoly([.. contour], close: true);
                    break;
            }
        }

        return filled.Detach();
    }

    private static float AreaOf(List<SKPoint> contour) => contour
        .Zip(contour.Skip(1).Append(contour[0]), static (from, to) => from.X * to.Y - to.X * from.Y)
        .Sum();
}
