/*
 * Asks whether the signed-in player may write to the target profile, and reduces the JSON answer
 * to one string.
 */
using Zephra.Net;

namespace Zephra.Social;

/// <summary>Gives a <see cref="ChatPermissionStatus"/>, or an empty string if the permission is unknown.</summary>
public sealed class GetConversationPermissionsRequest : MessengerRequest<string>
{
    public GetConversationPermissionsRequest(string? targetProfileId) =>
        SetPath("v1", "legacy", "profiles", OwnId, "conversations", "profiles", targetProfileId, "permissions");

    protected override string GetSuccessValue(HttpResponseData response)
    {
        var answer = JsonText.ReadObject(TextOf(response));
        // Permission outweighs any reasons. Otherwise only the first reason counts: "senderMuted"
        // followed by "receiverMuted" gives "senderMuted". A missing or empty list, or a first
        // entry that is not a string, gives the empty string.
        return answer.GetBool("allowed") ? ChatPermissionStatus.ALLOWED
            : answer.GetObject("disallowedReasons") is List<object?> and [string reason, ..] ? reason
            : "";
    }

    protected override string GetFailureValue(HttpResponseData httpResponse) => "";
}
