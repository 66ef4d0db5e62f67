using System.Numerics;
using Engine.Drawing;
using SkiaSharp;

namespace Engine.UI;

/// <summary>
/// A hole in what its parent object and all below that draw. It follows a target and has the shape of the graphic
/// beside it, or of its rectangle. <see cref="CutOutFilter"/> lets presses through it.
/// </summary>
public sealed class CutOut : Component, IClip
{
    private RectTransform? target;
    private ShapeClip clip;

    /// <summary>The rectangle that the hole lies over, in whatever canvas it is.</summary>
    public RectTransform? Target
    {
        get => target.OrNull();
        set
        {
            if (value == target)
                return;

            target = value;
            Follow();
        }
    }

    /// <summary>Of the corners of a rectangle.</summary>
    public float Radius
    {
        get;
        set
        {
            field = value;
            App.Stage.MarkChanged();
        }
    }

    /// <summary>How far the hole reaches beyond the target on each side.</summary>
    public float Margin { get; set; }

    /// <summary>Takes over the target's place and size.</summary>
    internal void Follow()
    {
        if (Target is not { } followed)
            return;

        var rect = RectTransform;
        rect.AnchorMin = rect.AnchorMax = new Vector2(0.5f);
        rect.Pivot = followed.Pivot;
        rect.SizeDelta = followed.Size + new Vector2(Margin * 2f);
        rect.Rotation = followed.Rotation;
        rect.WorldScale = followed.WorldScale;
        rect.Position = followed.Position;
    }

    void IClip.Open(DrawContext context)
    {
        if (SceneObject.Get<Graphic>() is { } graphic)
        {
            clip = ShapeClip.Open(context, graphic, SKClipOperation.Difference);
            return;
        }

        clip = ShapeClip.Open(context, null, SKClipOperation.Difference);
        context.SetPlane(Transform.LocalToWorld);
        using var shape = new SKRoundRect(RectTransform.Area.ToSkia(), Radius);
        context.CanvasFor((RectTransform.Area, Radius)).ClipRoundRect(shape, SKClipOperation.Difference, antialias: true);
    }

    void IClip.Close(DrawContext context) => clip.Close(context);

    protected internal override void OnAttached() => SceneObject.MakeRect();

    protected override void OnEnabled()
    {
        App.Layout.Add(this);
        App.Stage.MarkStructureChanged();
    }

    protected override void OnDisabled()
    {
        App.Layout.Remove(this);
        App.Stage.MarkStructureChanged();
    }
}
