/*
 * Deletes a profile by its id and gives the response's success flag as the result.
 */
using Zephra.Net;

namespace Zephra.Social;

public sealed class DeleteProfileRequest : ServiceBaseRequest<bool>
{
    public DeleteProfileRequest(string profileId, bool permanent)
        : base(DataModels.Get<DiscoveryDataModel>().GetProfileIdentity(), needsAuthorization: true)
    {
        Request.Url = $"{BaseUrl}/v1/profiles/{profileId}";
        Request.Verb = "DELETE";
        // Sent as "True" or "False", with a capital letter, as bool.ToString writes it.
        Request.AddParameter("permanent", permanent.ToString());
    }

    protected override bool GetSuccessValue(HttpResponseData response) => response.Success;
}
