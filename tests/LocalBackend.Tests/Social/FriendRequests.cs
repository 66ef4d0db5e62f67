/*
 * Wraps the requests by which tests search for players, ask for friendship and answer, so that the
 * routes stand in one place. Ask and Answer return the bare status and leave the judgement to the
 * test.
 */
using Newtonsoft.Json.Linq;

namespace LocalBackend.Tests.Social;

internal static class FriendRequests
{
    /// <summary>Ids of those whom a player from Britain finds by how their names begin.</summary>
    public static async Task<string[]> Search(PlayerClient player, string start)
    {
        var variables = new JObject { ["region"] = "GB", ["startsWith"] = start, ["pageSize"] = 10, ["currentPage"] = 1 };
        var found = await player.Query("edgerelationships", "query GetProfileSearch($region: String!) {}", variables);
        return [.. found["findProfiles"]!["nodes"]!.Select(node => (string)node["id"]!)];
    }

    public static async Task<int> Ask(PlayerClient sender, PlayerClient receiver) =>
        (await sender.Post("profilerelationships", $"/v2/profiles/{sender.ProfileId}/relationships/requests", new JObject { ["profileIdOfTarget"] = receiver.ProfileId })).Status;

    /// <summary>
    /// The path begins with the asker's profile and ends with the receiver's, though it is the
    /// receiver who sends it. Swapping the two would address a different request.
    /// </summary>
    public static async Task<int> Answer(PlayerClient receiver, PlayerClient sender, string state) =>
        (await receiver.Put("profilerelationships", $"/v2/profiles/{sender.ProfileId}/relationships/requests/{receiver.ProfileId}", new JObject { ["state"] = state })).Status;
}
