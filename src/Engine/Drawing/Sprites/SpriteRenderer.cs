using System.Numerics;

namespace Engine.Drawing;

/// <summary>Shows a sprite in the world, with its pivot at the object's position.</summary>
public sealed class SpriteRenderer : PaintedRenderer, IPictured
{
    private const float LeastAlpha = 0.3f;

    private readonly TriangleMesh mesh = new();
    private Sprite? sprite;
    private SpriteDrawMode drawMode;
    private Vector2 size = Vector2.One;
    private Vector2 offset;
    private Color color = Color.White;
    private bool flipX;
    private bool isMeshStale = true;

    public Sprite? Sprite
    {
        get => sprite.OrNull();
        set => SetShape(ref sprite, value);
    }

    Texture? IPictured.Picture => Sprite?.Texture;

    public SpriteDrawMode DrawMode
    {
        get => drawMode;
        set => SetShape(ref drawMode, value);
    }

    /// <summary>The size of a sliced or tiled sprite in world units. A simple sprite always has its natural size.</summary>
    public Vector2 Size
    {
        get => drawMode == SpriteDrawMode.Simple && Sprite is { } shown ? shown.Size : size;
        set => SetShape(ref size, value);
    }

    /// <summary>Moves the filled rectangle relative to the object. Tiles then begin at the object's position and are cut off at the edges.</summary>
    public Vector2 Offset
    {
        get => offset;
        set => SetShape(ref offset, value);
    }

    /// <summary>
    /// For a long object that others can stand before at one end and behind at the other. A line
    /// through the sort offset marks its place on the ground; this is the vector from there to one end
    /// of the line. The sprite is divided into strips, each sorted by the nearest point of the line.
    /// </summary>
    public Vector3 SortReach
    {
        get;
        set => isMeshStale |= Change(ref field, value);
    }

    public float StripWidth
    {
        get;
        set => isMeshStale |= Change(ref field, value);
    }

    public Color Color
    {
        get => color;
        set => Change(ref color, value);
    }

    /// <summary>Fades the sprite without changing its colour, which may be animated.</summary>
    [NotAuthored]
    public float Opacity
    {
        get;
        set => Change(ref field, value);
    } = 1f;

    public bool FlipX
    {
        get => flipX;
        set => SetShape(ref flipX, value);
    }

    public override Bounds Bounds => Bounds.OfPlane(Area, Transform.LocalToWorld);

    /// <summary>The filled rectangle in the object's own space.</summary>
    public Rect Area
    {
        get
        {
            if (Sprite is not { } shown)
                return Rect.Zero;

            var pivot = flipX ? shown.Pivot with { X = 1f - shown.Pivot.X } : shown.Pivot;
            return new Rect(offset - pivot * Size, Size);
        }
    }

    internal override int StripCount =>
        SortReach.X != 0f && StripWidth > 0f && drawMode == SpriteDrawMode.Simple && !flipX && Sprite?.Padding == Vector4.Zero
            ? Math.Max(1, (int)MathF.Ceiling(Size.X / StripWidth))
            : 1;

    private Color Tint => color with { A = color.A * Opacity };

    internal override bool IsPaintedAt(in Ray ray, out Vector3 sortPoint)
    {
        sortPoint = default;
        if (Sprite is not { } shown || color.A < LeastAlpha || !ray.TryHitPlane(Transform.Position, Transform.Forward, out var distance))
            return false;

        var (area, place) = (Area, Transform.WorldToLocalPoint(ray.At(distance)).AsVector2());
        if (!area.Contains(place))
            return false;

        sortPoint = SortPointOf(StripCount == 1 ? 0 : Math.Min(StripCount - 1, (int)((place.X - area.XMin) / StripWidth)));
        if (drawMode != SpriteDrawMode.Simple || shown.Padding != Vector4.Zero)
            return true;

        var share = (place - area.Min) / area.Size;
        var pixel = shown.Area.At(flipX ? share with { X = 1f - share.X } : share);
        return shown.Texture.IsPaintedAt((int)pixel.X, (int)pixel.Y);
    }

    internal override Vector3 SortPointOf(int strip)
    {
        if (StripCount == 1)
            return SortPoint;

        var middle = Area.XMin + (strip + 0.5f) * StripWidth;
        return Transform.LocalToWorldPoint(SortOffset + SortReach * Math.Clamp((middle - SortOffset.X) / SortReach.X, -1f, 1f));
    }

    internal override void DrawStrips(DrawContext context, int first, int last)
    {
        if ((first == 0 && last == StripCount - 1) || Sprite is not { } shown)
        {
            Draw(context);
            return;
        }

        var (area, (min, max)) = (Area, SpriteMesh.TextureCorners(shown));
        var (from, to) = (first * StripWidth / area.Width, MathF.Min(1f, (last + 1) * StripWidth / area.Width));
        var (lowerLeft, upperRight) = (new Vector2(from, 0f), new Vector2(to, 1f));
        isMeshStale = true;
        mesh.Clear();
        mesh.AddQuad(new Rect(area.At(lowerLeft), area.Size * (upperRight - lowerLeft)), Vector2.Lerp(min, max, lowerLeft), Vector2.Lerp(min, max, upperRight), Color.White);
        context.DrawSprite(Transform.LocalToWorld, mesh, shown.Texture, Tint, SharedMaterial);
    }

    protected internal override void Draw(DrawContext context)
    {
        if (Sprite is not { } shown)
            return;

        if (isMeshStale)
            BuildMesh(shown);
        context.DrawSprite(Transform.LocalToWorld, mesh, shown.Texture, Tint, SharedMaterial);
    }

    protected override void OnRemoved()
    {
        base.OnRemoved();
        mesh.Dispose();
    }

    private void BuildMesh(Sprite shown)
    {
        isMeshStale = false;
        mesh.Clear();
        var unitsPerPixel = 1f / shown.PixelsPerUnit;
        var area = Area;
        switch (drawMode)
        {
            case SpriteDrawMode.Sliced:
                SpriteMesh.AddSliced(mesh, shown, area, unitsPerPixel);
                break;
            case SpriteDrawMode.Tiled:
                SpriteMesh.AddTiled(mesh, shown, area, unitsPerPixel, phase: offset == Vector2.Zero ? default : area.Min);
                break;
            default:
                SpriteMesh.AddSimple(mesh, shown, area);
                break;
        }

        if (flipX)
            mesh.Mirror(area.Center.X);
    }

    private void SetShape<T>(ref T place, T value) => isMeshStale |= Change(ref place, value);
}
