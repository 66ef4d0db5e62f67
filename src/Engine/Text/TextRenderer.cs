using System.Numerics;
using Engine.Drawing;

namespace Engine.Text;

/// <summary>Shows a text in the world, in the rectangle of its object, without a canvas around it.</summary>
public sealed class TextRenderer : PaintedRenderer
{
    private readonly TextBlock block = new();
    private Color color = Color.White;

    /// <summary>The source text, tags included.</summary>
    public string Text
    {
        get => block.Text;
        set
        {
            if (block.SetText(value ?? ""))
                MarkChanged();
        }
    }

    /// <summary>Sizes are in units of the object's own space.</summary>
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

    /// <summary>What the shown lines cover, in the rectangle's own space.</summary>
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
