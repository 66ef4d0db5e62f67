/*
 * Lists the texts that identify each kind of notification. The values are what has to match,
 * including case, and several differ from the names of their constants. Notifications sent while
 * the player is cut off are lost, so data that depends on them must also be read again on
 * NewsMissedEvent.
 */
namespace Zephra.Net;

/// <summary>The names of the notifications that the presence service sends to players.</summary>
public static class NotificationName
{
    /// <summary>
    /// The four-letter text "null", not a null reference, so a check for null does not catch it.
    /// </summary>
    public const string Null = "null";
    public const string WalletBalanceChanged = "balanceChangedEvent";
    public const string FriendRequestReceived = "relationshipRequestCreatedEvent";
    public const string FriendRequestAccepted = "relationshipRequestAcceptedEvent";
    public const string FriendRequestRejected = "relationshipRequestRejectedEvent";
    /// <summary>
    /// Concerns a request, "relationshipRequestDeletedEvent"; the end of an existing relationship
    /// is FriendRemoved, "relationshipDeletedEvent". The two differ only by the word "Request".
    /// </summary>
    public const string FriendRequestDeleted = "relationshipRequestDeletedEvent";
    /// <summary>
    /// The value says "sent" where the constant says "received"; GreetingReceived and GiftReceived
    /// likewise have values worded from the giver's side.
    /// </summary>
    public const string ChatMessageReceived = "messageSentEvent";
    public const string ProfileSanctionApplied = "profileSanctionedEvent";
    public const string GreetingReceived = "greetingSentEvent";
    public const string ProfileBlocked = "profileBlockedEvent";
    public const string ProfileUnBlocked = "profileUnblockedEvent";
    public const string FeaturePermissionChangedEvent = "permissionChangedEvent";
    public const string AcceptedTermsAndConditions = "acceptedTermsAndConditionsEvent";
    public const string RelationshipCreated = "relationshipCreatedEvent";
    public const string PassiveRewardEarnedEvent = "passiveRewardEarnedEvent";
    public const string ActiveRewardEarnedEvent = "activeRewardEarnedEvent";
    public const string ProfileLeveledUpEvent = "profileLeveledUpEvent";
    public const string ProfileEarnedXpEvent = "profileEarnedXpEvent";
    public const string GiftReceived = "giftGivenEvent";
    public const string CommentCreatedEvent = "commentCreatedEvent";
    public const string InvitedToRoom = "invitedToRoomEvent";
    public const string PgcCreatedEvent = "pgcCreatedEvent";
    public const string AvatarUpdatedEvent = "avatarUpdatedEvent";
    public const string ProfileUpdated = "profileUpdatedEvent";
    public const string FriendRemoved = "relationshipDeletedEvent";
    /// <summary>
    /// The value has "Complete" without a final "d", unlike the constant, so it must not be derived
    /// from the name.
    /// </summary>
    public const string IAPTransactionCompleted = "transactionCompleteEvent";
    public const string FriendBecomesVIP = "friendBecomesVipEvent";
    public const string FundingSettledEvent = "fundingSettledEvent";
    public const string SubscriptionDeactivatedEvent = "subscriptionDeactivatedEvent";
}
