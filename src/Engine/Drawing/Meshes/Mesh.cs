using System.Numerics;

namespace Engine.Drawing;

/// <summary>Triangles in space. Meshes may be shared; whoever changes one takes a copy first.</summary>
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

    /// <summary>In 0..1 from the texture's lower-left corner; missing ones count as 0.</summary>
    public ReadOnlySpan<Vector2> TexturePoints
    {
        get => texturePoints;
        set => Set(ref texturePoints, value);
    }

    /// <summary>One for each position; missing ones count as white.</summary>
    public ReadOnlySpan<Color> Colors
    {
        get => colors;
        set => Set(ref colors, value);
    }

    /// <summary>Three numbers of positions for each triangle.</summary>
    public ReadOnlySpan<int> Triangles
    {
        get => triangles;
        set => Set(ref triangles, value);
    }

    /// <summary>Grows with every change.</summary>
    internal int Version { get; private set; }

    /// <summary>Moves one corner.</summary>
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
