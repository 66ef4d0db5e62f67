using System.Numerics;
using Engine.Drawing;

namespace Engine.UI;

/// <summary>Shows a sprite in its rectangle, or a plain rectangle while it has none.</summary>
public class Image : Graphic, ILayoutElement
{
    /// <summary>Pixels per unit of a sprite whose pixels are as large as canvas units.</summary>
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

    /// <summary>What a control shows in place of the sprite for a while.</summary>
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
    /// Where the filling starts: 0 left or 1 right; 0 bottom or 1 top; a quarter from the lower-left corner on clockwise;
    /// a half from the bottom on clockwise; a full turn from the bottom on counter-clockwise.
    /// </summary>
    public int FillOrigin
    {
        get => fillOrigin;
        set => Set(ref fillOrigin, value);
    }

    /// <summary>The part that shows, from 0 to 1.</summary>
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

    /// <summary>Whether a sliced or tiled image draws what its border surrounds.</summary>
    public bool FillsCenter
    {
        get => fillsCenter;
        set => Set(ref fillsCenter, value);
    }

    /// <summary>Lets a simple or filled image keep the sprite's proportions inside the rectangle.</summary>
    public bool PreservesAspect
    {
        get => preservesAspect;
        set => Set(ref preservesAspect, value);
    }

    /// <summary>Makes borders and tiles smaller the larger it is.</summary>
    public float PixelsPerUnitMultiplier
    {
        get => pixelsPerUnitMultiplier;
        set => Set(ref pixelsPerUnitMultiplier, MathF.Max(0.01f, value));
    }

    /// <summary>The sprite's pixels in one canvas unit, before the multiplier.</summary>
    public float PixelsPerUnit => Sprite is { } shown ? shown.PixelsPerUnit / CanvasPixelsPerUnit : 1f;

    /// <summary>The size at which the sprite's pixels have their own size; a stretched border asks for no more than itself.</summary>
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
