namespace Engine.Drawing;

/// <summary>Draws triangles in the present plane of the context, as a material describes.</summary>
public delegate void PaintFunction(DrawContext context, TriangleMesh mesh, Texture? texture, Color tint, Material material);
