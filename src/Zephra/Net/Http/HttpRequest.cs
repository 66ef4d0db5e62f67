namespace Zephra.Net;

/// <summary>Sends a request's data once; each further attempt needs a new object.</summary>
public sealed class HttpRequest
{
    private const string DefaultError = "An HTTP or network error occurred";

    private static readonly StaticState<HttpRequestQueue> Queue = new(() => new HttpRequestQueue());
    private static readonly StaticState<IEngineWebRequestWrapperFactory> Factory = new(() => new EngineWebRequestWrapperFactory());

    private readonly TaskCompletionSource<HttpResponseData?> answer = new();
    private IEngineWebRequestWrapper? wrapper;

    private HttpRequest(HttpRequestData request) => Request = request;

    /// <summary>Creates the HTTP exchange of every request. Tests replace this factory to give their own answers.</summary>
    public static IEngineWebRequestWrapperFactory RequestFactory
    {
        get => Factory.Value;
        set => Factory.Value = value;
    }

    public HttpRequestData Request { get; }

    /// <summary>True once an answer has arrived or the exchange has failed.</summary>
    public bool Completed { get; private set; }

    public bool Cancelled { get; private set; }

    public static bool IsAnyUnderWay => Queue.Value.IsBusy;

    public static HttpRequest Create(HttpRequestData data) => new(data);

    /// <summary>Sends the request and passes the answer to the callback in its data.</summary>
    public void Send() => _ = SendToCallback(withAuthorization: false);

    /// <summary>Like <see cref="Send"/>, but with the player's access token; nothing is sent if the token cannot be renewed.</summary>
    public void SendWithAuthorization() => _ = SendToCallback(withAuthorization: true);

    /// <summary>Gives the answer, or null if <see cref="Cancel"/> was called.</summary>
    /// <param name="ct">Cancels only the waiting; <see cref="Cancel"/> also aborts the exchange.</param>
    public Task<HttpResponseData?> SendAsync(CancellationToken ct = default) => SendAsync(withAuthorization: false, ct);

    /// <summary>
    /// Like <see cref="SendAsync(CancellationToken)"/>, but with the player's access token. Gives null also if the token cannot be renewed.
    /// </summary>
    public Task<HttpResponseData?> SendAsyncWithAuthorization(CancellationToken ct = default) => SendAsync(withAuthorization: true, ct);

    /// <summary>Aborts the exchange; whoever awaits the answer gets null.</summary>
    public void Cancel()
    {
        if (Cancelled)
            return;

        Cancelled = true;
        Queue.Value.Remove(this);
        ReleaseWrapper();
        answer.TrySetResult(null);
    }

    /// <summary>Called by the queue when this request's turn has come.</summary>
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
            // A caller that was cancelled because its session ended must not complain about the missing access token.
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
        response.Problem = exchange.Problem;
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
