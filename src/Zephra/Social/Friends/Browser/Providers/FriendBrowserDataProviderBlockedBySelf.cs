/*
 * Lists the players whom this one has blocked; paging ends after page 0.
 */
namespace Zephra.Social;

public sealed class FriendBrowserDataProviderBlockedBySelf() : FriendsByStateDataProvider(RelationshipState.BlockedBySelf);
