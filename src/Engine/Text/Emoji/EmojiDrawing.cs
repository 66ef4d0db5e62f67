using SkiaSharp;

namespace Engine.Text;

/// <summary>
/// An emoji drawn from the outlines of a font, with a filled body behind its lines.
/// Coordinates are in hundredths of an em, with y pointing down from the baseline.
/// </summary>
internal sealed class EmojiDrawing : IDisposable
{
    private const float UnitsPerEm = 100f;

    /// <summary>The widest gap in an outline that still counts as closed.</summary>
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

    /// <summary>
    /// Finds the area that the lines enclose: thickens them until all gaps are closed, fills the
    /// result, and removes the added thickness again.
    /// </summary>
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

    /// <summary>Fills all outlines. Curves become straight pieces, which nobody sees, because the lines will cover the edge.</summary>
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
                    // The outline of a hole runs in the other direction. Reversing it fills the hole too.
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
