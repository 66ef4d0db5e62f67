/*
 * Fetches the achievements that a profile has in the configured game, as an authorized request.
 */
using Newtonsoft.Json;
using Zephra.Net;

namespace Zephra.Rewards;

public sealed class GetAchievementsListRequest : ServiceBaseRequest<List<Achievement>>
{
    public GetAchievementsListRequest(string profileId)
        : base(DataModels.Get<DiscoveryDataModel>().GetProfileAchievements(), needsAuthorization: true) =>
        Request.Url = $"{BaseUrl}/v1/profiles/{profileId}/entities/{GameConfig.Instance.EnvironmentConfig.GameId}/achievements";

    /// <summary>
    /// Reads the list out of its wrapper object. The result is null if the JSON is null or has no
    /// list, and the cast demands a text response.
    /// </summary>
    protected override List<Achievement>? GetSuccessValue(HttpResponseData response) =>
        JsonConvert.DeserializeObject<Achievements>(((HttpResponseDataText)response).Text!)?.AchievementsData;
}
