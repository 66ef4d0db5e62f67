using System.Numerics;

namespace Engine.Drawing;

/// <summary>Collects successive triangles with the same texture, so that they are drawn with one call.</summary>
internal sealed class TriangleBatch : IDisposable
{
    /// <summary>The triangles of earlier frames, by their place in the frame. If the same ones come again, they need not be copied again.</summary>
    private readonly List<VertexBuffer> drawn = [];

    private VertexBuffer collected = new();
    private int next;

    public bool IsEmpty => collected.IsEmpty;

    public Texture? Texture { get; private set; }

    public int Halvings { get; private set; }

    public void Begin()
    {
        collected.Clear();
        next = 0;
    }

    /// <summary>Adds a mesh, whose placement must lead to pixels. Returns false if the mesh needs a draw call of its own.</summary>
    /// <param name="inOneColor">Whether a mesh with another colour needs its own call, too.</param>
    public bool TryAdd(TriangleMesh mesh, in Brush brush, int halvings, in Matrix3x2 placement, bool inOneColor)
    {
        if (!IsEmpty && (brush.Texture != Texture || halvings != Halvings || !collected.HasRoomFor(mesh)))
            return false;
        if (!IsEmpty && inOneColor && collected.OneColor != (mesh.Colors[0] * brush.Tint).ToSkia())
            return false;

        (Texture, Halvings) = (brush.Texture, halvings);
        collected.Add(mesh, brush, placement);
        return true;
    }

    /// <summary>Returns the collected triangles and starts a new collection.</summary>
    public VertexBuffer Take()
    {
        if (next == drawn.Count)
            drawn.Add(new VertexBuffer());

        if (!drawn[next].IsSameAs(collected))
            (drawn[next], collected) = (collected, drawn[next]);
        collected.Clear();
        return drawn[next++];
    }

    public void Dispose()
    {
        collected.Dispose();
        foreach (var buffer in drawn)
            buffer.Dispose();
        drawn.Clear();
    }
}
