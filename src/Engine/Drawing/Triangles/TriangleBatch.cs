using System.Numerics;

namespace Engine.Drawing;

/// <summary>Draws triangles that follow each other with the same texture in one call.</summary>
internal sealed class TriangleBatch : IDisposable
{
    /// <summary>What earlier frames drew, by its place in the frame: where it comes again, it is not copied again.</summary>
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

    /// <summary>Takes a mesh whose placement leads to pixels, or refuses one that needs a call of its own.</summary>
    /// <param name="inOneColor">Whether what has another colour needs one, too.</param>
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

    /// <summary>Gives the collected triangles and starts anew.</summary>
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
