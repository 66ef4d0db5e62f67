/*
 * Sends a PUT with a player's login id, name and activation flag to the address of his profile,
 * and parses the text of a successful answer into a Profile.
 */
using Zephra.Net;

namespace Zephra.Social;

public sealed class UpdateProfileRequest : ServiceBaseRequest<Profile>
{
    public UpdateProfileRequest(string profileId, string loginId, string profileName, bool activate)
        : base(DataModels.Get<DiscoveryDataModel>().GetProfileIdentity(), needsAuthorization: true)
    {
        Request.Url = $"{BaseUrl}/v1/profiles/{profileId}";
        Request.Verb = "PUT";
        Request.SetBody(ProfileServiceDataConverter.SerializeProfileUpdate(activate, profileName, loginId));
    }

    /// <summary>
    /// A response that isn't text fails at the cast.
    /// </summary>
    protected override Profile? GetSuccessValue(HttpResponseData response) =>
        ProfileServiceDataConverter.Parse(((HttpResponseDataText)response).Text);
}
