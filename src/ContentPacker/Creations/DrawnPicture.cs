using System.Xml;
using SkiaSharp;
using Svg.Skia;

namespace ContentPacker.Creations;

/// <summary>A drawing that is painted into the cells of previews.</summary>
internal sealed class DrawnPicture : IDisposable
{
    private readonly SKSvg svg = new();
    private readonly SKPicture picture;

    public DrawnPicture(ContentFile drawing)
    {
        using var stream = new MemoryStream(drawing.Bytes);
        try
        {
            picture = svg.Load(stream) is { CullRect: { Width: > 0f, Height: > 0f } } drawn ? drawn : throw new InvalidDataException("It is empty.");
        }
        catch (Exception problem)
        {
            throw new ContentException(drawing.Path, $"The drawing cannot be read: {problem.Message}", (problem as XmlException)?.LineNumber ?? 1);
        }
    }

    /// <summary>Draws the whole picture as large as it fits into the middle of the area.</summary>
    public void FitInto(SKCanvas canvas, SKRect area) => Paint(canvas, area, MathF.Min);

    /// <summary>Covers the whole area. If its proportions differ, the picture reaches beyond the edges.</summary>
    /// <param name="tiles">Number of repetitions across and down.</param>
    public void Cover(SKCanvas canvas, SKRect area, int tiles)
    {
        var (width, height) = (area.Width / tiles, area.Height / tiles);
        for (var tile = 0; tile < tiles * tiles; tile++)
            Paint(canvas, SKRect.Create(area.Left + tile % tiles * width, area.Top + tile / tiles * height, width, height), MathF.Max);
    }

    /// <summary>The whole picture in its original size.</summary>
    public byte[] ToPng() => ToPng((int)MathF.Round(picture.CullRect.Width), (int)MathF.Round(picture.CullRect.Height));

    public byte[] ToPng(int width, int height)
    {
        using var surface = SKSurface.Create(new SKImageInfo(width, height, SKColorType.Rgba8888));
        FitInto(surface.Canvas, SKRect.Create(width, height));
        using var image = surface.Snapshot();
        using var png = image.Encode(SKEncodedImageFormat.Png, 100);
        return png.ToArray();
    }

    public void Dispose() => svg.Dispose();

    private void Paint(SKCanvas canvas, SKRect area, Func<float, float, float> choose)
    {
        var own = picture.CullRect;
        var scale = choose(area.Width / own.Width, area.Height / own.Height);
        using var place = new SKAutoCanvasRestore(canvas);
        canvas.Translate(area.MidX, area.MidY);
        canvas.Scale(scale);
        canvas.Translate(-own.MidX, -own.MidY);
        canvas.DrawPicture(picture);
    }
}
