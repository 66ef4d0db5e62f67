namespace Engine.Drawing;

/// <summary>Paints triangles in the context's present plane the way a material says.</summary>
public delegate void PaintFunction(DrawContext context, TriangleMesh mesh, Texture? texture, Color tint, Material material);
