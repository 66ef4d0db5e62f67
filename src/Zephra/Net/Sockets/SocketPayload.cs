using Newtonsoft.Json;
using Newtonsoft.Json.Serialization;

namespace Zephra.Net;

/// <summary>The content of a message. Its JSON keys are the property names in camel case.</summary>
[JsonObject(NamingStrategyType = typeof(CamelCaseNamingStrategy))]
public abstract record SocketPayload
{
    /// <summary>Turns a missing list into an empty one, and removes the list's null entries.</summary>
    protected static T[] Entries<T>(T?[]? list)
        where T : class => list is null ? [] : [.. list.OfType<T>()];
}
