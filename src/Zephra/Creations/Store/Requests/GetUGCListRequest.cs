/*
 * Gets a player's creations in this game as graph data, read from the root of the JSON answer.
 */
using Zephra.Net;

namespace Zephra.Creations;

/// <summary>Asks for a player's creations of one type, or of all.</summary>
public sealed class GetUGCListRequest : CreationStoreRequest<List<UGCItemGraphData>>
{
    public GetUGCListRequest(string profileId, string? type)
    {
        SetAddress("GET", profileId, "content");
        if (!string.IsNullOrWhiteSpace(type))
            Request.AddParameter("type", type);
    }

    protected override List<UGCItemGraphData>? GetSuccessValue(HttpResponseData response) => GraphAnswer.Read<List<UGCItemGraphData>>(TextOf(response), "$");

    /// <summary>
    /// A failed request looks to the caller like a player without creations.
    /// </summary>
    protected override List<UGCItemGraphData> GetFailureValue(HttpResponseData httpResponse) => [];
}
