using LocalBackend.Account;
using LocalBackend.Core;

namespace LocalBackend.Net;

/// <summary>Runs every request by the same rules: check the sender, limit the body, use one transaction, and never send a stack trace.</summary>
/// <param name="backend">What the services share.</param>
/// <param name="faults">Failures that tests have ordered.</param>
/// <param name="keepUp">Does what has become due since the last request.</param>
internal sealed class CallHandler(Backend backend, Faults faults, Action keepUp)
{
    /// <summary>Most bytes that are sent at once, because not every system can send a file of ten megabytes in one piece.</summary>
    private const int LongestPiece = 256 * 1024;

    /// <summary>
    /// Most bytes in the body of a request without a signed-in player. There may be any number of such requests, and each body is kept in memory.
    /// </summary>
    private const int LongestOfStrangers = 32_000;

    private const int MostPasswords = 100;

    /// <summary>Headers that not all backends know: the key of a repetition, the day that the player sees, and what tells his machine from others.</summary>
    private static readonly string[] AddedHeaders = [FirstAnswer.KeyHeader, "Town-Day", "Machine"];

    /// <summary>Calls of an address that may be under way at once. A class may share it, and each call keeps its body in memory.</summary>
    private readonly LimitPerPlayer calls = new(2_000);
    private readonly LimitPerPlayer largeBodies = new(4);
    private readonly LimitPerPlayer largeBodiesOfAddress = new(100);
    private readonly CostlyWork works = new();
    private readonly CostlyWork passwords = new(MostPasswords);

    /// <summary>Hands out a file that is the same for everybody. It needs no database, so it waits for nobody.</summary>
    public Task HandOut(HttpContext http, Func<RouteValueDictionary, Reply> find) =>
        Respond(http, [], _ => Task.FromResult(find(http.Request.RouteValues)));

    public async Task Handle(HttpContext http, Access access, Func<Call, Reply> answer, int bodyLimit)
    {
        try
        {
            if (backend.Settings is { KnowsAdditions: false, IsForGroup: false } && Array.Find(AddedHeaders, http.Request.Headers.ContainsKey) is { } addition)
                throw Refusal.BadRequest($"The header \"{addition}\" was not agreed for all backends.");

            using var one = calls.TryBegin(Call.SenderOf(http.Request)) ?? throw new Refusal(429, "tooManyAtOnce");
            await (bodyLimit > Routes.DefaultBodyLimit ? HandleLarge(http, access, answer, bodyLimit) : HandleAny(http, access, answer, bodyLimit));
        }
        catch (Refusal refusal)
        {
            await Send(http.Response, refusal.Reply);
        }
    }

    /// <summary>Handles a request with a large body. The sender is checked before the body is read.</summary>
    private async Task HandleLarge(HttpContext http, Access access, Func<Call, Reply> answer, int bodyLimit)
    {
        var sender = await Ask(http.Request, db => CheckAccess(http.Request, access, Sender(http.Request, db, access)) ?? throw new Refusal(401, "unauthorized"));
        using var own = largeBodies.TryBegin(sender.ProfileId) ?? throw new Refusal(429, "tooManyUploads");
        using var all = largeBodiesOfAddress.TryBegin(Call.SenderOf(http.Request)) ?? throw new Refusal(429, "tooManyUploads");
        await HandleAny(http, access, answer, bodyLimit);
    }

    private async Task HandleAny(HttpContext http, Access access, Func<Call, Reply> answer, int bodyLimit)
    {
        if (bodyLimit > LongestOfStrangers && http.Request.ContentLength is null or > LongestOfStrangers
            && await Ask(http.Request, db => Sender(http.Request, db, Access.SelfEvenLocked)) is null)
            bodyLimit = LongestOfStrangers;

        await Respond(http, await ReadBody(http.Request, bodyLimit), body => Answer(http.Request, access, answer, body));
    }

    /// <param name="http">The request and its response.</param>
    /// <param name="body">The body of the request; null if it is too long.</param>
    /// <param name="answer">Carries the request out, unless a test has ordered that it fails.</param>
    private async Task Respond(HttpContext http, byte[]? body, Func<byte[], Task<Reply>> answer)
    {
        await WaitAsOrdered();
        var fault = faults.Next(http.Request.Path, body ?? []);
        var reply = fault?.Status is { } status ? status < 300 ? Reply.Empty(status) : new Refusal(status, "ordered").Reply
            : body is not null ? await Try(http.Request, () => answer(body))
            : new Refusal(413, "bodyTooLarge").Reply;

        // The client gets a gateway's timeout. If the connection broke instead, its HTTP library would repeat the request by itself.
        await Send(http.Response, fault is { Status: null } ? new Refusal(504, "ordered").Reply : reply);
    }

    /// <summary>What players do on a slow line, they also get done on a busy machine. See <see cref="BackendSettings.GameDelay"/>.</summary>
    private async Task WaitAsOrdered()
    {
        if (faults.Lag == TimeSpan.Zero)
            return;

        var delay = backend.Settings.GameDelay();
        await Task.Delay(faults.Lag);
        if (backend.Settings.GameDelay() - delay is { Ticks: > 0 } more)
            await Task.Delay(more);
    }

    private async Task<Reply> Try(HttpRequest request, Func<Task<Reply>> answer)
    {
        try
        {
            return await answer();
        }
        catch (Refusal refusal)
        {
            return refusal.Reply;
        }
        catch (Exception problem)
        {
            faults.Report($"{request.Method} {request.Path}", problem);
            return Reply.Json(new Newtonsoft.Json.Linq.JObject { ["error"] = "unexpected" }, 500);
        }
    }

    /// <summary>
    /// Network address of the sender, and the player's id if somebody is signed in. A revoked token still names him, because a request that is now repeated
    /// may have revoked it, for example by deleting the account.
    /// </summary>
    private (string Address, string? ProfileId) Origin(HttpRequest request) =>
        (Call.SenderOf(request), BearerToken(request) is { } token ? backend.Tokens.Read(token, out _)?.ProfileId : null);

    private Task<T> Ask<T>(HttpRequest request, Func<Transaction, T> question)
    {
        var (address, profileId) = Origin(request);
        return backend.Database.Run(address, profileId ?? "", question);
    }

    private async Task<Reply> Answer(HttpRequest request, Access access, Func<Call, Reply> answer, byte[] body)
    {
        var (address, profileId) = Origin(request);
        var name = profileId ?? "";
        var first = FirstAnswer.To(request, profileId);
        var results = new Dictionary<string, object?>();
        while (true)
        {
            LongWork pending;
            try
            {
                keepUp();
                var (reply, call) = await backend.Database.Run(address, name, CarryOut, stored => stored.Call?.SendNews(backend.Notifications));
                if (call is { HasMoreToDo: true })
                    await works.Run(address, name, call.FinishOnceStored);
                return reply;
            }
            catch (LongWork work)
            {
                pending = work;
            }

            results[pending.Name] = await (pending.Guesser is { } guesser ? passwords.Run(address, guesser, pending.Work) : works.Run(address, name, pending.Work));
        }

        // The call is null if the request repeats an earlier one and gets its answer.
        (Reply Reply, Call? Call) CarryOut(Transaction db)
        {
            if (first?.Find(db, backend.Clock.Now) is { } reply)
                return (reply, null);

            var player = Sender(request, db, access);
            CheckAccess(request, access, player);
            CheckGame(request);
            var call = new Call(request, body, db, player, results);
            var changesBefore = db.Changes;
            reply = answer(call);
            if (db.Changes > changesBefore)
                first?.Keep(db, reply, backend.Clock.Now);
            return (reply, call);
        }
    }

    /// <summary>
    /// The player who sends a request; null without a token or if the player is locked. An invalid token is refused even where none is needed.
    /// </summary>
    private Player? Sender(HttpRequest request, Transaction db, Access access)
    {
        if (BearerToken(request) is not { } token)
            return null;

        var player = Logins.TokenHolder(db, backend, token, evenLocked: true) ?? throw new Refusal(401, "invalidToken");
        return access != Access.SelfEvenLocked && Sanctions.IsLocked(db, player.ProfileId, backend.Clock.Now) ? null : player;
    }

    private static string? BearerToken(HttpRequest request)
    {
        const string scheme = "Bearer ";
        var header = request.Headers.Authorization.ToString();
        return header.StartsWith(scheme, StringComparison.OrdinalIgnoreCase) ? header[scheme.Length..].Trim() : null;
    }

    /// <returns>The player; null if nobody is signed in and the endpoint allows that.</returns>
    private static Player? CheckAccess(HttpRequest request, Access access, Player? player)
    {
        if (access == Access.Anyone)
            return player;
        if (player is null)
            throw new Refusal(401, "unauthorized");
        if (access is Access.Self or Access.SelfEvenLocked && (IsOther("profileId", player.ProfileId) || IsOther("loginId", player.LoginId)))
            throw new Refusal(403, "forbidden");

        return player;

        bool IsOther(string name, string own) => request.RouteValues[name] is string id && id != own;
    }

    private void CheckGame(HttpRequest request)
    {
        if (request.RouteValues["gameId"] is string gameId && gameId != backend.Settings.GameId)
            throw Refusal.NotFound("gameNotFound");
    }

    private static async Task<byte[]?> ReadBody(HttpRequest request, int limit)
    {
        if (limit == 0)
            return [];
        if (request.ContentLength > limit)
            return null;

        using var body = new MemoryStream();
        var part = new byte[16 * 1024];
        int read;
        while ((read = await request.Body.ReadAsync(part, request.HttpContext.RequestAborted)) > 0)
        {
            if (body.Length + read > limit)
                return null;
            body.Write(part, 0, read);
        }

        return body.ToArray();
    }

    private static async Task Send(HttpResponse response, Reply reply)
    {
        response.StatusCode = reply.Status;
        response.ContentType = reply.ContentType;
        foreach (var (name, value) in reply.Headers)
            response.Headers[name] = value;

        if (reply.Status == 204)
            return;
        response.ContentLength = reply.Body.Length;
        for (var sent = 0; sent < reply.Body.Length; sent += LongestPiece)
            await response.Body.WriteAsync(reply.Body[sent..Math.Min(sent + LongestPiece, reply.Body.Length)]);
    }
}
