using System.Numerics;
using Engine.Drawing;

namespace Engine.UI;

/// <summary>Shows a sprite in its rectangle. Without a sprite, it is a plain rectangle.</summary>
public class Image : Graphic, ILayoutElement
{
    /// <summary>The pixels per unit of a sprite whose pixels are as large as canvas units.</summary>
    private const float CanvasPixelsPerUnit = 100f;

    private Sprite? sprite;
    private Sprite? stateSprite;
    private ImageType type;
    private FillMethod fillMethod = FillMethod.Radial360;
    private int fillOrigin;
    private float fillAmount = 1f;
    private bool fillsClockwise = true;
    private bool fillsCenter = true;
    private bool preservesAspect;
    private float pixelsPerUnitMultiplier = 1f;

    public Sprite? Sprite
    {
        get => sprite.OrNull();
        set
        {
            if (value == sprite)
                return;

            var before = PreferredSize;
            sprite = value;
            MarkMeshStale();
            if (PreferredSize != before)
                MarkLayoutStale();
        }
    }

    /// <summary>The sprite with which a control replaces the normal one to show its state; null for none.</summary>
    internal Sprite? StateSprite
    {
        get => stateSprite.OrNull();
        set => Set(ref stateSprite, value);
    }

    public ImageType Type
    {
        get => type;
        set
        {
            if (value == type)
                return;

            type = value;
            MarkMeshStale();
            MarkLayoutStale();
        }
    }

    public FillMethod FillMethod
    {
        get => fillMethod;
        set => Set(ref fillMethod, value);
    }

    /// <summary>
    /// Where the filling starts. Horizontal: 0 left, 1 right. Vertical: 0 bottom, 1 top. Quarter turn:
    /// the number of a corner, clockwise from the lower left. Half turn: the number of an edge,
    /// clockwise from the bottom. Full turn: the number of an edge, counter-clockwise from the bottom.
    /// </summary>
    public int FillOrigin
    {
        get => fillOrigin;
        set => Set(ref fillOrigin, value);
    }

    /// <summary>The visible fraction of a filled image, from 0 to 1.</summary>
    public float FillAmount
    {
        get => fillAmount;
        set => Set(ref fillAmount, float.IsNaN(value) ? 0f : Maths.Clamp01(value));
    }

    public bool FillsClockwise
    {
        get => fillsClockwise;
        set => Set(ref fillsClockwise, value);
    }

    /// <summary>Whether a sliced or tiled image draws the part inside its border.</summary>
    public bool FillsCenter
    {
        get => fillsCenter;
        set => Set(ref fillsCenter, value);
    }

    /// <summary>Whether a simple or filled image keeps the proportions of its sprite inside the rectangle.</summary>
    public bool PreservesAspect
    {
        get => preservesAspect;
        set => Set(ref preservesAspect, value);
    }

    /// <summary>A factor for <see cref="PixelsPerUnit"/>. The larger it is, the smaller are borders and tiles.</summary>
    public float PixelsPerUnitMultiplier
    {
        get => pixelsPerUnitMultiplier;
        set => Set(ref pixelsPerUnitMultiplier, MathF.Max(0.01f, value));
    }

    /// <summary>The number of the sprite's pixels per canvas unit, before the multiplier.</summary>
    public float PixelsPerUnit => Sprite is { } shown ? shown.PixelsPerUnit / CanvasPixelsPerUnit : 1f;

    /// <summary>The size at which the sprite is neither stretched nor shrunk. For a sliced or tiled image, only the size of its borders.</summary>
    public Vector2 PreferredSize
    {
        get
        {
            if (Sprite is not { } shown)
                return Vector2.Zero;

            var pixels = type is ImageType.Sliced or ImageType.Tiled
                ? new Vector2(shown.Border.X + shown.Border.Z, shown.Border.Y + shown.Border.W)
                : shown.PixelSize;
            return pixels / PixelsPerUnit;
        }
    }

    internal override Rect? PlainShape
    {
        get
        {
            var area = RectTransform.Area;
            if (Shown is { } shown)
            {
                if (!fillsCenter || shown.Padding != Vector4.Zero || !shown.Texture.IsOpaque)
                    return null;
                if (type is ImageType.Simple or ImageType.Filled)
                    area = Fit(area, shown);
            }

            if (type != ImageType.Filled)
                return area;

            return fillMethod <= FillMethod.Vertical ? FilledMesh.StraightPart(area, fillMethod, fillOrigin, fillAmount) : null;
        }
    }

    protected override Texture? Picture => Shown?.Texture;

    /// <summary>The sprite that is drawn.</summary>
    protected Sprite? Shown => StateSprite ?? Sprite;

    float ILayoutElement.MinSize(int axis) => 0f;

    float ILayoutElement.PreferredSize(int axis) => PreferredSize[axis];

    float ILayoutElement.FlexibleSize(int axis) => -1f;

    protected override void BuildMesh(TriangleMesh target)
    {
        var area = RectTransform.Area;
        if (Shown is not { } shown)
        {
            if (type == ImageType.Filled)
                FilledMesh.Add(target, area, Vector2.Zero, Vector2.Zero, fillMethod, fillOrigin, fillAmount, fillsClockwise);
            else
                target.AddQuad(area, Vector2.Zero, Vector2.Zero, Color.White);
            return;
        }

        var unitsPerPixel = 1f / (PixelsPerUnit * pixelsPerUnitMultiplier);
        switch (type)
        {
            case ImageType.Sliced when shown.HasBorder:
                SpriteMesh.AddSliced(target, shown, area, unitsPerPixel, fillsCenter);
                break;
            case ImageType.Tiled:
                SpriteMesh.AddTiled(target, shown, area, unitsPerPixel, fillsCenter);
                break;
            case ImageType.Filled:
                var (textureMin, textureMax) = SpriteMesh.TextureCorners(shown);
                FilledMesh.Add(target, Fit(area, shown), textureMin, textureMax, fillMethod, fillOrigin, fillAmount, fillsClockwise);
                break;
            default:
                SpriteMesh.AddSimple(target, shown, type == ImageType.Simple ? Fit(area, shown) : area);
                break;
        }
    }

    private Rect Fit(Rect area, Sprite shown)
    {
        var wanted = shown.PixelSize;
        if (!preservesAspect || wanted.X <= 0f || wanted.Y <= 0f || area.Width <= 0f || area.Height <= 0f)
            return area;

        var size = wanted * MathF.Min(area.Width / wanted.X, area.Height / wanted.Y);
        return new Rect(area.Min + (area.Size - size) * RectTransform.Pivot, size);
    }

    private void Set<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;

        field = value;
        MarkMeshStale();
    }
}
