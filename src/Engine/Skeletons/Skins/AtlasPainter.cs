/*
 * Lays out the pieces at a common scale that falls until the sheet fits, then paints them in
 * parallel straight into the memory of one bitmap, which becomes the atlas picture. Pieces at full
 * density are painted in place, the others by way of an intermediate surface. Places and results
 * keep the order of the pieces, so one index links them.
 */
using Engine.Drawing;
using SkiaSharp;

namespace Engine.Skeletons;

/// <summary>Paints attachments side by side into a new atlas. May run on any thread.</summary>
/// <param name="mostDensity">The most pixels to use per unit of the skeleton file.</param>
internal sealed class AtlasPainter(List<AtlasPiece> pieces, PackOptions options, float mostDensity)
{
    private const float ShrinkStep = 0.85f;
    private const float LeastShare = 0.01f;

    private static readonly SKSamplingOptions Shrinking = new(SKFilterMode.Linear, SKMipmapMode.Linear);

    private readonly Dictionary<AtlasPage, SKImage> sources = [];

    public Atlas Paint(int threads, CancellationToken token)
    {
        var share = 1f;
        var shelves = Arrange(share);
        // At a limit of 4096, a sheet 5000 pixels wide shrinks to about 4250, then to about 3612.
        // LeastShare ends the loop even if gaps and minimum sizes alone exceed the limit.
        while (Math.Max(shelves.Size.Width, shelves.Size.Height) > options.MaxSize && share > LeastShare)
            shelves = Arrange(share *= ShrinkStep);

        // Filled before the workers start, because they may read a dictionary together but not add
        // to it.
        foreach (var page in pieces.SelectMany(piece => piece.Layers).Select(layer => layer.Source.Page).Distinct())
            sources[page] = page.ReadPixels();

        using var atlas = AtlasMemory.Clear(PictureDecoder.ImageInfo(shelves.Size.Width, shelves.Size.Height));
        var places = shelves.Places.ToArray();
        var placed = new (AtlasPiece, SKRectI, Rect)[pieces.Count];
        Parallel.For(0, pieces.Count, new ParallelOptions { MaxDegreeOfParallelism = threads, CancellationToken = token }, i =>
        {
            var (piece, place) = (pieces[i], places[i]);
            // Workers share the atlas memory without locks, since their places do not overlap.
            using var part = SKSurface.Create(PictureDecoder.ImageInfo(place.Width, place.Height), atlas.GetAddress(place.Left, place.Top), atlas.RowBytes);
            if (IsShrunk(piece, share))
            {
                placed[i] = (piece, place, PaintShrunk(part.Canvas, piece, SKRectI.Create(place.Size)));
            }
            else
            {
                PaintLayers(part.Canvas, piece);
                placed[i] = (piece, place, piece.Area);
            }
        });

        // An immutable bitmap lets the image share the pixels instead of copying them.
        atlas.SetImmutable();
        return new Atlas(SKImage.FromBitmap(atlas), [.. placed]);
    }

    private static SKSizeI SizeOf(AtlasPiece piece, float density) =>
        new(Math.Max(1, (int)MathF.Round(piece.Area.Width * density)), Math.Max(1, (int)MathF.Round(piece.Area.Height * density)));

    /// <summary>
    /// Arrange and Paint must get the same answer: it decides whether a place has the two extra
    /// pixels that PaintShrunk takes off again.
    /// </summary>
    private bool IsShrunk(AtlasPiece piece, float share) => share < 1f || mostDensity < piece.Density;

    private Shelves Arrange(float share) => Shelves.Fill(
        [.. pieces.Select(piece => SizeOf(piece, Math.Min(piece.Density, mostDensity) * share) + (IsShrunk(piece, share) ? new SKSizeI(2, 2) : SKSizeI.Empty))],
        options.Gap);

    /// <summary>
    /// Merges the layers of a piece before shrinking it, or their edges would show. A transparent
    /// pixel all round keeps the outline smooth.
    /// </summary>
    private Rect PaintShrunk(SKCanvas canvas, AtlasPiece piece, SKRectI place)
    {
        var size = SizeOf(piece, piece.Density);
        using var full = SKSurface.Create(PictureDecoder.ImageInfo(size.Width, size.Height));
        PaintLayers(full.Canvas, piece);
        using var picture = full.Snapshot();
        place.Inflate(-1, -1);
        canvas.DrawImage(picture, place, Shrinking);

        // The transparent border belongs to the place, so the area grows by one pixel's worth of
        // units per side: 100 units on 50 inner pixels become 104 units on 52.
        var (area, x, y) = (piece.Area, piece.Area.Width / place.Width, piece.Area.Height / place.Height);
        return Rect.FromEdges(area.XMin - x, area.YMin - y, area.XMax + x, area.YMax + y);
    }

    private void PaintLayers(SKCanvas canvas, AtlasPiece piece)
    {
        using var paint = new SKPaint();
        foreach (var (layer, tint) in piece.Layers)
        {
            using var filter = tint == Color.White ? null : SKColorFilter.CreateBlendMode(tint.ToSkia(), SKBlendMode.Modulate);
            paint.ColorFilter = filter;
            // Areas count y upwards and the canvas downwards, so the top is measured from YMax: 10
            // against a layer's 8 at density 2 gives 4 pixels.
            var place = SKRect.Create(
                MathF.Round((layer.Area.XMin - piece.Area.XMin) * piece.Density),
                MathF.Round((piece.Area.YMax - layer.Area.YMax) * piece.Density),
                MathF.Round(layer.Area.Width * piece.Density),
                MathF.Round(layer.Area.Height * piece.Density));
            canvas.DrawImage(sources[layer.Page], layer.Pixels, place, Texture.Even, paint);
        }
    }

    public sealed record Atlas(SKImage Picture, List<(AtlasPiece Piece, SKRectI Pixels, Rect Area)> Pieces);
}
