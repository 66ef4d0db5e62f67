/*
 * Fetches five relationship lists and two lists of label requests with one GraphQL query, and
 * turns them into a dictionary by state. GetSuccessValue reads each list through Read, which
 * converts its nodes with ExtractRelationshipData. The friends must be read before the label
 * requests, because these are merged into the friends' entries.
 */
using Zephra.Net;

namespace Zephra.Social;

/// <summary>Fetches the player's friends, friend requests and blocks. Label requests are included in the friends' entries.</summary>
public sealed class GetAllRelationshipsRequest(string profileId, string gameId)
    : RelationshipQuery<Dictionary<RelationshipState, RelationObject[]>>(Query, new() { ["profileId"] = profileId, ["gameId"] = gameId })
{
    private const string Query =
        "query GetAllRelationships($profileId: String!, $gameId: String!){ " +
        "relationships(profileId: $profileId) { nodes { profileId labels(gameId: $gameId) } } " +
        "requestsIn(profileId: $profileId) { nodes { profileId } } requestsOut(profileId: $profileId) { nodes { profileId } } " +
        "blocked(profileId: $profileId) { nodes { profileId } } blockedBy(profileId: $profileId) { nodes { profileId } } " +
        "labelRequestsIn(profileId: $profileId, gameId: $gameId) { nodes { profileId label } } " +
        "labelRequestsOut(profileId: $profileId, gameId: $gameId) { nodes { profileId label } } }";

    // The names must match the fields in Query, since Read looks them up in the response.
    private static readonly (string List, RelationshipState State)[] Lists =
    [
        ("relationships", RelationshipState.Approved),
        ("requestsIn", RelationshipState.WaitingForOwnApproval),
        ("requestsOut", RelationshipState.WaitingForOtherApproval),
        ("blocked", RelationshipState.BlockedBySelf),
        ("blockedBy", RelationshipState.BlockedByOther),
    ];

    protected override Dictionary<RelationshipState, RelationObject[]> GetSuccessValue(HttpResponseData response)
    {
        var data = GetResultDataDictionary(response);
        var listing = new Dictionary<RelationshipState, RelationObject[]>();
        foreach (var (list, state) in Lists)
        {
            // A missing list gets no key, while an empty one gets an empty array.
            // SetRelationshipStates leaves a set without a key as it was, but empties one whose
            // array is empty.
            if (Read(data, list, SpecialRelationRequest.None) is { } others)
                listing[state] = others;
        }

        RelationObject[] labelRequests =
            [.. Read(data, "labelRequestsIn", SpecialRelationRequest.RequestIn) ?? [], .. Read(data, "labelRequestsOut", SpecialRelationRequest.RequestOut) ?? []];
        foreach (var request in labelRequests)
        {
            // A friend with the label "x" and an inbound request for "y" ends up with two entries,
            // the second marked RequestIn. A request from somebody who is not in the friends' list
            // is dropped.
            if (listing.GetValueOrDefault(RelationshipState.Approved)?.FirstOrDefault(friend => friend.Id == request.Id) is { } friend)
                friend.LabelRelationObjects = [.. friend.LabelRelationObjects ?? [], .. request.LabelRelationObjects ?? []];
        }

        return listing;
    }

    // Gives null if the list or its nodes are missing or have another shape. Nodes without an id
    // are dropped, so callers can rely on Id.
    private static RelationObject[]? Read(Dictionary<string, object?> data, string list, SpecialRelationRequest state) =>
        ((data.GetValueOrDefault(list) as Dictionary<string, object?>)?.GetValueOrDefault("nodes") as List<object?>)?
        .OfType<Dictionary<string, object?>>()
        .Select(node => ExtractRelationshipData(node, state))
        .Where(other => other.Id is not null)
        .ToArray();

    // A node with a single "label" is a label request and takes the given state; otherwise the
    // friend's "labels" are read, and the state passed in is not used. Without either field the
    // labels stay null.
    private static RelationObject ExtractRelationshipData(Dictionary<string, object?> node, SpecialRelationRequest state) => new()
    {
        Id = node.GetValueOrDefault("profileId") as string,
        LabelRelationObjects = node.GetValueOrDefault("label") is string requested
            ? [new() { Label = requested, SpecialRelationRequestState = state }]
            : (node.GetValueOrDefault("labels") as List<object?>)?.ConvertAll(label => new LabelRelationObject { Label = label?.ToString() }),
    };
}
