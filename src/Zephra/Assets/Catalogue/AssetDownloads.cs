using System.Net;
using Zephra.Net;

namespace Zephra.Assets;

/// <summary>Fetches the files of the asset service, which need no token and may be large.</summary>
internal static class AssetDownloads
{
    private const int BytesAtOnce = 1 << 16;
    private const int Attempts = 9;

    private static readonly TimeSpan BetweenAttempts = TimeSpan.FromMilliseconds(100);

    /// <summary>A download is given up after this time without any data. As long as data arrives, it may take as long as it needs.</summary>
    private static readonly TimeSpan LongestSilence = TimeSpan.FromSeconds(30);

    /// <summary>
    /// Limits the parallel downloads. The HTTP client could do that too, but waiting for a turn would then count as silence of the
    /// server.
    /// </summary>
    private static readonly SemaphoreSlim Places = new(8);

    public static async Task<string> GetText(string address, CancellationToken ct)
    {
        using var text = new StreamReader(new MemoryStream(await GetBytes(address, ct).ConfigureAwait(false)));
        return text.ReadToEnd();
    }

    public static async Task<byte[]> GetBytes(string address, CancellationToken ct = default)
    {
        if (!BackendAddress.TryRead(address, out var uri))
            throw new HttpRequestException($"\"{address}\" is not absolute or not safe.");

        await Places.WaitAsync(ct).ConfigureAwait(false);
        try
        {
            return await DownloadPatiently(uri, ct).ConfigureAwait(false);
        }
        catch (Exception e) when (e is IOException || (e is OperationCanceledException && !ct.IsCancellationRequested))
        {
            throw new HttpRequestException("The asset service has stopped answering.", e);
        }
        finally
        {
            Places.Release();
        }
    }

    /// <summary>Retries after short failures of the server or the connection: one missing file could cost the player a whole screen.</summary>
    private static async Task<byte[]> DownloadPatiently(Uri address, CancellationToken ct)
    {
        for (var attempt = 1; ; attempt++)
        {
            try
            {
                return await Download(address, ct).ConfigureAwait(false);
            }
            catch (Exception e) when (attempt < Attempts && IsPassing(e))
            {
                await Task.Delay(BetweenAttempts * attempt, ct).ConfigureAwait(false);
            }
        }
    }

    /// <summary>Whether a retry may help: after a server error or a broken connection, which has no status code, but not after a refusal.</summary>
    private static bool IsPassing(Exception e) => e is IOException or HttpRequestException { StatusCode: null or >= HttpStatusCode.InternalServerError };

    private static async Task<byte[]> Download(Uri address, CancellationToken ct)
    {
        using var silence = CancellationTokenSource.CreateLinkedTokenSource(ct);
        silence.CancelAfter(LongestSilence);
        using var request = new HttpRequestMessage(HttpMethod.Get, address);
        using var response = await Connections.Send(request, HttpCompletionOption.ResponseHeadersRead, silence.Token).ConfigureAwait(false);
        response.EnsureSuccessStatusCode();
        var body = await response.Content.ReadAsStreamAsync(silence.Token).ConfigureAwait(false);
        using var bytes = new MemoryStream();
        var part = new byte[BytesAtOnce];
        while (await body.ReadAsync(part, silence.Token).ConfigureAwait(false) is > 0 and var count)
        {
            silence.CancelAfter(LongestSilence);
            bytes.Write(part, 0, count);
            if (bytes.Length > Connections.MostBytes)
                throw new InvalidDataException($"{address} is too large.");
        }

        return bytes.ToArray();
    }
}
