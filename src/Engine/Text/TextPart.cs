using SkiaSharp;

namespace Engine.Text;

/// <summary>Letters and lines of a text that have the same colour and material, ready to be drawn.</summary>
internal sealed class TextPart(TextLook look) : IDisposable
{
    public TextLook Look => look;

    public SKTextBlob? Letters { get; set; }

    /// <summary>The rectangles of underlines and strikethrough lines.</summary>
    public List<SKRect> Bars { get; } = [];

    /// <summary>Draws this part with a font material. Created when that is first needed.</summary>
    public TextInk? Ink { get; set; }

    /// <summary>The area that letters and lines cover, enlarged by a margin.</summary>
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

/// <summary>The properties in which the parts of a text differ. If the colour is null, the part has the colour of the whole text.</summary>
internal readonly record struct TextLook(Color? Color, float Alpha, string? Material)
{
    public Color On(Color whole)
    {
        var color = Color ?? whole;
        return color.WithAlpha((Color is { } own ? own.A * whole.A : whole.A) * Alpha);
    }
}
