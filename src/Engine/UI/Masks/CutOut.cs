using System.Numerics;
using Engine.Drawing;
using SkiaSharp;

namespace Engine.UI;

/// <summary>
/// Cuts a hole into everything that its parent object and the objects below that draw. The
/// hole follows a target. It has the shape of the graphic on its own object or, without one,
/// that of its rectangle. While the target is hidden, there is no hole.
/// <see cref="CutOutFilter"/> lets presses pass through it.
/// </summary>
public sealed class CutOut : Component, IClip
{
    private RectTransform? target;
    private ShapeClip clip;

    /// <summary>The rectangle that the hole follows. It may be on another canvas.</summary>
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

    /// <summary>The radius of the corners, if the hole is a rectangle.</summary>
    public float Radius
    {
        get;
        set
        {
            field = value;
            App.Stage.MarkChanged();
        }
    }

    /// <summary>How far the hole extends beyond the target on each side.</summary>
    public float Margin { get; set; }

    /// <summary>Moves the hole to its target and gives it the target's size.</summary>
    internal void Follow()
    {
        if (Target is not { } followed)
            return;

        var rect = RectTransform;
        rect.AnchorMin = rect.AnchorMax = new Vector2(0.5f);
        rect.Pivot = followed.Pivot;
        rect.SizeDelta = followed.SceneObject.ActiveInHierarchy ? followed.Size + new Vector2(Margin * 2f) : Vector2.Zero;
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
