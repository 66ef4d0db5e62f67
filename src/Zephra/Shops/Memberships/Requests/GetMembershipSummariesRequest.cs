/*
 * Asks for the memberships of several profiles in one request, with the ids joined by commas in
 * the address.
 */
using Zephra.Net;
using Zephra.Social;

namespace Zephra.Shops;

public sealed class GetMembershipSummariesRequest : ServiceBaseRequest<Membership[]>
{
    public GetMembershipSummariesRequest(IReadOnlyList<string> profileIds)
        : base(DataModels.Get<DiscoveryDataModel>().GetProfileMembership(), needsAuthorization: true)
    {
        Request.Url = $"{BaseUrl}/v1/memberships/summary/profiles/{string.Join(',', profileIds)}";
        // Players without a membership are to be left out of the answer, so the list can be
        // shorter than the ids.
        Request.AddHeader("Skip-Not-Found-Items", "true");
        Request.AddHeader("Accept-Content-Format", "application/json-list");
    }

    protected override Membership[]? GetSuccessValue(HttpResponseData response) =>
        MembershipJson.Read<Membership[]>(((HttpResponseDataText)response).Text!);
}
