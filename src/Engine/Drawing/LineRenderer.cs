using System.Numerics;

namespace Engine.Drawing;

/// <summary>A straight line between two points of the world, with soft edges. It always faces the camera and can be dotted.</summary>
public sealed class LineRenderer : Renderer
{
    /// <summary>The distance from the camera below which the line is cut off.</summary>
    private const float Nearest = 0.01f;

    /// <summary>
    /// Under perspective, a line is divided into this many pieces. Colours change evenly along each
    /// piece on the screen, which would look wrong on a long line that leads into the distance.
    /// </summary>
    private const int PiecesInPerspective = 16;

    private const int CornersOfDot = 16;

    private readonly TriangleMesh mesh = new();

    public Vector3 Start
    {
        get;
        set => Change(ref field, value);
    }

    public Vector3 End
    {
        get;
        set => Change(ref field, value);
    }

    /// <summary>The width in world units.</summary>
    public float Width
    {
        get;
        set => Change(ref field, value);
    } = 0.1f;

    /// <summary>
    /// The distance between dots in world units; 0 draws a continuous line. The dots are as large
    /// as the line is wide. There are none at the ends.
    /// </summary>
    public float DotDistance
    {
        get;
        set => Change(ref field, value);
    }

    /// <summary>The colours from the start to the end.</summary>
    public Gradient Colors
    {
        get;
        set => Change(ref field, value);
    } = new((0f, Color.White));

    public override Bounds Bounds =>
        Bounds.FromMinMax(Vector3.Min(Start, End) - new Vector3(Width / 2f), Vector3.Max(Start, End) + new Vector3(Width / 2f));

    public override Vector3 SortPoint => (Start + End) / 2f;

    protected internal override void Draw(DrawContext context)
    {
        var (from, to) = (context.Project(Start), context.Project(End));
        if (from.Z < Nearest && to.Z < Nearest)
            return;

        var first = from.Z < Nearest ? (Nearest - from.Z) / (to.Z - from.Z) : 0f;
        var last = to.Z < Nearest ? (from.Z - Nearest) / (from.Z - to.Z) : 1f;
        var way = context.Project(PointAt(last)) - context.Project(PointAt(first));
        var direction = Maths.Normalise(new Vector2(way.X, way.Y));

        mesh.Clear();
        if (DotDistance > 0f)
        {
            AddDots(context, first, last);
            context.DrawPixels(mesh);
            return;
        }

        AddCut(context, direction, first);
        var pieces = Maths.Same(from.Z, to.Z) ? 1 : PiecesInPerspective;
        for (var (piece, time) = (1, first); piece <= pieces; piece++)
        {
            var next = Maths.LerpUnclamped(first, last, piece / (float)pieces);
            foreach (var (keyTime, _) in Colors.Keys)
            {
                if (keyTime > time && keyTime < next)
                    AddCut(context, direction, keyTime);
            }

            AddCut(context, direction, time = next);
        }

        context.DrawPixels(mesh);
    }

    protected override void OnRemoved() => mesh.Dispose();

    private Vector3 PointAt(float time) => Vector3.Lerp(Start, End, time);

    private void AddDots(DrawContext context, float first, float last)
    {
        var gaps = (int)MathF.Round(Vector3.Distance(Start, End) / DotDistance);
        for (var dot = 1; dot < gaps; dot++)
        {
            var time = dot / (float)gaps;
            if (time >= first && time <= last)
                AddDot(context, time);
        }
    }

    private void AddDot(DrawContext context, float time)
    {
        var at = context.Project(PointAt(time));
        var radius = Width / 2f * context.PixelsPerUnit / at.Z;
        var color = Colors.Evaluate(time);
        var middle = mesh.AddVertex(new Vector2(at.X, at.Y), Vector2.Zero, color);
        for (var corner = 0; corner < CornersOfDot; corner++)
        {
            var (y, x) = MathF.SinCos(corner * MathF.Tau / CornersOfDot);
            mesh.AddVertex(new Vector2(at.X, at.Y) + new Vector2(x, y) * MathF.Max(0f, radius - 0.5f), Vector2.Zero, color);
            mesh.AddVertex(new Vector2(at.X, at.Y) + new Vector2(x, y) * (radius + 0.5f), Vector2.Zero, color.WithAlpha(0f));
        }

        for (var corner = 0; corner < CornersOfDot; corner++)
        {
            var (inner, next) = (middle + 1 + 2 * corner, middle + 1 + 2 * ((corner + 1) % CornersOfDot));
            mesh.AddTriangle(middle, inner, next);
            mesh.AddTriangle(inner, inner + 1, next + 1);
            mesh.AddTriangle(inner, next + 1, next);
        }
    }

    /// <summary>Adds four points across the line, the outer two transparent, and connects them to the previous four.</summary>
    private void AddCut(DrawContext context, Vector2 direction, float time)
    {
        var at = context.Project(PointAt(time));
        var half = Width / 2f * context.PixelsPerUnit / at.Z;
        var side = new Vector2(-direction.Y, direction.X);

        // The ends extend a little beyond their points, so that lines that meet in a corner leave no gap.
        var beyond = time switch { 0f => -half, 1f => half, _ => 0f };
        var center = new Vector2(at.X, at.Y) + direction * beyond;
        var full = MathF.Max(0f, half - 0.5f);
        var color = Colors.Evaluate(time);
        color = color.WithAlpha(color.A * MathF.Min(1f, half * 2f));

        var corner = mesh.AddVertex(center - side * (full + 1f), Vector2.Zero, color.WithAlpha(0f));
        mesh.AddVertex(center - side * full, Vector2.Zero, color);
        mesh.AddVertex(center + side * full, Vector2.Zero, color);
        mesh.AddVertex(center + side * (full + 1f), Vector2.Zero, color.WithAlpha(0f));
        for (var strip = corner - 4; strip >= 0 && strip < corner - 1; strip++)
        {
            mesh.AddTriangle(strip, strip + 1, strip + 5);
            mesh.AddTriangle(strip, strip + 5, strip + 4);
        }
    }
}
