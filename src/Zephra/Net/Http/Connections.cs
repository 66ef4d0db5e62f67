using System.Net;

namespace Zephra.Net;

/// <summary>
/// The program's ways to a server. This machine is spoken to directly; to others leads the proxy that the system names.
/// Finding that one may take seconds and happens before anything is awaited, so it is never done on the main thread.
/// </summary>
internal static class Connections
{
    /// <summary>Counted after unpacking; creations of players, the largest answers, stay far below it.</summary>
    private const int MostBytes = 64 * 1024 * 1024;

    private static readonly HttpClient ToThisMachine = Open(usesProxy: false);
    private static readonly HttpClient ToOthers = Open(usesProxy: true);

    /// <param name="completion">An answer that is read as a whole may not be larger than any creation.</param>
    public static Task<HttpResponseMessage> Send(HttpRequestMessage message, HttpCompletionOption completion, CancellationToken ct) =>
        message.RequestUri!.IsLoopback
            ? ToThisMachine.SendAsync(message, completion, ct)
            : Task.Run(() => ToOthers.SendAsync(message, completion, ct), ct);

    /// <summary>For a connection of another kind, which has to begin away from the main thread.</summary>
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
