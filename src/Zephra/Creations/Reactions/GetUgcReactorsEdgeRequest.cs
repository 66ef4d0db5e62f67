/*
 * Asks for one page of the players who reacted to a creation; a null cursor asks for the first
 * page.
 */
using Zephra.Net;

namespace Zephra.Creations;

public sealed class GetUgcReactorsEdgeRequest : ServiceFederationRequest<ReactorsData>
{
    public GetUgcReactorsEdgeRequest(string ugcId, string? after, int first)
        : base(needsAuthorization: true) => FederationData = new FederationDataObject
        {
            GraphQLAssetAddress = "GetUgcReactors",
            Variables = new { ugcId, GetAvatarInput = GetAvatarInput.PreferThisGame, pageInput = new PageInput(after, first) },
        };

    protected override ReactorsData? GetSuccessValue(HttpResponseData response)
    {
        var reactors = GraphAnswer.Read<ReactorsData>(GetJsonFromBinary(response), "data.ugcs.byId.reactors");
        // A missing result is logged and returned as null, so the caller has to handle null;
        // UgcEdgeRequest throws here instead.
        if (reactors is null)
            LogServiceError();
        return reactors;
    }
}
