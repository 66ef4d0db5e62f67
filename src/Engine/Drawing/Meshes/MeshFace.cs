using System.Numerics;

namespace Engine.Drawing;

/// <summary>Triangles of a mesh that lie in one plane, so that they can be drawn there with correct perspective.</summary>
internal sealed class MeshFace : IDisposable
{
    private const float SamePlane = 1e-4f;

    private readonly Vector3 origin;
    private readonly Vector3 across;
    private readonly Vector3 up;
    private readonly Vector3 normal;
    private Vector3 sum;

    /// <summary>Creates a face in the plane of the given triangle.</summary>
    public MeshFace(Vector3 a, Vector3 b, Vector3 c)
    {
        origin = a;
        across = Maths.Normalise(b - a);
        normal = Maths.Normalise(Vector3.Cross(b - a, c - a));
        up = Vector3.Cross(normal, across);
        ToMesh = new Matrix4x4(
            across.X, across.Y, across.Z, 0f, up.X, up.Y, up.Z, 0f, normal.X, normal.Y, normal.Z, 0f, a.X, a.Y, a.Z, 1f);
    }

    public TriangleMesh Triangles { get; } = new();

    /// <summary>Converts positions in the plane to positions in the mesh.</summary>
    public Matrix4x4 ToMesh { get; }

    public Vector3 Center => sum / Triangles.VertexCount;

    public bool Holds(Vector3 point) => MathF.Abs(Vector3.Dot(point - origin, normal)) < SamePlane;

    public int Add(Vector3 position, Vector2 texturePoint, Color color)
    {
        sum += position;
        var inPlane = position - origin;
        return Triangles.AddVertex(new Vector2(Vector3.Dot(inPlane, across), Vector3.Dot(inPlane, up)), texturePoint, color);
    }

    public void Dispose() => Triangles.Dispose();
}
