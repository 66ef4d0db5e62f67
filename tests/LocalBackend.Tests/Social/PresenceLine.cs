using LocalBackend.Tests.Net;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Tests.Social;

/// <summary>The line on which a player's program hears what concerns him.</summary>
internal static class PresenceLine
{
    public static Task<GameSocket> Open(LocalBackendServer backend, PlayerClient player, string run, string? token = null) => Open(backend.Settings.GameId, player, run, token);

    public static async Task<GameSocket> Open(string gameId, PlayerClient player, string run, string? token = null)
    {
        var service = $"http://{player.AddressOf("presenceservice")}";
        using var http = new HttpClient();
        var socket = await GameSocket.Open($"{service}/{await http.GetStringAsync(service + "/getServer")}");
        await socket.Send("10", Message("10", new
        {
            username = player.ProfileId,
            access_token = token ?? player.AccessToken,
            applicationId = gameId,
            country = "GB",
            sessionId = run,
            version = 5,
        }));
        return socket;
    }

    /// <summary>Proves to the backend that all it has said until now has arrived.</summary>
    public static async Task Ping(GameSocket line)
    {
        await line.Send("500", Message("500", new { pingId = 1 }));
        line.Expect("501");
    }

    /// <summary>Presence messages travel as text.</summary>
    public static string Message(string type, object? content) =>
        new JObject { ["messageType"] = type, ["messageContent"] = content is null ? null : JToken.FromObject(content) }.ToString();
}
