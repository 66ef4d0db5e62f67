/*
 * Loads the game's levels with the points that each one requires.
 */
using Newtonsoft.Json;
using Zephra.Net;

namespace Zephra.Rewards;

public sealed class GetLevelsRequest : ServiceBaseRequest<List<ExperienceLevelData>>
{
    public GetLevelsRequest()
        : base(DataModels.Get<DiscoveryDataModel>().GetExperience(), needsAuthorization: true) =>
        Request.Url = $"{BaseUrl}/v1/games/{GameConfig.Instance.EnvironmentConfig.GameId}/levels";

    /// <summary>
    /// The answer is a bare JSON array, which Newtonsoft reads without a wrapper; a null text would
    /// make it throw.
    /// </summary>
    protected override List<ExperienceLevelData>? GetSuccessValue(HttpResponseData response) =>
        JsonConvert.DeserializeObject<List<ExperienceLevelData>>(((HttpResponseDataText)response).Text!);
}
