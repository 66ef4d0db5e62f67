/*
 * Posts a new profile under a login, then stores the profile from the answer in the user session
 * and saves the session. The answer is read by ProfileServiceDataConverter, which fills the shared
 * instance from ProfileManager.
 */
using Zephra.Account;
using Zephra.Net;

namespace Zephra.Social;

/// <summary>Creates a profile and makes it the signed-in player's own.</summary>
public sealed class CreateProfileRequest : ServiceBaseRequest<Profile>
{
    public CreateProfileRequest(string loginId, string profileName, string culture)
        : base(DataModels.Get<DiscoveryDataModel>().GetProfileIdentity(), needsAuthorization: true)
    {
        Request.Url = $"{BaseUrl}/v1/logins/{loginId}/profiles";
        Request.Verb = "POST";
        Request.SetBody(ProfileServiceDataConverter.SerializeProfileBase(culture, profileName));
    }

    protected override Profile? GetSuccessValue(HttpResponseData response)
    {
        var profile = ProfileServiceDataConverter.Parse(((HttpResponseDataText)response).Text);
        // The converter has already reported the error. Leaving here keeps the session's former
        // profile in place.
        if (profile is null)
            return null;

        var session = DataModels.Get<UserSession>();
        session.SetProfile(profile);
        session.Save();
        return profile;
    }
}
