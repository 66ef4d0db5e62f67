using System.Globalization;
using Newtonsoft.Json;

namespace Vyx2.Core;

/// <summary>How rooms, props and what clicking them does are written as JSON.</summary>
public static class JsonSerializationUtility
{
    public static JsonSerializerSettings JsonSerializationSettings { get; } = new()
    {
        TypeNameHandling = TypeNameHandling.Auto,
        SerializationBinder = new StoredNameBinder(typeof(JsonSerializationUtility).Assembly),
        ReferenceLoopHandling = ReferenceLoopHandling.Ignore,
        Converters =
        [
            new Vector3JsonConverter(), new QuaternionJsonConverter(), new Vector2JsonConverter(), new Vector4JsonConverter(),
            new BoundsJsonConverter(), new IntEnumConverter(),
        ],
    };

    /// <summary>JSON knows one kind of whole number: turns it into the one that an enum or an int wants.</summary>
    public static object? ResolveTypeAmbiguity(object? value, Type type) =>
        type.IsEnum || type == typeof(int) ? Convert.ToInt32(value, CultureInfo.InvariantCulture) : value;
}
