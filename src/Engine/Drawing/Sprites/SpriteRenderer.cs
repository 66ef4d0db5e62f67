using System.Numerics;

namespace Engine.Drawing;

/// <summary>How a sprite fills the size it is given in the world. The numbers stand in files.</summary>
public enum SpriteDrawMode
{
    Simple = 0,
    Sliced = 1,
    Tiled = 2,
}

/// <summary>Shows a sprite in the world, with its pivot at the object's position.</summary>
public sealed class SpriteRenderer : PaintedRenderer
{
    private readonly TriangleMesh mesh = new();
    private Sprite? sprite;
    private SpriteDrawMode drawMode;
    private Vector2 size = Vector2.One;
    private Color color = Color.White;
    private bool flipX;
    private bool flipY;
    private bool isMeshStale = true;

    public Sprite? Sprite
    {
        get => sprite.OrNull();
        set => SetShape(ref sprite, value);
    }

    public SpriteDrawMode DrawMode
    {
        get => drawMode;
        set => SetShape(ref drawMode, value);
    }

    /// <summary>The size in world units of a sliced or tiled sprite; a simple one has its own.</summary>
    public Vector2 Size
    {
        get => drawMode == SpriteDrawMode.Simple && Sprite is { } shown ? shown.Size : size;
        set => SetShape(ref size, value);
    }

    public Color Color
    {
        get => color;
        set => Change(ref color, value);
    }

    public bool FlipX
    {
        get => flipX;
        set => SetShape(ref flipX, value);
    }

    public bool FlipY
    {
        get => flipY;
        set => SetShape(ref flipY, value);
    }

    public override Bounds Bounds => Bounds.OfPlane(Area, Transform.LocalToWorld);

    /// <summary>The filled rectangle in the object's own space.</summary>
    public Rect Area
    {
        get
        {
            if (Sprite is not { } shown)
                return Rect.Zero;

            var pivot = new Vector2(flipX ? 1f - shown.Pivot.X : shown.Pivot.X, flipY ? 1f - shown.Pivot.Y : shown.Pivot.Y);
            return new Rect(-pivot * Size, Size);
        }
    }

    protected internal override void Draw(DrawContext context)
    {
        if (Sprite is not { } shown)
            return;

        if (isMeshStale)
            BuildMesh(shown);
        context.DrawTriangles(Transform.LocalToWorld, mesh, shown.Texture, color, SharedMaterial);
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
                SpriteMesh.AddTiled(mesh, shown, area, unitsPerPixel);
                break;
            default:
                SpriteMesh.AddSimple(mesh, shown, area);
                break;
        }

        if (flipX || flipY)
            mesh.Mirror(area.Center, flipX, flipY);
    }

    private void SetShape<T>(ref T place, T value) => isMeshStale |= Change(ref place, value);
}
