/*
 * Queries the signed-in player's profile details through the federation service and reads them
 * from the JSON answer.
 */
using Zephra.Net;

namespace Zephra.Account;

public sealed class GetProfileDetailsEdgeRequest : ServiceFederationRequest<GetProfileDetailsEdgeResponse>
{
    public GetProfileDetailsEdgeRequest() : base(needsAuthorization: true) => FederationData = new() { GraphQLAssetAddress = "GetProfileDetails" };

    protected override GetProfileDetailsEdgeResponse? GetSuccessValue(HttpResponseData response)
    {
        var details = ReadAt<GetProfileDetailsEdgeResponse>(response, "data.profiles.me");
        // An answer without usable details is logged and still returned as null.
        if (details is null)
            LogServiceError();
        return details;
    }
}
