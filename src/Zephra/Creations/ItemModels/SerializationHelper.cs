/*
 * Turns objects into pairs of key and JSON, and such pairs into objects. The key comes from the
 * ZephraSerializableAttribute of the class. Register must have run for a class before its items
 * can be deserialised, while serialising needs only the attribute, or ICustomSerializer. Both
 * directions also take sequences, which are converted lazily.
 */
using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using System.Reflection;
using Newtonsoft.Json;

namespace Zephra.Creations;

/// <summary>Converts objects to JSON and back. A key stands for each class, so that only registered classes are ever created.</summary>
public static class SerializationHelper
{
    /// <summary>
    /// Lets stored classes keep their constructors private.
    /// </summary>
    private const BindingFlags AnyConstructor = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;

    private static readonly StaticState<Dictionary<string, Type>> Types = new(() => []);

    public static void Register<T>()
    {
        var key = GetTypeKey(typeof(T));
        // The first class keeps the key; a later one is logged and ignored. Registering the same
        // class twice is logged as well.
        if (!Types.Value.TryAdd(key, typeof(T)))
        {
            Log.Error(
                $"Can't map '{key}' to '{typeof(T).FullName}', because it's already mapped to '{Types.Value[key].FullName}'. Serialization keys are unique!");
        }
    }

    /// <summary>
    /// The attribute is not inherited, so a subclass needs a key of its own and cannot be stored
    /// under its parent's.
    /// </summary>
    public static string GetTypeKey(Type type) =>
        type.GetCustomAttribute<ZephraSerializableAttribute>(inherit: false)?.Key
        ?? throw new ArgumentException($"The type {type.FullName} can't be serialized because it lacks the ZephraSerializableAttribute attribute.");

    public static Type GetTypeFromKey(string? key) =>
        Types.Value.GetValueOrDefault(key ?? "") ?? throw new ArgumentException($"Key ({key}) of SerializedItem is not mapped to any type.");

    /// <summary>
    /// The order of the cases matters: engine objects are refused even if they implement
    /// ICustomSerializer, and a custom serializer comes before the attribute, so its class can do
    /// without one.
    /// </summary>
    [return: NotNullIfNotNull(nameof(item))]
    public static SerializedItem? Serialize(object? item) => item switch
    {
        null => null,
        EngineObject => throw new ArgumentException("Engine objects cannot be serialised.", nameof(item)),
        ICustomSerializer custom => custom.Serialize(),
        _ => new SerializedItem { Key = GetTypeKey(item.GetType()), Json = JsonConvert.SerializeObject(item) },
    };

    /// <summary>
    /// Nothing is converted until the result is enumerated, so errors surface there, and a second
    /// pass serialises again. Null gives an empty sequence.
    /// </summary>
    public static IEnumerable<SerializedItem?> Serialize<T>(IEnumerable<T>? items) => items?.Select(item => Serialize((object?)item)) ?? [];

    /// <summary>Creates the object. Values that the JSON lacks stay as the constructor has set them.</summary>
    [return: NotNullIfNotNull(nameof(item))]
    public static T? Deserialize<T>(SerializedItem? item, params object?[] constructorArguments)
    {
        if (item is null)
            return default;

        var type = GetTypeFromKey(item.Key);
        // Checked before the object is created, so no constructor runs for a class that the caller
        // did not ask for.
        if (!type.IsAssignableTo(typeof(T)))
            throw new ArgumentException($"The type {type.FullName} was not assignable to {typeof(T).FullName}");

        var instance = Create(type, constructorArguments);
        // Fills the existing object, so a list that the constructor has filled keeps its entries
        // and gets those of the JSON added.
        JsonConvert.PopulateObject(item.Json ?? "", instance);
        return (T)instance;
    }

    /// <summary>
    /// Lazy too: each pass over the result creates new objects. All items get the same constructor
    /// arguments.
    /// </summary>
    public static IEnumerable<T?> Deserialize<T>(IEnumerable<SerializedItem?>? items, params object?[] constructorArguments) =>
        items?.Select(item => Deserialize<T>(item, constructorArguments)) ?? [];

    private static object Create(Type type, object?[] arguments)
    {
        try
        {
            return Activator.CreateInstance(type, AnyConstructor, null, arguments, CultureInfo.InvariantCulture)!;
        }
        catch (Exception e) when (e is MemberAccessException or TargetInvocationException)
        {
            throw new InvalidOperationException($"Could not create an instance of {type.FullName}", e);
        }
    }
}
