using System.Text;
using System.Text.RegularExpressions;
using Newtonsoft.Json;

namespace Zephra.Net;

/// <summary>The body of a GraphQL request. Properties that are null are not sent.</summary>
public sealed partial class GraphQLQuery
{
    private static readonly JsonSerializerSettings Settings = new() { NullValueHandling = NullValueHandling.Ignore };

    /// <summary>
    /// The query's text; null if <see cref="Id"/> names a query that the gateway keeps. A field, variable or argument with the mark "@addition" behind it
    /// is only sent to a backend that knows additions, because others refuse a query that has more than was agreed.
    /// </summary>
    [JsonProperty("query")]
    public string? Query
    {
        get;
        init => field = value is null ? null : Addition().Replace(value, DataModels.Find<DiscoveryDataModel>() is { KnowsAdditions: true } ? "$1" : "");
    }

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

    [GeneratedRegex(@"((?:, *)?(?:\$?\w+: *)?\$?\w+!?) @addition")]
    private static partial Regex Addition();
}
