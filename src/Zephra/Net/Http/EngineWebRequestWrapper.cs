/*
 * Makes one HTTP exchange and keeps its outcome in fields, so that failures become property values
 * and not exceptions. Send runs Exchange, which checks the address, sends the message under a time
 * limit and decodes the body into either bytes or text. Whether a response is stored decides
 * between a network error and an answer, so the properties are meaningful only after Send has
 * ended. Dispose ends an exchange that is still running.
 */
using System.Net.Sockets;
using System.Security.Authentication;

namespace Zephra.Net;

internal sealed class EngineWebRequestWrapper(HttpRequestMessage message, string url, HttpRequestData.RequestType type) : IEngineWebRequestWrapper
{
    private const int FirstRefusal = 400;

    /// <summary>
    /// Covers the body too, because the exchange is awaited until the whole content is read.
    /// </summary>
    private static readonly TimeSpan LongestExchange = TimeSpan.FromSeconds(30);

    private readonly CancellationTokenSource abort = new();
    private HttpResponseMessage? response;
    private byte[] bytes = [];
    private string text = "";

    /// <summary>
    /// Falls back to the given text if the address was refused and the message therefore has none.
    /// </summary>
    public string Url => message.RequestUri?.AbsoluteUri ?? url;

    public long ResponseCode => (long?)response?.StatusCode ?? 0;

    public bool IsHttpError => ResponseCode >= FirstRefusal;

    public bool IsNetworkError => response is null;

    public ConnectionProblem Problem { get; private set; }

    public string? Error { get; private set; }

    /// <summary>However quickly the answer comes, the code that asks goes on first: a screen is registered only after it has begun to load.</summary>
    public async Task Send() => await Exchange().ConfigureAwait(ConfigureAwaitOptions.ContinueOnCapturedContext | ConfigureAwaitOptions.ForceYielding);

    /// <summary>
    /// HttpClient keeps content headers such as Content-Type apart from the others, so both sets
    /// are merged. A header with the values "a" and "b" becomes "a, b".
    /// </summary>
    public IReadOnlyDictionary<string, string>? GetResponseHeaders() => response?.Headers.Concat(response.Content.Headers)
        .ToDictionary(header => header.Key, header => string.Join(", ", header.Value), StringComparer.OrdinalIgnoreCase);

    public string GetText() => text;

    public byte[] GetBytes() => bytes;

    public void Dispose()
    {
        // Must precede the disposals, so that a pending send is told to stop.
        abort.Cancel();
        response?.Dispose();
        message.Dispose();
    }

    private async Task Exchange()
    {
        if (!TrySetAddress())
            return;

        abort.CancelAfter(LongestExchange);
        try
        {
            // The body is decoded here, away from the main thread.
            var arrived = await Connections.Send(message, HttpCompletionOption.ResponseContentRead, abort.Token).ConfigureAwait(false);
            // A refusal is read as text even if bytes were asked for, because its body serves as
            // the error message. With type Bytes, status 200 fills bytes, while 404 fills text and
            // leaves bytes empty.
            if (type == HttpRequestData.RequestType.Bytes && (int)arrived.StatusCode < FirstRefusal)
                bytes = await arrived.Content.ReadAsByteArrayAsync().ConfigureAwait(false);
            else
                text = await arrived.Content.ReadAsStringAsync().ConfigureAwait(false);

            // Stored only after decoding: if reading the body fails, response stays null and the
            // exchange counts as a network error with code 0. IsHttpError below depends on it.
            response = arrived;
            if (IsHttpError)
                Error = $"HTTP/{arrived.Version} {ResponseCode} {arrived.ReasonPhrase}";
        }
        catch (OperationCanceledException)
        {
            Error = "Request timeout";
        }
        catch (Exception e)
        {
            // Only failures to connect get a problem; a refused port, for example, gives
            // NobodyListens. After other failures, as after a timeout, it stays None, because the
            // server may already have received the request.
            Problem = (e as HttpRequestException)?.HttpRequestError switch
            {
                HttpRequestError.NameResolutionError => ConnectionProblem.UnknownName,
                HttpRequestError.SecureConnectionError when e.InnerException is AuthenticationException => ConnectionProblem.Untrusted,
                HttpRequestError.ConnectionError when e.InnerException is SocketException
                {
                    SocketErrorCode: SocketError.ConnectionRefused or SocketError.HostUnreachable or SocketError.HostDown or SocketError.TimedOut,
                } => ConnectionProblem.NobodyListens,
                HttpRequestError.ConnectionError or HttpRequestError.SecureConnectionError => ConnectionProblem.Other,
                _ => ConnectionProblem.None,
            };

            // The outer one often says no more than that there is an inner one.
            Error = e.GetBaseException().Message;
        }
    }

    private bool TrySetAddress()
    {
        if (BackendAddress.TryRead(url, out var address))
        {
            message.RequestUri = address;
            return true;
        }

        Error = "The address is not absolute or not safe";
        return false;
    }
}
