using SkiaSharp;

namespace Engine.Text;

/// <summary>Letters and lines of a text that share a colour and a material, ready to be drawn.</summary>
internal sealed class TextPart(TextLook look) : IDisposable
{
    public TextLook Look => look;

    public SKTextBlob? Letters { get; set; }

    /// <summary>Underlines and struck lines.</summary>
    public List<SKRect> Bars { get; } = [];

    /// <summary>Made when the part is first drawn with a material.</summary>
    public TextInk? Ink { get; set; }

    /// <summary>What letters and lines cover, and a margin around it.</summary>
    public SKRect AreaWith(float margin)
    {
        var area = Letters?.Bounds ?? SKRect.Empty;
        foreach (var bar in Bars)
            area.Union(bar);
        return SKRect.Inflate(area, margin, margin);
    }

    public void Draw(SKCanvas canvas, SKPaint paint, float x = 0f, float y = 0f)
    {
        if (Letters is not null)
            canvas.DrawText(Letters, x, y, paint);
        foreach (var bar in Bars)
            canvas.DrawRect(bar.Left + x, bar.Top + y, bar.Width, bar.Height, paint);
    }

    public void Dispose()
    {
        Letters?.Dispose();
        Ink?.Dispose();
    }
}

/// <summary>What one part differs in from another. Without a colour it takes the one of the whole text.</summary>
internal readonly record struct TextLook(Color? Color, float Alpha, string? Material)
{
    public Color On(Color whole)
    {
        var color = Color ?? whole;
        return color.WithAlpha((Color is { } own ? own.A * whole.A : whole.A) * Alpha);
    }
}
