using System.Numerics;
using Engine.UI;

namespace Zephra.Core;

public static partial class Extensions
{
    public static bool ApproximatelyEquals(this float a, float b, float epsilon) => MathF.Abs(a - b) < epsilon;

    public static bool ApproximatelyEquals(this Color a, Color b, float epsilon) => a.ToVector().ApproximatelyEquals(b.ToVector(), epsilon);

    public static bool ApproximatelyEquals(this Vector2 a, Vector2 b, float epsilon) =>
        new Vector4(a, 0f, 0f).ApproximatelyEquals(new Vector4(b, 0f, 0f), epsilon);

    public static bool ApproximatelyEquals(this Vector3 a, Vector3 b, float epsilon) =>
        new Vector4(a, 0f).ApproximatelyEquals(new Vector4(b, 0f), epsilon);

    public static bool ApproximatelyEquals(this Vector4 a, Vector4 b, float epsilon) =>
        Vector4.LessThanAll(Vector4.Abs(a - b), new Vector4(epsilon));

    public static bool ApproximatelyEquals(this Padding a, Padding b, float epsilon) =>
        new Vector4(a.Left, a.Right, a.Top, a.Bottom).ApproximatelyEquals(new Vector4(b.Left, b.Right, b.Top, b.Bottom), epsilon);

    /// <summary>Converts a colour to a 24-bit number, red first. Its transparency is lost.</summary>
    public static int ToHex(Color colour)
    {
        var bytes = colour.ToSkia();
        return (bytes.Red << 16) | (bytes.Green << 8) | bytes.Blue;
    }

    /// <summary>Returns the rectangle enlarged on every side.</summary>
    public static Rect ExpandedBy(this Rect rect, float expand) =>
        new(rect.X - expand, rect.Y - expand, rect.Width + expand * 2f, rect.Height + expand * 2f);

    /// <summary>Converts an alignment to a point, in fractions from the lower-left corner.</summary>
    public static Vector2 GetAnchor(this ChildAlignment alignment) => Enum.IsDefined(alignment)
        ? new Vector2((int)alignment % 3 / 2f, 1f - (int)alignment / 3 / 2f)
        : Vector2.UnitY;
}
