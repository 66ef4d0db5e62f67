/*
 * Carries the data of one activity from its creator to the code that displays it. The choice of
 * constructor decides which detail object is present: the short one stores none, and each longer
 * one calls it and then stores its own. The getters only hand back what was stored, so readers
 * have to test the detail objects for null.
 */
using Zephra.Creations;
using Zephra.Flow;
using Zephra.Presence;

namespace Vyx2.ActivityBar;

/// <summary>What a friend did, for the card that shows it. Only the data of its own kind is there.</summary>
public class ActivityBarPayloadOverride(string activityType, string? profileId, string activityIconStyle) : IActivityBarPayload
{
    /// <summary>
    /// At most one of these three fields is set, since each constructor assigns one or none and
    /// they are readonly.
    /// </summary>
    private readonly PGCDownloadingInfoBase? pgcInfo;
    private readonly PresenceNotificationCommentCreatedPayload? commentCreatedPayload;
    private readonly PresenceNotificationGiftGivenPayload? giftGivenPayload;

    public ActivityBarPayloadOverride(string activityType, string? profileId, string activityIconStyle, PGCDownloadingInfoBase pgcInfo)
        : this(activityType, profileId, activityIconStyle) => this.pgcInfo = pgcInfo;

    public ActivityBarPayloadOverride(
        string activityType, string? profileId, string activityIconStyle, PresenceNotificationCommentCreatedPayload commentCreatedPayload)
        : this(activityType, profileId, activityIconStyle) => this.commentCreatedPayload = commentCreatedPayload;

    public ActivityBarPayloadOverride(
        string activityType, string? profileId, string activityIconStyle, PresenceNotificationGiftGivenPayload giftGivenPayload)
        : this(activityType, profileId, activityIconStyle) => this.giftGivenPayload = giftGivenPayload;

    public string GetActivityType() => activityType;

    public string? GetProfileId() => profileId;

    public string GetActivityIconStyle() => activityIconStyle;

    /// <summary>
    /// Null unless the constructor with this payload was used; the activity type has no influence
    /// on it.
    /// </summary>
    public PGCDownloadingInfoBase? GetPgcInfo() => pgcInfo;

    public PresenceNotificationCommentCreatedPayload? GetCommentCreatedPayload() => commentCreatedPayload;

    public PresenceNotificationGiftGivenPayload? GetGiftGivenPayload() => giftGivenPayload;
}
