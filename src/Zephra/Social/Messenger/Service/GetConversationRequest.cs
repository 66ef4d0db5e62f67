using Zephra.Net;

namespace Zephra.Social;

/// <summary>Searches for a conversation.</summary>
public abstract class GetConversationRequest : MessengerRequest<GetConversationResponse>
{
    private const int NotFound = 404;

    protected override GetConversationResponse GetSuccessValue(HttpResponseData response) =>
        new(ConversationRequestStatus.Found, MessengerConversation.CreateFrom(TextOf(response)));

    protected override GetConversationResponse GetFailureValue(HttpResponseData httpResponse) =>
        new(httpResponse.StatusCode == NotFound ? ConversationRequestStatus.NotFound : ConversationRequestStatus.Error);

    /// <summary>Does not report "not found", which only means that the two players have never written to each other.</summary>
    protected override void LogServiceError()
    {
        if (GetResponseCode() != NotFound)
            base.LogServiceError();
    }
}
