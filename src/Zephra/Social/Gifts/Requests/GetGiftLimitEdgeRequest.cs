/*
 * Asks the gifts service for the current player's gift limit in this game, and picks the limit out
 * of the JSON answer.
 */
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Zephra.Account;
using Zephra.Net;

namespace Zephra.Social;

public sealed class GetGiftLimitEdgeRequest : ServiceEdgeRequest<GiftLimit>
{
    private const string Query =
        "query GetGiftLimit($profileId: ID!, $gameId: ID!) { giftLimit(input: {profileId: $profileId, gameId: $gameId }) " +
        "{ allowed currentCount currentLevel currentLimit nextLevel nextLimit waitTime }}";

    public GetGiftLimitEdgeRequest()
        : base(DataModels.Get<DiscoveryDataModel>().GetEdgeGifts() + "/graphql", needsAuthorization: true) =>
        GraphQLQuery = new GraphQLQuery
        {
            Query = Query,
            Variables = JsonConvert.SerializeObject(new { profileId = DataModels.Get<UserSession>().Profile?.Id, gameId = GameConfig.Instance.EnvironmentConfig.GameId }),
        };

    protected override GiftLimit? GetSuccessValue(HttpResponseData response)
    {
        var text = GetJsonFromBinary(response);
        // The cast gives null if data or giftLimit is missing or is a JSON null; such an answer is
        // reported with its text and returned as null. Text that isn't JSON makes Parse throw
        // instead.
        var limit = (JObject.Parse(text).SelectToken("data.giftLimit") as JObject)?.ToObject<GiftLimit>();
        if (limit is null)
            Report.Error($"GetGiftLimitEdgeRequest didnt have valid response: '{text}'");
        return limit;
    }
}
