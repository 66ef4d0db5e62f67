using System.Text;
using Newtonsoft.Json;

namespace Zephra.Net;

/// <summary>The body of a GraphQL request. Properties that are null are not sent.</summary>
public sealed class GraphQLQuery
{
    private static readonly JsonSerializerSettings Settings = new() { NullValueHandling = NullValueHandling.Ignore };

    /// <summary>The query's text; null if <see cref="Id"/> names a query that the gateway keeps.</summary>
    [JsonProperty("query")]
    public string? Query { get; init; }

    /// <summary>The id of a query whose text the gateway keeps.</summary>
    [JsonProperty("id")]
    public string? Id { get; init; }

    /// <summary>An object, or a string of JSON. The string is sent as a JSON string, not as an object.</summary>
    [JsonProperty("variables")]
    public object? Variables { get; init; } = "{}";

    /// <summary>Whether the operation changes nothing. Its text then begins with "query", or its id with "Get".</summary>
    [JsonIgnore]
    public bool OnlyReads => Query?.StartsWith("query", StringComparison.Ordinal) ?? Id?.StartsWith("Get", StringComparison.Ordinal) ?? false;

    public byte[] ToBytes() => Encoding.UTF8.GetBytes(JsonConvert.SerializeObject(this, Settings));
}
