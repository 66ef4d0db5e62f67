/*
 * Puts one player into a chat room over a game socket and lets a test talk and listen there.
 * Entering reserves a place, opens the socket at the address the reservation names, goes through
 * two question-and-answer steps and only then starts the listener that fills the inbox. From there
 * on sending goes straight to the socket, while all reading takes messages out of the inbox in
 * their order of arrival, so what one call has read no later call sees again.
 */
using System.Threading.Channels;
using LocalBackend.Tests.Creations;
using LocalBackend.Tests.Net;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Tests.Rooms;

/// <summary>A player whose avatar stands in a room, and who keeps all that he hears there.</summary>
internal sealed class Visitor(PlayerClient client, GameSocket socket, int sessionId) : IAsyncDisposable
{
    /// <summary>
    /// Counts anew for each message, so a longer wait is possible as long as other messages keep
    /// coming.
    /// </summary>
    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(30);

    /// <summary>
    /// Unbounded, so that the listener's TryWrite never has to wait for a slow test.
    /// </summary>
    private readonly Channel<(string Code, JToken Content)> inbox = Channel.CreateUnbounded<(string, JToken)>();

    public PlayerClient Client => client;

    public int SessionId => sessionId;

    /// <summary>The profiles of those who were there before.</summary>
    public IReadOnlyList<string> Found { get; private init; } = [];

    public static Task<Answer> Reserve(LocalBackendServer backend, PlayerClient client, string level) =>
        client.Post("matchmaker", $"/v1/games/{backend.Settings.GameId}/reservations/", new JObject
        {
            ["joinType"] = "FindRoomByType",
            ["roomType"] = "chatroom",
            ["parameters"] = new JObject { ["LoadMode"] = "Asset", ["Level"] = level, ["Version"] = "1" },
        });

    public static async Task<Visitor> Enter(LocalBackendServer backend, string name, bool asGuest = false, string level = "basic_plaza", string region = "GB")
    {
        // The player starts as a guest in either case; registering and dressing come on top, and
        // asGuest leaves out both.
        var client = await PlayerClient.Guest(backend, name, region);
        if (!asGuest)
        {
            await Register(backend, client, name);
            await Dress(client);
        }

        return await Enter(backend, client, level);
    }

    public static async Task<Visitor> Enter(LocalBackendServer backend, PlayerClient client, string level)
    {
        var socket = await GameSocket.Open((string)(await Reserve(backend, client, level)).Json["hostUrl"]!);
        await socket.Send("1007", new { profileId = client.ProfileId, accessToken = client.AccessToken });
        socket.Expect("2007");
        await socket.Send("1000");
        var joined = socket.Expect("2000");
        var visitor = new Visitor(client, socket, (int)joined["sessionId"]!) { Found = [.. joined["otherUsers"]!.Select(other => (string)other["profileId"]!)] };
        // The answers 2007 and 2000 were expected straight from the socket; whatever follows them
        // goes to the inbox.
        socket.Listen(message => visitor.inbox.Writer.TryWrite(((string)message["messageType"]!, message["messageContent"]!)));
        await visitor.Send("7001", "{ position: { x: 0, y: 0, z: 0 } }");
        // Reads away what the entry itself has stirred up, so that a test's first look at the
        // inbox shows only later messages.
        await visitor.Heard();
        return visitor;
    }

    /// <summary>
    /// JToken.Parse accepts names without quotes, as in { x: 0 }, and writes them out as the strict
    /// JSON that JsonDocument demands.
    /// </summary>
    public Task Send(string code, string json = "{}") => socket.Send(code, System.Text.Json.JsonDocument.Parse(JToken.Parse(json).ToString(Newtonsoft.Json.Formatting.None)).RootElement);

    /// <summary>All that came since he was last asked. The room has dealt with what he sent until now.</summary>
    public async Task<List<(string Code, JToken Content)>> Heard()
    {
        await Send("1010");
        // The 2010 that answers the 1010 is only a mark, and is cut off the end.
        return (await HeardUntil("2010"))[..^1];
    }

    /// <summary>
    /// The list ends with the first message that bears one of the codes; later ones stay in the
    /// inbox. The check for an empty list comes first because heard[^1] would throw there.
    /// </summary>
    public async Task<List<(string Code, JToken Content)>> HeardUntil(params string[] codes)
    {
        List<(string Code, JToken Content)> heard = [];
        while (heard.Count == 0 || !codes.Contains(heard[^1].Code))
            heard.Add(await inbox.Reader.ReadAsync().AsTask().WaitAsync(Patience));
        return heard;
    }

    /// <summary>
    /// The answer bears the code of the question. Messages before it are dropped, and an unread
    /// older one with the same code would be taken for the answer.
    /// </summary>
    public async Task<JToken> Ask(string code, string json = "{}")
    {
        await Send(code, json);
        return (await HeardUntil(code))[^1].Content;
    }

    /// <summary>Gives him an item, and its id in his inventory.</summary>
    public async Task<string> Gets(LocalBackendServer backend, string itemId)
    {
        backend.Control.GrantItem(client.ProfileId, itemId);
        var owned = await client.Get("profileinventory", $"/v1{client.Game}/inventory/items");
        return (string)owned.Json.First(entry => (string?)entry["objectId"] == itemId)["id"]!;
    }

    public async ValueTask DisposeAsync()
    {
        // Ends the client too, even one that the caller handed to Enter.
        await socket.DisposeAsync();
        client.Dispose();
    }

    /// <summary>Stores an avatar for a player, without which nobody reads what he says in rooms and games.</summary>
    public static async Task Dress(PlayerClient client)
    {
        var avatar = (await client.Upload(HttpMethod.Post, $"/v2{client.Game}/avatars", Records.Avatar())).Json["id"];
        Assert.Equal(200, (await client.Post("profileattributes", $"/v1{client.Game}/attributes", new JObject { ["avatarId"] = avatar })).Status);
    }

    public static async Task Register(LocalBackendServer backend, PlayerClient client, string name)
    {
        // Counted from the server's clock, which tests can move, and not from the machine's.
        await client.Persisted("PrivacyUpdateYearOfBirth", new JObject { ["yob"] = backend.Control.Now.Year - 30 });
        await client.Query("edgelogins", "mutation UpdateLogin($loginId: String!) {updateLoginProfile {success}}", new JObject
        {
            ["loginId"] = client.LoginId,
            ["profileId"] = client.ProfileId,
            ["name"] = name,
            ["currentPassword"] = "secret",
            ["newPassword"] = "better secret",
            ["isGuest"] = false,
        });
        await client.RefreshGrant();
        await client.Persisted("PrivacyAcceptTermsAndConditions");
    }
}
