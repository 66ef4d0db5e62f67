/*
 * Maps engine structs to flat lists of named floats and back, so that a document can hold them as
 * plain numbers. Values are matched by index, so Members, Split and Join of an entry must keep the
 * same order.
 */
using System.Numerics;

namespace Vyx2.Creations;

/// <summary>A value type of the engine, which is stored as a few named numbers.</summary>
internal sealed record StoredValue(string Name, Type Type, string[] Members, Func<object, float[]> Split, Func<float[], object> Join)
{
    /// <summary>
    /// For Bounds, Split gives half sizes while Join passes on doubled ones: an extent of 1.5 is
    /// handed over as 3. Doubling can overflow, so those three numbers go through Finite.
    /// </summary>
    public static readonly StoredValue[] All =
    [
        Of<Vector2>("Vector2", ["x", "y"], v => [v.X, v.Y], n => new(n[0], n[1])),
        Of<Vector3>("Vector3", ["x", "y", "z"], v => [v.X, v.Y, v.Z], n => new(n[0], n[1], n[2])),
        Of<Quaternion>("Quaternion", ["x", "y", "z", "w"], q => [q.X, q.Y, q.Z, q.W], n => new(n[0], n[1], n[2], n[3])),
        Of<Color>("Color", ["r", "g", "b", "a"], c => [c.R, c.G, c.B, c.A], n => new(n[0], n[1], n[2], n[3])),
        Of<Bounds>(
            "Bounds",
            ["cx", "cy", "cz", "ex", "ey", "ez"],
            b => [b.Center.X, b.Center.Y, b.Center.Z, b.Extents.X, b.Extents.Y, b.Extents.Z],
            n => new(new(n[0], n[1], n[2]), new(Finite(2f * n[3]), Finite(2f * n[4]), Finite(2f * n[5])))),
    ];

    public static StoredValue? Find(Type type) => Array.Find(All, value => value.Type == type);

    /// <summary>Only the part after the last dot counts, because older programs used other namespaces for these types.</summary>
    public static StoredValue? Find(string fullName) => Array.Find(All, value => fullName.AsSpan(fullName.LastIndexOf('.') + 1).SequenceEqual(value.Name));

    /// <summary>
    /// NaN and both infinities become 0, so 2f * 3e38f ends as 0.
    /// </summary>
    public static float Finite(float number) => float.IsFinite(number) ? number : 0f;

    /// <summary>
    /// Wraps the typed functions for boxed values; the cast throws if the box holds another type
    /// than T.
    /// </summary>
    private static StoredValue Of<T>(string name, string[] members, Func<T, float[]> split, Func<float[], T> join)
        where T : struct => new(name, typeof(T), members, value => split((T)value), numbers => join(numbers));
}
