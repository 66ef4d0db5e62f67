/*
 * Posts the ids as a JSON array to the player's own "batch" path and turns the friends in the
 * answer into one list under Approved.
 */
using Newtonsoft.Json;
using Zephra.Net;

namespace Zephra.Social;

/// <summary>Asks which of the given players are friends.</summary>
public sealed class RequestGetRelationshipState : RelationshipRequest<Dictionary<RelationshipState, string[]>>
{
    public RequestGetRelationshipState(string[] profileIds)
        : base("POST", "v3", OwnId, "batch") => Request.SetBody(JsonConvert.SerializeObject(profileIds));

    /// <summary>
    /// The verb is POST only to carry the ids in the body; nothing is changed.
    /// </summary>
    protected override bool OnlyReads => true;

    protected override Dictionary<RelationshipState, string[]> GetSuccessValue(HttpResponseData response)
    {
        var friends = JsonConvert.DeserializeObject<Friend[]>(((HttpResponseDataText)response).Text ?? "") ?? [];
        // Entries without an id are dropped. Approved is present even if the list is empty, and
        // other states are never added.
        return new() { [RelationshipState.Approved] = [.. friends.Select(friend => friend.ProfileId).OfType<string>()] };
    }

    private sealed record Friend(string? ProfileId);
}
