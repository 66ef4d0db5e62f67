using Zephra.Net;
using Zephra.Social;

namespace Zephra.Shops;

public sealed class GetMembershipSummaryRequest : ServiceBaseRequest<Membership>
{
    public GetMembershipSummaryRequest(string profileId)
        : base(DataModels.Get<DiscoveryDataModel>().GetProfileMembership(), needsAuthorization: true) =>
        Request.Url = $"{BaseUrl}/v1/profiles/{profileId}/memberships/summary";

    /// <summary>True if the service has confirmed that the player never was a member; false if the request failed for another reason.</summary>
    public bool IsKnownToHaveNone => GetResponseErrorMessage().Contains("\"membershipNotFound\"", StringComparison.Ordinal);

    protected override Membership? GetSuccessValue(HttpResponseData response) =>
        MembershipJson.Read<Membership>(((HttpResponseDataText)response).Text!);

    protected override void LogServiceError()
    {
        if (!IsKnownToHaveNone && GetResponseErrorMessage().Length > 0)
            base.LogServiceError();
    }
}
