/*
 * Fetches one page of the current player's gift history in one direction, by a GraphQL query to
 * the gifts service. The constructor puts the query and its variables into GraphQLQuery;
 * GetSuccessValue unwraps the answer through two private records that mirror the JSON levels data
 * and giftHistory. To read on, the caller creates another request with a cursor.
 */
using Newtonsoft.Json;
using Zephra.Account;
using Zephra.Net;

namespace Zephra.Social;

public sealed class GetGiftHistoryEdgeRequest : ServiceEdgeRequest<GiftPage>
{
    /// <summary>
    /// Inserted twice into QUERY, for giver and receiver. It uses $gameId, so a query that contains
    /// it must declare that variable.
    /// </summary>
    private const string Party = "{id name membership {lastTierExpiry lastTierSecondsLeft} avatar(preferredGameId: $gameId) {face full gameId} }";

    private const string QUERY =
        "query GetGiftHistory($profileId: ID!, $gameId: String!, $direction: GiftDirection!, $pageSize: Int, $cursor: String) " +
        "{ giftHistory(input: {profileId: $profileId, gameId: $gameId, direction: $direction, pageSize: $pageSize, cursor: $cursor }) " +
        "{ cursor gifts { giftId giverProfileId receiverProfileId gameId message additionalData state givenAt inventoryItemId " +
        "item { id objectId objectSource additionalData tags { id source } } giverProfile " + Party + " receiverProfile " + Party + " } } }";

    public GetGiftHistoryEdgeRequest(GiftsService.GiftDirection direction, int pageSize, string? cursor)
        : base(DataModels.Get<DiscoveryDataModel>().GetEdgeGifts() + "/graphql", needsAuthorization: true)
    {
        var (profileId, gameId) = (ServiceHelper.CurrentProfileId, GameConfig.Instance.EnvironmentConfig.GameId);
        GraphQLQuery = new GraphQLQuery
        {
            Query = QUERY,
            Variables = JsonConvert.SerializeObject(new { profileId, direction = direction.ToString(), pageSize, gameId, cursor }),
        };
    }

    protected override GiftPage? GetSuccessValue(HttpResponseData response) =>
        JsonConvert.DeserializeObject<GiftHistoryGraphDataWrapper>(GetJsonFromBinary(response))?.Data?.GiftHistory;

    private sealed record GiftHistoryGraphDataWrapper(GiftHistoryGraph? Data);

    private sealed record GiftHistoryGraph(GiftPage? GiftHistory);
}
