namespace Zephra.Net;

/// <summary>One send of a request's data; a further attempt takes a new one.</summary>
public sealed class HttpRequest
{
    private const string DefaultError = "An HTTP or network error occurred";

    private static readonly StaticState<HttpRequestQueue> Queue = new(() => new HttpRequestQueue());
    private static readonly StaticState<IEngineWebRequestWrapperFactory> Factory = new(() => new EngineWebRequestWrapperFactory());

    private readonly TaskCompletionSource<HttpResponseData?> answer = new();
    private IEngineWebRequestWrapper? wrapper;

    private HttpRequest(HttpRequestData request) => Request = request;

    /// <summary>Makes all exchanges; a test puts its own answers here.</summary>
    public static IEngineWebRequestWrapperFactory RequestFactory
    {
        get => Factory.Value;
        set => Factory.Value = value;
    }

    public HttpRequestData Request { get; }

    /// <summary>An answer came, or it is certain that none will.</summary>
    public bool Completed { get; private set; }

    public bool Cancelled { get; private set; }

    public static bool IsAnyUnderWay => Queue.Value.IsBusy;

    public static HttpRequest Create(HttpRequestData data) => new(data);

    /// <summary>The answer goes to the data's callback.</summary>
    public void Send() => _ = SendToCallback(withAuthorization: false);

    /// <summary>As <see cref="Send"/>, but in the name of the player; nothing is sent where his access cannot be renewed.</summary>
    public void SendWithAuthorization() => _ = SendToCallback(withAuthorization: true);

    /// <summary>Gives null where the request was cancelled with <see cref="Cancel"/>.</summary>
    /// <param name="ct">Ends only the waiting; <see cref="Cancel"/> ends the exchange.</param>
    public Task<HttpResponseData?> SendAsync(CancellationToken ct = default) => SendAsync(withAuthorization: false, ct);

    /// <summary>As <see cref="SendAsync(CancellationToken)"/>, but in the name of the player; null too where his access cannot be renewed.</summary>
    public Task<HttpResponseData?> SendAsyncWithAuthorization(CancellationToken ct = default) => SendAsync(withAuthorization: true, ct);

    /// <summary>Abandons the exchange, and ends the wait for it without an answer.</summary>
    public void Cancel()
    {
        if (Cancelled)
            return;

        Cancelled = true;
        Queue.Value.Remove(this);
        ReleaseWrapper();
        answer.TrySetResult(null);
    }

    /// <summary>Called by the queue when it is this request's turn.</summary>
    internal async Task Start()
    {
        var exchange = wrapper!;
        await exchange.Send();
        if (Cancelled)
            return;

        Completed = true;
        var response = ReadResponse(exchange);
        ReleaseWrapper();
        Queue.Value.Remove(this);
        answer.TrySetResult(response);
    }

    private async Task SendToCallback(bool withAuthorization)
    {
        try
        {
            if (await SendAsync(withAuthorization, CancellationToken.None) is { } response)
                Request.Callback?.Invoke(response);
        }
        catch (Exception e)
        {
            Report.Exception(e);
        }
    }

    private async Task<HttpResponseData?> SendAsync(bool withAuthorization, CancellationToken ct)
    {
        if (Cancelled)
            return null;
        if (withAuthorization)
        {
            // Work that has ended with its session must not miss the token.
            ct.ThrowIfCancellationRequested();
            if (DataModels.Find<IPlayer>() is not { } player || !await player.RenewAccess(ct) || Cancelled)
                return null;
            AppendAuthorization(player.AccessToken);
        }

        wrapper = RequestFactory.GetWrapper(Request);
        using var abandonment = ct.Register(() => answer.TrySetCanceled(ct));
        Queue.Value.Submit(this);
        return await answer.Task;
    }

    private void AppendAuthorization(string? accessToken)
    {
        if (string.IsNullOrWhiteSpace(accessToken))
            Report.Error("Token is null, can not set authorization header.");
        else
            Request.AddHeader("Authorization", "Bearer " + accessToken);
    }

    private HttpResponseData ReadResponse(IEngineWebRequestWrapper exchange)
    {
        HttpResponseData response = Request.Type == HttpRequestData.RequestType.Bytes
            ? new HttpResponseDataBytes { Bytes = exchange.HasFailed ? null : exchange.GetBytes() }
            : new HttpResponseDataText { Text = exchange.HasFailed ? null : exchange.GetText() };
        response.Headers = exchange.GetResponseHeaders();
        response.StatusCode = exchange.ResponseCode;
        response.IsUnsent = exchange.IsUnsent;
        response.Url = exchange.Url;
        response.Success = !exchange.HasFailed;
        if (exchange.HasFailed)
            response.ErrorMessage = ((string?[])[exchange.GetText(), exchange.Error]).FirstOrDefault(text => !string.IsNullOrEmpty(text)) ?? DefaultError;
        return response;
    }

    private void ReleaseWrapper()
    {
        wrapper?.Dispose();
        wrapper = null;
    }
}
