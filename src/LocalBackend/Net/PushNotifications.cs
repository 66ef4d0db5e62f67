using Newtonsoft.Json.Linq;

namespace LocalBackend.Net;

/// <summary>Tells clients that this backend cannot send messages to players whose game is closed.</summary>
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
