using System.Globalization;
using Newtonsoft.Json;

namespace Vyx2.Core;

/// <summary>The JSON format for rooms, for props and for the actions that are triggered by clicking props.</summary>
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

    /// <summary>Converts a number from JSON, which has only one type of whole number, to an int if an int or an enum is needed.</summary>
    public static object? ResolveTypeAmbiguity(object? value, Type type) =>
        type.IsEnum || type == typeof(int) ? Convert.ToInt32(value, CultureInfo.InvariantCulture) : value;
}
