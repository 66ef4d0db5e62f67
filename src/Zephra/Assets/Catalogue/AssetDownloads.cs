using Zephra.Configuration;

namespace Zephra.Assets;

/// <summary>Fetches the files of the asset service, which need no token and may be large.</summary>
internal static class AssetDownloads
{
    private const int MostAtOnce = 8;

    private static readonly HttpClient Client = new(new SocketsHttpHandler
    {
        MaxConnectionsPerServer = MostAtOnce,
        ConnectTimeout = TimeSpan.FromSeconds(30),
        PooledConnectionLifetime = TimeSpan.FromMinutes(5),
    })
    {
        Timeout = Timeout.InfiniteTimeSpan,
    };

    public static Task<byte[]> GetBytes(string address, CancellationToken ct = default) => Client.GetByteArrayAsync(Checked(address), ct);

    public static Task<string> GetText(string address, CancellationToken ct) => Client.GetStringAsync(Checked(address), ct);

    private static Uri Checked(string address) =>
        BackendAddress.TryRead(address, out var uri) ? uri : throw new HttpRequestException($"\"{address}\" is not absolute or not safe.");
}
