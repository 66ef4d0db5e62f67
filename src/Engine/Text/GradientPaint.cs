using SkiaSharp;

namespace Engine.Text;

/// <summary>Colours each line of a text with a gradient between four corner colours.</summary>
internal sealed class GradientPaint(TextGradient corners, TextLayout layout) : IDisposable
{
    /// <summary>The number of colour steps from the top of one line to the top of the next.</summary>
    private const int Steps = 64;

    private static readonly SKSamplingOptions Smooth = new(SKFilterMode.Linear);

    private SKShader? shader;
    private Color shaderColor;

    /// <summary>Returns a shader with the gradient, multiplied by the colour of the text. The alpha of that colour is left to the paint.</summary>
    public SKShader ShaderFor(Color color)
    {
        color = color.WithAlpha(1f);
        if (shader is not null && color == shaderColor)
            return shader;

        shader?.Dispose();
        shaderColor = color;
        return shader = Create(color);
    }

    public void Dispose() => shader?.Dispose();

    private SKShader Create(Color color)
    {
        var line = layout.Lines[0];
        var height = layout.Lines.Length > 1 ? layout.Lines[1].Top - line.Top : line.Bottom - line.Top;

        // The gradient covers the height that letters usually fill, not the empty space that a line keeps above and below them.
        var top = line.Ascent * 0.3f / height;
        var bottom = (line.Ascent + line.Descent * 0.3f) / height;
        var pixels = new SKColor[2 * Steps];
        for (var i = 0; i < Steps; i++)
        {
            var t = Maths.InverseLerp(top, bottom, (i + 0.5f) / Steps);
            pixels[2 * i] = (Color.Lerp(corners.TopLeft, corners.BottomLeft, t) * color).ToSkia();
            pixels[2 * i + 1] = (Color.Lerp(corners.TopRight, corners.BottomRight, t) * color).ToSkia();
        }

        using var bitmap = new SKBitmap(new SKImageInfo(2, Steps, SKColorType.Rgba8888, SKAlphaType.Unpremul)) { Pixels = pixels };
        using var image = SKImage.FromBitmap(bitmap);
        var extent = layout.Extent;
        var toText = new SKMatrix(extent.Width, 0f, extent.Left - extent.Width / 2f, 0f, height / Steps, line.Top, 0f, 0f, 1f);
        return image.ToShader(SKShaderTileMode.Clamp, SKShaderTileMode.Repeat, Smooth, toText);
    }
}
