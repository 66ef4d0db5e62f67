using Newtonsoft.Json.Linq;

namespace LocalBackend.Tests.Social;

internal static class FriendRequests
{
    public static async Task<int> Ask(PlayerClient sender, PlayerClient receiver) =>
        (await sender.Post("profilerelationships", $"/v2/profiles/{sender.ProfileId}/relationships/requests", new JObject { ["profileIdOfTarget"] = receiver.ProfileId })).Status;

    public static async Task<int> Answer(PlayerClient receiver, PlayerClient sender, string state) =>
        (await receiver.Put("profilerelationships", $"/v2/profiles/{sender.ProfileId}/relationships/requests/{receiver.ProfileId}", new JObject { ["state"] = state })).Status;
}
