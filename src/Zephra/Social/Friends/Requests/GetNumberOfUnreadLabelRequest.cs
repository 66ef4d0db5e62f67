/*
 * Counts the label requests to the current player in the current game; both ids are read at
 * construction.
 */
using Zephra.Account;

namespace Zephra.Social;

public sealed class GetNumberOfUnreadLabelRequest() : UnreadCountQuery(
    "query GetLabelCount($profileId: String!, $gameId: String!){ labelRequestsIn(profileId: $profileId, gameId: $gameId) { totalCount }}",
    new() { ["profileId"] = ServiceHelper.CurrentProfileId, ["gameId"] = ServiceHelper.CurrentGameId },
    "labelRequestsIn");
