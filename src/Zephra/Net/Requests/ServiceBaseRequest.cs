using System.Security.Cryptography;

namespace Zephra.Net;

/// <summary>
/// A request to a backend service. Derived classes set the request's data in their constructors and override the methods that
/// turn the answer into a result.
/// </summary>
public abstract class ServiceBaseRequest<T>
{
    private const int Unauthorized = 401;
    private const int Gone = 410;
    private const int LastClientError = 499;
    private const int KeyLength = 32;

    /// <summary>Cancelled when the player in whose name the request is sent signs out.</summary>
    private readonly CancellationToken visit;

    private HttpRequest? httpRequest;

    /// <summary>Identifies the change, so that the service recognises a retry: it then repeats its first answer and changes nothing again.</summary>
    private string? key;

    private bool isPathRefused;

    protected ServiceBaseRequest(string? baseUrl, bool needsAuthorization)
    {
        BaseUrl = baseUrl;
        NeedsAuthorization = needsAuthorization;
        visit = needsAuthorization && DataModels.Find<IPlayer>() is { } player ? player.CancellationToken : CancellationToken.None;
    }

    public HttpRequestData Request { get; } = new();

    /// <summary>True if the last send got a successful answer.</summary>
    public bool Completed { get; private set; }

    /// <summary>True if the last send failed, or if its answer reported a failure.</summary>
    public bool Failed { get; protected set; }

    /// <summary>True if the service has accepted or refused the last send. If it is false, the same request may succeed later.</summary>
    public bool IsAnswered => HttpResponse is { StatusCode: > 0 and <= LastClientError };

    /// <summary>
    /// Number of automatic retries since the last success, after server errors or missing answers. A change that may have arrived is only repeated where the
    /// service recognises it, because otherwise it could be made, and paid, twice.
    /// </summary>
    public int Retries { get; private set; }

    /// <summary>The request is retried as long as <see cref="Retries"/> is not above this number; -1 forbids retries.</summary>
    public int MaxRetries { get; protected set; } = 2;

    public HttpResponseData? HttpResponse { get; private set; }

    /// <summary>True if the server may have carried out the request since the last success although no answer arrived.</summary>
    public bool MayHaveArrived { get; private set; }

    /// <summary>
    /// True after a change without an answer whose repetition the service would not recognise. Look for what it makes before you send it again.
    /// </summary>
    public bool HasToBeLookedFor => Failed && MayHaveArrived && !IsHarmlessTwice && !IsRepetitionKnown;

    protected bool NeedsAuthorization { get; }

    /// <summary>True if the request changes nothing at the service. The answer is then discarded if the caller has cancelled meanwhile.</summary>
    protected virtual bool OnlyReads => Request.Verb == "GET";

    /// <summary>Whether the service does the same if the request arrives twice as if it arrives once. It is then always retried.</summary>
    protected virtual bool IsHarmlessTwice => OnlyReads;

    /// <summary>Whether the service also answers without an access token. The request is then sent without one if the token cannot be renewed.</summary>
    protected virtual bool IsPublic => false;

    protected string? BaseUrl { get; set; }

    private static bool IsRepetitionKnown => DataModels.Find<DiscoveryDataModel>() is { KnowsAdditions: true };

    /// <summary>
    /// Throws if the service refuses, cannot be reached or answers without a result: a <see cref="ServiceException"/>, unless the
    /// derived class throws its own.
    /// </summary>
    public async Task<T> Send(CancellationToken ct)
    {
        ct.ThrowIfCancellationRequested();
        var answer = await Exchange(ct);
        if (!Failed)
            return answer ?? GetEmptyValue();

        throw HttpResponse is null ? new ServiceException($"{GetType().Name} was not sent.") : ServiceExceptionFactory.FromHttpResponse(HttpResponse);
    }

    /// <summary>If the service refuses or cannot be reached, gives null, false or the derived class's failure value.</summary>
    /// <exception cref="TooManyRequestsException">The service asks the client to pause.</exception>
    public async Task<T?> TrySend(CancellationToken ct)
    {
        ct.ThrowIfCancellationRequested();
        try
        {
            return await Exchange(ct);
        }
        catch (Exception e) when (Failed && e is not TooManyRequestsException)
        {
            return default;
        }
    }

    /// <summary>Whether the answer's "Link" header names a next page.</summary>
    public bool HasNextPage() =>
        HttpResponse?.Headers is { } headers &&
        headers.TryGetValue("Link", out var links) &&
        !string.IsNullOrEmpty(LinkHeader.LinksFromHeader(links)?.NextLink);

    public string GetResponseErrorMessage() => HttpResponse?.ErrorMessage ?? "";

    /// <summary>The HTTP status code of the last answer; 0 if the server could not be reached, -1 if nothing was sent.</summary>
    public long GetResponseCode() => HttpResponse?.StatusCode ?? -1;

    /// <summary>Sends the request, with retries. Afterwards <see cref="Failed"/> tells whether it was refused.</summary>
    protected virtual async Task<T?> Exchange(CancellationToken ct)
    {
        Completed = false;
        Failed = false;
        HttpResponse = null;
        if (string.IsNullOrEmpty(BaseUrl))
        {
            Failed = true;
            Report.Error($"Sending Request with empty base url in class: {GetType().FullName}");
            return default;
        }

        if (isPathRefused)
        {
            Failed = true;
            LogFailure("An id is empty or leads out of its folder.");
            return GetDefaultValue();
        }

        if (Request.Verb != "GET" && IsRepetitionKnown)
            Request.AddHeader("Idempotency-Key", key ??= RandomNumberGenerator.GetHexString(KeyLength));

        httpRequest = HttpRequest.Create(Request);
        try
        {
            HttpResponse = await ServiceLine.Watch(SendOnce(httpRequest, OnceBegun(ct)));

            // Otherwise the next player on this machine could get what is meant for the last one. While there is none, a change
            // still ends well for a caller who waits for it.
            if (OnlyReads || ct.IsCancellationRequested || DataModels.Find<IPlayer>()?.IsLoggedIn() == true)
                visit.ThrowIfCancellationRequested();
            if (OnlyReads)
                ct.ThrowIfCancellationRequested();
            return await ReadAnswer(ct);
        }
        catch (OperationCanceledException)
        {
            httpRequest.Cancel();
            throw;
        }
        catch (Exception e) when (e is not ServiceException)
        {
            Report.Exception(e);
            throw;
        }
    }

    /// <summary>
    /// Sets the request's address to the base address plus the given path segments. Ids may come from other players, so they are
    /// escaped; if one is empty, "." or "..", the request fails without being sent.
    /// </summary>
    protected void SetPath(params string?[] segments)
    {
        isPathRefused = segments.Any(segment => segment is null or "" or "." or "..");
        Request.Url = string.Join('/', [BaseUrl, .. segments.Select(segment => Uri.EscapeDataString(segment ?? "").Replace("%2C", ","))]);
    }

    protected virtual void LogServiceError() => LogFailure($"Message: '{HttpResponse?.ErrorMessage}'");

    protected virtual T? GetSuccessValue(HttpResponseData response) => default;

    /// <summary>
    /// The result after a refusal, or if the server did not answer any attempt. <see cref="Send"/> passes on an exception thrown here.
    /// </summary>
    protected virtual T? GetFailureValue(HttpResponseData httpResponse) => default;

    /// <summary>
    /// What <see cref="Send"/> gives if a successful answer holds no result. Where that is an answer too, such as "no entry yet", the derived
    /// class says what it means; to give null, it names a type that can be null.
    /// </summary>
    protected virtual T GetEmptyValue() => throw new ServiceException($"The answer to {GetType().Name} holds no result.");

    /// <summary>The result of a request that could not be sent.</summary>
    protected virtual T? GetDefaultValue() => default;

    /// <summary>What a player has begun to change must not be lost because he closes its screen, so only other requests can still be cancelled.</summary>
    private CancellationToken OnceBegun(CancellationToken ct) => OnlyReads || !NeedsAuthorization ? ct : CancellationToken.None;

    private async Task<HttpResponseData?> SendOnce(HttpRequest first, CancellationToken ct)
    {
        if (!NeedsAuthorization)
            return await first.SendAsync(ct);
        if (await SendAuthorized(first, ct) is { } response)
            return response;
        if (!IsPublic)
            return null;

        Request.Headers.Remove("Authorization");
        httpRequest = HttpRequest.Create(Request);
        return await httpRequest.SendAsync(ct);
    }

    /// <summary>
    /// Sends the request again with a new access token if the server rejects the old one before it has expired. A rejected request
    /// has changed nothing, so this is safe even for a purchase.
    /// </summary>
    private async Task<HttpResponseData?> SendAuthorized(HttpRequest first, CancellationToken ct)
    {
        var player = DataModels.Find<IPlayer>();
        var token = player?.AccessToken;
        var response = await first.SendAsyncWithAuthorization(ct);
        if (response?.StatusCode != Unauthorized || token is null || visit.IsCancellationRequested)
            return response;

        player?.DistrustToken(token);
        httpRequest = HttpRequest.Create(Request);
        return await httpRequest.SendAsyncWithAuthorization(ct);
    }

    private async Task<T?> ReadAnswer(CancellationToken ct)
    {
        if (HttpResponse is null)
        {
            Failed = true;
            LogFailure("HttpResponse is NULL");
            return GetDefaultValue();
        }

        if (HttpResponse.Headers is { } headers && headers.TryGetValue("date", out var date))
            CurrentServerTime.UpdateTime(date);

        if (HttpResponse.Success)
        {
            Completed = true;
            Retries = 0;
            MayHaveArrived = false;
            key = null;
            return GetSuccessValue(HttpResponse);
        }

        MayHaveArrived |= !IsAnswered && HttpResponse.Problem == ConnectionProblem.None;
        if (!IsAnswered && Retries <= MaxRetries && (IsHarmlessTwice || !MayHaveArrived || IsRepetitionKnown))
        {
            Retries++;
            return await Exchange(ct);
        }

        if (!MayHaveArrived)
            key = null;
        Failed = true;

        // "Gone" is no fault: the day can end while a player looks at its prices.
        if (HttpResponse.StatusCode != Gone)
            LogServiceError();
        return GetFailureValue(HttpResponse);
    }

    /// <summary>Reports a failure without the request's body, which may hold passwords, private messages or receipts.</summary>
    protected void LogFailure(string reason) => Report.Error(
        $"[ServiceCall] Failure in {GetType().Name}. {reason}",
        $"Request at url '{Request.Url}'.\nBody: {Request.Body.GetType().Name}");
}
