/*
 * Base of the paged label queries. A subclass gives the query text and the name of the list in it,
 * and the result is read from that list's nodes.
 */
using Zephra.Account;
using Zephra.Net;

namespace Zephra.Social;

/// <summary>Reads one page of the player's label requests; the first page is 1.</summary>
public abstract class LabelPageQuery : RelationshipQuery<List<LabelFriendNode>>
{
    /// <summary>
    /// The last of the four closing braces ends the query that the subclass opened, so a subclass
    /// must not close it again.
    /// </summary>
    private protected const string Nodes =
        "(profileId: $profileId,gameId: $gameId , page: $page, pageSize: $pageSize) {nodes{ id label state created profileId " +
        "profile {id name membership {lastTierExpiry } avatar(preferredGameId: $gameId) {face }level(gameId: $gameId)}}}}";

    private readonly string list;

    private protected LabelPageQuery(string query, string list, int page, int pageSize, string? filter = null)
        : base(query, Variables(page, pageSize, filter)) => this.list = list;

    protected override List<LabelFriendNode>? GetSuccessValue(HttpResponseData response)
    {
        // The path follows the list's name: "labelRequestsIn" is read from
        // data.labelRequestsIn.nodes. If nothing can be read there, the query counts as failed.
        if (ReadAt<List<LabelFriendNode>>(response, $"data.{list}.nodes") is { } nodes)
            return nodes;

        Failed = true;
        LogServiceError();
        return null;
    }

    private static Dictionary<string, object?> Variables(int page, int pageSize, string? filter)
    {
        var variables = new Dictionary<string, object?> { ["profileId"] = ServiceHelper.CurrentProfileId };
        variables.AddIfNotNull("filter", filter);
        // Pages start at 1 here, so 0 and 1 both read the first page.
        variables["page"] = Math.Max(page, 1);
        variables["pageSize"] = pageSize;
        variables["gameId"] = ServiceHelper.CurrentGameId;
        return variables;
    }
}
