using System.Numerics;
using Engine.Drawing;

namespace Engine.UI;

/// <summary>Builds the visible part of a filled image.</summary>
internal static class FilledMesh
{
    public static void Add(
        TriangleMesh mesh, Rect area, Vector2 textureMin, Vector2 textureMax, FillMethod method, int origin, float amount, bool clockwise)
    {
        if (amount <= 0f)
            return;

        var filled = new Filled(mesh, area, textureMin, textureMax, clockwise);
        if (amount >= 1f)
        {
            filled.AddPart(Vector2.Zero, Vector2.One);
            return;
        }

        switch (method)
        {
            case FillMethod.Horizontal:
            case FillMethod.Vertical:
                var part = StraightPart(new Rect(0f, 0f, 1f, 1f), method, origin, amount);
                filled.AddPart(part.Min, part.Max);
                break;
            case FillMethod.Radial90:
                filled.AddTurn(Corner(Vector2.Zero, Vector2.One, origin), origin, 1, amount);
                break;
            case FillMethod.Radial180:
                filled.AddTurn(MiddleOfEdge(origin), origin + 3, 2, amount);
                break;
            default:
                filled.AddTurn(new Vector2(0.5f), 6 - (origin & 3), 4, amount);
                break;
        }
    }

    /// <summary>Returns the part of a rectangle that a horizontal or vertical filling shows.</summary>
    public static Rect StraightPart(Rect area, FillMethod method, int origin, float amount)
    {
        var axis = method == FillMethod.Horizontal ? 0 : 1;
        var (min, max) = (Vector2.Zero, Vector2.One);
        if (origin == 1)
            min[axis] = 1f - amount;
        else
            max[axis] = amount;
        return new Rect(area.At(min), area.Size * (max - min));
    }

    /// <summary>Returns a corner by its number, counted clockwise from the lower left.</summary>
    private static Vector2 Corner(Vector2 min, Vector2 max, int number) => (number & 3) switch
    {
        0 => min,
        1 => new Vector2(min.X, max.Y),
        2 => max,
        _ => new Vector2(max.X, min.Y),
    };

    private static Vector2 MiddleOfEdge(int number) => (number & 3) switch
    {
        0 => new Vector2(0.5f, 0f),
        1 => new Vector2(0f, 0.5f),
        2 => new Vector2(0.5f, 1f),
        _ => new Vector2(1f, 0.5f),
    };

    /// <summary>Computes in fractions of the whole rectangle, so that each point gives both a position and a texture point.</summary>
    private readonly struct Filled(TriangleMesh mesh, Rect area, Vector2 textureMin, Vector2 textureMax, bool clockwise)
    {
        public void AddPart(Vector2 min, Vector2 max) =>
            mesh.AddQuad(new Rect(area.At(min), area.Size * (max - min)), TextureAt(min), TextureAt(max), Color.White);

        /// <summary>
        /// Adds a filling that turns about a pivot, quarter by quarter. Each quarter is the part of the rectangle that
        /// has the pivot at one of its corners. In clockwise order, the next quarter has the pivot at the next corner.
        /// </summary>
        public void AddTurn(Vector2 pivot, int firstCorner, int quarters, float amount)
        {
            for (var i = 0; i < quarters; i++)
            {
                var part = Math.Clamp(amount * quarters - i, 0f, 1f);
                if (part <= 0f)
                    return;

                AddQuarter(pivot, firstCorner + (clockwise ? i : quarters - 1 - i), part);
            }
        }

        private void AddQuarter(Vector2 pivot, int corner, float part)
        {
            var opposite = Corner(Vector2.Zero, Vector2.One, corner + 2);
            var min = Vector2.Min(pivot, opposite);
            var max = Vector2.Max(pivot, opposite);
            var start = Corner(min, max, corner + (clockwise ? 1 : 3));
            var end = Corner(min, max, corner + (clockwise ? 3 : 1));

            var slope = MathF.Tan(part * MathF.PI / 2f);
            var first = Add(pivot);
            Add(start);
            if (part <= 0.5f)
            {
                Add(Vector2.Lerp(start, opposite, slope));
                mesh.AddTriangle(first, first + 1, first + 2);
                return;
            }

            Add(opposite);
            Add(part >= 1f ? end : Vector2.Lerp(end, opposite, 1f / slope));
            mesh.AddTriangle(first, first + 1, first + 2);
            mesh.AddTriangle(first, first + 2, first + 3);
        }

        private int Add(Vector2 at) => mesh.AddVertex(area.At(at), TextureAt(at), Color.White);

        private Vector2 TextureAt(Vector2 at) => textureMin + (textureMax - textureMin) * at;
    }
}
