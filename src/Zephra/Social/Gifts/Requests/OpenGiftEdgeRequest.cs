/*
 * Opens a gift for its receiver by a GraphQL mutation and unwraps the answer from the JSON levels
 * data and openGift.
 */
using Newtonsoft.Json;
using Zephra.Net;

namespace Zephra.Social;

public sealed class OpenGiftEdgeRequest : ServiceEdgeRequest<OpenGiftPayload>
{
    private const string QUERY =
        "mutation OpenGift($giftId: ID!, $receiverProfileId: ID!) { openGift(input: {giftId: $giftId, receiverProfileId: $receiverProfileId }) " +
        "{ success error item { id objectId objectSource additionalData tags { id source } } } }";

    public OpenGiftEdgeRequest(string giftId, string receiverProfileId)
        : base(DataModels.Get<DiscoveryDataModel>().GetEdgeGifts() + "/graphql", needsAuthorization: true) =>
        GraphQLQuery = new GraphQLQuery { Query = QUERY, Variables = JsonConvert.SerializeObject(new { giftId, receiverProfileId }) };

    /// <summary>
    /// An answer without data or openGift gives null. A refusal that the service describes in
    /// success and error still comes back as a payload, so the caller has to check Success.
    /// </summary>
    protected override OpenGiftPayload? GetSuccessValue(HttpResponseData response) =>
        JsonConvert.DeserializeObject<OpenGiftGraphDataWrapper>(GetJsonFromBinary(response))?.Data?.OpenGift;

    private sealed record OpenGiftGraphDataWrapper(OpenGiftGraph? Data);

    private sealed record OpenGiftGraph(OpenGiftPayload? OpenGift);
}
