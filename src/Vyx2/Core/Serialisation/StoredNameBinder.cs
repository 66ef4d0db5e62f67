using System.Reflection;
using Newtonsoft.Json;
using Newtonsoft.Json.Serialization;

namespace Vyx2.Core;

/// <summary>Translates between names in files and the classes of one assembly that have a <see cref="StoredNameAttribute"/>.</summary>
public sealed class StoredNameBinder(Assembly assembly) : ISerializationBinder
{
    private readonly string moduleName = assembly.GetName().Name!;

    private readonly Dictionary<string, Type> types = assembly.GetTypes()
        .Where(type => type.IsDefined(typeof(StoredNameAttribute)))
        .ToDictionary(type => NameOf(type)!);

    /// <summary>Finds a class by its stored name. The assembly's name is ignored, because it differs in older files.</summary>
    public Type BindToType(string? assemblyName, string typeName) =>
        types.GetValueOrDefault(typeName) ?? throw new JsonSerializationException($"Stored rooms hold no {typeName}.");

    public void BindToName(Type serializedType, out string? assemblyName, out string? typeName)
    {
        assemblyName = moduleName;
        typeName = NameOf(serializedType) ?? throw new JsonSerializationException($"{serializedType} has no name in stored rooms.");
    }

    private static string? NameOf(Type type) => type.GetCustomAttribute<StoredNameAttribute>()?.Name;
}
