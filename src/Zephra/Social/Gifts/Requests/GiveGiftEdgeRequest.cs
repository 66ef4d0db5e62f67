/*
 * Gives an inventory item to another player by a GraphQL mutation. The constructor fills in the
 * variables, with the game's id taken from the configuration. GetSuccessValue then returns the
 * payload or, if there is none, goes through the GraphQL errors and ends with an exception or
 * null.
 */
using Newtonsoft.Json;
using Zephra.Net;

namespace Zephra.Social;

public sealed class GiveGiftEdgeRequest : ServiceEdgeRequest<GiveGiftPayload>
{
    private const string QUERY =
        "mutation GiveGifts($giverProfileId: ID!, $receiverProfileId: ID!, $inventoryItemId: ID!, $gameId: String!, $message: String, $additionalData: String, " +
        "$sendingId: String @addition ) " +
        "{ giveGift(input: { giverProfileId: $giverProfileId receiverProfileId: $receiverProfileId inventoryItemId: $inventoryItemId gameId: $gameId " +
        "message: $message additionalData: $additionalData sendingId: $sendingId @addition }) { success error giftLimit { allowed currentLevel currentLimit nextLevel nextLimit waitTime } " +
        "gift { giftId giverProfileId receiverProfileId gameId message additionalData givenAt } } } ";

    public GiveGiftEdgeRequest(string giverProfileId, string? receiverProfileId, string? inventoryItemId, string? message, string? additionalData, string sendingId)
        : base(DataModels.Get<DiscoveryDataModel>().GetEdgeGifts() + "/graphql", needsAuthorization: true)
    {
        var gameId = GameConfig.Instance.EnvironmentConfig.GameId;
        GraphQLQuery = new GraphQLQuery
        {
            Query = QUERY,
            Variables = JsonConvert.SerializeObject(new { giverProfileId, receiverProfileId, inventoryItemId, gameId, message, additionalData, sendingId }),
        };
    }

    protected override GiveGiftPayload? GetSuccessValue(HttpResponseData response)
    {
        var answer = JsonConvert.DeserializeObject<GiveGiftsGraphDataWrapper>(GetJsonFromBinary(response));
        // The payload is returned even if the server's success field in it is false. Errors that
        // come beside a payload aren't looked at.
        if (answer?.Data?.GivenGift is { } payload)
            return payload;

        // Errors are reported in their order until one means too many requests; that one is
        // reported and then thrown. If it is the second of three, the third is not reported.
        foreach (var error in answer?.Errors ?? [])
        {
            Report.Error(error.Message ?? "");
            if (error.IsTooManyRequests())
                throw new TooManyRequestsException(error.Message ?? "", nameof(GetSuccessValue));
        }

        return null;
    }

    private sealed record GiveGiftsGraphDataWrapper(GiveGiftsGraph? Data, List<GraphQLError>? Errors);

    private sealed record GiveGiftsGraph([JsonProperty("giveGift")] GiveGiftPayload? GivenGift);
}
