/*
 * Requests one page of a login's profiles, filtered by region, and has ProfileServiceDataConverter
 * turn the answer into shared profiles.
 */
using System.Globalization;
using Zephra.Net;

namespace Zephra.Social;

/// <summary>Fetches the profiles that belong to a login in a region.</summary>
public sealed class GetProfilesForLoginRequest : ServiceListingRequest<Profile[]>
{
    public GetProfilesForLoginRequest(string? loginId, int pageSize, int page, string? region)
        : base(DataModels.Get<DiscoveryDataModel>().GetProfileIdentity(), needsAuthorization: true)
    {
        Request.Url = $"{BaseUrl}/v1/logins/{loginId}/profiles";
        Request.AddParameter("pageSize", pageSize.ToString(CultureInfo.InvariantCulture));
        // The page number is passed on unchanged, unlike in GetProfileSearchRequest.
        Request.AddParameter("page", page.ToString(CultureInfo.InvariantCulture));
        Request.AddParameter("filter", "region:" + region);
    }

    /// <summary>
    /// Null stands for no content or an unreadable list, whereas an empty JSON list gives an empty
    /// array.
    /// </summary>
    protected override Profile[]? OnGetSuccessValue(HttpResponseData response) =>
        response.HasNoContent() ? null : ProfileServiceDataConverter.ParseList(((HttpResponseDataText)response).Text);
}
