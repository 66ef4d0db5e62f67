using System.Numerics;

namespace Engine.Drawing;

/// <summary>Triangles in space. Several objects may share a mesh, so copy it before you change it.</summary>
public sealed class Mesh : EngineObject
{
    private Vector3[] positions = [];
    private Vector2[] texturePoints = [];
    private Color[] colors = [];
    private int[] triangles = [];

    public Mesh()
    {
    }

    public Mesh(Mesh original)
    {
        Name = original.Name;
        positions = [.. original.positions];
        texturePoints = [.. original.texturePoints];
        colors = [.. original.colors];
        triangles = [.. original.triangles];
    }

    public ReadOnlySpan<Vector3> Positions
    {
        get => positions;
        set => Set(ref positions, value);
    }

    /// <summary>The texture coordinates of each position, from 0 to 1 and starting at the lower-left corner. Missing ones count as 0.</summary>
    public ReadOnlySpan<Vector2> TexturePoints
    {
        get => texturePoints;
        set => Set(ref texturePoints, value);
    }

    /// <summary>The colour of each position; missing ones count as white.</summary>
    public ReadOnlySpan<Color> Colors
    {
        get => colors;
        set => Set(ref colors, value);
    }

    /// <summary>Three indexes of positions for each triangle.</summary>
    public ReadOnlySpan<int> Triangles
    {
        get => triangles;
        set => Set(ref triangles, value);
    }

    /// <summary>Increases with every change.</summary>
    internal int Version { get; private set; }

    public void SetPosition(int index, Vector3 position)
    {
        positions[index] = position;
        MarkChanged();
    }

    protected override void Release()
    {
    }

    private void Set<T>(ref T[] place, ReadOnlySpan<T> values)
    {
        place = values.ToArray();
        MarkChanged();
    }

    private void MarkChanged()
    {
        Version++;
        App.Current?.Stage.MarkChanged();
    }
}
