/*
 * Carries a new comment's text with its author, its thread and the owner's profile.
 */
using Newtonsoft.Json;

namespace Zephra.Net;

public sealed class PresenceNotificationCommentCreatedPayload : PresenceNotificationBasePayload
{
    public string? EntityType { get; set; }

    public string? OwnerProfileId { get; set; }

    /// <summary>
    /// The key differs from the property's name, so it must be mapped explicitly.
    /// </summary>
    [JsonProperty("authorProfileId")]
    public string? CommentAuthorProfileId { get; set; }

    public string? ThreadId { get; set; }

    public string? CommentText { get; set; }
}
