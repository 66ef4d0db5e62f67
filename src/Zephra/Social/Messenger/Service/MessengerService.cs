/*
 * Builds a new request object on each call, for messages, conversations, permissions and unread
 * counts. It keeps no state and sees no answers: results and failures come from the request once
 * the caller sends it.
 */
using Zephra.Net;

namespace Zephra.Social;

/// <summary>Creates the requests about private conversations; the caller sends them.</summary>
public sealed class MessengerService : ServiceBase
{
    public SendMessageRequest SendMessage(MessengerMessage message) => new(message);

    /// <param name="page">The first page is 1.</param>
    public GetConversationListRequest GetConversations(int page, int pageSize) => new(page, pageSize);

    /// <summary>
    /// To go back in the history, pass the cursor of the page read before.
    /// </summary>
    public GetMessagesRequest GetMessages(string? conversationId, int pageSize, string? cursor) => new(conversationId, pageSize, cursor);

    public GetUnreadConversationsCountRequest GetUnreadConversationsCount(string? profileId) => new(profileId);

    public GetConversationByParticipantsRequest GetConversationByPartecipantsRequest(string? receiverProfileId) => new(receiverProfileId);

    public GetConversationByIdRequest GetConversationByIdRequest(string? conversationId) => new(conversationId);

    /// <summary>
    /// The signed-in player need not be among the ids, because the request adds him.
    /// </summary>
    public CreateConversationRequest CreateConversationRequest(IEnumerable<string?> targetProfileIds) => new(targetProfileIds);

    public CreateConversationRequest CreateConversationRequest(IEnumerable<Profile> targetProfiles) => new(targetProfiles.Select(profile => profile.Id));

    /// <summary>
    /// Both values are sent together, so a caller that changes one must also pass the present value
    /// of the other.
    /// </summary>
    public UpdateConversationStatusRequest UpdateConversationStatusRequest(string? conversationId, int numUnread, bool isMuted) =>
        new(conversationId, numUnread, isMuted);

    public GetConversationPermissionsRequest GetConvesationPermissions(Profile targetProfile) => new(targetProfile.Id);
}
