/*
 * Asks in one query for the relationships that carry a label and for the label requests in both
 * directions. The result is read from the nodes under labelRequestsIn.
 */
namespace Zephra.Social;

public sealed class GetAllRelationshipsWithFilter(string label, int page, int pageSize)
    : LabelPageQuery(Query, "labelRequestsIn", page, pageSize, "label:labelResourceIdentifier:" + label)
{
    /// <summary>
    /// These nodes ask only for profileId, so the other fields of each LabelFriendNode stay unset.
    /// </summary>
    private const string Query =
        "query GetAllRelationships($profileId: String!, $filter: String!, $page: Int, $pageSize: Int, $gameId: String!){ " +
        "relationships(profileId: $profileId filter: $filter page: $page pageSize: $pageSize) { nodes { profileId } } " +
        "labelRequestsIn(profileId: $profileId gameId: $gameId) { nodes { profileId } }  " +
        "labelRequestsOut(profileId: $profileId gameId: $gameId) { nodes { profileId } } }";
}
