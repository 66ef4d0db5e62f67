namespace Zephra.Social;

/// <summary>Lists the players whose friend requests the player has not answered yet.</summary>
public sealed class FriendBrowserDataProviderWaitingForOwn() : FriendsByStateDataProvider(RelationshipState.WaitingForOwnApproval);
