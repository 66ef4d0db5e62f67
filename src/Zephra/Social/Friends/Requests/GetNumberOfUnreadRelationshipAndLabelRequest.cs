/*
 * Adds up label requests and relationship requests from one query; the names listed last must
 * match the fields that the query selects.
 */
using Zephra.Account;

namespace Zephra.Social;

public sealed class GetNumberOfUnreadRelationshipAndLabelRequest() : UnreadCountQuery(
    "query GetAllCount($profileId: String!, $gameId: String!){ labelRequestsIn(profileId: $profileId, gameId: $gameId) { totalCount }  " +
    "requestsIn(profileId: $profileId) { totalCount }}",
    new() { ["profileId"] = ServiceHelper.CurrentProfileId, ["gameId"] = ServiceHelper.CurrentGameId },
    "labelRequestsIn",
    "requestsIn");
