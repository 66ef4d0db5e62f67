using System.Globalization;
using System.Net;
using System.Net.Sockets;
using System.Text;
using LocalBackend.Core;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Net;

/// <summary>One request, with its sender and its database transaction.</summary>
internal sealed class Call(HttpRequest request, byte[] body, Transaction db, Player? player, Dictionary<string, object?> results) : IChange
{
    /// <summary>Longest text, in characters or bytes, that is read within the transaction. This takes far less than a millisecond.</summary>
    private const int LongestQuickText = 4_000;

    private const int MostIds = 200;

    private readonly List<Action<Notifications>> news = [];
    private readonly List<Action> onceStored = [];

    public Transaction Db => db;

    public byte[] Body => body;

    /// <summary>Whether <see cref="FinishOnceStored"/> has anything to do.</summary>
    public bool HasMoreToDo => onceStored.Count > 0;

    /// <summary>The player who sends the request. If nobody is signed in, the request is refused.</summary>
    public Player Player => player ?? throw new Refusal(401, "unauthorized");

    /// <summary>
    /// The sender's network address. Only programs on this machine can reach the backend directly. A proxy adds
    /// the address of its client at the end of a header; everything before it may have been forged by the client. Of IPv6
    /// only the first half counts, since the rest is anybody's own choice.
    /// </summary>
    public string Sender => SenderOf(request);

    /// <summary>False if a proxy has forwarded the request, wherever its client is.</summary>
    public bool IsFromThisMachine => !request.Headers.Keys.Any(IsOfProxy) && Uri.TryCreate(ServerAddress, UriKind.Absolute, out var address) && address.IsLoopback;

    /// <summary>The id of the signed-in player; otherwise the sender's address, which several people may share.</summary>
    public string Who => player?.ProfileId ?? Sender;

    /// <summary>Scheme, host and port under which the client has reached the backend, without a slash at the end.</summary>
    public string ServerAddress => $"{request.Scheme}://{request.Host}";

    public string ProfileId => Route("profileId");

    public string GameId => Route("gameId");

    /// <summary>Address of a service for this client.</summary>
    public string AddressOf(string serviceId) => $"{ServerAddress}/{serviceId}";

    public string Route(string name) => (string?)request.RouteValues[name] ?? "";

    /// <inheritdoc cref="Sender"/>
    public static string SenderOf(HttpRequest request)
    {
        var sender = request.Headers["X-Forwarded-For"].ToString().Split(',')[^1].Trim() is { Length: > 0 } forwarded
            ? forwarded
            : request.HttpContext.Connection.RemoteIpAddress?.ToString() ?? "unknown";
        return IPAddress.TryParse(sender, out var address) && address is { AddressFamily: AddressFamily.InterNetworkV6, IsIPv4MappedToIPv6: false }
            ? new IPAddress([.. address.GetAddressBytes()[..8], .. new byte[8]]).ToString()
            : sender;
    }

    /// <summary>The ids in a part of the path, where they are separated by commas. More than anybody needs at once are refused.</summary>
    public string[] RouteIds(string name) =>
        Route(name).Split(',', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries) is { Length: <= MostIds } ids ? ids : throw Refusal.BadRequest("tooManyIds");

    public string? Query(string name) => request.Query[name] is [{ } value, ..] ? value : null;

    public IEnumerable<string> Queries(string name) => request.Query[name].OfType<string>();

    public int Query(string name, int fallback) => int.TryParse(Query(name), out var number) ? number : fallback;

    public string? Header(string name) => request.Headers[name] is [{ } value, ..] ? value : null;

    public T Json<T>() where T : JToken => Unhurried("body", body.Length, () => SentJson.Read(Encoding.UTF8.GetString(body))) as T ?? throw Refusal.BadRequest("malformedBody");

    /// <summary>Reads a body that was agreed to have these members. Whoever knows no additions refuses all others.</summary>
    public JObject Json(BackendSettings settings, params string[] agreed)
    {
        var body = Json<JObject>();
        return settings.KnowsAdditions || body.Properties().FirstOrDefault(member => !agreed.Contains(member.Name)) is not { } addition
            ? body
            : throw Refusal.BadRequest($"The body has \"{addition.Name}\", which was not agreed for all backends.");
    }

    /// <summary>A member that must be an object if it is there at all. Anything else is refused.</summary>
    public static JObject? Optional(JToken? member) => member switch
    {
        null or { Type: JTokenType.Null } => null,
        JObject json => json,
        _ => throw Refusal.BadRequest("malformedBody"),
    };

    /// <summary>
    /// Does work that takes long without blocking the database. The transaction is rolled back, the work is
    /// done, and then the request is run again from the beginning. This time the method returns the result.
    /// </summary>
    /// <param name="name">Name of the work. It must contain everything on which the result depends.</param>
    /// <param name="work">The work, which is done only once.</param>
    /// <param name="guesser">Who has typed the password, if the work compares or hashes one. Passwords wait only for each other.</param>
    public T WithoutDatabase<T>(string name, Func<T> work, string? guesser = null) =>
        results.TryGetValue(name, out var result) ? (T)result! : throw new LongWork(name, () => work(), guesser);

    /// <summary>Does something only once, even if the request is run again from the beginning.</summary>
    public T Once<T>(string name, Func<T> work)
    {
        if (results.TryGetValue(name, out var result))
            return (T)result!;

        var done = work();
        results[name] = done;
        return done;
    }

    /// <summary>Reads data from a client. Long data is read without blocking the database.</summary>
    public T Unhurried<T>(string name, int length, Func<T> read) => length > LongestQuickText ? WithoutDatabase(name, read) : read();

    /// <summary>One page of a list, with a link to the next page if there is one.</summary>
    public Reply Page<T>(IReadOnlyCollection<T> all, Func<T, JToken> write, int defaultSize = 50)
    {
        var size = Math.Clamp(Query("pageSize", defaultSize), 1, 500);
        var page = Math.Max(Query("page", 1), 1);
        var start = (long)(page - 1) * size;

        var reply = Reply.Json(new JArray(all.Skip((int)Math.Min(start, all.Count)).Take(size).Select(write)));
        return start + size < all.Count ? reply.With("Link", $"<{AddressOfPage(page + 1)}>; rel=\"next\"") : reply;
    }

    /// <summary>Sends news to a player after the changes of this request have been stored.</summary>
    public void Notify(string profileId, string eventName, JObject payload) =>
        news.Add(notifications => notifications.Send(profileId, eventName, payload));

    /// <summary>Does something that cannot be undone, after the changes of this request have been stored.</summary>
    public void OnceStored(Action action) => onceStored.Add(action);

    /// <summary>Whether proxies send this header. The server gives another name to those that it has read.</summary>
    private static bool IsOfProxy(string header) =>
        header is "Forwarded" or "Via" or "X-Real-IP" || header.StartsWith("X-Forwarded-", StringComparison.OrdinalIgnoreCase) || header.StartsWith("X-Original-", StringComparison.OrdinalIgnoreCase);

    private string AddressOfPage(int page)
    {
        var query = request.Query.Where(pair => pair.Key is not ("page" or "")).Append(new("page", page.ToString(CultureInfo.InvariantCulture)));
        return $"{ServerAddress}{request.Path}{QueryString.Create(query)}";
    }

    public void SendNews(Notifications notifications) => news.ForEach(send => send(notifications));

    public bool FinishOnceStored()
    {
        onceStored.ForEach(action => action());
        return true;
    }
}
