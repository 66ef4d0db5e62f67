/*
 * Loads one player's experience in the configured game, for ExperienceController.UpdateExperience.
 */
using Zephra.Net;

namespace Zephra.Rewards;

public sealed class GetProfileExperienceRequest : ServiceBaseRequest<ProfileExperienceData>
{
    public GetProfileExperienceRequest(string profileId)
        : base(DataModels.Get<DiscoveryDataModel>().GetExperience(), needsAuthorization: true) =>
        Request.Url = $"{BaseUrl}/v1/profiles/{profileId}/games/{GameConfig.Instance.EnvironmentConfig.GameId}/experience";

    /// <summary>
    /// The answer is already an object with an Experience field, so it needs no wrapper as the
    /// batch answer does.
    /// </summary>
    protected override ProfileExperienceData GetSuccessValue(HttpResponseData response) =>
        FieldJson.Read<ProfileExperienceData>(((HttpResponseDataText)response).Text!);
}
