/*
 * Passes its arguments to the constructors of request objects and returns those for the caller to
 * send. GetProfilesAsync is the exception, as it also sends its request and gives the answer.
 */
using Zephra.Net;

namespace Zephra.Social;

/// <summary>Creates the requests about players' profiles.</summary>
public sealed class ProfileService : ServiceBase
{
    /// <summary>
    /// Sending this request has an effect beyond its result: a readable answer replaces the profile
    /// in the user session.
    /// </summary>
    public CreateProfileRequest CreateProfile(string loginId, string profileName, string culture) => new(loginId, profileName, culture);

    public UpdateProfileRequest UpdateProfile(string profileId, string loginId, string profileName, bool activate) =>
        new(profileId, loginId, profileName, activate);

    public DeleteProfileRequest DeleteProfile(string profileId, bool permanent) => new(profileId, permanent);

    public SetProfileAttributesRequest SetProfileAttributes(string profileId, string userCurrentAvatar) => new(profileId, userCurrentAvatar);

    /// <summary>
    /// Passes the avatar only; the additional data stays at the constructor's default.
    /// </summary>
    public UpdateProfileAttributesRequest UpdateProfileAttributes(string profileId, string userCurrentAvatar) => new(profileId, userCurrentAvatar);

    /// <summary>
    /// Named arguments skip the avatar parameter, so the request is built without one.
    /// </summary>
    public UpdateProfileAttributesRequest UpdateProfileAttributesAdditionalData(
        string profileId, Dictionary<string, object?> additionalData, IReadOnlyCollection<string>? changed = null) =>
        new(profileId, additionalData: additionalData, changed: changed);

    /// <summary>
    /// Passes avatar and additional data together, so one request covers both, but gives no list of
    /// changed entries.
    /// </summary>
    public UpdateProfileAttributesRequest UpdateProfileAttributesAvatarAndAdditionalData(
        string profileId, string currentAvatarId, Dictionary<string, object?> additionalData) => new(profileId, currentAvatarId, additionalData);

    public GetAggregatedProfileRequest GetAggregatedProfile(string profileId) => new(profileId);

    /// <param name="currentPage">The first page is 0.</param>
    public GetProfileSearchRequest SearchForProfiles(string searchString, int pageSize, int currentPage) => new(searchString, pageSize, currentPage);

    public GetProfileNameAvailabilityRequest GetProfileNameAvailability(string name, string culture) => new(name, culture);

    public GetNameSuggestionRequest GetNameSuggestionRequest(string culture) => new(culture);

    /// <summary>
    /// The list goes into a single request as it is, so the caller has to split long ones. The
    /// answer can be null and must be checked.
    /// </summary>
    public Task<GetProfilesResponse?> GetProfilesAsync(IReadOnlyList<string> profileIds, string? gameId, CancellationToken ct) =>
        new GetProfilesRequest(profileIds, gameId).TrySend(ct);
}
