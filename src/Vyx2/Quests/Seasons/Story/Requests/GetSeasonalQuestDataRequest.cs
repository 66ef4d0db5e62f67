/*
 * Requests the story of the current game with the player's authorization and reads the answer as
 * JSON. A null result makes SeasonalEventService keep the data it has.
 */
using Newtonsoft.Json;
using Zephra.Account;
using Zephra.Net;

namespace Vyx2.Quests.Seasons;

public sealed class GetSeasonalQuestDataRequest : ServiceBaseRequest<GetSeasonalQuestDataResponse?>
{
    public GetSeasonalQuestDataRequest()
        : base(DataModels.Get<DiscoveryDataModel>().GetQuests(), needsAuthorization: true) =>
        SetPath(["v2", "metadata", "seasonalquests", ServiceHelper.CurrentGameId]);

    /// <summary>
    /// The cast requires a text response; another kind would throw.
    /// </summary>
    protected override GetSeasonalQuestDataResponse? GetSuccessValue(HttpResponseData response) =>
        JsonConvert.DeserializeObject<GetSeasonalQuestDataResponse>(((HttpResponseDataText)response).Text ?? "");

    /// <summary>Nothing has changed.</summary>
    protected override GetSeasonalQuestDataResponse? GetEmptyValue() => null;
}
