/*
 * Turns a .NET type into the name, library and kind that describe it in a stream. Of tries the
 * fixed table first, then arrays, known generic types, engine values and document classes, and
 * calls itself for item types and type arguments. A type that none of these steps knows ends in a
 * SerializationException.
 */
using System.Runtime.Serialization;
using Engine.Drawing;

namespace Vyx2.Creations;

/// <summary>Describes a type in a stream.</summary>
/// <param name="Library">The assembly's name; null for classes of the standard library.</param>
/// <param name="Primitive">The number of a primitive type, or of the item type of an array of primitives; otherwise 0.</param>
internal sealed record StreamType(string Name, string? Library, StreamType.Kinds Kind, byte Primitive = 0)
{
    public const string List = "System.Collections.Generic.List`1";
    public const string Dictionary = "System.Collections.Generic.Dictionary`2";
    public const string Pair = "System.Collections.Generic.KeyValuePair`2";

    /// <summary>
    /// Written into the stream as they stand, whatever the running assemblies are called.
    /// </summary>
    private const string GameLibrary = "Vyx2";
    private const string EngineLibrary = "Engine";
    private const string StandardLibrary = "mscorlib";

    /// <summary>
    /// The last number is the primitive's number, which ArrayOf passes on to an array of that type.
    /// </summary>
    private static readonly Dictionary<Type, StreamType> Basics = new()
    {
        [typeof(bool)] = new("System.Boolean", null, Kinds.Primitive, 1),
        [typeof(double)] = new("System.Double", null, Kinds.Primitive, 6),
        [typeof(int)] = new("System.Int32", null, Kinds.Primitive, 8),
        [typeof(long)] = new("System.Int64", null, Kinds.Primitive, 9),
        [typeof(float)] = new("System.Single", null, Kinds.Primitive, 11),
        [typeof(string)] = new("System.String", null, Kinds.String),
        [typeof(object)] = new("System.Object", null, Kinds.Object),
        [typeof(Camera)] = new("Engine.Camera", EngineLibrary, Kinds.Class),
    };

    /// <summary>
    /// The keys are open generic types, so one entry serves every choice of type arguments.
    /// </summary>
    private static readonly Dictionary<Type, string> Generics = new()
    {
        [typeof(List<>)] = List,
        [typeof(Dictionary<,>)] = Dictionary,
        [typeof(KeyValuePair<,>)] = Pair,
        [typeof(IReadOnlyList<>)] = "System.Collections.Generic.IReadOnlyList`1",
        [typeof(IEqualityComparer<>)] = "System.Collections.Generic.IEqualityComparer`1",
    };

    public enum Kinds : byte
    {
        Primitive = 0,
        String = 1,
        Object = 2,
        SystemClass = 3,
        Class = 4,
        StringArray = 6,
        PrimitiveArray = 7,
    }

    public static StreamType Of(Type type)
    {
        if (Basics.TryGetValue(type, out var basic))
            return basic;
        // Matches only one-dimensional arrays that start at 0; others go on to the lookups below.
        if (type.IsSZArray)
            return ArrayOf(Of(type.GetElementType()!));
        if (type.IsGenericType && Generics.TryGetValue(type.GetGenericTypeDefinition(), out var generic))
        {
            // A List of int becomes "System.Collections.Generic.List`1[[System.Int32, mscorlib]]":
            // each argument has its own brackets inside the outer pair, and a null library is
            // written as the standard one.
            var arguments = type.GenericTypeArguments.Select(Of).Select(argument => $"[{argument.Name}, {argument.Library ?? StandardLibrary}]");
            return new($"{generic}[{string.Join(',', arguments)}]", null, Kinds.SystemClass);
        }

        // Engine values are tried before document classes, and the exception is thrown only if
        // both lookups find nothing.
        return StoredValue.Find(type) is { } value
            ? new($"{EngineLibrary}.{value.Name}", EngineLibrary, Kinds.Class)
            : new(DocumentClasses.Find(type)?.Name ?? throw new SerializationException($"Documents cannot hold a {type}."), GameLibrary, Kinds.Class);
    }

    /// <summary>
    /// int[] becomes a PrimitiveArray that keeps number 8. int[][] has an item of kind
    /// PrimitiveArray, so it takes the last case and becomes a SystemClass, because its item has no
    /// library.
    /// </summary>
    private static StreamType ArrayOf(StreamType item) => item.Kind switch
    {
        Kinds.Primitive => new(item.Name + "[]", null, Kinds.PrimitiveArray, item.Primitive),
        Kinds.String => new(item.Name + "[]", null, Kinds.StringArray),
        _ => new(item.Name + "[]", item.Library, item.Library is null ? Kinds.SystemClass : Kinds.Class),
    };
}
