/*
 * Runs a paged GraphQL search by the start of a name, limited to the country of the signed-in
 * player, or to an empty region if that is unknown. The caller's page number is raised by one for
 * the query, so page 0 is sent as 1. The result holds only the total count and the ids. Pictures
 * and the last active game are written by ReadNode to the shared profiles in ProfileManager, where
 * callers can look them up by id.
 */
using Zephra.Account;
using Zephra.Net;

namespace Zephra.Social;

/// <summary>Searches for players whose names begin with a text.</summary>
public sealed class GetProfileSearchRequest : ServiceEdgeRequest<(int TotalCount, string?[] ProfileIds)>
{
    private const string Query =
        "query GetProfileSearch($region: String!, $startsWith: String!, $pageSize: Int, $currentPage: Int, $preferredGameId: String!) " +
        "{ findProfiles(region: $region, nameBeginsWith: $startsWith, pageSize: $pageSize, page: $currentPage) " +
        "{ totalCount nodes { id avatar(preferredGameId: $preferredGameId) { gameId face full } } } }";

    /// <param name="currentPage">The first page is 0.</param>
    public GetProfileSearchRequest(string searchString, int pageSize, int currentPage)
        : base(DataModels.Get<DiscoveryDataModel>().GetEdgeRelationships() + "/graphql", needsAuthorization: true) => GraphQLQuery = new GraphQLQuery
        {
            Query = Query,
            Variables = new Dictionary<string, object?>
            {
                ["region"] = DataModels.Get<UserSession>().Profile?.Country ?? "",
                ["startsWith"] = searchString,
                ["pageSize"] = pageSize,
                ["currentPage"] = currentPage + 1,
                ["preferredGameId"] = GameConfig.Instance.EnvironmentConfig.GameId,
            },
        };

    protected override (int TotalCount, string?[] ProfileIds) GetSuccessValue(HttpResponseData response)
    {
        // An answer without this part counts as a search with no hits, not as a failure.
        if (!GetResultDataDictionary(response).TryGetDict("findProfiles", out var found))
            return (0, []);

        // If the list is missing, nodes is null and the next line reads it as empty, while the
        // total count is still passed on.
        found.TryGetDictList("nodes", out var nodes);
        return (found.GetInt("totalCount"), [.. (nodes ?? []).Select(ReadNode)]);
    }

    /// <summary>
    /// Gives null for a node without an id, and that null stays in the array. Three nodes of which
    /// the second has no id give [id, null, id], so callers must expect gaps.
    /// </summary>
    private static string? ReadNode(Dictionary<string, object?>? node)
    {
        if (node?.GetString("id") is not { } id)
        {
            Report.Error("Could not find an id for a relation");
            return null;
        }

        // A node without an avatar still yields its id, but no shared profile is created or
        // changed for it here.
        if (node.TryGetDict("avatar", out var avatar) && ProfileManager.Instance.GetOrCreateProfile(id) is { } profile)
        {
            profile.SetAvatarSnapshotResourcePath(avatar.GetString("face"), AvatarSnapshotType.Face);
            profile.SetAvatarSnapshotResourcePath(avatar.GetString("full"), AvatarSnapshotType.Body);
            profile.SetLastActiveGameId(avatar.GetString("gameId"));
        }

        return id;
    }
}
