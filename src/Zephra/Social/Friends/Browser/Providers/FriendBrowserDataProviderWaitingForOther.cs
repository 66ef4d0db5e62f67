namespace Zephra.Social;

/// <summary>Those whom the player has asked to be his friends.</summary>
public sealed class FriendBrowserDataProviderWaitingForOther() : FriendsByStateDataProvider(RelationshipState.WaitingForOtherApproval);
