namespace Zephra.Social;

/// <summary>Those who wait for the player's answer.</summary>
public sealed class FriendBrowserDataProviderWaitingForOwn() : FriendsByStateDataProvider(RelationshipState.WaitingForOwnApproval);
