using Newtonsoft.Json;
using Newtonsoft.Json.Serialization;

namespace Zephra.Net;

/// <summary>The content of a message. Its keys are the names of its properties with a small first letter.</summary>
[JsonObject(NamingStrategyType = typeof(CamelCaseNamingStrategy))]
public abstract record SocketPayload
{
    /// <summary>A list that is missing is an empty one, and a gap in a list is no entry.</summary>
    protected static T[] Entries<T>(T?[]? list)
        where T : class => list is null ? [] : [.. list.OfType<T>()];
}
