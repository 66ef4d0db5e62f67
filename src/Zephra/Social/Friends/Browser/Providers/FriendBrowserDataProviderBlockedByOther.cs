namespace Zephra.Social;

/// <summary>Not for screens that players see: it tells who has blocked them.</summary>
public sealed class FriendBrowserDataProviderBlockedByOther() : FriendsByStateDataProvider(RelationshipState.BlockedByOther);
