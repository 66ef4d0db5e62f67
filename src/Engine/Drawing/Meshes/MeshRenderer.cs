/*
 * Draws a mesh by splitting its triangles into flat faces and drawing each face with its own
 * matrix from plane to world. Drawing first rebuilds the faces if the mesh, its version or the
 * texture size differs from the last build, then sorts them for the camera. The sorted list stays
 * in place between frames, so each sort starts from the previous order. The renderer owns the
 * faces and disposes them on rebuild and removal, but leaves the mesh alone.
 */
using System.Numerics;

namespace Engine.Drawing;

/// <summary>Shows a mesh with the main texture of its material. The farthest faces are drawn first.</summary>
public sealed class MeshRenderer : PaintedRenderer
{
    private readonly List<MeshFace> faces = [];
    private Mesh? mesh;
    private Mesh? builtMesh;
    private int builtVersion;
    private Vector2 builtSize;

    public Mesh? Mesh
    {
        get => mesh.OrNull();
        set => Change(ref mesh, value);
    }

    public override Bounds Bounds
    {
        get
        {
            var toWorld = Transform.LocalToWorld;
            // Without a mesh or positions, the box has no size and lies at the object's origin.
            if (Mesh is not { Positions: [var first, ..] corners })
                return new Bounds(toWorld.Translation, Vector3.Zero);

            var (min, max) = (Vector3.Transform(first, toWorld), Vector3.Transform(first, toWorld));
            foreach (var corner in corners[1..])
            {
                var at = Vector3.Transform(corner, toWorld);
                (min, max) = (Vector3.Min(min, at), Vector3.Max(max, at));
            }

            return Bounds.FromMinMax(min, max);
        }
    }

    protected internal override void Draw(DrawContext context)
    {
        if (Mesh is not { } shown)
            return;

        var texture = SharedMaterial?.GetTexture(Shaders.MainTexture);
        var size = texture is null ? Vector2.One : new Vector2(texture.Width, texture.Height);
        // The version reveals changes within the same mesh object. The size matters because the
        // built vertices hold texture points in pixels.
        if (shown != builtMesh || shown.Version != builtVersion || size != builtSize)
            Build(shown, size);

        var toWorld = Transform.LocalToWorld;
        if (context.Camera is { } camera)
            SortFarToNear(camera, toWorld);
        foreach (var face in faces)
            context.DrawTriangles(face.ToMesh * toWorld, face.Triangles, texture, Color.White, SharedMaterial);
    }

    protected override void OnRemoved()
    {
        base.OnRemoved();
        Clear();
    }

    /// <summary>Sorts by insertion, which is fast here: there are few faces, and they are nearly in order from the last frame.</summary>
    private void SortFarToNear(Camera camera, in Matrix4x4 toWorld)
    {
        for (var i = 1; i < faces.Count; i++)
        {
            var face = faces[i];
            var distance = Distance(face, camera, toWorld);
            var at = i;
            // The strict comparison keeps equally distant faces in their order. Distances 3, 5, 4
            // become 5, 3, 4 and then 5, 4, 3.
            for (; at > 0 && Distance(faces[at - 1], camera, toWorld) < distance; at--)
                faces[at] = faces[at - 1];
            faces[at] = face;
        }
    }

    private static float Distance(MeshFace face, Camera camera, in Matrix4x4 toWorld)
    {
        var way = Vector3.Transform(face.Center, toWorld) - camera.Transform.Position;
        // An orthographic camera sorts by depth along its view, so sideways offset does not count.
        return camera.IsOrthographic ? Vector3.Dot(way, camera.Transform.Forward) : way.Length();
    }

    private void Build(Mesh shown, Vector2 textureSize)
    {
        builtMesh = shown;
        builtVersion = shown.Version;
        // Must be set before the loop, because Add scales by it.
        builtSize = textureSize;
        Clear();
        var corners = shown.Positions;
        var triangles = shown.Triangles;
        MeshFace? face = null;
        // One or two leftover indexes are ignored: 7 indexes give two triangles.
        for (var i = 0; i + 2 < triangles.Length; i += 3)
        {
            var (a, b, c) = (triangles[i], triangles[i + 1], triangles[i + 2]);
            // Only the latest face is tested, so triangles of one plane share a face only if they
            // follow each other. The cube's 12 triangles come in such pairs and give 6 faces.
            if (face is null || !face.Holds(corners[a]) || !face.Holds(corners[b]) || !face.Holds(corners[c]))
                faces.Add(face = new MeshFace(corners[a], corners[b], corners[c]));
            face.Triangles.AddTriangle(Add(face, shown, a), Add(face, shown, b), Add(face, shown, c));
        }
    }

    private int Add(MeshFace face, Mesh shown, int corner)
    {
        var point = corner < shown.TexturePoints.Length ? shown.TexturePoints[corner] : Vector2.Zero;
        var color = corner < shown.Colors.Length ? shown.Colors[corner] : Color.White;
        // Flips y and scales to pixels: (0.25, 0) in a 200 by 100 texture becomes (50, 100).
        return face.Add(shown.Positions[corner], new Vector2(point.X, 1f - point.Y) * builtSize, color);
    }

    private void Clear()
    {
        foreach (var face in faces)
            face.Dispose();
        faces.Clear();
    }
}
