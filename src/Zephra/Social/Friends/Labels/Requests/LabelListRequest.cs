/*
 * Base of the requests that read a JSON array from a "v3" path below a profile id.
 */
using Newtonsoft.Json;
using Zephra.Net;

namespace Zephra.Social;

/// <summary>Reads a list of labels or label requests.</summary>
public abstract class LabelListRequest<T> : RelationshipRequest<T[]>
{
    private const int NoContent = 204;

    private protected LabelListRequest(string? profileId, params string?[] path)
        : base("GET", "v3", profileId, path)
    {
    }

    /// <summary>
    /// Only a text response with a status below 204 is parsed: 200 with "[]" gives an empty array,
    /// while 204 or 404 gives null.
    /// </summary>
    protected override T[]? GetSuccessValue(HttpResponseData response) =>
        response is HttpResponseDataText { StatusCode: < NoContent, Text: { } text } ? JsonConvert.DeserializeObject<T[]>(text) : null;

    protected override T[] GetEmptyValue() => [];
}
