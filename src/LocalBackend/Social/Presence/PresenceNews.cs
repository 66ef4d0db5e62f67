/*
 * Lists the event names that reach players through OnlinePlayers.Notify, which puts the name into
 * the eventName field of the content. The message type around it stays
 * PresenceMessage.Notification, so clients have to tell events apart by these strings.
 * PresenceService asks IsAddition before it passes an event on and drops additions if the settings
 * do not know them. A new event that only some backends tell therefore needs both a constant and a
 * place in IsAddition.
 */
namespace LocalBackend.Social;

/// <summary>Names of the events that players are told about, in messages of the type <see cref="PresenceMessage.Notification"/>.</summary>
internal static class PresenceNews
{
    public const string AcceptedTermsAndConditions = "acceptedTermsAndConditionsEvent";
    public const string ActiveRewardEarned = "activeRewardEarnedEvent";
    public const string AvatarUpdated = "avatarUpdatedEvent";
    public const string BalanceChanged = "balanceChangedEvent";
    public const string CommentCreated = "commentCreatedEvent";
    /// <summary>
    /// Counts as an addition, so PresenceService passes it on only if the settings know additions;
    /// otherwise it is dropped without an error.
    /// </summary>
    public const string CreationsHidden = "creationsHiddenEvent";
    public const string FriendBecomesVip = "friendBecomesVipEvent";
    public const string FundingSettled = "fundingSettledEvent";
    public const string GiftGiven = "giftGivenEvent";
    public const string InvitedToRoom = "invitedToRoomEvent";
    public const string LabelDeleted = "labelDeletedEvent";
    public const string LabelRequestAccepted = "labelRequestAcceptedEvent";
    public const string LabelRequestDeleted = "labelRequestDeletedEvent";
    public const string LabelRequestRejected = "labelRequestRejectedEvent";
    public const string MessageSent = "messageSentEvent";
    public const string PassiveRewardEarned = "passiveRewardEarnedEvent";
    public const string PermissionChanged = "permissionChangedEvent";
    public const string PgcCreated = "pgcCreatedEvent";
    public const string ProfileBlocked = "profileBlockedEvent";
    public const string ProfileEarnedXp = "profileEarnedXpEvent";
    public const string ProfileLeveledUp = "profileLeveledUpEvent";
    public const string ProfileSanctioned = "profileSanctionedEvent";
    public const string ProfileUnblocked = "profileUnblockedEvent";
    public const string ProfileUpdated = "profileUpdatedEvent";
    public const string QuestProgressed = "questProgressedEvent";
    public const string RelationshipCreated = "relationshipCreatedEvent";
    public const string RelationshipDeleted = "relationshipDeletedEvent";
    public const string RelationshipLabelRequestCreated = "relationshipLabelRequestCreatedEvent";
    public const string RelationshipRequestAccepted = "relationshipRequestAcceptedEvent";
    public const string RelationshipRequestCreated = "relationshipRequestCreatedEvent";
    public const string RelationshipRequestDeleted = "relationshipRequestDeletedEvent";
    public const string RelationshipRequestRejected = "relationshipRequestRejectedEvent";
    /// <summary>
    /// RecoveryNews.TellMissed sends one for each row that it finds for the player in
    /// untold_recoveries, with the time of the copy as UTC under "copied". It is an addition, too.
    /// </summary>
    public const string StateRestored = "stateRestoredEvent";
    public const string SubscriptionDeactivated = "subscriptionDeactivatedEvent";
    public const string TransactionComplete = "transactionCompleteEvent";
    /// <summary>
    /// The third name in IsAddition. Taking it out there would send it to players whatever the
    /// settings say.
    /// </summary>
    public const string WishGranted = "wishGrantedEvent";

    /// <summary>Whether only some backends tell it.</summary>
    public static bool IsAddition(string eventName) => eventName is CreationsHidden or StateRestored or WishGranted;
}
