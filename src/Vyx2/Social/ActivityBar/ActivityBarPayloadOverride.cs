/*
 * Carries what a card needs to show a friend's activity: a creation, a comment or a gift. Each
 * public constructor fills one of the three fields and leaves the others null, so a getter returns
 * null for data of another kind. ActivityCardGeneric picks the getter by the activity type and
 * relies on a value being there, so the type given to a constructor must match its last argument.
 */
using Zephra.Creations;
using Zephra.Net;
using Zephra.Social;

namespace Vyx2.Social;

/// <summary>The data for the card that shows an activity of a friend. Only the property for this kind of activity is set.</summary>
public class ActivityBarPayloadOverride : ActivityBarPayload
{
    private readonly PGCDownloadingInfoBase? pgcInfo;
    private readonly PresenceNotificationCommentCreatedPayload? commentCreatedPayload;
    private readonly PresenceNotificationGiftGivenPayload? giftGivenPayload;

    public ActivityBarPayloadOverride(string activityType, string? profileId, string activityIconStyle, PGCDownloadingInfoBase pgcInfo)
        : base(activityType, profileId, activityIconStyle) => this.pgcInfo = pgcInfo;

    public ActivityBarPayloadOverride(
        string activityType, string? profileId, string activityIconStyle, PresenceNotificationCommentCreatedPayload commentCreatedPayload)
        : base(activityType, profileId, activityIconStyle) => this.commentCreatedPayload = commentCreatedPayload;

    public ActivityBarPayloadOverride(
        string activityType, string? profileId, string activityIconStyle, PresenceNotificationGiftGivenPayload giftGivenPayload)
        : base(activityType, profileId, activityIconStyle) => this.giftGivenPayload = giftGivenPayload;

    /// <summary>
    /// Sets none of the three fields. It serves derived classes, which keep their data in
    /// properties of their own.
    /// </summary>
    protected ActivityBarPayloadOverride(string activityType, string? profileId, string activityIconStyle)
        : base(activityType, profileId, activityIconStyle)
    {
    }

    public PGCDownloadingInfoBase? GetPgcInfo() => pgcInfo;

    public PresenceNotificationCommentCreatedPayload? GetCommentCreatedPayload() => commentCreatedPayload;

    public PresenceNotificationGiftGivenPayload? GetGiftGivenPayload() => giftGivenPayload;
}
