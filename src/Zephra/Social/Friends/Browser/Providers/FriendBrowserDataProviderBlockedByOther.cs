namespace Zephra.Social;

/// <summary>Lists the players who have blocked this one. Do not use it for screens that players see.</summary>
public sealed class FriendBrowserDataProviderBlockedByOther() : FriendsByStateDataProvider(RelationshipState.BlockedByOther);
