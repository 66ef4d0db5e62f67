namespace Zephra.Social;

/// <summary>Lists the players to whom the player has sent a friend request.</summary>
public sealed class FriendBrowserDataProviderWaitingForOther() : FriendsByStateDataProvider(RelationshipState.WaitingForOtherApproval);
