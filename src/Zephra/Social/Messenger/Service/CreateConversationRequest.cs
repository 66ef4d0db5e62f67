/*
 * Posts a new one-to-one conversation between the given profiles and the signed-in player, and
 * reads the created conversation from the answer.
 */
using Newtonsoft.Json;
using Zephra.Net;

namespace Zephra.Social;

public sealed class CreateConversationRequest : MessengerRequest<CreateConversationResponse>
{
    /// <summary>
    /// Appends the own id and drops duplicates, so the ids "a" and "a" plus the own id lead to the
    /// same participants.
    /// </summary>
    public CreateConversationRequest(IEnumerable<string?> targetProfileIds)
    {
        Request.Verb = "POST";
        Request.Url = $"{BaseUrl}/v1/conversations?creator={OwnId}";
        Request.SetBody(JsonConvert.SerializeObject(new
        {
            name = "name",
            message = (string?)null,
            type = nameof(MessengerConversationType.OneToOne),
            participants = targetProfileIds.Append(OwnId).Distinct(),
        }));
    }

    protected override CreateConversationResponse GetSuccessValue(HttpResponseData response) =>
        new(response.Success, JsonConvert.DeserializeObject<MessengerConversation>(TextOf(response)), response);

    /// <summary>
    /// A failure does not throw here; it gives a null conversation and the raw response.
    /// </summary>
    protected override CreateConversationResponse GetFailureValue(HttpResponseData httpResponse) => new(httpResponse.Success, null, httpResponse);
}
