using System.Text;
using Newtonsoft.Json;

namespace Zephra.Net;

/// <summary>The body of a GraphQL request. Members without a value are not sent.</summary>
public sealed class GraphQLQuery
{
    private static readonly JsonSerializerSettings Settings = new() { NullValueHandling = NullValueHandling.Ignore };

    /// <summary>The query's text.</summary>
    [JsonProperty("query")]
    public string? Query { get; init; }

    /// <summary>Stands for a text that the gateway keeps.</summary>
    [JsonProperty("id")]
    public string? Id { get; init; }

    /// <summary>An object, or a text that already is JSON; the text is sent as a string all the same.</summary>
    [JsonProperty("variables")]
    public object? Variables { get; init; } = "{}";

    /// <summary>The text or the kept text's name says so.</summary>
    [JsonIgnore]
    public bool OnlyReads => Query?.StartsWith("query", StringComparison.Ordinal) ?? Id?.StartsWith("Get", StringComparison.Ordinal) ?? false;

    public byte[] ToBytes() => Encoding.UTF8.GetBytes(JsonConvert.SerializeObject(this, Settings));
}
