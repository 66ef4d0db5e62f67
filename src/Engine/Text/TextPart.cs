using SkiaSharp;

namespace Engine.Text;

/// <summary>Letters and lines of a text that share a colour and a material, ready to be drawn.</summary>
internal sealed class TextPart(TextLook look) : IDisposable
{
    public TextLook Look => look;

    public SKTextBlob? Letters { get; set; }

    /// <summary>Underlines and struck lines.</summary>
    public List<SKRect> Bars { get; } = [];

    public void Dispose() => Letters?.Dispose();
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
