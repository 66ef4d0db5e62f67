using System.Numerics;
using Engine.Drawing;

namespace Engine.UI;

/// <summary>Something that a canvas draws in the rectangle of its object.</summary>
public abstract class Graphic : Component, IPictured
{
    private readonly TriangleMesh mesh = new();
    private Color color = Color.White;
    private Color tint = Color.White;
    private Material? material;
    private Rect meshArea;
    private bool isMeshStale = true;

    /// <summary>Raised when the room that the graphic asks for may have changed.</summary>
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

    /// <summary>A factor on top of the colour, for controls that show their state.</summary>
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

    /// <summary>Whether the pointer meets this graphic, however transparent it is.</summary>
    public bool TakesHits { get; set; } = true;

    public Canvas? Canvas => this.GetInParents<Canvas>(includeInactive: true);

    /// <summary>The rectangle that the graphic fills without a gap, where it does; masks of that shape are the cheapest.</summary>
    internal virtual Rect? PlainShape => null;

    /// <summary>What the mesh is painted with; none for plain colour.</summary>
    protected virtual Texture? Picture => null;

    Texture? IPictured.Picture => Picture;

    /// <summary>Whether a point of the graphic's own space meets it. The masks above it were asked before.</summary>
    public virtual bool Hits(Vector2 point) => RectTransform.Area.Contains(point);

    /// <summary>Draws what a mask takes from the graphic: its shape, in full strength.</summary>
    internal void PaintShape(DrawContext context)
    {
        RefreshMesh();
        if (mesh.IsEmpty)
            Paint(context, 1f);
        else
            context.DrawTriangles(mesh, Picture, Color.White);
    }

    protected internal override void OnAttached() => SceneObject.MakeRect();

    /// <summary>Draws in the plane of the rectangle; the alpha comes from groups above.</summary>
    protected internal virtual void Paint(DrawContext context, float alpha)
    {
        RefreshMesh();
        context.DrawTriangles(mesh, Picture, Color * tint * new Color(1f, 1f, 1f, alpha), material);
    }

    /// <summary>Fills the mesh in the rectangle's own space, in white; colour and tint come on top. Nothing added, nothing drawn.</summary>
    protected virtual void BuildMesh(TriangleMesh target)
    {
    }

    protected void MarkMeshStale()
    {
        isMeshStale = true;
        MarkChanged();
    }

    /// <summary>Has the groups around the graphic read its sizes again.</summary>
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
