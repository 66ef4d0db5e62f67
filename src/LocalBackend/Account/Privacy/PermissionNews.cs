using LocalBackend.Net;
using LocalBackend.Social;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Account;

/// <summary>Tells a player's client which permissions have changed with the account.</summary>
internal static class PermissionNews
{
    /// <summary>For a change of the login while the legal answers stay the same.</summary>
    public static void Send(Call call, Login before, Login after, DateTimeOffset now)
    {
        var state = LegalState.Of(call.Db, after, now);
        Send(call, after.Id, Permissions.Of(before, state), Permissions.Of(after, state));
    }

    public static void Send(Call call, Login login, LegalState before, LegalState after) =>
        Send(call, login.Id, Permissions.Of(login, before), Permissions.Of(login, after));

    private static void Send(Call call, string loginId, IEnumerable<(string Name, string Value)> before, IEnumerable<(string Name, string Value)> after)
    {
        foreach (var (name, value) in after.Except(before))
            call.Notify(call.Player.ProfileId, PresenceNews.PermissionChanged, new JObject { ["loginId"] = loginId, ["name"] = name, ["value"] = value });
    }
}
