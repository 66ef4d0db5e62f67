using System.Numerics;
using Engine.Text;

namespace Zephra.Core;

/// <summary>Most writers in this file leave a member out if its value is empty or equals a given default.</summary>
public static partial class JsonExtensions
{
    private const float SameWithin = 0.0001f;
    private const int VectorDecimals = 3;

    public static void AddIfValid(this Dictionary<string, object?> map, string key, Dictionary<string, object?>? value) =>
        map.AddIfNotNull(key, value);

    public static void AddIfValid<T>(this Dictionary<string, object?> map, string key, IReadOnlyCollection<T>? value)
    {
        if (value is { Count: > 0 })
            map.Add(key, value.ToArray());
    }

    /// <summary>Leaves out an empty text, and one that equals <paramref name="ifNot"/>.</summary>
    public static void AddIfValid(this Dictionary<string, object?> map, string key, string? value, string? ifNot = null)
    {
        if (!string.IsNullOrEmpty(value) && value != ifNot)
            map.Add(key, value);
    }

    public static void AddIfNotNull(this Dictionary<string, object?> map, string key, object? value)
    {
        if (value is not null)
            map.Add(key, value);
    }

    public static void AddIfValid(this Dictionary<string, object?> map, string key, bool value, bool ifNot)
    {
        if (value != ifNot)
            map.Add(key, value);
    }

    public static void AddIfValid(this Dictionary<string, object?> map, string key, int value, int ifNot)
    {
        if (value != ifNot)
            map.Add(key, value);
    }

    public static void AddIfValid(this Dictionary<string, object?> map, string key, float value, float ifNot)
    {
        if (!IsSame(value, ifNot))
            map.Add(key, value);
    }

    public static void AddIfValid(this Dictionary<string, object?> map, string key, Vector2 value, Vector2 ifNotDefault)
    {
        if (!IsSame(new Vector4(value, 0f, 0f), new Vector4(ifNotDefault, 0f, 0f)))
            map.Add(key, new Dictionary<string, double> { ["x"] = Rounded(value.X), ["y"] = Rounded(value.Y) });
    }

    public static void AddIfValid(this Dictionary<string, object?> map, string key, Vector4 value) =>
        map.Add(key, new Dictionary<string, double> { ["x"] = Rounded(value.X), ["y"] = Rounded(value.Y), ["z"] = Rounded(value.Z), ["w"] = Rounded(value.W) });

    public static void AddIfValid(this Dictionary<string, object?> map, string key, Vector4 value, Vector4 ifNotDefault)
    {
        if (!IsSame(value, ifNotDefault))
            map.AddIfValid(key, value);
    }

    /// <summary>Leaves out a gradient whose colours are all transparent black.</summary>
    public static void AddIfValid(this Dictionary<string, object?> map, string key, TextGradient value)
    {
        Color[] corners = [value.TopLeft, value.TopRight, value.BottomLeft, value.BottomRight];
        if (!Array.TrueForAll(corners, corner => IsSame(corner.ToVector(), Vector4.Zero)))
            map.Add(key, corners.SelectMany(corner => (float[])[corner.R, corner.G, corner.B, corner.A]).ToArray());
    }

    public static void AddRounded(this Dictionary<string, object?> map, string key, double value, int precision) =>
        map.Add(key, Math.Round(value, precision));

    /// <summary>Formats a colour as "#RRGGBBAA".</summary>
    public static string ToJson(this Color color) => "#" + color.ToHex();

    private static double Rounded(float value) => Math.Round((double)value, VectorDecimals);

    private static bool IsSame(float a, float b) => MathF.Abs(a - b) < SameWithin;

    private static bool IsSame(Vector4 a, Vector4 b) => IsSame(a.X, b.X) && IsSame(a.Y, b.Y) && IsSame(a.Z, b.Z) && IsSame(a.W, b.W);
}
