using System.Numerics;
using Engine.Drawing;

namespace Vyx2.Creations;

/// <summary>Draws the movement lines of a clip, all in one plane just in front of the camera, whatever the depth of their elements.</summary>
public sealed class MovementLineController : ZephraBehaviour
{
    private const float DistanceFromCamera = 0.05f;

    private readonly List<MovementLine> lines = [];
    private Vector3 normal;
    private Vector3 planePoint;

    public Template LineTemplate { get; set; } = null!;

    public Camera Camera { get; set; } = null!;

    public IReadOnlyList<MovementLine> Lines => lines;

    /// <param name="start">The first position, in world coordinates like all positions here.</param>
    /// <param name="end">The last position.</param>
    public MovementLine AddLine(Vector3 start, Vector3 end)
    {
        var line = PagePart.Add(LineTemplate, Transform, Camera).Get<MovementLine>()!;
        line.Transform.Rotation = Camera.Transform.Rotation;
        lines.Add(line);
        SetStartAndEnd(line, start, end);
        return line;
    }

    public void SetStartAndEnd(MovementLine line, Vector3 start, Vector3 end) => line.SetStartAndEnd(WorldToPlane(start), WorldToPlane(end));

    public void SetLineStart(MovementLine line, Vector3 position) => line.SetStart(WorldToPlane(position));

    public void SetLineEnd(MovementLine line, Vector3 position) => line.SetEnd(WorldToPlane(position));

    public void RemoveLine(MovementLine line)
    {
        DestroyLine(line);
        lines.Remove(line);
    }

    public static void DestroyLine(MovementLine line) => line.OrNull()?.SceneObject.Destroy();

    public void RemoveAll()
    {
        lines.ForEach(DestroyLine);
        lines.Clear();
    }

    public Vector3 WorldToPlane(Vector3 point) => point + normal * (DistanceFromCamera - Vector3.Dot(normal, point - planePoint));

    protected override void OnStart()
    {
        base.OnStart();
        normal = Maths.Normalise(Camera.Transform.Forward);
        planePoint = Camera.Transform.Position + normal * Camera.Near;
    }
}
