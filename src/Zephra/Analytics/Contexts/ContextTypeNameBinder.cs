using System.Reflection;
using Newtonsoft.Json.Serialization;

namespace Zephra.Analytics;

/// <summary>Writes the type names of contexts into events. Reading is not supported, since events are only sent.</summary>
public sealed class ContextTypeNameBinder : ISerializationBinder
{
    public static ContextTypeNameBinder Instance { get; } = new();

    public void BindToName(Type serializedType, out string? assemblyName, out string? typeName)
    {
        assemblyName = null;
        typeName = serializedType.GetCustomAttribute<TypeNameAttribute>()?.Name ?? serializedType.Name;
    }

    public Type BindToType(string? assemblyName, string typeName) => throw new NotSupportedException($"Nothing is read as a {typeName}.");
}
