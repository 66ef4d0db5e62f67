using SkiaSharp;

namespace Engine.Drawing;

/// <summary>Caches colour filters that multiply a picture with a colour.</summary>
internal sealed class Tints : IDisposable
{
    private const int Most = 256;

    private readonly Dictionary<SKColor, SKColorFilter> filters = [];

    /// <summary>Makes the paint multiply everything that it paints with the colour.</summary>
    public void Mix(SKPaint paint, SKColor color)
    {
        paint.Color = SKColors.White.WithAlpha(color.Alpha);
        paint.ColorFilter = FilterOf(paint, color.WithAlpha(255));
    }

    public void Dispose()
    {
        foreach (var filter in filters.Values)
            filter.Dispose();
        filters.Clear();
    }

    private SKColorFilter? FilterOf(SKPaint paint, SKColor color)
    {
        if (color == SKColors.White)
            return null;
        if (filters.TryGetValue(color, out var known))
            return known;

        if (filters.Count == Most)
        {
            paint.ColorFilter = null;
            Dispose();
        }

        return filters[color] = SKColorFilter.CreateBlendMode(color, SKBlendMode.Modulate);
    }
}
