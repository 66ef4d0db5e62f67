using Newtonsoft.Json.Linq;

namespace LocalBackend.Net;

/// <summary>Says that nothing reaches a player from here while his game is closed.</summary>
internal sealed class PushNotifications : IService
{
    private const string Tokens = "/v1/profiles/{profileId}/games/{gameId}/pushnotifications/tokens";

    public string Id => "pushnotifications";

    public void Map(Routes routes)
    {
        routes.Get(Tokens + "/permissions", Access.Self, _ => Reply.Json(new JObject { ["TokenRegistrationAllowed"] = false }));
        routes.Post(Tokens, Access.Self, _ => throw new Refusal(403, "tokenRegistrationNotAllowed"));
    }
}
