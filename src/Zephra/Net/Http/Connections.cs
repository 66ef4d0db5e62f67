using System.Net;

namespace Zephra.Net;

/// <summary>
/// The HTTP clients of the whole program. Requests to this machine go out directly, all others through the system's proxy.
/// Finding the proxy can block for seconds, so requests to other machines start on a background thread.
/// </summary>
internal static class Connections
{
    /// <summary>The largest answer that is accepted, after decompression. Players' creations are the largest answers and stay far below it.</summary>
    public const int MostBytes = 64 * 1024 * 1024;

    private static readonly HttpClient ToThisMachine = Open(usesProxy: false);
    private static readonly HttpClient ToOthers = Open(usesProxy: true);

    /// <param name="completion">If the whole answer is read at once, it may not be larger than <see cref="MostBytes"/>.</param>
    public static Task<HttpResponseMessage> Send(HttpRequestMessage message, HttpCompletionOption completion, CancellationToken ct) =>
        message.RequestUri!.IsLoopback
            ? ToThisMachine.SendAsync(message, completion, ct)
            : Task.Run(() => ToOthers.SendAsync(message, completion, ct), ct);

    /// <summary>The proxy for connections other than HTTP requests. These must be opened on a background thread too.</summary>
    public static IWebProxy ProxyFor(Uri address) => address.IsLoopback ? new WebProxy() : HttpClient.DefaultProxy;

    private static HttpClient Open(bool usesProxy) => new(new SocketsHttpHandler
    {
        AutomaticDecompression = DecompressionMethods.All,
        PooledConnectionLifetime = TimeSpan.FromMinutes(5),
        UseCookies = false,
        UseProxy = usesProxy,
    })
    {
        MaxResponseContentBufferSize = MostBytes,
        Timeout = Timeout.InfiniteTimeSpan,
    };
}
