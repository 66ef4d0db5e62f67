using System.Globalization;
using System.Text;
using LocalBackend.Core;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Net;

/// <summary>One request with its sender and the transaction that it runs in.</summary>
internal sealed class Call(HttpRequest request, byte[] body, Transaction db, Player? player, Dictionary<string, object?> results) : IChange
{
    /// <summary>In bytes or letters; reading it takes far less than a millisecond.</summary>
    private const int LongestQuickText = 4_000;

    private readonly List<Action<Notifications>> news = [];
    private readonly List<Action> onceStored = [];

    public Transaction Db => db;

    public byte[] Body => body;

    /// <summary>The sender; refuses the call when nobody is signed in.</summary>
    public Player Player => player ?? throw new Refusal(401, "unauthorized");

    /// <summary>
    /// The address that the call comes from. Only programs on this machine can reach the backend; what lets others in names them at the end
    /// of a header, behind whatever they have written there themselves.
    /// </summary>
    public string Sender => SenderOf(request);

    /// <summary>The scheme, host and port by which the client has reached the backend, without a slash at the end.</summary>
    public string ServerAddress => $"{request.Scheme}://{request.Host}";

    public string ProfileId => Route("profileId");

    public string GameId => Route("gameId");

    /// <summary>Where the client finds this service.</summary>
    public string AddressOf(string serviceId) => $"{ServerAddress}/{serviceId}";

    public string Route(string name) => (string?)request.RouteValues[name] ?? "";

    /// <inheritdoc cref="Sender"/>
    public static string SenderOf(HttpRequest request) => request.Headers["X-Forwarded-For"].ToString().Split(',')[^1].Trim() is { Length: > 0 } forwarded
        ? forwarded
        : request.HttpContext.Connection.RemoteIpAddress?.ToString() ?? "unknown";

    /// <summary>The ids of a path segment that are joined with commas.</summary>
    public string[] RouteIds(string name) =>
        Route(name).Split(',', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries);

    public string? Query(string name) => request.Query[name] is [{ } value, ..] ? value : null;

    public IEnumerable<string> Queries(string name) => request.Query[name].OfType<string>();

    public int Query(string name, int fallback) => int.TryParse(Query(name), out var number) ? number : fallback;

    public string? Header(string name) => request.Headers[name] is [{ } value, ..] ? value : null;

    public T Json<T>() where T : JToken => Unhurried("body", body.Length, () => SentJson.Read(Encoding.UTF8.GetString(body))) as T ?? throw Refusal.BadRequest("malformedBody");

    /// <summary>An object inside a body that may be left out, but not be anything else.</summary>
    public static JObject? Optional(JToken? member) => member switch
    {
        null or { Type: JTokenType.Null } => null,
        JObject json => json,
        _ => throw Refusal.BadRequest("malformedBody"),
    };

    /// <summary>
    /// Does work that takes long while the database is free for others. Nothing that the call did before it counts: the call
    /// begins anew, and finds the result here.
    /// </summary>
    /// <param name="name">Names the work with all that its result depends on.</param>
    /// <param name="work">Runs once.</param>
    /// <param name="isCostly">Lets it wait for its turn among all that keeps a processor busy.</param>
    public T WithoutDatabase<T>(string name, Func<T> work, bool isCostly = false) =>
        results.TryGetValue(name, out var result) ? (T)result! : throw new LongWork(name, () => work(), isCostly);

    /// <summary>Does what counts at once, and not again where the call begins anew.</summary>
    public T Once<T>(string name, Func<T> work)
    {
        if (results.TryGetValue(name, out var result))
            return (T)result!;

        var done = work();
        results[name] = done;
        return done;
    }

    /// <summary>Reads what a client has sent: a long text without the database, and a short one at once.</summary>
    public T Unhurried<T>(string name, int length, Func<T> read) => length > LongestQuickText ? WithoutDatabase(name, read) : read();

    /// <summary>One page of a list, with a link to the next one when there is more.</summary>
    public Reply Page<T>(IReadOnlyCollection<T> all, Func<T, JToken> write, int defaultSize = 50)
    {
        var size = Math.Clamp(Query("pageSize", defaultSize), 1, 500);
        var page = Math.Max(Query("page", 1), 1);
        var start = (long)(page - 1) * size;

        var reply = Reply.Json(new JArray(all.Skip((int)Math.Min(start, all.Count)).Take(size).Select(write)));
        return start + size < all.Count ? reply.With("Link", $"<{AddressOfPage(page + 1)}>; rel=\"next\"") : reply;
    }

    /// <summary>Tells a player something once the changes of this call are stored.</summary>
    public void Notify(string profileId, string eventName, JObject payload) =>
        news.Add(notifications => notifications.Send(profileId, eventName, payload));

    /// <summary>Does something that cannot be undone, once the changes of this call are stored.</summary>
    public void OnceStored(Action action) => onceStored.Add(action);

    private string AddressOfPage(int page)
    {
        var query = request.Query.Where(pair => pair.Key is not ("page" or "")).Append(new("page", page.ToString(CultureInfo.InvariantCulture)));
        return $"{ServerAddress}{request.Path}{QueryString.Create(query)}";
    }

    public void SendNews(Notifications notifications) => news.ForEach(send => send(notifications));

    public void FinishOnceStored() => onceStored.ForEach(action => action());
}
