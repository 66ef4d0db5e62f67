using System.Reflection;
using Newtonsoft.Json.Serialization;

namespace Zephra.Analytics;

/// <summary>Names the contexts of an event. Events are only written, never read.</summary>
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
