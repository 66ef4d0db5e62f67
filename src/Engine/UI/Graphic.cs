using System.Numerics;
using Engine.Drawing;

namespace Engine.UI;

/// <summary>Something that a canvas draws in the rectangle of its object.</summary>
public abstract class Graphic : Component
{
    private readonly TriangleMesh mesh = new();
    private Color color = Color.White;
    private Color tint = Color.White;
    private Material? material;
    private bool isMeshStale = true;

    public Color Color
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

    protected virtual Texture? Texture => null;

    /// <summary>Whether a point of the graphic's own space meets it. The masks above it were asked before.</summary>
    public virtual bool Hits(Vector2 point) => RectTransform.Area.Contains(point);

    protected internal override void OnAttached() => SceneObject.MakeRect();

    /// <summary>Draws in the plane of the rectangle; the alpha comes from groups above.</summary>
    protected internal virtual void Paint(DrawContext context, float alpha)
    {
        if (isMeshStale)
        {
            isMeshStale = false;
            mesh.Clear();
            BuildMesh(mesh);
        }

        context.DrawTriangles(mesh, Texture, color * tint * new Color(1f, 1f, 1f, alpha), material);
    }

    /// <summary>Fills the mesh in the rectangle's own space, in white; colour and tint come on top.</summary>
    protected virtual void BuildMesh(TriangleMesh target)
    {
    }

    protected void MarkMeshStale()
    {
        isMeshStale = true;
        MarkChanged();
    }

    protected static void MarkChanged() => App.Current?.Stage.MarkChanged();

    protected override void OnRectChanged() => MarkMeshStale();

    protected override void OnRemoved() => mesh.Dispose();
}
