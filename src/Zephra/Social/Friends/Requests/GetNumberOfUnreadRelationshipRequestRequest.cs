/*
 * Counts the relationship requests to the current player; unlike labels, they are not limited to
 * one game.
 */
using Zephra.Account;

namespace Zephra.Social;

public sealed class GetNumberOfUnreadRelationshipRequestRequest() : UnreadCountQuery(
    "query GetUnreadRelationshipCount($profileId: String!){ requestsIn(profileId: $profileId) { totalCount }}",
    new() { ["profileId"] = ServiceHelper.CurrentProfileId },
    "requestsIn");
