/*
 * Fetches how many messages and conversations a profile has not read yet.
 */
using Newtonsoft.Json;
using Zephra.Net;

namespace Zephra.Social;

public sealed class GetUnreadConversationsCountRequest : MessengerRequest<UnreadConversationsNumbers>
{
    public GetUnreadConversationsCountRequest(string? profileId) => SetPath("v1", "participants", profileId, "conversations", "unread");

    /// <summary>
    /// Gives null if the text is empty, because the JSON library then has nothing to read.
    /// </summary>
    protected override UnreadConversationsNumbers? GetSuccessValue(HttpResponseData response) =>
        JsonConvert.DeserializeObject<UnreadConversationsNumbers>(TextOf(response));
}
