/*
 * Fetches the card data of one creation through the federation service, with authorization. The
 * query is named by its address instead of being written out here, so only the variables are set.
 */
using Zephra.Net;

namespace Zephra.Creations;

public sealed class GetUGCInfoFederationRequest : ServiceFederationRequest<UGCItemFederationGraphData>
{
    public GetUGCInfoFederationRequest(string ugcId)
        : base(needsAuthorization: true) => FederationData = new FederationDataObject
        {
            GraphQLAssetAddress = "GetUgcInfo",
            Variables = new { ugcId, GetAvatarInput = GetAvatarInput.PreferThisGame, ResourceType = UgcManager.SnapshotIdentifier },
        };

    protected override UGCItemFederationGraphData? GetSuccessValue(HttpResponseData response)
    {
        var info = GraphAnswer.Read<UGCItemFederationGraphData>(GetJsonFromBinary(response), "data.ugcs.byId");
        // An answer without the creation is logged as a service error, and the caller gets null.
        if (info is null)
            LogServiceError();
        return info;
    }
}
