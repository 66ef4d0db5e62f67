using System.Security.Cryptography;

namespace Zephra.Net;

/// <summary>
/// A call of a service. The constructor of a derived class says what is sent; its overrides turn the answer into a result.
/// </summary>
public abstract class ServiceBaseRequest<T>
{
    private const int Unauthorized = 401;
    private const int Gone = 410;
    private const int LastClientError = 499;
    private const int KeyLength = 32;

    private HttpRequest? httpRequest;

    /// <summary>Names the change to the service, which answers a repetition with its first answer and changes nothing again.</summary>
    private string? key;

    private bool isPathRefused;

    protected ServiceBaseRequest(string? baseUrl, bool needsAuthorization)
    {
        BaseUrl = baseUrl;
        NeedsAuthorization = needsAuthorization;
    }

    public HttpRequestData Request { get; } = new();

    /// <summary>The last send got a successful answer.</summary>
    public bool Completed { get; private set; }

    /// <summary>The last send failed, or its answer told of a failure.</summary>
    public bool Failed { get; protected set; }

    /// <summary>How often lost answers and server errors were answered with another attempt since the last success.</summary>
    public int Retries { get; private set; }

    /// <summary>Another attempt is made while <see cref="Retries"/> is not above this; -1 forbids it.</summary>
    public int MaxRetries { get; protected set; } = 2;

    public HttpResponseData? HttpResponse { get; private set; }

    /// <summary>Since the last success the server may have done what it was asked for without its answer coming through.</summary>
    public bool MayHaveArrived { get; private set; }

    protected bool NeedsAuthorization { get; }

    /// <summary>The request changes nothing at the service, so nobody misses its answer after the caller has gone.</summary>
    protected virtual bool OnlyReads => Request.Verb == "GET";

    protected string? BaseUrl { get; set; }

    /// <summary>Throws if the service refuses or cannot be reached: a <see cref="ServiceException"/>, unless the derived class has its own.</summary>
    public async Task<T?> Send(CancellationToken ct)
    {
        var answer = await Exchange(ct);
        if (!Failed)
            return answer;

        throw HttpResponse is null ? new ServiceException($"{GetType().Name} was not sent.") : ServiceExceptionFactory.FromHttpResponse(HttpResponse);
    }

    /// <summary>Gives null, false or what the derived class has for it if the service refuses or cannot be reached.</summary>
    /// <exception cref="TooManyRequestsException">The service asks for a pause.</exception>
    public async Task<T?> TrySend(CancellationToken ct)
    {
        try
        {
            return await Exchange(ct);
        }
        catch (Exception e) when (Failed && e is not TooManyRequestsException)
        {
            return default;
        }
    }

    /// <summary>Whether the answer tells of a next page.</summary>
    public bool HasNextPage() =>
        HttpResponse?.Headers is { } headers &&
        headers.TryGetValue("Link", out var links) &&
        !string.IsNullOrEmpty(LinkHeader.LinksFromHeader(links)?.NextLink);

    public string GetResponseErrorMessage() => HttpResponse?.ErrorMessage ?? "";

    /// <summary>-1 where there is no answer at all.</summary>
    public long GetResponseCode() => HttpResponse?.StatusCode ?? -1;

    /// <summary>Sends the request; <see cref="Failed"/> then tells whether it was refused.</summary>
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

        if (Request.Verb != "GET")
            Request.AddHeader("Idempotency-Key", key ??= RandomNumberGenerator.GetHexString(KeyLength));

        httpRequest = HttpRequest.Create(Request);
        try
        {
            HttpResponse = await ServiceLine.Listen(NeedsAuthorization ? SendAuthorized(httpRequest, ct) : httpRequest.SendAsync(ct));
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
    /// Sets the address below the base address. Ids may come from other players, so none can add to the path or leave it:
    /// with an empty one, "." or ".." the request is never sent.
    /// </summary>
    protected void SetPath(params string?[] segments)
    {
        isPathRefused = segments.Any(segment => segment is null or "" or "." or "..");
        Request.Url = string.Join('/', [BaseUrl, .. segments.Select(segment => Uri.EscapeDataString(segment ?? "").Replace("%2C", ","))]);
    }

    protected virtual void LogServiceError() => LogFailure($"Message: '{HttpResponse?.ErrorMessage}'");

    protected virtual T? GetSuccessValue(HttpResponseData response) => default;

    /// <summary>For a refusal, and for a server that did not answer after all attempts. What is thrown here, <see cref="Send"/> throws.</summary>
    protected virtual T? GetFailureValue(HttpResponseData httpResponse) => default;

    /// <summary>For a request that was never sent.</summary>
    protected virtual T? GetDefaultValue() => default;

    /// <summary>A token can end before its time. The server has then done nothing, so even a purchase may go out again with a new one.</summary>
    private async Task<HttpResponseData?> SendAuthorized(HttpRequest first, CancellationToken ct)
    {
        var player = DataModels.Find<IPlayer>();
        var token = player?.AccessToken;
        var response = await first.SendAsyncWithAuthorization(ct);
        if (response?.StatusCode != Unauthorized || token is null || player?.AccessToken is null)
            return response;

        player.DistrustToken(token);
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

        var isUnanswered = HttpResponse.StatusCode is 0 or > LastClientError;
        MayHaveArrived |= isUnanswered && !HttpResponse.IsUnsent;
        if (isUnanswered && Retries <= MaxRetries)
        {
            Retries++;
            return await Exchange(ct);
        }

        if (!MayHaveArrived)
            key = null;
        Failed = true;

        // A day may end while a player looks at its prices.
        if (HttpResponse.StatusCode != Gone)
            LogServiceError();
        return GetFailureValue(HttpResponse);
    }

    /// <summary>Leaves out what was sent: passwords, private messages and receipts travel in these bodies.</summary>
    protected void LogFailure(string reason) => Report.Error(
        $"[ServiceCall] Failure in {GetType().Name}. {reason}",
        $"Request at url '{Request.Url}'.\nBody: {Request.Body.GetType().Name}");
}
