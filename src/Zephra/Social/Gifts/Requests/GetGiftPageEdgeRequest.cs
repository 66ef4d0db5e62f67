/*
 * Fetches one page of the current player's gifts, with some details of each giver, by a GraphQL
 * query whose variables are filled in the constructor and whose answer GetSuccessValue unwraps.
 */
using Newtonsoft.Json;
using Zephra.Account;
using Zephra.Net;

namespace Zephra.Social;

public sealed class GetGiftPageEdgeRequest : ServiceEdgeRequest<GiftPage>
{
    private const string QUERY =
        "query CheckGifts($profileId: ID!, $gameId: String!, $pageSize: Int, $cursor: String) " +
        "{ gifts(input: {profileId: $profileId, gameId: $gameId, pageSize: $pageSize, cursor: $cursor }) " +
        "{ cursor gifts { giftId giverProfileId receiverProfileId gameId message additionalData state givenAt " +
        "giverProfile {id name membership {lastTierExpiry } avatar(preferredGameId: $gameId) {face gameId} } } } }";

    public GetGiftPageEdgeRequest(int pageSize, string? cursor)
        : base(DataModels.Get<DiscoveryDataModel>().GetEdgeGifts() + "/graphql", needsAuthorization: true)
    {
        var (profileId, gameId) = (ServiceHelper.CurrentProfileId, GameConfig.Instance.EnvironmentConfig.GameId);
        GraphQLQuery = new GraphQLQuery { Query = QUERY, Variables = JsonConvert.SerializeObject(new { profileId, pageSize, gameId, cursor }) };
    }

    /// <summary>
    /// Gives null, without a report, if the answer has no data or no page in it.
    /// </summary>
    protected override GiftPage? GetSuccessValue(HttpResponseData response) =>
        JsonConvert.DeserializeObject<CheckGiftsGraphDataWrapper>(GetJsonFromBinary(response))?.Data?.GiftsRoot;

    private sealed record CheckGiftsGraphDataWrapper(GiftsGraph? Data);

    /// <summary>
    /// The answer has gifts inside gifts: the outer one is the page with its cursor, the inner one
    /// the list. GiftsRoot stands for the outer one, hence the explicit JSON name.
    /// </summary>
    private sealed record GiftsGraph([JsonProperty("gifts")] GiftPage? GiftsRoot);
}
