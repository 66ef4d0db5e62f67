using System.Numerics;
using Engine.Drawing;

namespace Engine.Text;

/// <summary>Shows a text in the world without a canvas, in the rectangle of its object.</summary>
public sealed class TextRenderer : PaintedRenderer
{
    private readonly TextBlock block = new();
    private Color color = Color.White;

    /// <summary>The source text, including tags.</summary>
    public string Text
    {
        get => block.Text;
        set
        {
            if (block.SetText(value ?? ""))
                MarkChanged();
        }
    }

    /// <summary>All format settings. Sizes are in units of the object's own space.</summary>
    public TextFormat Format
    {
        get => block.Format;
        set
        {
            if (block.SetFormat(value))
                MarkChanged();
        }
    }

    public Color Color
    {
        get => color;
        set => Change(ref color, value);
    }

    /// <summary>The area that the visible lines cover, in the rectangle's own space.</summary>
    public Rect RenderedBounds
    {
        get
        {
            var bounds = Fitted().Bounds;
            return bounds with { X = bounds.X + Corner.X, Y = bounds.Y + Corner.Y };
        }
    }

    public override Bounds Bounds => Bounds.OfPlane(RenderedBounds, Transform.LocalToWorld);

    private Vector2 Corner => new(RectTransform.Area.XMin, RectTransform.Area.YMax);

    protected internal override void OnAttached() => SceneObject.MakeRect();

    protected internal override void Draw(DrawContext context)
    {
        context.SetPlane(Transform.LocalToWorld);
        Fitted().Draw(context, this, Corner, color, SharedMaterial);
    }

    protected override void OnRemoved()
    {
        base.OnRemoved();
        block.Dispose();
    }

    private TextBlock Fitted()
    {
        block.SetBox(RectTransform.Size);
        return block;
    }
}
