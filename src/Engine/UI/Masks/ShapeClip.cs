using Engine.Drawing;
using SkiaSharp;

namespace Engine.UI;

/// <summary>
/// Limits drawing to the shape of a graphic, or excludes that shape. A plain rectangle is
/// clipped directly; other shapes need a layer.
/// </summary>
internal readonly struct ShapeClip
{
    private static readonly SKPaint Keep = new() { BlendMode = SKBlendMode.DstIn };
    private static readonly SKPaint Remove = new() { BlendMode = SKBlendMode.DstOut };

    private readonly Graphic? layered;
    private readonly SKClipOperation operation;

    private ShapeClip(Graphic? layered, SKClipOperation operation) => (this.layered, this.operation) = (layered, operation);

    /// <summary>Begins the clipping. Without a graphic, nothing is clipped. A fully transparent graphic counts as an empty shape.</summary>
    public static ShapeClip Open(DrawContext context, Graphic? shape, SKClipOperation operation)
    {
        var canvas = context.CanvasFor(operation);
        canvas.Save();
        if (shape is null)
            return default;

        context.SetPlane(shape.Transform.LocalToWorld);
        var plain = shape.Color.A <= 0f ? Rect.Zero : shape.PlainShape;
        if (plain is not null)
        {
            context.CanvasFor(plain.Value).ClipRect(plain.Value.ToSkia(), operation, antialias: true);
            return default;
        }

        if (operation == SKClipOperation.Intersect)
            context.CanvasFor(shape.RectTransform.Area).ClipRect(shape.RectTransform.Area.ToSkia(), antialias: true);
        canvas.SaveLayer();
        return new ShapeClip(shape, operation);
    }

    public void Close(DrawContext context)
    {
        var canvas = context.CanvasFor(operation);
        if (layered is not null)
        {
            canvas.SaveLayer(operation == SKClipOperation.Intersect ? Keep : Remove);
            context.SetPlane(layered.Transform.LocalToWorld);
            layered.PaintShape(context);
            canvas.Restore();
            canvas.Restore();
        }

        canvas.Restore();
    }
}
