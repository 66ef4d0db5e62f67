using System.Numerics;
using Engine.Drawing;

namespace Engine.UI;

/// <summary>The base of everything that a canvas draws in the rectangle of an object.</summary>
public abstract class Graphic : Component, IPictured
{
    private readonly TriangleMesh mesh = new();
    private Color color = Color.White;
    private Color tint = Color.White;
    private Material? material;
    private Rect meshArea;
    private bool isMeshStale = true;

    /// <summary>Raised when the size that the graphic wants may have changed.</summary>
    public event Action? LayoutStale;

    public virtual Color Color
    {
        get => color;
        set
        {
            if (value == color)
                return;

            color = value;
            MarkChanged();
        }
    }

    /// <summary>A second colour that multiplies the first. Controls use it to show their state.</summary>
    [NotAuthored]
    public Color Tint
    {
        get => tint;
        set
        {
            if (value == tint)
                return;

            tint = value;
            MarkChanged();
        }
    }

    public Material? Material
    {
        get => material;
        set
        {
            if (value == material)
                return;

            material = value;
            MarkChanged();
        }
    }

    /// <summary>Whether the pointer can hit this graphic. Its opacity makes no difference.</summary>
    public bool TakesHits { get; set; } = true;

    public Canvas? Canvas => this.GetInParents<Canvas>(includeInactive: true);

    /// <summary>The rectangle that the graphic fills completely; null if it has another shape. Masks are fastest with such a rectangle.</summary>
    internal virtual Rect? PlainShape => null;

    /// <summary>The texture of the mesh; null for a plain colour.</summary>
    protected virtual Texture? Picture => null;

    Texture? IPictured.Picture => Picture;

    /// <summary>Whether a point in the graphic's own space hits the graphic. The masks above it have already accepted the point.</summary>
    public virtual bool Hits(Vector2 point) => RectTransform.Area.Contains(point);

    /// <summary>Draws only the shape of the graphic, fully opaque, for a mask.</summary>
    internal void PaintShape(DrawContext context)
    {
        RefreshMesh();
        if (mesh.IsEmpty)
            Paint(context, 1f);
        else
            context.DrawTriangles(mesh, Picture, Color.White);
    }

    protected internal override void OnAttached() => SceneObject.MakeRect();

    /// <summary>Draws the graphic in the plane of its rectangle. The alpha is that of the groups above it.</summary>
    protected internal virtual void Paint(DrawContext context, float alpha)
    {
        RefreshMesh();
        context.DrawTriangles(mesh, Picture, Color * tint * new Color(1f, 1f, 1f, alpha), material);
    }

    /// <summary>
    /// Fills the mesh in white, in the rectangle's own space. Colour and tint are applied later.
    /// If nothing is added, nothing is drawn.
    /// </summary>
    protected virtual void BuildMesh(TriangleMesh target)
    {
    }

    protected void MarkMeshStale()
    {
        isMeshStale = true;
        MarkChanged();
    }

    /// <summary>Makes the layout read the sizes of this graphic again.</summary>
    protected void MarkLayoutStale()
    {
        LayoutStale?.Invoke();
        if (IsActiveAndEnabled)
            App.Layout.MarkForRebuild(RectTransform);
    }

    protected static void MarkChanged() => App.Current?.Stage.MarkChanged();

    protected override void OnRemoved() => mesh.Dispose();

    private void RefreshMesh()
    {
        var area = RectTransform.Area;
        if (!isMeshStale && area == meshArea)
            return;

        isMeshStale = false;
        meshArea = area;
        mesh.Clear();
        BuildMesh(mesh);
    }
}
